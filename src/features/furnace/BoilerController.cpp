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
#include "net/commands/EquipCmd.h"
#include "net/commands/HeroCmd.h"
#include "net/commands/TreasureCmd.h"
#include "net/commands/UserCmd.h"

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

void showAndApply(int boilerType, const Ref<RewardsVO>& rewards) {
  BoilerOpenUtil::openBoilerResWin(boilerType, rewards);
  RewardsUtil::updateRewardsVoToModels(rewards);
}

void smelted(const UseBoiler& use, const Ref<RewardsVO>& rewards) {
  removeSmelted(use.operateType, use.ids);
  use.holder->succeeded([rewards] { showAndApply(BoilerType::REFINE, rewards); });
}

double gold() {
  return playerHas(Gold);
}

/// A total that the server has told since its answer has the cost taken off already.
void pay(int cost, double goldAtAnswer) {
  if (gold() == goldAtAnswer) storeTotal(Gold, gold() - cost);
  AnalyticsMgr::instance().OnUse("八卦炉重生消耗金币", cost);
}

void reborn(const UseBoiler& use, const Ref<RewardsVO>& rewards) {
  resetReborn(use.operateType, use.ids.front(), *rewards);
  std::erase_if(rewards->attrs, [](const auto& total) { return total->key == Gold; });
  use.holder->finish();  // an earlier rebirth is paid first
  use.holder->succeeded([rewards, cost = toInt32(use.cost), held = gold()] {
    showAndApply(BoilerType::REBIRTH, rewards);
    pay(cost, held);
  });
}

/// Nobody knows any more what went in, or what it cost.
void answeredLate(const Ref<RewardsVO>& rewards) {
  GetItemPageUtil::saveRewardsAndShow(rewards);
  request(HeroCmd::LIST_HEROS);
  request(EquipCmd::LIST_USER_EQUIP_BAG);
  request(TreasureCmd::LIST_TREASURE);
  request(UserCmd::PLAYER_ATTRIBUTES, list(Gold));
}

}  // namespace

void BoilerController::regist() {
  registHandle(BoilerCmd::REFINING_OR_REBIRTH, &BoilerController::refiningOrRebirth);
}

void BoilerController::refiningOrRebirth(const Answer& answer) {
  auto sent = answer.sent<UseBoiler>();
  if (!answer.succeeded()) {
    if (sent) sent->holder->failed();
    return;
  }
  Ref<RewardsVO> rewards = answer.record<RewardsVO>(1);
  if (!rewards) rewards = make<RewardsVO>();
  if (!sent) return answeredLate(rewards);
  sent->boilerType == BoilerType::REFINE ? smelted(*sent, rewards) : reborn(*sent, rewards);
}

}  // namespace features::furnace
