#pragma once

#include "features/shop/mall/ItemShopView.h"
#include "features/shop/recruit/RecruitView.h"
#include "features/shop/vip/VipLibaoView.h"
#include "game/state/Pages.h"
#include "game/widgets/inputs/TabBar.h"

namespace features::shop {

/// The shop's tabs. It holds the page on show and hands it the topics that concern it.
class ShopTabCtrl : public View, public IGuide {
 public:
  enum : int {
    RECRUIT = pages::ShopTab::RECRUIT,
    ITEM = pages::ShopTab::MALL,
    GIFT = pages::ShopTab::VIP
  };

  explicit ShopTabCtrl(Skin panel);

  int tab() const { return _tab; }
  void selectIndex(int tab);
  void updateByType(const Topics& typeStack);
  /// Lets a jump mark its row of the mall.
  void startGuide();

  Ref<Node> switchFun(const std::string& key, const std::string& compValue) override;
  void destroy() override;

 private:
  void clicked(int index);
  void changeTab(int tab);
  void showRecruiting();
  void showMall();
  void showPacks();
  void updateMall();
  void updateShopViewInfo();

  Ref<Clip> _shopBg;
  Ref<Button> _quickBuyBtn;
  Ref<TabBar> _tabs;
  int _tab = -1;
  Ref<RecruitView> _recruiting;  // is kept while another page shows
  Ref<ItemShopView> _mall;
  Ref<VipLibaoView> _packs;
};

}  // namespace features::shop
