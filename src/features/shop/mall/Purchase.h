#pragma once

#include "game/state/shop/ShopUtil.h"

namespace features::shop {

/// A count chosen of one mall row, on top of what has been bought already.
struct Purchase : Counted {
  Purchase(Ref<MallConfig> goods, int cap) : row(std::move(goods)), _cap(cap) { renew(); }

  /// For a new day: the amount stays, with the limit and the price of now.
  void renew() {
    _bought = ShopModel::instance()->getItemCountByMallId(row->id);
    _most = std::min(ShopUtil::getRemaining(row).value_or(_cap), _cap);
    choose(_amount);
  }

  int most() const { return _most; }
  int amount() const { return _amount; }
  /// Of the whole amount; each piece costs more than the one before.
  int price() const { return _price; }
  /// As near to it as the row allows.
  void choose(int amount) {
    _amount = std::clamp(amount, 0, _most);
    _price = ShopUtil::getItemsPriceByCount(row->id, row->price, _bought, _amount);
  }

  const Ref<MallConfig> row;

 private:
  const int _cap;
  int _bought = 0, _most = 0, _amount = 0, _price = 0;
};

}  // namespace features::shop
