/*
 * Opens the furnace's pages and result windows, turning kinds of operation and goods into the
 * arguments of a page.
 */
#include "game/state/furnace/BoilerOpenUtil.h"

#include "data/types/ConstantType.h"
#include "game/state/Pages.h"
#include "game/state/rules/OpenLevelUtil.h"
#include "game/state/rules/QuickGuideUtil.h"

namespace game {

void BoilerOpenUtil::openBoilerView(int boilerType, int operateType, const BoilerList& selectArr,
                                    bool forceRefresh) {
  // The level is checked here alone; the picker opens without such a check.
  if (!OpenLevelUtil::isOpened(ConstantType::BOILER_REFIN_ID)) return;
  pages::furnace.visit({boilerType, operateType, selectArr}, {.forceRefresh = forceRefresh});
}

void BoilerOpenUtil::openBoilerMaterialSubView(int boilerType, int operateType,
                                               const BoilerList& selectArr) {
  // Stays out of the history, so that going back does not lead to the picker again.
  pages::furnacePicker.visit({boilerType, operateType, selectArr}, {.toHistory = false});
}

bool BoilerOpenUtil::openWhereToGet(int operateType) {
  // Any kind other than heroes and equipment counts as treasures here.
  const int none = operateType == RebirthAndRefineType::CARD    ? QuickGuideType::NONE_CARD
                   : operateType == RebirthAndRefineType::EQUIP ? QuickGuideType::NONE_EQUIP
                                                                : QuickGuideType::NONE_TREASURE;
  return QuickGuideUtil::openLevelQuickGuideView(none, none);
}

// The two result windows exclude each other, and any other type opens nothing.
void BoilerOpenUtil::openBoilerResWin(int boilerType, const Gains& gains) {
  if (boilerType == BoilerType::REFINE) pages::smeltResult.open(gains);
  if (boilerType == BoilerType::REBIRTH) pages::rebirthResult.open(gains);
}

}  // namespace game
