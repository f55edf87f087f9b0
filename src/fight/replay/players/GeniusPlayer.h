#pragma once

#include "fight/replay/players/FightHandler.h"
#include "fight/replay/players/PlayerBase.h"
#include "records/FightReport.h"

namespace fight {

/// Shows what talents do after an action, all at once.
class GeniusPlayer final : public PlayerBase {
 public:
  using PlayerBase::PlayerBase;

  void play(const std::vector<Ref<GeniusEffectInfo>>& geniusEffectInfos) {
    if (!begin()) return;
    for (const Ref<GeniusEffectInfo>& effect : geniusEffectInfos)
      FightHandler::geniusEffectHandle(*effect);
    dispatchComplete();
  }

 private:
  void onStop() override {}
};

}  // namespace fight
