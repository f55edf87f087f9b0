#include "features/estate/DongfuController.h"

#include "features/estate/DongfuRequests.h"
#include "features/estate/tree/DongfuFruitInfoWin.h"
#include "game/state/estate/DongfuModel.h"
#include "game/state/estate/DongfuUtil.h"
#include "game/state/goods/items/ItemModel.h"
#include "game/state/goods/rewards/GetItemPageUtil.h"
#include "game/state/player/UserModel.h"

namespace features::estate {
namespace {

void storeFruit(const Ref<Fruit>& fruit) {
  const Ref<DongfuModel> model = DongfuModel::instance();
  model->updateFruit = fruit;
  if (fruit) model->updateFruitInfo({fruit});
}

void replant(const Harvest& harvest, const Ref<Fruit>& next) {
  constexpr int Picked = 1522, Discarded = 1523;
  const Ref<DongfuModel> model = DongfuModel::instance();
  model->updateReplaceFruit(next, harvest.fruitId);
  if (harvest.operation != OperateType::PICK_FRUIT) return TipsView::showTips(textOf(Discarded));
  model->setGetFruitTime(model->getFruitTime() + 1);
  TipsView::showTips(
      textOf(Picked, DongfuUtil::getFruitRewardName(harvest.fruitType, harvest.level)));
}

/// What new totals, not yet stored, bring of silver and spirit energy.
void addCurrencyGains(GoodsList& gains, const std::vector<Ref<AttributeVO>>& totals) {
  for (const int key : {PlayerAttributeKeys::SILVER, PlayerAttributeKeys::LING_QI}) {
    const auto total = std::ranges::find(totals, key, &AttributeVO::key);
    if (total == totals.end()) continue;
    const auto gain = make<AttributeVO>();
    gain->key = key;
    gain->value = (*total)->value - toInt32(UserModel::getIns()->getAttributeValue(key));
    if (gain->value > 0) gains.push_back(gain);
  }
}

void addStackGains(GoodsList& gains, const GoodsChanges& changes) {
  for (const Ref<GoodsChangeVO>& change : changes) {
    const int more = change->num - ItemModel::instance()->getItemCountById(change->id);
    if (more < 0) continue;
    const auto gain = make<GoodsChangeVO>();
    gain->id = change->id;
    gain->num = std::max(more, 1);
    gains.push_back(gain);
  }
}

void clearTable(const std::optional<Offering>& claimed) {
  const Ref<DongfuModel> model = DongfuModel::instance();
  const Ref<PlayerTree> game = model->playerTree();
  if (!game) return;
  const Offering hands = claimed.value_or(Offering{model->crtWuxing, model->crtNum});
  game->lastCardType = std::to_string(hands.elements) + "_" + std::to_string(hands.numbers);
  game->cardOrder.clear();
  game->changes = 0;
  model->updateGetTreeReward(*game);
}

}  // namespace

void DongfuController::regist() {
  registHandle(DongfuCmd::LOAD_TREE_INFO, &DongfuController::LOAD_TREE_INFO);
  registHandle(DongfuCmd::GET_FRUIT_INFO, &DongfuController::GET_FRUIT_INFO);
  registHandle(DongfuCmd::PICKORDISCARD_FRUIT, &DongfuController::PICKORDISCARD_FRUIT);
  registHandle(DongfuCmd::FAST_GROW, &DongfuController::FAST_GROW);
  registHandle(DongfuCmd::LOAD_OFFERING_GUI, &DongfuController::LOAD_OFFERING_GUI);
  registHandle(DongfuCmd::START_DRAWING, &DongfuController::START_DRAWING);
  registHandle(DongfuCmd::GET_CARD_REWARD, &DongfuController::GET_CARD_REWARD);
  registHandle(DongfuCmd::CHANGE_HAND_PATTERNS, &DongfuController::CHANGE_HAND_PATTERNS);
}

// The fruit tree

void DongfuController::LOAD_TREE_INFO(const Answer& answer) {
  if (!answer.succeeded()) return;
  DongfuModel::instance()->updateTreeInfo(answer.integer(1), answer.records<Fruit>(2),
                                          answer.integer(3));
  CmdReqMgr::instance().setCmdReq(answer.cmd());
}

void DongfuController::GET_FRUIT_INFO(const Answer& answer) {
  if (!answer.succeeded()) return;
  storeFruit(answer.record<Fruit>(1));
  DongfuModel::instance()->updateFruitRecord(answer.records<FruitGrowRecord>(2));
  CmdReqMgr::instance().setCmdReq(answer.cmd());
}

void DongfuController::PICKORDISCARD_FRUIT(const Answer& answer) {
  if (!answer.succeeded()) return;
  Managers::windows().close<DongfuFruitInfoWin>();
  const std::optional<Harvest> harvest = answer.sent<Harvest>();
  if (const Ref<Fruit> next = answer.record<Fruit>(2); harvest && next) {
    replant(*harvest, next);
  } else {  // Nobody knows whose slot the new fruit takes
    DongfuModel::instance()->dropFruits();
    request(DongfuCmd::LOAD_TREE_INFO);
  }
  GetItemPageUtil::saveRewardsAndShow(answer.record<RewardsVO>(1));
  DongfuModel::instance()->updateFruitRecord(answer.records<FruitGrowRecord>(3));
}

void DongfuController::FAST_GROW(const Answer& answer) {
  constexpr int Hastened = 1548;
  if (!answer.succeeded()) return;
  const Ref<Fruit> fruit = answer.record<Fruit>(2);
  ItemModel::instance()->updateGoodsChange(answer.records<GoodsChangeVO>(1));
  storeFruit(fruit);
  TipsView::showTips(textOf(Hastened));
  if (fruit) request(DongfuCmd::GET_FRUIT_INFO, fruit->fruitId);
}

// The card game

void DongfuController::LOAD_OFFERING_GUI(const Answer& answer) {
  if (!answer.succeeded()) return;
  DongfuModel::instance()->updatePlayerTree(answer.record<PlayerTree>(1));
  CmdReqMgr::instance().setCmdReq(answer.cmd());
}

void DongfuController::START_DRAWING(const Answer& answer) {
  if (!answer.succeeded()) return;
  DongfuModel::instance()->updatePlayerTree(answer.record<PlayerTree>(1));
  ItemModel::instance()->updateGoodsChange(answer.records<GoodsChangeVO>(2));
}

void DongfuController::GET_CARD_REWARD(const Answer& answer) {
  if (!answer.succeeded()) return;
  const auto totals = answer.records<AttributeVO>(1);
  const GoodsChanges changes = answer.records<GoodsChangeVO>(2);
  GoodsList gains;
  addCurrencyGains(gains, totals);
  addStackGains(gains, changes);
  UserModel::getIns()->updateAttributesKey(totals);
  GetItemPageUtil::showUserItemAndSave(answer.records<UserItem>(3), gains);
  ItemModel::instance()->updateGoodsChange(changes);
  clearTable(answer.sent<Offering>());
}

void DongfuController::CHANGE_HAND_PATTERNS(const Answer& answer) {
  if (!answer.succeeded()) return;
  const Ref<DongfuModel> model = DongfuModel::instance();
  const Ref<PlayerTree> held = model->playerTree(), told = answer.record<PlayerTree>(1);
  if (held && told) {
    ++held->changes;
    held->rewardTimes = told->rewardTimes;
    held->lastCardType = told->lastCardType;
    model->updateCardOrder(told->cardOrder);
  }
  UserModel::getIns()->updateAttributeKeyByValue(PlayerAttributeKeys::GOLDEN, answer.integer(2));
}

}  // namespace features::estate
