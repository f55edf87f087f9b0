#pragma once

#include "game/guide/IGuide.h"
#include "game/state/shop/ShopConfigs.h"
#include "ui/scroll/VList.h"

namespace features::shop {

/// The packs of all VIP levels.
class VipLibaoView : public View, public IGuide {
 public:
  VipLibaoView();

  /// With `roll` it shows the first pack that is still to be had, at most that of the player's
  /// level.
  void updateView(bool roll = true);
  /// Only the pack bought last.
  void updateItem();

  Ref<Node> switchFun(const std::string& key, const std::string& compValue) override;

 private:
  int targetIndex() const;

  const Skin _skin{*this, "vip.viplibaoPage"};
  const Ref<VList> _list;
  std::vector<Ref<VIPConfig>> _rows;
};

}  // namespace features::shop
