#pragma once

#include "game/guide/IGuide.h"
#include "game/widgets/frames/BaseEquipAlertWin.h"
#include "records/Rewards.h"

namespace features::furnace {

/// What came out of the furnace, measured against the models: it opens before they get it.
class BoilerBaseWin : public BaseEquipAlertWin {
 protected:
  BoilerBaseWin(const std::string& skinName, const Ref<RewardsVO>& vo);
};

class BoilerRefinWin : public BoilerBaseWin, public IGuide {
 public:
  explicit BoilerRefinWin(const Ref<RewardsVO>& vo);
  Ref<Node> switchFun(const std::string& key, const std::string&) override;

 private:
  void enteredStage() override;
};

class BoilerRebirthWin : public BoilerBaseWin {
 public:
  explicit BoilerRebirthWin(const Ref<RewardsVO>& vo)
      : BoilerBaseWin("Boiler.RebirthSuccView", vo) {
    _panel.closeButton("ok");
  }
};

/// The rules of a `BoilerType`.
class BoilerDeclareWin : public BaseEquipAlertWin {
 public:
  explicit BoilerDeclareWin(int id);
};

}  // namespace features::furnace
