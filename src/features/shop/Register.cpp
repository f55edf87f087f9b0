#include "features/shop/Register.h"

#include "features/shop/ShopController.h"
#include "features/shop/VipController.h"

namespace features::shop {

void registerShop() {
  describe<ShopController>("com.controller.ShopController");
  describe<VipController>("com.controller.VipController");
}

}  // namespace features::shop
