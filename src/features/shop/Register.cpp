/*
 * Binds the three pages of the shop: the shop itself, the purchase window and the VIP privileges.
 */
#include "features/shop/Register.h"

#include "features/shop/ShopPage.h"
#include "features/shop/mall/ShopBuyWin.h"
#include "features/shop/vip/VipPrivilegeView.h"

namespace features::shop {

void registerShop() {
  pages::shop.bind<ShopPage>();
  pages::shopBuy.bind<ShopBuyWin>();
  pages::vipPrivileges.bind<VipPrivilegeView>();
}

}  // namespace features::shop
