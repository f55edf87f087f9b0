/*
 * Shares the pot of welfare gold between the leader and up to two vice leaders. The vices' parts
 * are chosen in their own widgets, and the leader gets what remains, worked out afresh at each
 * change and never stored. Every change of a share comes back through updatePrice, which tells the
 * widgets how much is still free. Granting sends all shares in one request.
 */
#include "features/alliance/buildings/welfare/AllianceTargetComp.h"

#include "features/alliance/AllianceRequests.h"
#include "game/state/Answer.h"
#include "game/state/Texts.h"
#include "game/state/alliance/AllianceUtil.h"
#include "game/state/player/UserModel.h"
#include "net/commands/AllianceCmd.h"
#include "records/Rewards.h"

namespace features::alliance {

namespace {

int welfarePot() {
  // A negative amount in the model counts as an empty pot.
  return std::max(0, AllianceModel::instance()->seekGold());
}

Ref<GrantRewardVO> grantOf(double playerId, int gold) {
  auto grant = make<GrantRewardVO>();
  grant->playerId = playerId;
  grant->golden = gold;
  return grant;
}

}  // namespace

AllianceTargetComp::AllianceTargetComp() {
  const Callback<> shareChanged{this, &AllianceTargetComp::updatePrice};
  for (const char* place : {"vice1", "vice2"})
    _vices.push_back(_skin.widget<AllianceViceWelfareComp>(place, shareChanged));
  // Both buttons stay off until update has checked the final target.
  _skin.button("seekBtn", &requestMoreWelfare)->setEnabled(false);
  _skin.button("getBtn", {this, &AllianceTargetComp::grantHandler})->setEnabled(false);
}

void AllianceTargetComp::updateData(const Topics& typeStack) {
  const bool potChanged = typeStack.contains(UpdateType::UPDATE_ALLIANCE_GRANT_WELFARE);
  if (typeStack.contains(UpdateType::UPDATE_ALLIANCE_VICE_LIST)) updateVice();
  if (potChanged) {
    // The old shares belonged to the old pot. A reset does not call back, so the update below must
    // follow to work out the leader's share and the new limits.
    for (const auto& vice : _vices) vice->reset();
  }
  if (potChanged || typeStack.containsAny({UpdateType::UPDATE_ALLIANCE_WELFARE,
                                           UpdateType::UPDATE_ALLIANCE_MAIN_KEY}))
    update();
}

void AllianceTargetComp::update() {
  constexpr int GrantsLeftText = 2569;
  const bool reached = AllianceUtil::isArriveFinalTarget();
  // Before the final target is reached no grants are left, whatever the model has counted, and a
  // count beyond SEEK_TIME gives 0 instead of a negative number.
  const int grantsLeft =
      reached ? std::max(0, AllianceConstant::SEEK_TIME - AllianceModel::instance()->seekTime) : 0;
  showPot();
  _finalTarget->updateInfo();
  _skin.button("seekBtn")->setEnabled(reached);
  _skin.button("getBtn")->setEnabled(grantsLeft > 0);
  _skin.text("getTF")->setText(textOf(GrantsLeftText, grantsLeft));
  updatePrice();
}

void AllianceTargetComp::showPot() {
  const Ref<AllianceModel> model = AllianceModel::instance();
  // The price of filling the pot stands at the highest building level; without that entry the cost
  // stays blank.
  const auto top = LocalDataMgr::getCfg<AllianceBuildConfig>(AllianceUtil::getBuildingMaxLevel());
  _skin.text("totalGoldTF")->setText(std::to_string(welfarePot()));
  _skin.text("moneyTF")->setText(std::to_string(model->fund()));
  // Shows only what was added: a pot of 120 that held 100 before gives 20, and a smaller pot gives
  // 0.
  _skin.text("seekRewardTF")
      ->setText(std::to_string(std::max(0, welfarePot() - model->oldSeekGold())));
  _skin.text("costTF")->setHtmlText(top ? costText(top->seekFund, model->fund()) : "");
}

void AllianceTargetComp::updateVice() {
  const std::vector<AllianceVice> vices = AllianceModel::instance()->viceList();
  // Goes by the shorter of the two lists: a place without a vice stays as it is, and a vice beyond
  // the places is not shown.
  for (std::size_t i = 0; i < std::min(vices.size(), _vices.size()); ++i)
    _vices[i]->setProperties(vices[i].playerId, vices[i].name);
}

void AllianceTargetComp::updatePrice() {
  _skin.text("leaderGoldTF")->setText(std::to_string(leaderShare()));
  // The leader's rest is also the limit for each vice, since a vice can only gain what the leader
  // still has.
  for (const auto& vice : _vices) vice->updateMaxAmount(leaderShare());
}

int AllianceTargetComp::leaderShare() const {
  int share = welfarePot();
  for (const auto& vice : _vices) {
    // From a pot of 10, shares of 4 and 3 leave 3. A share greater than what is left is passed
    // over, so 4 and 8 leave 6 and the result cannot fall below 0.
    if (vice->amount() <= share) share -= vice->amount();
  }
  return share;
}

void AllianceTargetComp::grantHandler() {
  // The leader's own grant comes first and is sent even when it is 0; a vice is added only if the
  // place is taken and the share is above 0.
  const Ref<List> grants = list(grantOf(UserModel::getIns()->playerId, leaderShare()));
  for (const auto& vice : _vices) {
    if (vice->id() && vice->amount() > 0) grants->push(grantOf(*vice->id(), vice->amount()));
  }
  request(AllianceCmd::GETANDGRANT_GOLDEN, grants);
}

}  // namespace features::alliance
