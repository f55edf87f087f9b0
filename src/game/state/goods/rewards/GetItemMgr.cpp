/*
 * Turns reward bundles into a run of reveals that ends in the goods window. `receive` measures and
 * stores a bundle, and `present` either opens the list directly or fills `_pending` and `_ending`.
 * From there `nextStep` takes one reveal at a time, called again through the reveal window's
 * `closeCall`, until `_pending` is empty and `finish` uses up `_ending`.
 */
#include "game/state/goods/rewards/GetItemMgr.h"

#include "data/types/ConstantType.h"
#include "game/state/Pages.h"
#include "game/state/goods/Owned.h"
#include "game/state/goods/rewards/GetItemPageUtil.h"
#include "game/state/goods/rewards/RewardsUtil.h"

namespace game {

void GetItemMgr::handleRewards(const Ref<RewardsVO>& rewards, bool save, Callback<> callBack) {
  handleRewardsArr({rewards}, save, std::move(callBack));
}

void GetItemMgr::handleRewardsArr(const std::vector<Ref<RewardsVO>>& rewardsArr, bool save,
                                  Callback<> callBack) {
  Received all;
  // With `save`, a bundle is stored before the next is measured: 5 owned and totals of 8 and 10
  // give gains of 3 and 2, not 3 and 5.
  for (const Ref<RewardsVO>& rewards : rewardsArr) all.add(receive(rewards, save));
  present(all, std::move(callBack));
}

Received GetItemMgr::receive(const Ref<RewardsVO>& rewards, bool save) {
  // Must precede the storing, after which the totals would equal what the player has. The `false`
  // keeps the window shut here.
  const Received received{RewardsUtil::getRewardShowList(rewards),
                          GetItemPageUtil::gotRewardHandler(rewards, false)};
  if (save) RewardsUtil::updateRewardsVoToModels(rewards);
  return received;
}

void GetItemMgr::present(const Received& received, Callback<> callBack) {
  if (received.reveals.empty()) {
    if (!received.goods.empty()) pages::goodsReceived.open(received.goods, callBack);
    return;
  }
  // Filled before `showItems`, which can run through to `finish` in the same call when the reveal
  // window does not open.
  append(_ending.goods, received.goods);
  _ending.confirmActions.push_back(std::move(callBack));
  showItems(received.reveals);
}

void GetItemMgr::showItems(const std::vector<Reveal>& reveals, Callback<> closeAction) {
  if (reveals.empty()) return;
  append(_pending, reveals);
  _ending.closeActions.push_back(std::move(closeAction));
  nextStep();
}

void GetItemMgr::showItem(int type, int baseId, Callback<> closeAction) {
  showItems({{type, baseId}}, std::move(closeAction));
}

bool GetItemMgr::checkNeedShowItem(int type, int baseId) const {
  if (type != ItemType::CARD) return false;
  const Ref<RoleConfig> role = LocalDataMgr::getCfg<RoleConfig>(baseId);
  return role && role->starLevel >= constant(ConstantType::GETITEM_STAR_LEVEL_ID);
}

void GetItemMgr::nextStep() {
  if (_pending.empty()) return finish();
  const Ref<IRevealView> view = pages::heroReveal.view().as<IRevealView>();
  if (view && view->playing()) return;

  // Taken from the back, so reveals added meanwhile come before the older ones that still wait.
  const Reveal next = _pending.back();
  _pending.pop_back();
  if (view) return view->updateItem(next.type, next.baseId);
  const bool opened = !!pages::heroReveal.open({.itemType = next.type,
                                                .itemId = next.baseId,
                                                .closeCall = {this, &GetItemMgr::nextStep},
                                                .clickToClose = false});
  // A reveal that cannot open is skipped. The recursion ends because each pass has removed one
  // entry.
  if (!opened) nextStep();
}

void GetItemMgr::finish() {
  // Emptied before the actions run, so that rewards they present start a new ending instead of
  // changing the lists being walked.
  const Ending ending = std::exchange(_ending, {});
  auto runAll = [](const Actions& actions) {
    for (const Callback<>& action : actions) action();
  };
  pages::heroReveal.close();
  if (!ending.goods.empty())
    pages::goodsReceived.open(ending.goods,
                              [runAll, actions = ending.confirmActions] { runAll(actions); });
  // Runs without waiting for the list's button, which has the confirm actions.
  runAll(ending.closeActions);
}

void GetItemMgr::cleanup() {
  _pending.clear();
  _ending = {};
}

}  // namespace game
