#pragma once

#include "game/widgets/frames/Backdrop.h"
#include "ui/players/EAnt.h"

namespace features::estate {

/// The player's figure in the maze, with its feet on its origin.
class MazeAvatar : public View {
 public:
  static constexpr int WIDTH = 124;

  MazeAvatar();
  static EffectIds animations();

  /// Once it has left the stage, `callback` is not called.
  void move(double x, double y, Callback<> callback);
  void playStand() { showOnly(_standing); }
  void playMonster(Callback<> callback);
  void playGetReward();

 private:
  Ref<EAnt> addAnimation(int id, bool loops);
  void showOnly(const Ref<EAnt>& pose);
  void fought() { std::exchange(_afterFight, {})(); }
  void hideReward() { _reward->setVisible(false); }

  Ref<EAnt> _standing, _walking, _fighting, _reward;
  Callback<> _afterFight;
  int _facing = 1;
};

}  // namespace features::estate
