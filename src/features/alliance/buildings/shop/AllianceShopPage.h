#pragma once

#include "features/alliance/buildings/BuildingPage.h"
#include "features/alliance/buildings/shop/AllianceShopViews.h"
#include "game/widgets/inputs/TabBar.h"

namespace features::alliance {

/// Goods for contribution: the snap sale, which is renewed at every even hour, and what the shop's
/// level always has.
class AllianceShopPage : public BuildingPage {
 public:
  AllianceShopPage() : BuildingPage(BuildingType::ALLIANCE_SHOP, "Alliance.AllianceShopPanel") {}
  void updateData(const Topics& typeStack) override;

 private:
  void buildInside() override;
  void ownTitleArrived() override;
  void changeTab(int tab);
  void showChosenTab();
  void showPurchases();

  Ref<TabBar> _tabs;
  std::optional<AllianceSnapView> _snap;
  std::optional<AllianceShopView> _shop;
};

}  // namespace features::alliance
