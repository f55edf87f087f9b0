/*
 * Declares the shop scene, which keeps its tab control from the first refresh until it is
 * destroyed.
 */
#pragma once

#include "features/shop/ShopTabCtrl.h"
#include "game/state/rules/MenuParts.h"
#include "game/widgets/frames/HeaderBars.h"

namespace features::shop {

/// The shop: recruiting, the mall and the VIP packs, under the player's currencies.
class ShopPage : public Scene, public ICareData {
 public:
  ShopPage();

  std::vector<std::string> getPreloads(const Value&) override;
  void refresh(const Value& sceneData) override;
  std::vector<int> getMenuProxy(const Value&) override;
  void updateData(const Topics& typeStack) override;
  void destroy() override;

 private:
  static constexpr const char *BACKGROUND = "resource/img/ui/bg/2.img",
                              *MARKET = "resource/img/ui/bg/11.img";

  void slideOut();

  const Skin _skin{*this, "Shop.ShopPanel"};
  const Ref<HeaderBar> _bar = make<SceneInfoComp>();
  // Null before the first refresh and after destroy, so methods that can run at those times must
  // test it.
  Ref<ShopTabCtrl> _tabCtrl;
  // Set by the first slideOut and not set back.
  bool _isSliding = false;
};

}  // namespace features::shop
