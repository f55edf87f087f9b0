/*
 * Passes what the server's answers report on to the models of heroes, lineup and player, for the
 * controllers that derive from this class. It keeps no data itself.
 */
#include "game/state/goods/GoodsController.h"

#include "game/state/Pages.h"
#include "game/state/device/AnalyticsMgr.h"
#include "game/state/goods/heroes/HeroModel.h"
#include "game/state/goods/lineup/BattleModel.h"
#include "game/state/goods/rules/PropertyChangeUtil.h"
#include "game/state/player/UserModel.h"

namespace game {

void GoodsController::setPower(int power) {
  storeTotal(PlayerAttributeKeys::FIGHTING_CAPACITY, power);
}

void GoodsController::setSilver(int silver) {
  storeTotal(PlayerAttributeKeys::SILVER, silver);
}

void GoodsController::storeWearers(const std::vector<Ref<Hero>>& heroes) {
  constexpr bool ShowTip = false;
  HeroModel::instance()->updateHeroInfos(heroes, ShowTip);
}

void GoodsController::storeDressed(const Ref<Hero>& hero, bool isFirstAnswer) {
  // The hero is stored before the lineup updates its equipment, so that the lineup finds the new
  // state.
  HeroModel::instance()->updateHeroAndFates({hero});
  const Ref<BattleModel> lineup = BattleModel::instance();
  // A repeated answer, or a player who has left the choice already, must not cause a step back.
  const bool leavesChanger = isFirstAnswer && pages::changeEquip.shown();
  leavesChanger ? lineup->updateHeroEquip() : lineup->updateHeroEquipWithoutBack();
}

void GoodsController::floatChange(const AttributeSum& change) {
  PropertyChangeUtil::openPropertyChangeView(PropertyChangeUtil::dictionayToVOArray(change));
}

void GoodsController::payWith(const std::vector<Ref<AttributeVO>>& totals,
                              const std::string& what) {
  const Ref<UserModel> user = UserModel::getIns();
  // Read before the update, which overwrites it. Gold going from 500 to 380 reports 120; unchanged
  // or increased gold reports nothing.
  const double goldBefore = user->getAttributeValue(PlayerAttributeKeys::GOLDEN);
  user->updateAttributesKey(totals);
  const double spent = goldBefore - user->getAttributeValue(PlayerAttributeKeys::GOLDEN);
  if (spent > 0) AnalyticsMgr::instance().OnPurchase(what, 1, spent);
}

}  // namespace game
