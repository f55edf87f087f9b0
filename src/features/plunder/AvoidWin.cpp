/*
 * Offers a shield in two ways, the first paid with an item and the second with gold. Each has a
 * cell and a button that share one callback, and both end in `buyWith`, which sends the command
 * and closes the window. The shield itself is raised later, when `RobController` gets the answer.
 */
#include "features/plunder/AvoidWin.h"

#include "core/utilities/Split.h"
#include "game/state/Answer.h"
#include "game/state/Texts.h"
#include "game/state/goods/items/ItemModel.h"
#include "game/state/player/UserModel.h"
#include "game/state/plunder/RobUtil.h"
#include "game/widgets/goods/Cells.h"
#include "net/commands/RobCmd.h"

namespace features::plunder {

AvoidWin::AvoidWin() : BaseEquipAlertWin("Rob.AvoidPanel") {
  constexpr int Owned = 9018, ShieldItem = 2007;
  // Without the setting or its item `_item` stays null; the text about what is owned is then left
  // out and `useItem` does nothing.
  if (const auto setting = LocalDataMgr::getCfg<KeyConfig>(ConstantType::AVOID_COST_ITEM_ID))
    _item = LocalDataMgr::getCfg<ItemConfig>(setting->val);
  _panel.closeButton("closeBtn");
  describeShield();
  _panel.label("txt1", Owned);
  _panel.label("txt2", Owned);

  offer(1, ItemType::ITEM, ShieldItem, {this, &AvoidWin::useItem});
  if (_item) {
    const std::string owned = _item->name + "x" + std::to_string(itemsOwned());
    _panel.text("costItemTF")->setHtmlText(colored(owned, _item->quality));
    _panel.button("useBtn1")->setPale(itemsOwned() <= 0);
  }
  offer(2, ItemType::PROPERTY, PlayerAttributeKeys::GOLDEN,
        {this, &AvoidWin::buyWith, int{RobCmd::AVOID_ROB_USE_GOLD}});
  const double gold = playerHas(PlayerAttributeKeys::GOLDEN);
  _panel.text("costTF")->setText(StringUtil::formatWithChinese(gold));
}

void AvoidWin::describeShield() {
  constexpr int Terms = 9020;
  std::vector<std::string> lines =
      split(textOf(Terms, constant(ConstantType::AVOID_GOLD), RobUtil::avoidHours()));
  // Exactly three lines, whatever the text splits into, so that the loop below cannot read past
  // the end; missing ones are empty.
  lines.resize(3);
  for (int i = 0; const char* part : {"desc1TF", "desc2TF", "desc3TF"})
    _panel.text(part)->setHtmlText(lines[i++]);
}

// `way` is the number in the names of the skin's parts: 1 means "itemBox1" and "useBtn1".
void AvoidWin::offer(int way, int itemType, int baseId, const Callback<>& taken) {
  const std::string number = std::to_string(way);
  cellIn(_panel, "itemBox" + number)->setImgSource(itemType, baseId);
  _panel.onTap("itemBox" + number, taken);
  _panel.button("useBtn" + number, taken);
}

// Needs `_item`, so callers check it first.
int AvoidWin::itemsOwned() const {
  return ItemModel::instance()->getItemCountByBaseId(_item->id);
}

void AvoidWin::useItem() {
  if (!_item) return;
  // The count is checked again here because the cell can be tapped too, and only the button is
  // made pale.
  if (itemsOwned() <= 0) return tellLacking(_item->name);
  buyWith(RobCmd::AVOID_ROB_USE_ITEM);
}

void AvoidWin::buyWith(int cmd) {
  request(cmd);
  close();
}

}  // namespace features::plunder
