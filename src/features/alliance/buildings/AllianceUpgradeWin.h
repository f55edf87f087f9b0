#pragma once

#include "game/widgets/frames/BaseEquipAlertWin.h"

namespace features::alliance {

/// The price of a building's next level. It stays open, so that the leader can go on.
class AllianceUpgradeWin : public BaseEquipAlertWin, public ICareData {
 public:
  explicit AllianceUpgradeWin(int type);
  void updateData(const Topics& typeStack) override;

 private:
  void updateUpgradeBtn();
  std::string outlook() const;

  const int _type;
};

}  // namespace features::alliance
