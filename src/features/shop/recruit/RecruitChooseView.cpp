/*
 * Offers one draw or ten of the small or the big kind. The kind is settled once in the constructor
 * and picks the sheet laid over the common panel. Prices are asked of `RecruitPrice` whenever
 * items or recruit data change, and a tap goes through `RecruitSender`.
 */
#include "features/shop/recruit/RecruitChooseView.h"

#include "features/shop/ShopStep.h"
#include "features/shop/recruit/RecruitPrice.h"
#include "features/shop/recruit/RecruitSender.h"
#include "game/state/goods/items/AllItemUtil.h"
#include "game/widgets/Touches.h"
#include "game/widgets/recruit/DrawTone.h"
#include "ui/utilities/LayoutUtil.h"

namespace features::shop {

// Any type but `TYPE_SMALL` opens the big kind. `_kind` is declared before `_sheet` and must stay
// so, as the sheet is chosen by it.
RecruitChooseView::RecruitChooseView(int type)
    : BaseEquipAlertWin("recruit.chooseView"),
      _kind(type == RecruitType::TYPE_SMALL ? RecruitType::SMALL_RECRUIT
                                            : RecruitType::BIG_RECRUIT),
      _sheet(*_panel.root(), _kind == RecruitType::SMALL_RECRUIT ? "recruit.chooseDiView"
                                                                 : "recruit.chooseTianView") {
  _panel.closeButton("closeBtn");
  _panel.button("recruitBtn_0", {this, &RecruitChooseView::recruit, 1});
  _panel.button("recruitBtn_1", {this, &RecruitChooseView::recruit, RecruitPrice::TEN});

  // The sheet lies over the panel, whose buttons would otherwise get no touches.
  letTouchesThrough(*_sheet.root());
  showPrices();
}

void RecruitChooseView::updateData(const Topics& typeStack) {
  if (typeStack.containsAny({UpdateType::UPDATE_ITEM_LIST, UpdateType::UPDATE_RECRUIT_INFO}))
    showPrices();
}

void RecruitChooseView::showPrices() {
  // The two prices are worked out apart, so one draw may be free or paid in tokens while ten cost
  // gold.
  RecruitPrice::of(_kind, 1).showAmountIn(_sheet.in("tokenMC_0"));
  RecruitPrice::of(_kind, RecruitPrice::TEN).showAmountIn(_sheet.in("tokenMC_1"));
  _kind == RecruitType::SMALL_RECRUIT ? showTokensOwned() : showOffers();
}

void RecruitChooseView::onMade() {
  BaseEquipAlertWin::onMade();
  initView();
}

void RecruitChooseView::showTokensOwned() {
  constexpr int BeforeText = 6003, AfterText = 6004;
  const Skin line = _sheet.in("typeMC");
  // The small kind is priced in tokens in every case, so `tokenId` and `owned` are filled here.
  const RecruitPrice price = RecruitPrice::of(_kind, 1);
  line.text("txt_1")->setHtmlText(textOf(BeforeText, price.owned));
  line.image("typeMC")->setSource(AllItemUtil::getItemSource(ItemType::ITEM, price.tokenId));
  line.text("txt_2")->setHtmlText(textOf(AfterText, price.owned));
  // Centred last, when the texts and the image have their final widths.
  LayoutUtil::layoutCenter({line.text("txt_1"), line.image("typeMC"), line.text("txt_2")},
                           _panel.root()->width());
}

void RecruitChooseView::showOffers() {
  const bool isFree = RecruitPrice::of(_kind, 1).isFree();
  _sheet.show("freeTxt", isFree);
  // Exactly one button gets the tone: the single draw while it is free, otherwise the ten.
  setDrawTone(_panel, "recruitBtn_0", isFree);
  setDrawTone(_panel, "recruitBtn_1", !isFree);
  showGuaranteeIn(_sheet.in("predict0MC"));
}

void RecruitChooseView::recruit(int times) {
  // If the sender refuses, the window stays open for another choice.
  if (RecruitSender::heroRecruit(_kind, times)) close();
}

Ref<Node> RecruitChooseView::switchFun(const std::string& key, const std::string& compValue) {
  if (key != RecruitStep::COUNT_BTN) return nullptr;
  // The guide counts from 1: "1" gives `recruitBtn_0` and "2" gives `recruitBtn_1`.
  return _panel.find<Node>("recruitBtn_" + std::to_string(Value(compValue).integer() - 1));
}

}  // namespace features::shop
