#pragma once

#include "game/Words.h"
#include "ui/players/EAnt.h"

namespace game {

/// An animation of the space "ui" that shows only while it plays, once for each start.
class OneShotEffect : public EAnt {
 public:
  explicit OneShotEffect(int id, Callback<> ended = {});

  void start(int frame = 0);
  void startUnlessPlaying();
  /// Its end does not come.
  void hide();

 private:
  void end();

  const Callback<> _ended;
};

}  // namespace game
