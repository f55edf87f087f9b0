#pragma once

#include "game/Words.h"

namespace game {

/// Answers a lack of gold: how far the next VIP level is, what a recharge brings, and the way
/// there.
class ErrorGoldView : public Window {
 public:
  ErrorGoldView();

 private:
  void addBadge(Skin::Path place, int level);
  void showWayTo(int nextLevel);
  void showHighest();
  void showPack(int titleLevel);

  Skin _skin{*this, "ERROR.GOLDVIEW"};
};

}  // namespace game
