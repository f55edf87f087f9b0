/*
 * Declares the bag's scene, which holds one list page at a time and replaces it as tabs change.
 * Topics reach it through updateData and the guide through switchFun.
 */
#pragma once

#include "features/bag/StackListComp.h"
#include "game/guide/IGuide.h"
#include "game/state/Pages.h"
#include "game/widgets/frames/BackdropScene.h"
#include "game/widgets/inputs/TabBar.h"

namespace features::bag {

/// The player's items and coupons. Only the tab that is shown has a page.
class ItemBagPage : public BackdropScene, public ICareData, public IGuide {
 public:
  static constexpr int ITEM = pages::BagTab::ITEM, COUPON = pages::BagTab::COUPON;

  ItemBagPage();

  void refresh(const Value& sceneData) override;
  void updateData(const Topics& typeStack) override;
  Ref<Node> switchFun(const std::string& key, const std::string& compValue) override;
  void destroy() override;

 private:
  void changeTab(int tab);
  template <class Page>
  void showPage();
  Ids expired() const;
  void showSale();
  void sellExpired();
  void saleEnded() { _isSellAll = false; }

  const Ref<ItemModel> _model = ItemModel::instance();
  const Ref<TabBar> _tabs =
      tabsIn(_skin, {"itemBtn", "couponBtn"}, {this, &ItemBagPage::changeTab});
  // Null until a tab is first shown, and again after destroy.
  Ref<StackListComp> _page;
  // True from the sending of a sale until an update on the coupon tab uses it up or saleEnded
  // clears it.
  bool _isSellAll = false;
};

}  // namespace features::bag
