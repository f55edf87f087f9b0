/*
 * Lets the player choose how many of one stack to use, sends that use, and closes.
 */
#include "features/bag/ItemUseWin.h"

#include "features/bag/ItemBagComp.h"
#include "game/guide/GuideMgr.h"
#include "game/state/goods/items/ItemRequests.h"
#include "game/widgets/goods/Cells.h"

namespace features::bag {

ItemUseWin::ItemUseWin(Ref<UserItem> stack)
    : BaseEquipAlertWin("Item.UseItemPanel"), _stack(std::move(stack)) {
  constexpr int MostInOneCommand = std::numeric_limits<std::int16_t>::max();
  _panel.button("useBtn", {this, &ItemUseWin::use});
  _panel.closeButton("cancelBtn");
  _panel.closeButton("closeBtn");

  const auto item = LocalDataMgr::getCfg<ItemConfig>(_stack->baseID);
  // Capped at 32767, the largest signed 16-bit number: 40000 usable pieces give a limit of 32767.
  // An item without a table row gets 0.
  const int most = item ? std::min(BagRules::mostUsable(*_stack, *item), MostInOneCommand) : 0;
  cellIn(_panel, "icon")->setImgSource(ItemType::ITEM, _stack->baseID);
  _panel.text("nameTF")->setHtmlText(coloredName(item));
  _chooser->setRange(0, most);
  // Boxes start at the full amount, everything else at one.
  _chooser->setCount(item && item->mainType == ItemBigType::BOX ? most : 1);
}

void ItemUseWin::use() {
  // A count of 0 sends nothing and leaves the guide on its step.
  if (const int count = _chooser->count(); count > 0) {
    GuideMgr::instance().nextStep();
    ItemRequests::useItem(*_stack, count);
  }
  close();
}

}  // namespace features::bag
