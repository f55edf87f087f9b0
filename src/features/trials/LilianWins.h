#pragma once

#include "features/trials/LilianBaseButtton.h"
#include "game/widgets/frames/BaseEquipAlertWin.h"
#include "game/widgets/highlight/IUIModelGuide.h"

namespace features::trials {

/// Base of the windows that offer two daily challenges; choosing one opens its own window.
class ChallengePairWin : public BaseEquipAlertWin, public IUIModelGuide {
 public:
  Ref<Node> guideBtn(const std::string& challenge) override;

 protected:
  explicit ChallengePairWin(const std::string& skinName);
  void offer(const std::string& part, int challenge);

 private:
  void choose(std::size_t index);

  std::vector<Ref<LilianBaseButtton>> _buttons;
};

/// Silver and wakan.
class LilianResWin : public ChallengePairWin {
 public:
  LilianResWin();
};

/// Treasures and mounts.
class LilianTreWin : public ChallengePairWin {
 public:
  LilianTreWin();
};

}  // namespace features::trials
