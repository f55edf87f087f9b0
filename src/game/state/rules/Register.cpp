/*
 * Ties the fields of the shared error and equipment tables to the names they have in the data, for
 * the lookups in ErrorCodeUtil and QuickGuideUtil.
 */
#include "game/state/rules/Register.h"

#include "game/state/rules/ErrorCodeUtil.h"
#include "game/state/rules/QuickGuideUtil.h"

namespace game {

void registerCommonRules() {
  // A quoted name belongs to the data, so renaming a member must leave it unchanged.
  describe<ErrorCfg>("com.dat.lo.ErrorCfg")
      .field("errorID", &ErrorCfg::errorID)
      .field("errorInfo", &ErrorCfg::errorInfo);
  describe<GainEquipConfig>("com.dat.lo.GainEquipConfig")
      .field("baseID", &GainEquipConfig::baseID)
      .field("lv", &GainEquipConfig::lv)
      .field("weapon", &GainEquipConfig::weapon)
      .field("jewel", &GainEquipConfig::jewel)
      .field("armet", &GainEquipConfig::armet)
      .field("armor", &GainEquipConfig::armor);
}

}  // namespace game
