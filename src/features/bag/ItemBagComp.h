#pragma once

#include "features/bag/BagRules.h"
#include "game/widgets/lists/ListRow.h"

namespace features::bag {

/// A stack of items, with a button where they can be used.
class ItemBagComp : public ListRow<Ref<UserItem>> {
 public:
  ItemBagComp() : ListRow("Item.ItemBagComp") {}

  Ref<Node> useButton() { return skin().button("userBtn"); }

 private:
  void build() override;
  void show(const Ref<UserItem>& stack) override;
  void openInfo();
  void use();
};

/// As html in the colour of its quality; empty without a row.
std::string coloredName(const Ref<ItemConfig>& item);

}  // namespace features::bag
