/*
 * Draws a stack of items in the bag and handles its two taps: the face opens the item's details,
 * the button uses it. `use` narrows down in steps: nothing to use, a missing key, a small stack
 * used directly, and a window for larger ones.
 */
#include "features/bag/ItemBagComp.h"

#include "features/bag/ItemUseWin.h"
#include "game/guide/GuideMgr.h"
#include "game/state/Pages.h"
#include "game/state/Texts.h"
#include "game/state/goods/items/ItemRequests.h"
#include "game/state/rules/QuickGuideUtil.h"
#include "game/widgets/goods/Cells.h"

namespace features::bag {

namespace {

void tellKeyLacks(int keyId) {
  // If a quick guide opens for the key, that is answer enough and no message follows.
  if (QuickGuideUtil::openLevelQuickGuideView(ItemType::ITEM, keyId)) return;
  const auto key = LocalDataMgr::getCfg<ItemConfig>(keyId);
  tellLacking(key ? key->name : "");
}

}  // namespace

std::string coloredName(const Ref<ItemConfig>& item) {
  return item ? colored(item->name, item->quality) : "";
}

void ItemBagComp::build() {
  skin().button("userBtn", {this, &ItemBagComp::use});
  skin().onTap("face", {this, &ItemBagComp::openInfo});
}

void ItemBagComp::show(const Ref<UserItem>& stack) {
  constexpr int Pieces = 26;
  const auto item = LocalDataMgr::getCfg<ItemConfig>(stack->baseID);
  const Ref<Grid> icon = cellIn(skin(), "face.icon");
  icon->setImgSource(ItemType::ITEM, stack->baseID);
  // Matched by the stack's own id, so another stack of the same item isn't marked along with it.
  icon->isNewGrid(std::ranges::count(ItemModel::instance()->newItems, stack->itemID) > 0);
  skin().text("face.nameTF")->setHtmlText(coloredName(item));
  skin().text("face.countTF")->setText(std::to_string(stack->num) + textOf(Pieces));
  // Without a config the button is hidden too, as `use` could do nothing.
  useButton()->setVisible(item && item->canUse);
}

void ItemBagComp::openInfo() {
  pages::itemInfo.open(row()->itemID, row()->baseID);
}

void ItemBagComp::use() {
  constexpr int LeastToChoose = 3;
  const Ref<UserItem> stack = row();
  const auto item = LocalDataMgr::getCfg<ItemConfig>(stack->baseID);
  if (!item || stack->num <= 0) return;
  // The stack isn't empty here, so 0 can only mean a locked box without a key.
  if (BagRules::mostUsable(*stack, *item) == 0) return tellKeyLacks(BagRules::keyOf(*item));
  // The guide moves on only after the checks, so a tap that fails leaves its step standing.
  GuideMgr::instance().nextStep();
  // A stack of 1 or 2 uses one piece at once; from 3 on the window opens.
  if (stack->num < LeastToChoose) return ItemRequests::useItem(*stack, 1);
  Managers::windows().open<ItemUseWin>(stack);
}

}  // namespace features::bag
