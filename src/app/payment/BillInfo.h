#pragma once

#include "core/Contracts.h"

namespace app {

/// One purchase, from the player's tap to the server's word that it is paid.
struct BillInfo : runtime::Counted {
  BillInfo(std::string billNo, double billPrice, core::Ref<core::Dictionary> goodsInfo)
      : billNo(std::move(billNo)), billPrice(billPrice), goodsInfo(std::move(goodsInfo)) {}

  const std::string billNo;  ///< its id, wherever it goes
  const double billPrice;
  const core::Ref<core::Dictionary> goodsInfo;  ///< as in `game::GoodsInfoKey`
};

}  // namespace app
