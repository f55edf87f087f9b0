/*
 * Decides which shop rows are on sale, how many more the player may buy and what they cost. Limits
 * join the table's number with the VIP level's extra, and both the remaining amount and the next
 * price start from the count in ShopModel. An unknown row gives 0 as limit and price.
 */
#include "game/state/shop/ShopUtil.h"

#include "core/utilities/Split.h"
#include "data/tables/Configs.h"
#include "game/formula/ExpressionUtil.h"
#include "game/state/Texts.h"
#include "game/state/shop/RecruitUtil.h"
#include "game/state/shop/VipUtil.h"

namespace game {
namespace {

/// When a day, as 20150105, begins on the device.
double localMidnight(int digits) {
  // 20150105 splits into day 5, month 1 and year 2015; the month is passed counted from 0, so
  // January is 0.
  const double onServer = Mobile::transTime(0, 0, 0, 0, 0, digits % 100, (digits / 100 % 100) - 1,
                                            std::trunc(digits / 10000.0));
  return onServer - Mobile::getLocalJetlag(onServer);
}

}  // namespace

std::vector<Ref<MallConfig>> ShopUtil::getShopItem() {
  auto rows = LocalDataMgr::getAllCfgsByName<MallConfig>();
  // A row without dates is on sale at all times, so isOpen is not asked about it.
  std::erase_if(rows,
                [](const auto& row) { return !row->openTime.empty() && !isOpen(row->openTime); });
  sortBy(rows, &MallConfig::order);
  return rows;
}

bool ShopUtil::isOpen(const std::string& openTime, double now) {
  const std::vector<int> dates = splitIntegers(openTime);
  // With "20150101_20150105" the sale ends as January 5 begins, so the 4th is its last full day.
  return dates.size() >= 2 && localMidnight(dates[0]) <= now && now <= localMidnight(dates[1]);
}

int ShopUtil::getTypeByCfg(const MallConfig& cfg) {
  // The daily limit goes first, so a row with both is counted in the table that the new day
  // resets.
  if (cfg.dailyLimit > 0) return ShopItemType::DAY_LIMIT;
  return cfg.accountLimit > 0 ? ShopItemType::ACCOUNT_LIMIT : ShopItemType::NORMAL;
}

int ShopUtil::getLimit(const Ref<MallConfig>& cfg) {
  return getLimit(cfg, VipUtil::level());
}

int ShopUtil::getLimit(const Ref<MallConfig>& cfg, int vip) {
  if (!cfg) return 0;
  // A row with both is counted by the day, and yet limited by the account's number.
  const int limit = cfg->accountLimit != 0 ? cfg->accountLimit : cfg->dailyLimit;
  // No limit stays 0 whatever the VIP level adds; otherwise an extra of 3 would turn an unlimited
  // row into one limited to 3.
  return limit == 0 ? 0 : limit + VipUtil::getVipAddBuyItemCount(vip, cfg->baseId);
}

std::optional<int> ShopUtil::getRemaining(const Ref<MallConfig>& cfg) {
  const int limit = getLimit(cfg);
  if (limit == 0) return std::nullopt;
  // Never below 0, even if more were bought than the limit now allows.
  return std::max(limit - ShopModel::instance()->getItemCountByMallId(cfg->id), 0);
}

Ref<MallItemVO> ShopUtil::getMallItemById(int id) {
  return ShopModel::instance()->getItemByMallId(id);
}

int ShopUtil::getItemPrice(int id, int itemPrice, int times) {
  using formula::ExpressionUtil;
  auto row = LocalDataMgr::getCfg<MallConfig>(id);
  if (!row) return 0;
  return ExpressionUtil::expression(ExpressionUtil::SHOP_PRICE_ADD, itemPrice, row->addPrice, times,
                                    row->priceLimit);
}

int ShopUtil::getItemsPriceByCount(int id, int itemPrice, int currentTimes, int count) {
  std::int64_t sum = 0;
  // Each purchase is priced on its own, as the price can change with the count: after 2 purchases,
  // 3 more are priced with 2, 3 and 4.
  for (int k = 0; k < count; ++k) sum += getItemPrice(id, itemPrice, currentTimes + k);
  // Summed in 64 bits and capped, so a large order cannot overflow into a negative price.
  return static_cast<int>(std::min<std::int64_t>(sum, std::numeric_limits<int>::max()));
}

int ShopUtil::getItemsPriceByMallCfg(const Ref<MallConfig>& cfg, int count) {
  if (!cfg) return 0;
  const int bought = ShopModel::instance()->getItemCountByMallId(cfg->id);
  return getItemsPriceByCount(cfg->id, cfg->price, bought, count);
}

std::string ShopUtil::getItemNameByMallCfg(const Ref<MallConfig>& cfg) {
  if (!cfg) return "";
  auto item = LocalDataMgr::getCfg<ItemConfig>(cfg->baseId);
  // Without the item its quality is unknown, so the name stays uncoloured.
  if (!item) return cfg->name;
  return colored(cfg->name, item->quality);
}

bool ShopUtil::recruitTip() {
  return RecruitUtil::isFreeRecruit(
      RecruitModel::instance()->getRecruitInfo(RecruitType::BIG_RECRUIT));
}

}  // namespace game
