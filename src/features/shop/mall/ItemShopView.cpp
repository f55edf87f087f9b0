#include "features/shop/mall/ItemShopView.h"

#include "core/utilities/Split.h"
#include "data/tables/Configs.h"
#include "features/shop/mall/ShopItemComp.h"
#include "game/state/shop/ShopUtil.h"
#include "game/widgets/highlight/UIModelGuideMgr.h"
#include "game/widgets/lists/Lists.h"

namespace features::shop {

ItemShopView::ItemShopView() : _list(listIn<ShopItemComp>(_skin, "list", 2)) {}

void ItemShopView::update() {
  _rows = ShopUtil::getShopItem();
  _list->updateData(listOf(_rows));
  _skin.show("empty", _rows.empty());
  startGuide();
}

void ItemShopView::updateSingle() {
  for (const Ref<MallItemVO>& bought : ShopModel::instance()->updateShopList) {
    const auto row = std::ranges::find(_rows, bought->mallId, &MallConfig::id);
    if (row != _rows.end()) _list->updateItem(int(row - _rows.begin()), *row);
  }
}

void ItemShopView::startGuide() {
  UIModelGuideMgr::instance().startGuide(this);
}

Ref<Node> ItemShopView::guideBtn(const std::string& params) {
  const int index = getDataIndex(params);
  if (index < 0) return nullptr;
  _list->accessItem(index, false, nullptr, true);
  return _list->getItem(index).as<ShopItemComp>()->buyBtn();
}

int ItemShopView::getDataIndex(const std::string& params) const {
  const std::vector<std::string> sought = split(params, '|');
  if (sought.size() < 2) return -1;
  const std::vector<int> kinds = splitIntegers(sought[0]);
  const int id = Value(sought[1]).integer();
  const auto found = std::ranges::find_if(_rows, [&](const Ref<MallConfig>& row) {
    if (kinds != std::vector<int>{ItemType::PROPERTY})
      return std::ranges::count(kinds, int{ItemType::ITEM}) > 0 && row->baseId == id;
    const auto item = LocalDataMgr::getCfg<ItemConfig>(row->baseId);
    return item && item->matchesId == id;
  });
  return found == _rows.end() ? -1 : int(found - _rows.begin());
}

}  // namespace features::shop
