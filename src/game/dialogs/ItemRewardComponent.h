#pragma once

#include "game/widgets/lists/ListRow.h"

namespace game {

/// A row of the goods received: any record of goods, with the count that was gained.
class ItemRewardComponent : public ListRow<Ref<Counted>> {
 public:
  ItemRewardComponent() : ListRow("Item.RewardComp") {}

 private:
  void build() override;
  void show(const Ref<Counted>& record) override;
};

}  // namespace game
