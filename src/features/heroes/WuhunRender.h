#pragma once

#include "game/widgets/lists/ListRow.h"
#include "records/Goods.h"

namespace features::heroes {

/// A stack of hero chips, by its id: it makes a hero, or tells where to get more.
class WuhunRender : public ListRow<double> {
 public:
  WuhunRender() : ListRow("hero.wuhunItem") {}

 private:
  void build() override;
  void show(const double& chipId) override;

  Ref<HeroChip> stack() const;
  void combine();
  void tellWhereToGet();
  void preview();
};

}  // namespace features::heroes
