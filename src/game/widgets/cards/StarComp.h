#pragma once

#include "game/Words.h"

namespace game {

/// A row of stars, the first of which are lit.
class StarComp : public View {
 public:
  static constexpr int LIGHT = 1, GRAY = 2;

  explicit StarComp(int starNum = 0, int light = 0, int gap = 5);

  /// Without `starNum` there are as many as before.
  void update(int light, int starNum = 0);

 private:
  int _starNum;
  const int _gap;
};

/// Shows them as high as the placeholder, at its left or in its middle; without `starNum` only the
/// lit ones.
void starsIn(const Skin& skin, Skin::Path path, int light, int starNum = 0, bool centred = false);

}  // namespace game
