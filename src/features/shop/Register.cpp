#include "features/shop/Register.h"

#include "features/shop/ShopController.h"
#include "features/shop/ShopPage.h"
#include "features/shop/VipController.h"
#include "features/shop/mall/ShopBuyWin.h"
#include "features/shop/vip/VipPrivilegeView.h"

namespace features::shop {

void registerShop() {
  describe<ShopController>("com.controller.ShopController");
  describe<VipController>("com.controller.VipController");
  pages::shop.bind<ShopPage>();
  pages::shopBuy.bind<ShopBuyWin>();
  pages::vipPrivileges.bind<VipPrivilegeView>();
}

}  // namespace features::shop
