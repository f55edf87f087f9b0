#pragma once

#include "data/tables/Configs.h"
#include "game/state/shop/RecruitModel.h"
#include "game/widgets/frames/BaseEquipAlertWin.h"

namespace features::shop {

/// The heroes that each kind of draw can give.
class RecruitPreview : public BaseEquipAlertWin {
 public:
  explicit RecruitPreview(int type = RecruitType::TYPE_BIG);

  /// Of `TYPE_SMALL` or `TYPE_BIG`, at the player's level; the best first.
  static std::vector<Ref<RoleConfig>> heroesOf(int type);

 private:
  void showTab(int type);

  int _type = -1;
};

}  // namespace features::shop
