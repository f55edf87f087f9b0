/*
 * Ties the columns of the shop's tables to the members of the config structs, so that LocalDataMgr
 * can hand out typed rows. Each describe call names a table and pairs column names with members; a
 * member without a pair here is not tied to a column. The column names are plain text, so the
 * compiler does not notice a misspelt one.
 */
#include "game/state/shop/ShopConfigs.h"

namespace game {

namespace {

// The three draw tables have the same columns, and their structs inherit the members from
// RecruitRow. They are still separate types, as a lookup picks its table by type.
template <class T>
void describeRecruitRow(const char* path) {
  describe<T>(path).field("id", &T::id).field("cardId", &T::cardId).field("minLevel", &T::minLevel);
}

}  // namespace

void registerShopConfigs() {
  // Either limit decides in ShopUtil::getTypeByCfg how purchases are counted, while addPrice and
  // priceLimit go into the price of repeated purchases.
  describe<MallConfig>("com.dat.lo.MallConfig")
      .field("id", &MallConfig::id)
      .field("baseId", &MallConfig::baseId)
      .field("name", &MallConfig::name)
      .field("desc", &MallConfig::desc)
      .field("price", &MallConfig::price)
      .field("originalPrice", &MallConfig::originalPrice)
      .field("addPrice", &MallConfig::addPrice)
      .field("priceLimit", &MallConfig::priceLimit)
      .field("dailyLimit", &MallConfig::dailyLimit)
      .field("accountLimit", &MallConfig::accountLimit)
      .field("globalLimit", &MallConfig::globalLimit)
      .field("openTime", &MallConfig::openTime)
      .field("order", &MallConfig::order);
  describe<SwopConfig>("com.dat.lo.SwopConfig")
      .field("id", &SwopConfig::id)
      .field("goods", &SwopConfig::goods)
      .field("costGoods", &SwopConfig::costGoods)
      .field("rate", &SwopConfig::rate)
      .field("type", &SwopConfig::type)
      .field("num", &SwopConfig::num)
      .field("minLevel", &SwopConfig::minLevel);
  // VipUtil reads goods as pairs of item and count, and finds a pack's purchases by giftId, not by
  // the row's id.
  describe<VIPConfig>("com.dat.lo.VIPConfig")
      .field("id", &VIPConfig::id)
      .field("rechargeGolden", &VIPConfig::rechargeGolden)
      .field("goods", &VIPConfig::goods)
      .field("levelRange", &VIPConfig::levelRange)
      .field("freshTimes", &VIPConfig::freshTimes)
      .field("maxFreeAmount", &VIPConfig::maxFreeAmount)
      .field("huntTimes", &VIPConfig::huntTimes)
      .field("itemID", &VIPConfig::itemID)
      .field("giftId", &VIPConfig::giftId)
      .field("price", &VIPConfig::price)
      .field("originalPrice", &VIPConfig::originalPrice)
      .field("totalAmount", &VIPConfig::totalAmount)
      .field("descId", &VIPConfig::descId)
      .field("pointBuyAmount", &VIPConfig::pointBuyAmount)
      .field("elitePointBuyAmount", &VIPConfig::elitePointBuyAmount)
      .field("pointBuyGold", &VIPConfig::pointBuyGold)
      .field("pointBuyGoldAdd", &VIPConfig::pointBuyGoldAdd)
      .field("backResources", &VIPConfig::backResources);
  // The struct's name differs from the table's because RechargeConfig is already the server's
  // record; the path must keep the table's name.
  describe<RechargeConfigRow>("com.dat.lo.RechargeConfig")
      .field("id", &RechargeConfigRow::id)
      .field("type", &RechargeConfigRow::type)
      .field("rmb", &RechargeConfigRow::rmb)
      .field("gold", &RechargeConfigRow::gold)
      .field("extra", &RechargeConfigRow::extra);
  describeRecruitRow<SmallRecruitConfig>("com.dat.lo.SmallRecruitConfig");
  describeRecruitRow<GoldMediumRecruitConfig>("com.dat.lo.GoldMediumRecruitConfig");
  describeRecruitRow<GoldBigRecruitConfig>("com.dat.lo.GoldBigRecruitConfig");
}

}  // namespace game
