#pragma once

#include "features/alliance/buildings/BuildingPage.h"
#include "game/state/alliance/AllianceConfigs.h"
#include "game/widgets/inputs/TabBar.h"
#include "game/widgets/lists/Lists.h"

namespace features::alliance {

/// Goods for contribution: the snap sale, which is renewed at every even hour, and what the shop's
/// level always has.
class AllianceShopPage : public BuildingPage {
 public:
  AllianceShopPage() : BuildingPage(BuildingType::ALLIANCE_SHOP, "Alliance.AllianceShopPanel") {}
  void updateData(const Topics& typeStack) override;

 private:
  using Articles = std::vector<Ref<AllianceShopConfig>>;
  /// The list of one tab.
  struct Shelf {
    Ref<VList> list;
    Articles articles;
    void fill(Articles stock);
    void redraw(int articleId) const;
  };

  void buildInside() override;
  void ownTitleArrived() override { showChosenTab(); }
  void changeTab(int tab);
  void showChosenTab();
  void showPurchases();
  void countDownSale();
  static Articles articlesOnSale();

  Ref<TabBar> _tabs;
  Shelf _snap, _shop;
  Countdown _renewal;
};

}  // namespace features::alliance
