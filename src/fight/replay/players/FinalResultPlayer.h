#pragma once

#include "fight/replay/players/PlayerBase.h"
#include "records/FightReport.h"

namespace fight {

/// Brings the scene of a skipped fight to its end at once, and lets the player see it for a moment.
class FinalResultPlayer final : public PlayerBase {
 public:
  using PlayerBase::PlayerBase;
  void play(const std::vector<Ref<FightUnitRemainHP>>& finalResults);

 private:
  void onStop() override;

  const Callback<> _pauseOver{this, &FinalResultPlayer::dispatchComplete};
};

}  // namespace fight
