/*
 * Lists gained goods in a window whose height follows their number. The row count, held between
 * one and the maximum, sizes the frame first and the list after it. Beyond the maximum the list
 * scrolls within the same height.
 */
#include "game/dialogs/GetItemPage.h"

#include "game/dialogs/ItemRewardComponent.h"
#include "game/guide/GuideMgr.h"
#include "game/widgets/lists/Lists.h"
#include "ui/pictures/NineGridUtil.h"

namespace game {

namespace {
constexpr double RewardRowHeight = 137;
}

GetItemPage::GetItemPage(const GoodsList& goods, Callback<> confirmed)
    : BaseEquipAlertWin("Item.GetItemPanel"), _confirmed(std::move(confirmed)) {
  // An empty list still gets the height of one row, and five goods get that of three.
  const int rows = std::clamp(static_cast<int>(goods.size()), 1, MAX_REWARD);
  _panel.button("okBtn", {this, &GetItemPage::confirm});
  fitFrameTo(rows);
  showList(goods, rows);
  initView();
}

void GetItemPage::fitFrameTo(int rows) {
  constexpr double WellMargin = 48.15, ButtonGap = 10;
  const NineGridUtil::Panel border = NineGridUtil::getItemRewardBorderNineGrid();
  const NineGridUtil::Panel well = NineGridUtil::getItemRewardAlphaBorderNineGrid();
  // If either picture is missing, the skin keeps its own frame and the button its place.
  if (!border || !well) return;
  // The border already has room for one row, so three rows add 274. The well is sized from
  // nothing: 3 * 137 + 48.15 = 459.15.
  border->setHeight(border->height() + (rows - 1) * RewardRowHeight);
  well->setHeight(rows * RewardRowHeight + WellMargin);
  _panel.replace("border", border);
  _panel.replace("well", well);
  _panel.part<Node>("okBtn")->setY(std::round(well->y() + well->height() + ButtonGap));
}

void GetItemPage::showList(const GoodsList& goods, int rows) {
  constexpr int Gap = 5;
  constexpr double ListWidth = 489, Glimpse = 36.55;  // of the row that follows
  const Ref<VList> list = listIn<ItemRewardComponent>(_panel, "list", Gap);
  list->setSize(ListWidth, rows * RewardRowHeight + Glimpse);
  list->updateData(listOf(goods));
  if (goods.size() > MAX_REWARD) return;
  // All rows are in view, and stand in the middle of the well
  list->setRollTriggleAble(false);
  // Shares out the spare height, less the gaps between rows: one row moves down by 18, three rows
  // by 13.
  list->setY(list->y() + std::floor((Glimpse - (rows - 1) * Gap) / 2));
}

void GetItemPage::confirm() {
  GuideMgr::instance().nextStep();
  // The callback runs while this page is still open.
  _confirmed();
  close();
}

Ref<Node> GetItemPage::switchFun(const std::string& key, const std::string&) {
  // The guide points at the button in this one step; for other keys there is nothing to show.
  return key == GuideStep::key(8, 11) ? _panel.part<Node>("okBtn") : nullptr;
}

}  // namespace game
