/*
 * Fills the three gift pages and keeps them current. The level page takes its gifts once and later
 * only stamps them, the opening page reads its gifts anew at each update, and the online page also
 * counts down to the next gift. When the time is up it tells ActivityModel, and updateOnlineTime
 * makes the top row claimable if the gift is due.
 */
#include "features/gifts/GiftPages.h"

#include "game/state/Texts.h"
#include "game/state/activities/ActivityModel.h"
#include "game/state/activities/GiftTips.h"
#include "game/widgets/lists/Lists.h"

namespace features::gifts {
namespace {

void fillAtInterest(VList& list, const Gifts& gifts) {
  list.updateData(listOf(gifts));
  // The rows must be in the list before it can move to one of them.
  list.accessItem(placeOfInterest(gifts));
}

}  // namespace

void LvGiftWin::init() {
  // Made here and not in a constructor, so update, which uses the list, must not come before init.
  _list = listIn<ActivityLvGiftComp>(_skin, "list", GiftRowGap);
  fillAtInterest(*_list, _gifts);
  initView();
}

Ref<Node> LvGiftWin::switchFun(const std::string& key, const std::string& compValue) {
  if (key != "LvGiftComp") return nullptr;
  // The value counts from 1, the list from 0: "3" means place 2.
  const int place = Value(compValue).integer() - 1;
  const auto row = revealRow<ActivityLvGiftComp>(_list, place);
  return row ? row->claimButton() : nullptr;
}

ServerGiftWin::ServerGiftWin() {
  _skin.image("banner")->setSource("resource/img/ui/10.img");
  _list = listIn<ActivityServerGiftComp>(_skin, "list", GiftRowGap);
}

void ServerGiftWin::update() {
  fillAtInterest(*_list, openingGifts());
}

OnlineAwardView2::OnlineAwardView2() {
  _list = listIn<ActivityOnlineGiftComp>(_skin, "list", GiftRowGap);
}

void OnlineAwardView2::update() {
  const Gifts gifts = onlineGifts();
  _list->updateData(listOf(gifts));
  _skin.show("empty", gifts.empty());
  _skin.show("clock", !gifts.empty());
  const Ref<ActivityModel> model = ActivityModel::ins();
  const std::optional<double> due = model->nextOnlineGiftTime();
  // With no next gift or no time to wait, a countdown still running from an earlier update is
  // stopped.
  if (!due || model->onLineAwardTime <= 0) return _countdown.stop();
  _countdown.start(*due, Countdown::Tick{this, &OnlineAwardView2::tick},
                   {this, &OnlineAwardView2::timeIsUp});
}

Ref<ActivityOnlineGiftComp> OnlineAwardView2::firstRow() const {
  return _list->getItem(0).as<ActivityOnlineGiftComp>();
}

void OnlineAwardView2::tick(double msLeft) {
  const std::string clock = clockText(msLeft);
  _skin.text("clock.time")->setText("还有" + clock + "可以领取下一个礼包");
  // Gifts come by ascending id without the claimed ones, so the next to fall due is on top. The
  // list may be empty, hence the check.
  if (const auto row = firstRow()) row->showTime(clock);
}

void OnlineAwardView2::timeIsUp() {
  constexpr int ClaimableText = 30;
  _skin.text("clock.time")->setText(textOf(ClaimableText));
  ActivityModel::ins()->updateOnlineTime();
}

/// A claim within the same frame has brought another gift to the top, which must wait.
void OnlineAwardView2::updateOnlineTime() {
  const auto row = firstRow();
  if (row && GiftTips::online() == GiftTips::State::DUE) row->fallDue();
}

}  // namespace features::gifts
