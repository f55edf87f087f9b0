/*
 * Lists the mall rows on sale and finds the row that a guide looks for. `_rows` is the copy behind
 * the list: an index into it is also the index of the list row, so both are replaced together in
 * `update`.
 */
#include "features/shop/mall/ItemShopView.h"

#include "data/tables/Configs.h"
#include "features/shop/mall/ShopItemComp.h"
#include "game/state/rules/UIModelIDUtil.h"
#include "game/state/shop/ShopUtil.h"
#include "game/widgets/highlight/UIModelGuideMgr.h"
#include "game/widgets/lists/Lists.h"

namespace features::shop {

ItemShopView::ItemShopView() : _list(listIn<ShopItemComp>(_skin, "list", 2)) {}

void ItemShopView::update() {
  _rows = ShopUtil::getShopItem();
  _list->updateData(listOf(_rows));
  _skin.show("empty", _rows.empty());
  // Comes after the rows are in place, since the guide searches them through `guideBtn`.
  startGuide();
}

void ItemShopView::updateSingle() {
  for (const Ref<MallItemVO>& bought : ShopModel::instance()->updateShopList) {
    const auto row = std::ranges::find(_rows, bought->mallId, &MallConfig::id);
    // A bought row that is no longer on sale is passed over.
    if (row != _rows.end()) _list->updateItem(int(row - _rows.begin()), *row);
  }
}

void ItemShopView::startGuide() {
  UIModelGuideMgr::instance().startGuide(this);
}

Ref<Node> ItemShopView::guideBtn(const std::string& params) {
  const int index = getDataIndex(params);
  if (index < 0) return nullptr;
  return revealRow<ShopItemComp>(_list, index)->buyBtn();
}

int ItemShopView::getDataIndex(const std::string& params) const {
  const UIModelIDUtil::Sought sought = UIModelIDUtil::getUiParamsArr(params);
  const auto found = std::ranges::find_if(_rows, [&](const Ref<MallConfig>& row) {
    // Properties alone are matched through the item's `matchesId`. Any other set of kinds, even
    // one with properties among others, is matched against the row's own `baseId`. The first hit
    // wins.
    if (sought.kinds != std::vector<int>{ItemType::PROPERTY})
      return sought.matches(ItemType::ITEM, row->baseId);
    const auto item = LocalDataMgr::getCfg<ItemConfig>(row->baseId);
    return item && item->matchesId == sought.id;
  });
  return found == _rows.end() ? -1 : int(found - _rows.begin());
}

}  // namespace features::shop
