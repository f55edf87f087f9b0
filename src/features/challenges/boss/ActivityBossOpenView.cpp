/*
 * Draws the boss fight from the shared ActivityModel and turns the player's taps into requests.
 * Attacks, inspiration and the switches for automatic play first pass a check in BossRules. What
 * comes back is not handed to this code directly: updateData hears which part of the model changed
 * and redraws that part from it. Two countdowns run beside the drawing, one for the silver button
 * and one for the attack button. The second closes a ring while automatic attack is on:
 * updateView, reviveCountDown, reviveCountOver, autoAttack, and after the attack updateView again.
 */
#include "features/challenges/boss/ActivityBossOpenView.h"

#include "data/types/EffectType.h"
#include "data/types/HabitType.h"
#include "features/challenges/boss/ActivityBossRandomRewardView.h"
#include "features/challenges/boss/AttackResult.h"
#include "features/challenges/boss/BossRules.h"
#include "features/challenges/daily/ActivityResultView.h"
#include "game/state/Answer.h"
#include "game/state/Texts.h"
#include "game/state/activities/ActivityModel.h"
#include "game/state/activities/ActivityRequests.h"
#include "game/state/goods/items/AllItemUtil.h"
#include "game/state/goods/rewards/RewardsUtil.h"
#include "game/state/player/HabitMgr.h"
#include "game/state/player/PlayerAttributeKeys.h"
#include "game/state/social/ChatUtil.h"
#include "game/widgets/Touches.h"
#include "game/widgets/goods/Cells.h"
#include "net/commands/ActivityCmd.h"

namespace features::challenges {

ActivityBossOpenView::ActivityBossOpenView() {
  setTouchable(false);
  _skin.root()->setTouchable(false);
  bindControls();
  _claimGlow->updateAnt("ui", EffectType::GET_EFFECT);
  _claimGlow->setLoop(true);
  _claimGlow->setScaleX(1.9);  // a round light made as wide as the button
  _claimGlow->setScaleY(0.85);
  letTouchesThrough(*_claimGlow);

  // The handle is placed before the drawer is made, as the drawer takes over its x as the closed
  // position at construction.
  const Ref<Clip> handle = _skin.part("outBtn");
  handle->setY(std::trunc((Mobile::rootHeight() - handle->height()) / 2));
  _drawer = make<ActivityBossOpenOutEffectView>(*this, handle);

  _ignoreBox->setSelected(HabitMgr::instance().getHabitById(HabitType::BOSS_IGNORE_REPORT).flag());
  // Must come before updateView, which sets the automatic button from this field and may schedule
  // an attack by that button.
  ActivityModel::ins()->autoAttackBoss = ActivityModel::ins()->autoAttack();
  // Empty records fill the texts first, because updateView leaves totals and prices alone while
  // the model has no record. If there is one, its values replace these at once.
  showTotals(*make<PlayerBoss>());
  showPrices(*make<PlayerBoss>());
  updateView();
}

void ActivityBossOpenView::bindControls() {
  using Self = ActivityBossOpenView;
  _ignoreBox = _skin.button<CheckBox>("ignoreBtn", {this, &Self::storeIgnoreReport});
  _autoUseBox = _bottom.button<CheckBox>("autoUseMC.selectBtn", {this, &Self::sendAutoUse});
  _autoButton = _bottom.button("autoBtn", {this, &Self::switchAutoAttack});
  _bottom.button("getHunBtn", {this, &Self::claimInitReward});
  _skin.button("chatBtn", {this, &Self::openChat});
  _attackButton = _skin.button("reviveMC.attackBtn", {this, &Self::attackBossReq});
  _bottom.button("liveBtn", [] {
    if (BossRules::checkPaidAttack()) ActivityRequests::attackBoss(AttackBossType::ATTACK);
  });
  _skin.button("silverMC.silverBtn", [] {
    if (BossRules::checkSilverInspire()) ActivityRequests::inspire(false);
  });
  _skin.button("goldMC.goldBtn", [] {
    if (BossRules::checkGoldInspire()) ActivityRequests::inspire(true);
  });
}

// The topics differ in how much they redraw. A change of the boss or an attack goes through
// updateView and so reaches the revival wait, which can schedule an automatic attack. The damage
// list arrives again and again during a fight, so it touches just the feed, the bar and the morale
// and leaves both waits as they are.
void ActivityBossOpenView::updateData(const Topics& typeStack) {
  if (typeStack.containsAny(
          {UpdateType::UPDATE_ACTIVITY_BOSS_INFO, UpdateType::UPDATE_ACTIVITY_ATTACK_BOSS})) {
    updateView();
  }
  if (typeStack.contains(UpdateType::UPDATE_ACTIVITY_AUTO_USE_ITEM)) {
    _autoUseBox->setSelected(ActivityModel::ins()->autoUseItemReward());
  }
  if (typeStack.contains(UpdateType::UPDATE_ACTIVITY_DAMAGE_LIST)) {
    _feed->updateBossDamage();
    updateBossBlood();
    showMorale();
  }
}

/// An automatic attack may be answered under a window, where nobody would see its fight.
void ActivityBossOpenView::attackBossResp() {
  // A replay needs both an unticked box and no open window. In the other cases the result is told
  // at once, after an older result window has been closed so that the two do not pile up.
  const bool isCovered = !Managers::windows().openWinows().empty();
  if (!_ignoreBox->selected() && !isCovered) return AttackResult::replay();
  if (ActivityResultView::isOpen) Managers::windows().close<ActivityResultView>();
  AttackResult::show();
}

void ActivityBossOpenView::destroy() {
  // The drawer is no View but a counted object with a destroy of its own, so it is ended by hand,
  // before the panel it was given as its container.
  _drawer->destroy();
  ActivityBossRandomRewardView::dismiss();
  View::destroy();
}

// Drawing

void ActivityBossOpenView::updateView() {
  const Ref<ActivityModel> model = ActivityModel::ins();
  _autoButton->setSelected(model->autoAttackBoss);
  // Without a record the waits are not looked at either, so a redraw starts no automatic attack
  // until the record has come. The steps below the block cope with a null record themselves.
  if (const Ref<PlayerBoss> record = model->playerBoss) {
    showTotals(*record);
    showPrices(*record);
    silverCountDown(*record);
    reviveCountDown();
  }
  showInitReward();
  showMorale();
  _autoUseBox->setSelected(model->autoUseItemReward());
  updateBossBlood();
}

void ActivityBossOpenView::showTotals(const PlayerBoss& record) {
  // The bonus is kept in hundredths of a percent: 1250 / 100.0 gives 12.5. Dividing by a whole 100
  // would lose the fraction.
  _bottom.text("addTxt")->setText(Value(record.addAttack / 100.0).text() + "%");
  _bottom.text("rankTxt")->setText(BossRules::rankText(record.rank));
  _bottom.text("damageTxt")->setText(std::to_string(record.totalDamage));
  _bottom.text("silverGetTxt")->setText(std::to_string(record.totalSilver));
  _bottom.text("reputationTxt")->setText(std::to_string(record.totalPrestige));
}

void ActivityBossOpenView::showPrices(const PlayerBoss& record) {
  using Keys = PlayerAttributeKeys;
  priceIn(_skin, "silverMC.silverTxt", Keys::SILVER, ActivityUtil::boss()->inspireCostSilver);
  priceIn(_skin, "goldMC.goldTxt", Keys::GOLDEN, BossRules::goldInspirePrice(record));
  priceIn(_bottom, "livePrice", Keys::GOLDEN, BossRules::paidAttackPrice());
  priceIn(_bottom, "autoPrice", Keys::GOLDEN, BossRules::autoAttackPrice());
  _bottom.show("autoPrice", BossRules::autoAttackPrice() > 0);  // until it is paid
  // The gold button has no waiting time, so the cap alone decides its look. The silver button also
  // depends on its countdown and is therefore painted in silverCountDown.
  _skin.button("goldMC.goldBtn")->setPale(BossRules::isAtCap(record));
}

void ActivityBossOpenView::showInitReward() {
  const Ref<ActivityModel> model = ActivityModel::ins();
  // Claim button and automatic-use box take turns, but not quite as opposites: with no record and
  // nothing claimed, both stay hidden.
  const bool isWaiting = model->playerBoss && !model->alreadyGetHunReward();
  _bottom.show("getHunBtn", isWaiting);
  _bottom.show("autoUseMC", model->alreadyGetHunReward());
  _claimGlow->setVisible(isWaiting);
  isWaiting ? _claimGlow->play() : _claimGlow->stop();
  // The number beside the box is how many the player now holds of the first item in the initial
  // reward, not how many the reward gives.
  const RewardVO goods = RewardsUtil::firstOf(ActivityUtil::boss()->initReward);
  _bottom.text("autoUseMC.numTxt")
      ->setText(std::to_string(AllItemUtil::getItemCount(goods.type, goods.id)));
}

void ActivityBossOpenView::showMorale() {
  const Ref<PlayerBoss> record = ActivityModel::ins()->playerBoss;
  const int morale = record ? record->allianceMorale : 0;
  _bottom.text("allianceTxt")->setText(morale > 0 ? std::to_string(morale) + "%" : "0");
}

/// Once the bar is red it no longer tells how much is left: the killing blow is to be luck.
void ActivityBossOpenView::updateBossBlood() {
  constexpr double BloodRate = 0.3;
  const int left = ActivityModel::ins()->bossHP, most = ActivityModel::ins()->bossMaxHP;
  // The cast comes before the division, as whole numbers would give 0 for any wounded boss. A
  // maximum of 0 counts as a full bar. With 450 of 1500 left the rate is 0.3, which is not above
  // BloodRate: the red bar shows, cut to 0.3 of the track, and the text is empty. At 600 the rate
  // is 0.4, so the bar is green and the numbers are written.
  const double rate = most > 0 ? static_cast<double>(left) / most : 1;
  const bool isGreen = rate > BloodRate;
  const Skin blood = _skin.in("bloodMC");
  blood.show("greenMC", isGreen);
  blood.show("redMC", !isGreen);
  Rect shown = blood.area("track");
  // The clamp keeps the cut inside the track even when the hit points are below zero or above the
  // maximum.
  shown = {0, 0, shown.width * std::clamp(rate, 0.0, 1.0), shown.height};
  blood.part<Node>(isGreen ? "greenMC" : "redMC")->setScrollRect(shown);
  blood.text("progressTxt")->setText(isGreen ? outOf(left, most) : "");
}

// Waits

void ActivityBossOpenView::silverCountDown(const PlayerBoss& record) {
  const Ref<EmfontTF> text = _skin.text("silverMC.countDownTxt");
  const Ref<Button> button = _skin.button("silverMC.silverBtn");
  // The cap is taken from the record once, when the wait starts, and holds for all its ticks. A
  // newer record gets here through updateView and brings a fresh closure. The button is pale while
  // time is left or the cap is reached, so the end of the wait does not brighten a button that is
  // at its cap.
  const auto write = [text, button, isAtCap = BossRules::isAtCap(record)](double left) {
    text->setText(left > 0 ? BossRules::timeText(left) : "");
    button->setPale(left > 0 || isAtCap);
  };
  if (BossRules::isCoolingDown(record)) return _silverWait.start(record.silverInspireTime, write);
  _silverWait.stop();
  // No wait is running here, so the closure is called once by hand to clear the time and set the
  // button.
  write(0);
}

void ActivityBossOpenView::reviveCountDown() {
  constexpr int RevivingText = 2022;
  // Stopped before anything is decided, so that the end of an older wait cannot call
  // reviveCountOver on top of this call.
  _reviveWait.stop();
  const Ref<PlayerBoss> record = ActivityModel::ins()->playerBoss;
  // Someone who is not waiting goes straight to the end of the wait. That way the attack button is
  // enabled and automatic attack carries on by the same path, whether or not there was a time to
  // count down. A revival time equal to the present counts as over.
  if (!record || !(record->revivalTime > Managers::maintimes().time())) return reviveCountOver();
  _attackButton->setEnabled(false);
  const auto write = [text = _skin.text("reviveMC.liveTxt")](double left) {
    text->setText(textOf(RevivingText, BossRules::timeText(left)));
  };
  _reviveWait.start(record->revivalTime, write, {this, &ActivityBossOpenView::reviveCountOver});
}

void ActivityBossOpenView::reviveCountOver() {
  constexpr double Pause = 500;
  _skin.text("reviveMC.liveTxt")->setText("");
  _attackButton->setEnabled(true);
  // One shot after half a second. The button is asked here, at the end of the wait, so switching
  // automatic attack on or off during the countdown still takes effect.
  if (_autoButton->selected())
    Managers::timers().add({this, &ActivityBossOpenView::autoAttack}, Pause, 1);
}

// The player's actions

void ActivityBossOpenView::attackBossReq() {
  if (BossRules::checkAttack(true)) ActivityRequests::attackBoss(AttackBossType::NORMAL);
}

void ActivityBossOpenView::autoAttack() {
  if (BossRules::checkAttack(false)) ActivityRequests::attackBoss(AttackBossType::NORMAL);
}

void ActivityBossOpenView::switchAutoAttack() {
  // The button still shows the old state at this point, so the wish is its opposite. Switching on
  // has to pass the rules, switching off does not.
  const bool wanted = !_autoButton->selected();
  if (wanted && !BossRules::checkAutoAttack()) return;
  ActivityRequests::setAutoAttack(wanted);
  // The model and the button follow at once, without waiting for an answer. Both are needed:
  // updateView sets the button from the model, and the waits ask the button.
  ActivityModel::ins()->autoAttackBoss = wanted;
  _autoButton->setSelected(wanted);
  // Starts the ring. A living player attacks after the short pause, a fallen one when the revival
  // wait ends; without this call nothing would happen until the next redraw.
  if (wanted) reviveCountDown();
}

void ActivityBossOpenView::claimInitReward() {
  constexpr int ClaimedText = 2017;
  if (!BossRules::checkRecord()) return;
  const Ref<ActivityModel> model = ActivityModel::ins();
  // A second claim sends nothing. The redraw hides a claim button that was still showing an older
  // state.
  if (model->alreadyGetHunReward()) {
    TipsView::showTips(textOf(ClaimedText));
    return showInitReward();
  }
  request(ActivityCmd::RECEIVE_INIT_REWARD, model->autoUseItemReward());
  // A player who had automatic use on in an earlier fight gets it back with the claim. The box is
  // ticked first because sendAutoUse reads the wish from it.
  if (!HabitMgr::instance().getHabitById(HabitType::BOSS_USE_ITEM).flag()) return;
  _autoUseBox->setSelected(true);
  sendAutoUse();
}

void ActivityBossOpenView::sendAutoUse() {
  // If this check fails, neither the request nor the stored habit changes. The habit written below
  // is the one claimInitReward reads.
  if (!BossRules::checkAlive()) return;
  ActivityRequests::setAutoUseItem(_autoUseBox->selected());
  HabitMgr::instance().setHabitById(HabitType::BOSS_USE_ITEM, _autoUseBox->selected());
}

void ActivityBossOpenView::storeIgnoreReport() {
  // The constructor reads this habit back, so the choice outlives the panel.
  HabitMgr::instance().setHabitById(HabitType::BOSS_IGNORE_REPORT, _ignoreBox->selected());
}

/// Replays would pull the player out of the chat again and again.
void ActivityBossOpenView::openChat() {
  constexpr int NoReplaysText = 2035;
  if (_autoButton->selected() && !_ignoreBox->selected()) {
    // Ticking the box is what stops the replays, since attackBossResp reads it. Storing it makes
    // the change last beyond this visit to the chat.
    _ignoreBox->setSelected(true);
    storeIgnoreReport();
    TipsView::showTips(textOf(NoReplaysText));
  }
  ChatOpenUtil::openChatWin();
}

}  // namespace features::challenges
