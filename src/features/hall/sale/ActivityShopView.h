/*
 * Declares the sale page and its row. The page works out what is left of an offer and passes it on
 * as a SaleOffer, from which the row decides whether it can be bought.
 */
#pragma once

#include "features/hall/HallPage.h"
#include "game/state/activities/ActivityShopData.h"
#include "game/widgets/lists/ListRow.h"

namespace features::hall {

/// A limited sale.
class ActivityShopView : public ActivityPage {
 public:
  explicit ActivityShopView(Ref<ActivityDetail> detail)
      : ActivityPage(std::move(detail), "Activity.ShopView", 11) {}
  void update() override;

 private:
  void build() override;
};

// The counts are a snapshot taken by ActivityShopView::update and stay as they are until it runs
// again.
struct SaleOffer {
  ActivityShopData offer;
  int personalLeft = 0;
  std::optional<int> commonLeft;  ///< nothing without a server-wide stock
};

class ActivityShopComp : public ListRow<SaleOffer> {
 public:
  ActivityShopComp() : ListRow("Activity.ShopComp") {}

 private:
  void build() override;
  void show(const SaleOffer& sale) override;
  static bool isSoldOut(const SaleOffer& sale);
  void buy();
};

}  // namespace features::hall
