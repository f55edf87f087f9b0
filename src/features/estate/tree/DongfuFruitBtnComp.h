#pragma once

#include "game/Words.h"

namespace features::estate {

/// The way from the estate's home to one of its games, with the uses that are left today.
class DongfuFruitBtnComp : public View {
 public:
  enum : int { CARD = 1, UNDER_TOWN, MAZE };
  static constexpr int MAX_COUNT = 99;

  DongfuFruitBtnComp(int type, Callback<> clicked);

  /// The badge is hidden until the first count.
  void setCount(int value);

 private:
  const Skin _skin{*this, "Dongfu.FruitBtnComp"};
};

}  // namespace features::estate
