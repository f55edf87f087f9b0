#pragma once

#include "game/Words.h"

namespace game {

/// Tells the player's new level and what it brings. `closed` follows its button, unless the new
/// player's guide takes over.
class LevelUpWin : public Window {
 public:
  explicit LevelUpWin(Callback<> closed = {}) : LevelUpWin(std::move(closed), "User.LvUpWin") {}
  explicit LevelUpWin(const Value&) =
      delete;  ///< the table of classes would take it for a callback
  void onMade();

  /// When a step of the guide is tied to the new level, closes every window and starts that step.
  static bool handOverToGuide();
  /// Closes every window, also one that would come back after the fight.
  static void leaveResult();

 protected:
  LevelUpWin(Callback<> closed, const std::string& skinName);

  /// Once the animation's files are loaded.
  virtual void build();

  Skin _skin;

 private:
  void playAnimation();
  void showGift(Skin::Path line, Skin::Path amount, int fromLevelId, int amountId);
  void confirm();

  const Callback<> _closed;
};

}  // namespace game
