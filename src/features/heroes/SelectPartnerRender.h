#pragma once

#include "game/widgets/lists/ListRow.h"
#include "records/Goods.h"

namespace features::heroes {

/// A card that can be ticked as food; it is veiled while no more can be.
class SelectPartnerRender : public ListRow<Ref<Hero>> {
 public:
  SelectPartnerRender() : ListRow("hero.roleSelectItem") {}

 private:
  void build() override;
  void show(const Ref<Hero>& card) override;
  void showTick();
  void toggle();
};

}  // namespace features::heroes
