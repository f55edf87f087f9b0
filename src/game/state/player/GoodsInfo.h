#pragma once

#include "game/state/Links.h"

namespace game {

/// What money buys.
struct PayType {
  enum : int { NORMAL = 0, MONTH_CARD = 1 };  ///< the first is gold
};

/// The fields of a description of what is bought.
struct GoodsInfoKey {
  static constexpr const char* PAY_TYPE = "pay_type";
  static constexpr const char* GOODS_ID = "goods_id";
  static constexpr const char* AMOUNT = "amount";
  static constexpr const char* NAME = "name";
  static constexpr const char* NAME_EN = "name_en";
  static constexpr const char* DESCRIBE = "describe";
  static constexpr const char* DESCRIBE_EN = "describe_en";
  static constexpr const char* ORIGINAL_PRICE = "originalPrice";
};

struct GoodsInfoUtil {
  /// The description for `links().pay`. Without an amount it is one month card or 10 gold.
  static Ref<Dictionary> trans(int payType = PayType::NORMAL, std::optional<double> amount = {},
                               double originalPrice = 1);
};

}  // namespace game
