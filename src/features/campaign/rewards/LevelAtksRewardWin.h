#pragma once

#include "game/Words.h"

namespace features::campaign {

/// What a sweep has brought. It stores the rewards when it opens.
class LevelAtksRewardWin : public Window {
 public:
  /// Of so many fights of a stage, in the difficulty `level`.
  LevelAtksRewardWin(int challenge, int level, int baseID);

 private:
  void showGains(int fights, int mode, int pointId);
  void confirm();

  const Skin _skin{*this, "Level.AtksRewardWin"};
};

}  // namespace features::campaign
