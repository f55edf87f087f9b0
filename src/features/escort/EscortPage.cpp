/*
 * Runs the escort screen: the map with its scroller, the two bars and the buttons. The first
 * refresh builds the map; each refresh also resumes the cooldown, requests the player's info, the
 * targets and the ranking, and allows one scroll to the own caravan. The map reports through
 * ownCaravan when that caravan comes or goes.
 */
#include "features/escort/EscortPage.h"

#include "features/escort/EscortRankWin.h"
#include "features/escort/EscortWin.h"
#include "features/escort/Looks.h"
#include "game/state/history/RecordUtil.h"
#include "game/state/rules/MenuParts.h"
#include "game/widgets/lists/Lists.h"
#include "net/commands/EscortCmd.h"

namespace features::escort {

std::vector<int> EscortPage::getMenuProxy(const Value&) {
  return {MenuParts::POST, MenuParts::MENU};
}

std::vector<std::string> EscortPage::getPreloads(const Value&) {
  return {MapPicture};
}

void EscortPage::refresh(const Value&) {
  // refresh can run again on the same page, and building twice would make a second map.
  if (!_map) build();
  resumeCoolDown();
  _isOwnSought = true;
  for (int cmd : {EscortCmd::LOAD_ESCORT_INFO, EscortCmd::LIST_TARGET, EscortCmd::LIST_RANK})
    request(cmd);
}

void EscortPage::build() {
  constexpr double Band = 437;
  _skin.button("transportBtn", {this, &EscortPage::readyCaravan});
  _skin.button("rankBtn", [] { Managers::windows().open<EscortRankWin>(); });
  _skin.button("refreshBtn", {this, &EscortPage::refreshMap});
  _skin.button("recordBtn", [] { RecordUtil::openRecordView(RecordInfoType::ESCORT); });
  _map = make<EscortMapComp>(0, Band, EscortMapComp::OwnCaravan{this, &EscortPage::ownCaravan});
  _scroller = scrollerOver<HMoveScroller>(_skin, "map", _map);
  _scroller->boundaryMoveAble = false;
  _skin.widget<EscortTitleComp>("title", Callback<>{this, &EscortPage::hideChosen});
  _skin.widget<EscortInfoComp>("info");
}

void EscortPage::updateData(const Topics& typeStack) {
  if (typeStack.contains(UpdateType::UPDATE_ESCORT_PLAYER))
    _skin.button("transportBtn")->setPale(EscortUtil::escortsLeft() == 0);
  // Tried on each topic, because the own role can appear with the list as well as with the
  // player's data. Until it is there, nothing is scrolled and the wish stays open.
  bringOwnIntoView();
}

/// The road is wider than the screen.
void EscortPage::bringOwnIntoView() {
  const Ref<EscortRole> own = _map ? _map->ownRole() : nullptr;
  if (!own || !_isOwnSought) return;
  _isOwnSought = false;
  // Centres the caravan: at x 600 and 100 wide, in a view 400 wide, the position is 600 + 50 - 200
  // = 450.
  _scroller->setPosition(own->x() + own->width() / 2 - _scroller->width() / 2);
}

// The start button shows only while no caravan of the player's is on the road. After a trip the
// info is requested anew and the scroll is allowed again for the next caravan.
void EscortPage::ownCaravan(bool hasLeft) {
  _skin.show("transportBtn", hasLeft);
  if (!hasLeft) return;
  _isOwnSought = true;
  request(EscortCmd::LOAD_ESCORT_INFO);
}

void EscortPage::hideChosen() {
  _map->hideCantRobPlayer(EscortModel::instance()->isHideCantRob);
}

void EscortPage::readyCaravan() {
  constexpr int NoneLeft = 16018;
  // Without the player's info the number of trips left is not known, so the press does nothing.
  if (!EscortModel::instance()->myInfo()) return;
  if (EscortUtil::escortsLeft() == 0) return TipsView::showTips(textOf(NoneLeft));
  Managers::windows().open<EscortWin>();
}

void EscortPage::refreshMap() {
  request(EscortCmd::LIST_TARGET);
  // The end time is kept in the model, not in the page, so that refresh can resume a wait that is
  // still running. It is set at once, without waiting for the list to arrive.
  EscortModel::instance()->refreshCDEndTime =
      Managers::maintimes().time() + EscortConstant::ESCORT_REFRESH_CD;
  resumeCoolDown();
}

void EscortPage::resumeCoolDown() {
  _coolDown.start(EscortModel::instance()->refreshCDEndTime, {this, &EscortPage::showCoolDown});
}

// Above zero the button is disabled and the text tells the wait; at zero or below the text is
// emptied and the button enabled.
void EscortPage::showCoolDown(double remaining) {
  constexpr int Wait = 16022;
  _skin.text("cdDescTF")->setText(remaining > 0 ? textOf(Wait, secondsOf(remaining)) : "");
  _skin.button("refreshBtn")->setEnabled(remaining <= 0);
}

}  // namespace features::escort
