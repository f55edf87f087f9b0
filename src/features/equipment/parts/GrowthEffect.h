#pragma once

#include "game/Words.h"
#include "ui/players/EAnt.h"

namespace features::equipment {

/// An animation of the space "ui" that shows only while it plays, once for each start.
class GrowthEffect : public EAnt {
 public:
  explicit GrowthEffect(int id, Callback<> ended = {});

  void start(int frame = 0);
  void hide();

 private:
  void end();

  const Callback<> _ended;
};

}  // namespace features::equipment
