#pragma once

#include "game/state/shop/ShopConfigs.h"
#include "game/widgets/highlight/IUIModelGuide.h"
#include "ui/scroll/VList.h"

namespace features::shop {

/// The mall: the rows that are on sale.
class ItemShopView : public View, public IUIModelGuide {
 public:
  ItemShopView();

  void update();
  /// Only the rows of the last purchase.
  void updateSingle();

  void startGuide();
  /// `params` are kinds of goods and an id, as "0|2003" or "2|4".
  Ref<Node> guideBtn(const std::string& params) override;

  bool firtUpdate = true;  ///< the counts bought are still to come

 private:
  int getDataIndex(const std::string& params) const;

  const Skin _skin{*this, "Shop.MallPage"};
  const Ref<VList> _list;
  std::vector<Ref<MallConfig>> _rows;
};

}  // namespace features::shop
