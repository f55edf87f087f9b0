#pragma once

#include "game/Words.h"

namespace features::alliance {

/// The head of the main page: the alliance's figures and its notice. It also calls a member to the
/// vote while the leader is impeached.
class AllianceMainInfoView {
 public:
  explicit AllianceMainInfoView(Skin panel);
  void updateData(const Topics& typeStack);

 private:
  void updateInfo();
  void showLevel();
  void showNotice();
  static void checkVote();

  const Skin _panel;
};

}  // namespace features::alliance
