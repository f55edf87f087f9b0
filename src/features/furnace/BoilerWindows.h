/*
 * Declares the furnace's windows: two for results, over a base that lists the gains, and one for
 * the rules. Only the smelting result takes part in the guide.
 */
#pragma once

#include "game/guide/IGuide.h"
#include "game/state/goods/rewards/RewardData.h"
#include "game/widgets/frames/BaseEquipAlertWin.h"

namespace features::furnace {

/// What came out of the furnace.
class BoilerBaseWin : public BaseEquipAlertWin {
 protected:
  // Protected, so a result is shown through one of the derived windows, each of which names its
  // skin.
  BoilerBaseWin(const std::string& skinName, const Gains& gains);
};

class BoilerRefinWin : public BoilerBaseWin, public IGuide {
 public:
  explicit BoilerRefinWin(const Gains& gains);
  Ref<Node> switchFun(const std::string& key, const std::string&) override;

 private:
  void enteredStage() override;
};

class BoilerRebirthWin : public BoilerBaseWin {
 public:
  explicit BoilerRebirthWin(const Gains& gains) : BoilerBaseWin("Boiler.RebirthSuccView", gains) {
    // A plain closing button: no guide step hangs on it, unlike in BoilerRefinWin.
    _panel.closeButton("ok");
  }
};

/// The rules of a `BoilerType`.
class BoilerDeclareWin : public BaseEquipAlertWin {
 public:
  explicit BoilerDeclareWin(int id);
};

}  // namespace features::furnace
