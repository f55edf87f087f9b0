#pragma once

#include "game/widgets/lists/ListRow.h"

namespace features::heroes {

/// One of the player's heroes, by its id. A tap opens its window.
class PartnerRender : public ListRow<double> {
 public:
  PartnerRender() : ListRow("hero.partnerItem") {}

 private:
  void build() override;
  void show(const double& heroId) override;
  void openInfo();
};

}  // namespace features::heroes
