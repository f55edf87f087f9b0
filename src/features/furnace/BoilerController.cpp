/*
 * Applies the server's answer to a smelting or a rebirth. The UseBoiler sent with the request
 * comes back with the answer and says what went in, so the models can be changed without asking
 * again. Smelting removes the goods; rebirth resets one of them and takes the gold. Both then
 * store the rewards and hand the opening of the result window to the BoilerHolder, which decides
 * when it runs.
 */
#include "features/furnace/BoilerController.h"

#include "features/furnace/BoilerRequest.h"
#include "game/state/device/AnalyticsMgr.h"
#include "game/state/furnace/BoilerOpenUtil.h"
#include "game/state/goods/equipment/EquipModel.h"
#include "game/state/goods/heroes/HeroModel.h"
#include "game/state/goods/rewards/GetItemPageUtil.h"
#include "game/state/goods/rewards/RewardsUtil.h"
#include "game/state/goods/treasures/TreasureModel.h"
#include "game/state/player/UserModel.h"
#include "net/commands/BoilerCmd.h"

namespace features::furnace {
namespace {

constexpr int Gold = PlayerAttributeKeys::GOLDEN;

void removeSmelted(int operateType, const std::vector<double>& ids) {
  switch (operateType) {
    case RebirthAndRefineType::CARD:
      return HeroModel::instance()->removeHero(ids);
    case RebirthAndRefineType::EQUIP:
      return EquipModel::getInstance()->deleteEquip(ids);
    case RebirthAndRefineType::TREASURE:
      return TreasureModel::getInstance()->deleteTreasure(ids);
  }
}

/// It joins the rewards, so that the result window lists it.
void resetReborn(int operateType, double id, RewardsVO& rewards) {
  auto join = [](auto& list, const auto& reborn) {
    if (reborn) list.push_back(reborn);
  };
  switch (operateType) {
    case RebirthAndRefineType::CARD:
      // The reset comes before the lookup, so that the entry joined to the rewards is the one the
      // model holds afterwards. An id that is no longer found adds nothing.
      HeroModel::instance()->resetHero({id});
      return join(rewards.heros, HeroModel::instance()->heroHash().getValue(id));
    case RebirthAndRefineType::EQUIP:
      EquipModel::getInstance()->resetEquipById(id);
      return join(rewards.equips, EquipModel::getInstance()->equipHash().getValue(id));
    case RebirthAndRefineType::TREASURE:
      TreasureModel::getInstance()->resetTreasureById(id);
      return join(rewards.treasures, TreasureModel::getInstance()->treasureHash().getValue(id));
  }
}

/// The window comes after the fire.
void storeAndShow(const UseBoiler& use, const Ref<RewardsVO>& rewards) {
  const Gains gains = RewardsUtil::gainsOf(rewards);
  RewardsUtil::updateRewardsVoToModels(rewards);
  // The step runs later, when the answer and its UseBoiler may be gone, so it captures copies of
  // the type and the gains instead of a reference to use.
  use.holder->succeeded(
      [type = use.boilerType, gains] { BoilerOpenUtil::openBoilerResWin(type, gains); });
}

void smelted(const UseBoiler& use, const Ref<RewardsVO>& rewards) {
  removeSmelted(use.operateType, use.ids);
  storeAndShow(use, rewards);
}

void reborn(const UseBoiler& use, const Ref<RewardsVO>& rewards) {
  // requestRebirth puts exactly one id in the list, so front is enough here.
  resetReborn(use.operateType, use.ids.front(), *rewards);
  // Gold entries are dropped before storeAndShow, so neither the gains nor the model update sees
  // them. Gold is set from the cost instead: 1000 held and a cost of 200 store 800.
  std::erase_if(rewards->attrs, [](const auto& total) { return total->key == Gold; });
  const int cost = toInt32(use.cost);
  storeTotal(Gold, playerHas(Gold) - cost);
  AnalyticsMgr::instance().OnUse("八卦炉重生消耗金币", cost);
  storeAndShow(use, rewards);
}

}  // namespace

void BoilerController::regist() {
  registHandle(BoilerCmd::REFINING_OR_REBIRTH, &BoilerController::refiningOrRebirth);
}

void BoilerController::refiningOrRebirth(const Answer& answer) {
  auto sent = answer.sent<UseBoiler>();
  // A failed answer changes no model; the holder is told, if the request is known.
  if (!answer.succeeded()) {
    if (sent) sent->holder->failed();
    return;
  }
  Ref<RewardsVO> rewards = answer.record<RewardsVO>(1);
  // An answer without a rewards record goes on with an empty one, because the code below
  // dereferences it.
  if (!rewards) rewards = make<RewardsVO>();
  if (!sent) return GetItemPageUtil::saveRewardsAndShow(rewards);  // what went in is not known
  sent->boilerType == BoilerType::REFINE ? smelted(*sent, rewards) : reborn(*sent, rewards);
}

}  // namespace features::furnace
