/*
 * Copies the caller's id and the enemy's name from DongfuModel, then lets the player help, refuse
 * or let the time run out. help() leaves the closing to a callback, refuse() sends its request and
 * closes right away, and the countdown just closes.
 */
#include "features/estate/servants/HelpFriendWin.h"

#include "data/types/ConstantType.h"
#include "features/estate/DongfuRequests.h"
#include "game/state/Texts.h"
#include "game/state/estate/DongfuModel.h"
#include "game/state/player/PlayerAttributeKeys.h"
#include "game/state/rules/OpenPageUtil.h"
#include "net/commands/DongfuCmd.h"

namespace features::estate {

HelpFriendWin::HelpFriendWin()
    : BaseEquipAlertWin("Dongfu.HelpFriendPanel"),
      _friendId(DongfuModel::instance()->friendId()),
      _enemyName(DongfuModel::instance()->enemyName()) {
  constexpr int Plea = 1556;
  // In milliseconds, as it is added to the current time to give the end.
  constexpr double Patience = 10'000;
  const Ref<DongfuModel> model = DongfuModel::instance();
  _panel.closeButton("closeBtn");
  _panel.button("helpBtn", {this, &HelpFriendWin::help});
  _panel.button("refuseBtn", {this, &HelpFriendWin::refuse});
  // Both names go into html, so they are escaped; a "<" in one would otherwise be read as markup.
  _panel.text("descTF")->setHtmlText(textOf(Plea, StringUtil::escapeHTML(model->friendName()),
                                            StringUtil::escapeHTML(_enemyName)));
  _panel.text("fightTF")->setText(std::to_string(model->enemyFight()));
  _panel.text("costTF")->setHtmlText(
      priceText(PlayerAttributeKeys::NAI_LI, constant(ConstantType::ROB_NAILI)));
  _countdown.start(Managers::maintimes().time() + Patience,
                   Countdown::Tick(this, &HelpFriendWin::showTimeLeft),
                   {this, &HelpFriendWin::close});
}

void HelpFriendWin::showTimeLeft(double left) {
  constexpr int Seconds = 28;
  // Rounded up to whole seconds: 9200 left shows 10, and the last 200 still show 1.
  _panel.text("timeTF")->setText(numberToText(std::ceil(left / 1000)) + textOf(Seconds));
}

void HelpFriendWin::help() {
  // NaN marks a missing id and never equals itself, hence isnan(); the tap then does nothing.
  if (std::isnan(_friendId)) return;
  const FreedomFight fight{
      .master = {_enemyName}, .whenWon = {}, .leave = &OpenPageUtil::openMainScene};
  fightForFriend(_friendId, {fight, {this, &HelpFriendWin::close}});
}

void HelpFriendWin::refuse() {
  if (std::isnan(_friendId)) return;
  request(DongfuCmd::REFUSE_RESCUES_PLAYER, _friendId);
  close();
}

}  // namespace features::estate
