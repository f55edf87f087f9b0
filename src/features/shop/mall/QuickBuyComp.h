#pragma once

#include "features/shop/mall/Purchase.h"

namespace features::shop {

/// The order of a quick buy: a count for every row on sale, at first that of the last order.
class QuickBuyComp {
 public:
  static constexpr int MAX = 99;  ///< of one row

  QuickBuyComp();

  /// For a new day.
  void renew();
  const std::vector<Ref<Purchase>>& purchases() const { return _purchases; }
  MallItems mallVoList() const;
  int price() const;

 private:
  std::vector<Ref<Purchase>> _purchases;
};

}  // namespace features::shop
