#pragma once

#include "game/state/shop/ShopUtil.h"

namespace features::shop {

/// A count chosen of one mall row, on top of what had been bought when the choosing began.
struct Purchase : Counted {
  Purchase(Ref<MallConfig> goods, int cap)
      : row(std::move(goods)),
        bought(ShopModel::instance()->getItemCountByMallId(row->id)),
        most(std::min(ShopUtil::getRemaining(row).value_or(cap), cap)) {}

  int amount() const { return _amount; }
  /// Of the whole amount; each piece costs more than the one before.
  int price() const { return _price; }
  /// As near to it as the row allows.
  void choose(int amount) {
    _amount = std::clamp(amount, 0, most);
    _price = ShopUtil::getItemsPriceByCount(row->id, row->price, bought, _amount);
  }

  const Ref<MallConfig> row;
  const int bought, most;

 private:
  int _amount = 0, _price = 0;
};

}  // namespace features::shop
