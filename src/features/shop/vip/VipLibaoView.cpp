/*
 * Lists the packs of the VIP levels and keeps the rows it last showed, so that a purchase can be
 * matched to its index. A full update may also scroll to the target pack.
 */
#include "features/shop/vip/VipLibaoView.h"

#include "features/shop/ShopStep.h"
#include "features/shop/vip/VipLibaoRender.h"
#include "game/state/shop/VipModel.h"
#include "game/state/shop/VipUtil.h"
#include "game/widgets/lists/Lists.h"

namespace features::shop {

VipLibaoView::VipLibaoView() : _list(listIn<VipLibaoRender>(_skin, "list", 2)) {}

void VipLibaoView::updateView(bool roll) {
  _rows = VipUtil::levels();
  _list->updateData(listOf(_rows));
  if (roll) _list->accessItem(targetIndex());
  initView();
}

int VipLibaoView::targetIndex() const {
  const auto target = std::ranges::find_if(_rows, [](const Ref<VIPConfig>& row) {
    // With level 3 and packs 0 and 1 sold, the search stops at 2; with 0 to 3 sold it stops at 3,
    // the player's own.
    return !VipUtil::isSoldOut(*row) || row->id == VipUtil::level();
  });
  return target == _rows.end() ? int(_rows.size()) - 2 : int(target - _rows.begin());
}

void VipLibaoView::updateItem() {
  const auto row =
      std::ranges::find(_rows, VipModel::instance()->vipGiftBoughtId, &VIPConfig::giftId);
  // A bought pack that is not among the rows calls for a full update, but without scrolling.
  if (row == _rows.end()) return updateView(false);
  _list->updateItem(int(row - _rows.begin()), *row);
}

Ref<Node> VipLibaoView::switchFun(const std::string& key, const std::string& compValue) {
  const int index = Value(compValue).integer();
  if (key != ShopStep::VIP_BTN || !_list->getItem(index)) return nullptr;
  return revealRow<VipLibaoRender>(_list, index)->buyBtn();
}

}  // namespace features::shop
