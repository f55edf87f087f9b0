/*
 * Turns the server's answers about the fruit tree, the card game, the maze and the servant town
 * into changes of the shared models, and into tips and windows. regist binds the handlers to their
 * commands; each then reads its records from the answer by position. What the answer does not
 * repeat, such as which fruit was picked, comes back through answer.sent from the data kept with
 * the request. That may be absent, so the code that uses it has a way on without it.
 */
#include "features/estate/DongfuController.h"

#include "features/estate/DongfuRequests.h"
#include "features/estate/servants/DongfuPunishPage.h"
#include "features/estate/servants/HelpFriendWin.h"
#include "features/estate/tree/DongfuFruitInfoWin.h"
#include "game/state/device/AnalyticsMgr.h"
#include "game/state/estate/DongfuModel.h"
#include "game/state/estate/DongfuUtil.h"
#include "game/state/goods/items/ItemModel.h"
#include "game/state/goods/rewards/GetItemPageUtil.h"
#include "game/state/goods/rewards/RewardsUtil.h"
#include "game/state/player/UserModel.h"
#include "game/state/rules/Calls.h"
#include "net/commands/DongfuCmd.h"

namespace features::estate {
namespace {

void storeFruit(const Ref<Fruit>& fruit) {
  const Ref<DongfuModel> model = DongfuModel::instance();
  // Set even when the fruit is null, so a missing record clears the last one told, while the
  // stored fruits are touched only when there is something to store.
  model->updateFruit = fruit;
  if (fruit) model->updateFruitInfo({fruit});
}

// The harvest kept with the request supplies the old fruit's id, type and level, which are needed
// to place the new fruit and to name the reward. A pick also raises the model's getFruitTime by
// one; a discard only shows its tip.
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
    // With 500 silver held and a new total of 620 the gain is 120. An equal or lower total adds
    // nothing to the list.
    gain->value = (*total)->value - playerHas(key);
    if (gain->value > 0) gains.push_back(gain);
  }
}

void addStackGains(GoodsList& gains, const GoodsChanges& changes) {
  for (const Ref<GoodsChangeVO>& change : changes) {
    // A new count of 10 with 7 held gives 3. An equal count is still listed, as 1; only a lower
    // one is left out.
    const int more = change->num - ItemModel::instance()->getItemCountById(change->id);
    if (more < 0) continue;
    const auto gain = make<GoodsChangeVO>();
    gain->id = change->id;
    gain->num = std::max(more, 1);
    gains.push_back(gain);
  }
}

// Ends the deal on the client. The claimed hands become lastCardType, say "3_2" for elements worth
// 3 and numbers worth 2, and the order and the count of changes are emptied for the next draw.
// When the request's own Offering is not known, the model's crtWuxing and crtNum stand in for it.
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

void tellOfService(const Service& service, bool hasLeft) {
  constexpr int Released = 1524, FirstRanAway = 1525, FirstServed = 1528;
  if (service.kind != ServeType::COME_OUT) {
    // The kind is an offset into one of two runs of texts, so the values of `ServeType` and the
    // text ids must keep the same order. The first run has room for offsets 0 to 2, as 1525 + 3 is
    // already the start of the second.
    const int first = hasLeft ? FirstRanAway : FirstServed;
    TipsView::showTips(textOf(first + service.kind, service.yield));
  } else if (hasLeft) {
    TipsView::showTips(textOf(Released));
  }
}

void finishService(const Service& service, bool hasLeft, double time) {
  const Ref<DongfuModel> model = DongfuModel::instance();
  ++service.servant->bleedNums;
  service.servant->bleedTime = time;
  // He leaves the cell before the callback and updatePunish run, so both work with a model that no
  // longer holds him.
  if (hasLeft) model->removeCellMember(service.servant);
  tellOfService(service, hasLeft);
  if (hasLeft) service.served(true, 0);
  model->updatePunish(service.servant, hasLeft);
}

/// The answers of a revolt and of a fight for a friend are alike.
void playUprising(const Answer& answer) {
  const auto draw = answer.record<LettoryVO>(3);
  storeTotals(answer.records<AttributeVO>(1));
  RewardsUtil::handlerLettoryVO(draw);
  const std::optional<Uprising> uprising = answer.sent<Uprising>();
  // The totals and the draw are stored by now, as they hold whoever asked. Only the playing of the
  // fight, the window to close and the gold for the analytics depend on the request's own data.
  if (!uprising) return;
  uprising->fight.play(answer.record<FightReport>(2), draw);
  uprising->close();
  if (uprising->gold > 0) AnalyticsMgr::instance().OnUse("洞府反抗暗器消耗", uprising->gold);
}

}  // namespace

// A new command needs its line here as well as its handler.
void DongfuController::regist() {
  registHandle(DongfuCmd::LOAD_TREE_INFO, &DongfuController::LOAD_TREE_INFO);
  registHandle(DongfuCmd::GET_FRUIT_INFO, &DongfuController::GET_FRUIT_INFO);
  registHandle(DongfuCmd::PICKORDISCARD_FRUIT, &DongfuController::PICKORDISCARD_FRUIT);
  registHandle(DongfuCmd::FAST_GROW, &DongfuController::FAST_GROW);
  registHandle(DongfuCmd::GET_PLAYER_MAZE_INFO, &DongfuController::GET_PLAYER_MAZE_INFO);
  registHandle(DongfuCmd::PLAYER_DICE, &DongfuController::PLAYER_DICE);
  registHandle(DongfuCmd::GET_UNDERTOWN_INFO, &DongfuController::GET_UNDERTOWN_INFO);
  registHandle(DongfuCmd::FRESH_TARGET_ENSLAVE, &DongfuController::FRESH_TARGET_ENSLAVE);
  registHandle(DongfuCmd::ENSLAVE_TARGET, &DongfuController::ENSLAVE_TARGET);
  registHandle(DongfuCmd::LOOK_AFTER_ME, &DongfuController::LOOK_AFTER_ME);
  registHandle(DongfuCmd::REVOLT, &DongfuController::REVOLT);
  registHandle(DongfuCmd::SEEK_HELP, &DongfuController::SEEK_HELP);
  registHandle(DongfuCmd::FIGHT_FOR_FRIENDS, &DongfuController::FIGHT_FOR_FRIENDS);
  registHandle(DongfuCmd::PUSH_INFO_FOR_HELP, &DongfuController::PUSH_INFO_FOR_HELP);
  registHandle(DongfuCmd::LOAD_OFFERING_GUI, &DongfuController::LOAD_OFFERING_GUI);
  registHandle(DongfuCmd::START_DRAWING, &DongfuController::START_DRAWING);
  registHandle(DongfuCmd::GET_CARD_REWARD, &DongfuController::GET_CARD_REWARD);
  registHandle(DongfuCmd::CHANGE_HAND_PATTERNS, &DongfuController::CHANGE_HAND_PATTERNS);
  registHandle(DongfuCmd::SEEK_FRIEND_FIGHTER, &DongfuController::SEEK_FRIEND_FIGHTER);
}

// The fruit tree

void DongfuController::LOAD_TREE_INFO(const Answer& answer) {
  if (!answer.succeeded()) return;
  DongfuModel::instance()->updateTreeInfo(answer.integer(1), answer.records<Fruit>(2),
                                          answer.integer(3));
  // Marked only once the model holds the data; a refused answer returns earlier and stays
  // unmarked.
  answer.markAnswered();
}

void DongfuController::GET_FRUIT_INFO(const Answer& answer) {
  if (!answer.succeeded()) return;
  storeFruit(answer.record<Fruit>(1));
  DongfuModel::instance()->updateFruitRecord(answer.records<FruitGrowRecord>(2));
  answer.markAnswered();
}

/// Merging would keep fruits that the server no longer has.
void DongfuController::loadTreeAnew() {
  DongfuModel::instance()->dropFruits();
  request(DongfuCmd::LOAD_TREE_INFO);
}

/// A refusal may mean that it was picked before, and the answer lost.
void DongfuController::PICKORDISCARD_FRUIT(const Answer& answer) {
  // Closed on success and refusal alike, since the fruit it shows has left the tree or is in
  // doubt.
  Managers::windows().close<DongfuFruitInfoWin>();
  if (!answer.succeeded()) return loadTreeAnew();
  const std::optional<Harvest> harvest = answer.sent<Harvest>();
  // Both are needed: the harvest tells which slot is free, and the new fruit fills it.
  if (const Ref<Fruit> next = answer.record<Fruit>(2); harvest && next) {
    replant(*harvest, next);
  } else {
    loadTreeAnew();  // nobody knows whose slot the new fruit takes
  }
  // Reached from both branches, because the rewards and the growth records count even when the
  // tree is being loaded anew.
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
  // The answer to this request brings the growth records too, which FAST_GROW does not read from
  // its own.
  if (fruit) request(DongfuCmd::GET_FRUIT_INFO, fruit->fruitId);
}

// The card game

void DongfuController::LOAD_OFFERING_GUI(const Answer& answer) {
  if (!answer.succeeded()) return;
  DongfuModel::instance()->updatePlayerTree(answer.record<PlayerTree>(1));
  answer.markAnswered();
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
  // Gains are the difference between the new amounts and those held, so they must be worked out
  // before storeTotals and updateGoodsChange. Stored first, a total of 620 would be compared with
  // itself and the 120 won would vanish from the list.
  GoodsList gains;
  addCurrencyGains(gains, totals);
  addStackGains(gains, changes);
  storeTotals(totals);
  GetItemPageUtil::showUserItemAndSave(answer.records<UserItem>(3), gains);
  ItemModel::instance()->updateGoodsChange(changes);
  // Comes last, when the rewards are stored; it empties the order that the reward was claimed for.
  clearTable(answer.sent<Offering>());
}

void DongfuController::CHANGE_HAND_PATTERNS(const Answer& answer) {
  if (!answer.succeeded()) return;
  const Ref<DongfuModel> model = DongfuModel::instance();
  const Ref<PlayerTree> held = model->playerTree(), told = answer.record<PlayerTree>(1);
  // The held tree is changed field by field, and the change is counted here, not taken from the
  // answer. If the request's mark or either tree is missing, the table stays as it was, but the
  // gold total below is still stored.
  if (answer.sent<CardChange>() && held && told) {
    ++held->changes;
    held->rewardTimes = told->rewardTimes;
    held->lastCardType = told->lastCardType;
    model->updateCardOrder(told->cardOrder);
  }
  storeTotal(PlayerAttributeKeys::GOLDEN, answer.integer(2));
}

// The maze

void DongfuController::GET_PLAYER_MAZE_INFO(const Answer& answer) {
  if (!answer.succeeded()) return;
  if (DongfuModel::instance()->isRolling) return;  // the roll's own answer tells it anew
  DongfuModel::instance()->updateMaze(answer.record<PlayerMaze>(1));
  answer.markAnswered();
}

void DongfuController::PLAYER_DICE(const Answer& answer) {
  const DiceRoll roll = answer.sent<DiceRoll>().value_or(DiceRoll());
  if (!answer.succeeded()) return roll.release();
  const Ref<DongfuModel> model = DongfuModel::instance();
  const auto fights = answer.records<FightReport>(4);
  // The fight and the step are set before updateMaze, so that whatever reacts to the new maze
  // finds both in place. A null report means that this roll led to no fight, and it also clears
  // the one from the roll before.
  model->fightReport = fights.empty() ? nullptr : fights.front();
  RewardsUtil::updateRewardsVoToModels(answer.record<RewardsVO>(3));
  storeTotals(answer.records<AttributeVO>(5));
  model->step = answer.integer(2);
  model->updateMaze(answer.record<PlayerMaze>(1));
  ItemModel::instance()->updateGoodsChange(answer.records<GoodsChangeVO>(6));
  if (roll.gold > 0) AnalyticsMgr::instance().OnUse("洞府寻宝", roll.gold);
}

// The servant town

void DongfuController::GET_UNDERTOWN_INFO(const Answer& answer) {
  if (!answer.succeeded()) return;
  DongfuModel::instance()->updateUnderTownInfo(
      answer.records<ServantVO>(1), answer.records<CellMemberVo>(2), answer.record<ServantVO>(3),
      answer.number(4), answer.integer(5), answer.integer(6), answer.integer(7), answer.integer(8),
      answer.records<DongfuRecord>(9));
  answer.markAnswered();
}

void DongfuController::FRESH_TARGET_ENSLAVE(const Answer& answer) {
  if (!answer.succeeded()) return;
  const Ref<DongfuModel> model = DongfuModel::instance();
  // Despite its name this holds the moment when the wait ends, the current time plus REFRESH_CD,
  // and not the moment of the last refresh.
  model->lastTimeRefreshTime = Managers::maintimes().time() + DongfuConstant::REFRESH_CD;
  model->updateServantList(answer.records<ServantVO>(1));
}

void DongfuController::ENSLAVE_TARGET(const Answer& answer) {
  if (!answer.succeeded()) return;
  // Stored first and in any case; the playing below needs both a report and the callback kept with
  // the request.
  storeTotal(PlayerAttributeKeys::NAI_LI, answer.integer(1));
  const std::optional<Conquest> conquest = answer.sent<Conquest>();
  if (const auto report = answer.record<FightReport>(2); conquest && report) conquest->play(report);
}

void DongfuController::LOOK_AFTER_ME(const Answer& answer) {
  const std::optional<Service> service = answer.sent<Service>();
  if (!answer.succeeded()) {
    // The asker hears of a refusal as of a servant who has not left. In finishService the callback
    // gets true, and runs only when he has.
    if (service) service->served(false, 0);
    return;
  }
  storeTotals(answer.records<AttributeVO>(1));
  if (service) return finishService(*service, answer[2].flag(), answer.number(3));
  Managers::windows().close<DongfuPunishPage>();  // nobody knows which servant it was
}

void DongfuController::REVOLT(const Answer& answer) {
  if (!answer.succeeded()) return;
  const Ref<DongfuModel> model = DongfuModel::instance();
  // Counted here and not in playUprising, because the help for a friend goes through there as well
  // and must not use up a revolt.
  if (answer.sent<Uprising>()) model->setRevoltTimes(model->revoltTimes() + 1);
  playUprising(answer);
}

void DongfuController::SEEK_HELP(const Answer& answer) {
  constexpr int Called = 1531;
  if (answer.succeeded()) TipsView::showTips(textOf(Called));
}

void DongfuController::FIGHT_FOR_FRIENDS(const Answer& answer) {
  if (answer.succeeded()) playUprising(answer);
}

void DongfuController::SEEK_FRIEND_FIGHTER(const Answer& answer) {
  if (answer.succeeded())
    DongfuModel::instance()->updateFirendList(answer.records<FriendFighter>(1));
}

void DongfuController::PUSH_INFO_FOR_HELP(const Answer& answer) {
  // The fields are read from position 0, and succeeded is not asked, unlike in the other handlers,
  // whose records start at 1.
  DongfuModel::instance()->updateHelpFriend(answer.text(0), answer.number(1), answer.text(2),
                                            answer.integer(3));
  offerToHelp();
}

// Opens the help window as soon as the player may be called away, and until then looks again after
// 60,000 ms, a minute.
void DongfuController::offerToHelp() {
  constexpr double LookAgain = 60'000;
  const SimpleTimer::Call again{this, &DongfuController::offerToHelp};
  if (!mayBeCalledAway()) return Managers::timers().add(again, LookAgain);
  // A look may still be pending from an earlier push when a second one finds the player free.
  // Without the removal it would open the window once more.
  Managers::timers().remove(again);
  Managers::windows().open<HelpFriendWin>();
}

}  // namespace features::estate
