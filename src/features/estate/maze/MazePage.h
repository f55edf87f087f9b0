/*
 * Declares the maze scene, which is at once the owner of a `MazeRoll` and the one that carries out
 * its steps. Board and dice report events to the roll, and the roll alone decides which step
 * follows.
 */
#pragma once

#include "features/estate/maze/MazeComp.h"
#include "features/estate/maze/MazeRoll.h"
#include "features/estate/maze/TouziComp.h"
#include "game/widgets/frames/BackdropScene.h"

namespace features::estate {

/// The treasure maze: a board, and the dice that moves the player's figure over it.
class MazePage : public BackdropScene, public ICareData, private MazeRoll::Steps {
 public:
  MazePage();
  std::vector<std::string> getPreloads(const Value&) override;
  void refresh(const Value&) override;
  void updateData(const Topics& typeStack) override;
  void destroy() override;

 private:
  void build();
  void showMaze();
  void showControls();
  void tell(void (MazeRoll::*event)()) { (_roll.*event)(); }
  void tapDice();
  void arrived();

  void beginRoll() override;
  void giveNumber() override;
  void beginWalk() override { _board->update(); }
  void endRoll() override;

  const Skin _controls = _skin.in("touzi");
  // Null until the first refresh builds it, as is `_dice`.
  Ref<MazeComp> _board;
  Ref<TouziComp> _dice;
  // Keeps a reference to this page, so it must not outlive it.
  MazeRoll _roll{*this};
};

}  // namespace features::estate
