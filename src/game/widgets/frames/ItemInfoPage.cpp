/*
 * Fills its panel once, in the constructor, from the owned stack or else from the item's base id.
 * Nothing here follows later changes of the stack.
 */
#include "game/widgets/frames/ItemInfoPage.h"

#include "game/state/goods/items/AllItemUtil.h"
#include "game/state/goods/items/ItemModel.h"
#include "game/widgets/goods/Cells.h"

namespace game {

ItemInfoPage::ItemInfoPage(double id, int baseId) : BaseEquipAlertWin("Item.ItemInfoPanel") {
  constexpr int OwnedText = 9007;
  const Ref<UserItem> stack = ItemModel::instance()->getItem(id);
  // The stack's own `baseID` wins over the argument, which can then stay at 0.
  const GoodsFacts goods = AllItemUtil::facts(ItemType::ITEM, stack ? stack->baseID : baseId);
  _panel.closeButton("closeBtn");
  // Without a stack the text stays as the skin has it.
  if (stack && stack->num > 0) _panel.text("countTF")->setHtmlText(textOf(OwnedText, stack->num));
  cellIn<BagItemBox>(_panel, "equipImg")->update(goods.cfg);
  _panel.text("nameTF")->setHtmlText(goods.htmlName());
  _panel.text("descTF")->setHtmlText(goods.desc);
}

}  // namespace game
