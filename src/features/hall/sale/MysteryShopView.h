#pragma once

#include "features/hall/HallPage.h"
#include "game/state/shop/ShopConfigs.h"
#include "game/widgets/lists/ListRow.h"

namespace features::hall {

/// The secret store, whose offers change by the clock and on demand.
class MysteryShopView : public HallPage {
 public:
  MysteryShopView() : HallPage("Activity.MysteryShopView", 11) {}
  void update() override;
  void updateData(const Topics& typeStack) override;

 private:
  static constexpr int REFRESH_TOKEN = 2004;

  void build() override;
  void updateShopData();  ///< for new offers
  void updateAllComp();   ///< after an exchange
  void showOffers();
  void showFunds();
  void countDownTo(double renewal);
  void renewalDue();
  void refresh();
  static int tokens();
  static bool costsGold();

  Countdown _countdown;
  bool _hasAskedByItself = false;
};

/// One offer, by the id of its row.
class MysterShopComp : public ListRow<int> {
 public:
  MysterShopComp() : ListRow("Activity.MysterShopComp") {}

 private:
  void build() override;
  void show(const int& id) override;
  void exchange();
};

}  // namespace features::hall
