#pragma once

#include "game/Words.h"

namespace features::campaign {

/// The bonus goods of the last attack or sweep. They are stored when it is confirmed.
class LevelRewardWin : public Window {
 public:
  explicit LevelRewardWin(Callback<> callBack);
  explicit LevelRewardWin(const Value&) = delete;  // a `Value` would pass for a callback

 private:
  void confirm();

  const Callback<> _callBack;
  const Skin _skin{*this, "Level.RewardWin"};
};

}  // namespace features::campaign
