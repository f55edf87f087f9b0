/*
 * Shows the player's facts, lineup and goods, and counts down until energy and stamina are full.
 * The constructor shows the values at hand and then asks for the recovery data; the topics in
 * updateData() bring later values through the same showValues(). Each of those calls also starts
 * the countdowns afresh, so they follow the newest amounts. Energy and stamina share the same code
 * and differ only in their Recovery record.
 */
#include "home/player/PlayerInfoView.h"

#include "data/RolePathUtil.h"
#include "game/state/Answer.h"
#include "game/state/Texts.h"
#include "game/state/goods/heroes/HeroModel.h"
#include "game/state/goods/lineup/BattleModel.h"
#include "game/state/goods/rules/BattleUtil.h"
#include "game/state/player/BackResUtil.h"
#include "game/state/player/ReplyTimeUtil.h"
#include "game/state/player/UserModel.h"
#include "game/state/shop/RechargeUtil.h"
#include "game/state/shop/VipUtil.h"
#include "home/buttons/Buttons.h"
#include "home/parts/MenuMgr.h"
#include "home/player/BackResWin.h"
#include "home/player/PlayerFacts.h"
#include "home/player/UserChangeNameWin.h"
#include "net/commands/UserCmd.h"

namespace home {
namespace {

using Keys = PlayerAttributeKeys;
using PlayerInfoBackResBtn = DotButton<&BackResUtil::canBuyBack>;

void openBuyBack() {
  constexpr int NeedsVipLevel = 18802;
  // Asked again at the tap, because the pale look of the button is set only once, when the window
  // is built. Below the needed level, a message names that level and no window opens.
  if (!BackResUtil::checkVipLv())
    return TipsView::showTips(textOf(NeedsVipLevel, VipUtil::getBackResOpenLV()));
  Managers::windows().open<BackResWin>();
}

}  // namespace

// It shows what is known at once, so that it can be closed whatever the server answers.
PlayerInfoView::PlayerInfoView()
    : _energy{"fullEnergy", Keys::ENERGY, Keys::MAX_ENERGY, ConstantType::ENERGY_RECOVER_TIME},
      _stamina{"fullEndurance", Keys::NAI_LI, Keys::MAX_NAI_LI, ConstantType::NAILI_RECOVER_TIME} {
  MenuMgr::instance().cleanPopMenuView();
  PlayerFacts::build(_skin, 0.6);
  _skin.closeButton("closeBtn");
  _skin.button("charge", &ChargeUtil::openChargeMainView);
  _skin.button("changeName", [] { Managers::windows().open<UserChangeNameWin>(); });
  // Two rules meet here: the dot tells whether something can be bought back, the pale look whether
  // the VIP level is too low for it.
  _skin.button<PlayerInfoBackResBtn>("backRes", &openBuyBack)->setPale(!BackResUtil::checkVipLv());
  centreModal(*_skin.root());
  showValues();
  request(UserCmd::LOAD_ATTRIBUTE_RECOVER_INFO);
}

void PlayerInfoView::updateData(const Topics& typeStack) {
  using U = UpdateType;
  if (typeStack.containsAny({U::UPDATE_PLAYER_ATTRIBUTES, U::UPDATE_UPDATE_PLAYER_NAME,
                             U::UPDATE_LOAD_ATTRIBUTE_RECOVER_INFO})) {
    showValues();
  }
}

void PlayerInfoView::showValues() {
  PlayerFacts::show(_skin, "energy", "endurance");
  const Ref<Hero> card = HeroModel::instance()->getMainRoleCard();
  // Without a main role card, or without a configuration for it, the picture stays as it is and
  // the other values are still shown.
  if (const auto role = card ? LocalDataMgr::getCfg<RoleConfig>(card->base) : nullptr) {
    _skin.image("card")->setSource(RolePathUtil::roleCard3URL(role->img));
  }
  const Ref<BattleModel> lineup = BattleModel::instance();
  _skin.text("member")->setText(
      outOf(lineup->getBattleHeroCount(), BattleUtil::getMaxBattleHero()));
  _skin.text("partner")->setText(
      outOf(lineup->getBattlePartnerCount(), BattleUtil::getMaxPartner()));
  for (const auto& [text, key] : {std::pair{"gold", Keys::GOLDEN},
                                  {"silver", Keys::SILVER},
                                  {"lingqi", Keys::LING_QI},
                                  {"xianhun", Keys::XIAN_HUN}}) {
    _skin.text(text)->setText(heldText(key));
  }
  showRecovery(_energy);
  showRecovery(_stamina);
}

void PlayerInfoView::showRecovery(Recovery& recovery) {
  // The old countdown has to stop before the check below, or it would go on writing its time over
  // that of a value that is already full.
  recovery.untilFull.stop();
  const int missing = playerHas(recovery.maxKey) - playerHas(recovery.key);
  // An amount above the maximum counts as full too: 120 of 100 gives -20 and shows zero time left.
  if (missing <= 0) return showTimeLeft(recovery.text, 0);
  const double periodStart = UserModel::getIns()->getRecoverTime(recovery.key);
  // The reckoning starts from the beginning of the running recovery period, not from now. With 94
  // of 100 held, it asks for the time until the missing 6 are back.
  const double full =
      ReplyTimeUtil::calTime(periodStart, constant(recovery.interval), missing).full;
  // The name of the text travels with the callback, so that one method serves both countdowns.
  recovery.untilFull.start(full, {this, &PlayerInfoView::showTimeLeft, recovery.text});
}

void PlayerInfoView::showTimeLeft(const char* text, double left) {
  // Red while time remains, green once nothing is left to wait for.
  _skin.text(text)->setHtmlText(
      colored(clockText(left), left > 0 ? ColorType::RED : ColorType::GREEN));
}

}  // namespace home
