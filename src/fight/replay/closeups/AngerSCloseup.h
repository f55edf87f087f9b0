/*
 * Places one sequence animation at a point and plays a sound with it; the run and the ending are
 * left to CloseupAbs.
 */
#pragma once

#include "fight/replay/FightConst.h"
#include "fight/replay/closeups/CloseupAbs.h"
#include "ui/players/SequenceAnt.h"

namespace fight {

/// A lesser hero flares up before his anger skill.
class AngerSCloseup final : public CloseupAbs {
 public:
  // The field below is initialised before this body runs, so the piece already exists here.
  AngerSCloseup() { endWith(*_sequenceAnt); }

  void start(Point place, Callback<> completeCallback) {
    _sequenceAnt->setPosition(place.x, place.y);
    SoundManager::instance().normalPlay(FightConst::ANT_ANGER_CLOSEUP_SOUND);
    begin(std::move(completeCallback));
  }

 private:
  const Ref<SequenceAnt> _sequenceAnt = addAnimation(FightConst::ANT_SMALL_CLOSEUP);
};

}  // namespace fight
