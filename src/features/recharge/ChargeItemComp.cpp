/*
 * Fills one offer of the recharge page from its RechargeConfig: price, gold and extra gold. The
 * button pays with the same record, so the amount shown and the amount sent to the payment agree.
 */
#include "features/recharge/ChargeItemComp.h"

#include "game/state/Links.h"
#include "game/state/player/GoodsInfo.h"
#include "game/state/player/PlayerAttributeKeys.h"
#include "game/widgets/goods/Cells.h"
#include "ui/utilities/LayoutUtil.h"

namespace features::recharge {

ChargeItemComp::ChargeItemComp(Ref<RechargeConfig> option) : _option(std::move(option)) {
  constexpr double Gap = 6;
  _skin.button("btn", {this, &ChargeItemComp::pay});
  cellIn(_skin, "picture")->setImgSource(ItemType::PROPERTY, PlayerAttributeKeys::GOLDEN);
  showGoldIcon(_skin, "mc1");
  showGoldIcon(_skin, "mc3");
  _skin.text("rmb")->setText(std::to_string(_option->rmb) + "元");
  _skin.text("money1")->setText(std::to_string(_option->gold));
  _skin.text("money2")->setText(std::to_string(_option->extra));
  // Comes after the texts are set, since their widths change with the number of digits.
  LayoutUtil::layOutMCs(
      {_skin.text("money1"), _skin.part<Node>("mc2"), _skin.image("mc3"), _skin.text("money2")},
      Gap);
}

void ChargeItemComp::pay() {
  game::links().pay(_option->rmb,
                    GoodsInfoUtil::trans(PayType::NORMAL, _option->gold, _option->rmb));
}

}  // namespace features::recharge
