/*
 * Builds the record that describes a purchase, with its name and description in Chinese and
 * English.
 */
#include "game/state/player/GoodsInfo.h"

#include "runtime/objects/Numbers.h"

namespace game {

Ref<Dictionary> GoodsInfoUtil::trans(int payType, std::optional<double> amount,
                                     double originalPrice) {
  bool isCard = payType == PayType::MONTH_CARD;
  // Every pay type but MONTH_CARD is treated as gold, so a missing amount means 10 for it and 1
  // for a card.
  double count = amount.value_or(isCard ? 1 : 10);
  std::string number = runtime::numberToText(count);
  std::string name = isCard ? "月卡" : "元宝", nameEn = isCard ? "month card" : "yuan bao";

  auto info = make<Dictionary>(Dictionary::Form::Record);
  info->put(GoodsInfoKey::PAY_TYPE, payType);
  // The goods id is text and one above the pay type: "1" for gold, "2" for a month card.
  info->put(GoodsInfoKey::GOODS_ID, std::to_string(payType + 1));
  info->put(GoodsInfoKey::AMOUNT, count);
  info->put(GoodsInfoKey::NAME, name);
  info->put(GoodsInfoKey::NAME_EN, nameEn);
  info->put(GoodsInfoKey::DESCRIBE, number + (isCard ? "张" : "") + name);
  info->put(GoodsInfoKey::DESCRIBE_EN, number + " " + nameEn);
  info->put(GoodsInfoKey::ORIGINAL_PRICE, originalPrice);
  return info;
}

}  // namespace game
