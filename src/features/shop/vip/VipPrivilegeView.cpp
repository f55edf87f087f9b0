/*
 * Shows the player's recharge progress above pages of privileges, one for each VIP level. The
 * buttons turn the pages, and select() brings titles, arrows and pack contents in line with the
 * page reached. Page index and VIP level are used as the same number throughout, so the list of
 * levels must start at 0 and have no gaps.
 */
#include "features/shop/vip/VipPrivilegeView.h"

#include "game/state/Texts.h"
#include "game/state/shop/VipUtil.h"
#include "game/widgets/bars/ProcessBar.h"
#include "game/widgets/lists/Lists.h"
#include "game/widgets/vip/ChargeItemBox.h"

namespace features::shop {

namespace {

class VipPrivilegeRender : public ListRow<Ref<VIPConfig>> {
 public:
  VipPrivilegeRender() : ListRow("vip.vipPrivilegeItem") {}

 private:
  void build() override {
    const auto sheet = make<View>();
    // The text moves from the skin onto a sheet of its own, which the scroller then moves.
    sheet->addChild(_text = skin().text("descTxt"));
    _scroller = scrollerOver(skin(), "scroller", sheet);
  }

  void show(const Ref<VIPConfig>& level) override {
    _text->setHtmlText(rulesText(level->descId));
    // The new text may differ in height, so the scroller has to measure again.
    _scroller->contentUpdate();
  }

  Ref<EmfontTF> _text;
  Ref<VMoveScroller> _scroller;
};

}  // namespace

VipPrivilegeView::VipPrivilegeView() : BaseEquipAlertWin("vip.vipPrivilegeView") {
  const int level = VipUtil::level();
  _panel.closeButton("closeBtn");
  _panel.button("leftBtn", {this, &VipPrivilegeView::turn, -1});
  _panel.button("rightBtn", {this, &VipPrivilegeView::turn, 1});
  showProgress(level);
  // Works before _pages exists, because select() does not touch it.
  select(level);
  _pages = pagesIn<VipPrivilegeRender>(_panel, "positionTxt1", {this, &VipPrivilegeView::select});
  _pages->setRollTriggleAble(false);
  _pages->updateData(listOf(VipUtil::levels()));
  _pages->accessItem(level);
}

void VipPrivilegeView::updateData(const Topics& typeStack) {
  if (typeStack.contains(UpdateType::UPDATE_VIP_PREVIEW_LAYOUT)) _pages->layout();
}

void VipPrivilegeView::showProgress(int level) {
  const Ref<VipItemComp> badge = _panel.widget<VipItemComp>("vipMC1");
  badge->setVip(level);
  // The shift is added to the current x, so a second call would move the badge further.
  badge->setX(badge->x() + VipItemComp::shiftFor(level));

  const auto row =
      LocalDataMgr::getCfg<VIPConfig>(level >= VipUtil::getMaxVip() ? level - 1 : level);
  const int total = VipUtil::rechargeTotal(), threshold = row ? row->rechargeGolden : total;
  // The bar stops at full while the text gets the real total: 1200 of 1000 fills the bar as 1000.
  barIn(_panel, "progressMC")->jumpTo(std::min(total, threshold), threshold);
  _panel.text("progressTxt")->setText(outOf(total, threshold));
}

void VipPrivilegeView::turn(int by) {
  _pages->accessItem(_pages->currentIndex() + by, true, {this, &VipPrivilegeView::turned});
}

void VipPrivilegeView::select(int level) {
  constexpr int Gap = 20;
  // The same level can be reported more than once, and repeats end here. The initial -1 lets level
  // 0 through the first time.
  if (std::exchange(_selected, level) == level) return;
  _privilegesTitle->setVip(level);
  _packTitle->setVip(level);
  _panel.button("leftBtn")->setPale(level <= 0);
  _panel.button("rightBtn")->setPale(level >= VipUtil::getMaxVip());
  const auto row = LocalDataMgr::getCfg<VIPConfig>(level);
  const auto contents = row ? VipUtil::contentsOf(row->giftId) : std::vector<RewardVO>();
  hListIn<ChargeItemBox>(_panel, "positionTxt2", Gap)->updateData(listOf(contents));
}

}  // namespace features::shop
