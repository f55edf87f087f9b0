#pragma once

#include "game/Words.h"

namespace game {

/// An item that the shop sells for gold.
struct MallConfig : Counted {
  int id = 0;
  int baseId = 0;
  std::string name;
  std::string desc;
  int price = 0;          ///< of the first purchase; see `ShopUtil::getItemPrice`
  int originalPrice = 0;  ///< above `price` while it is on sale
  int addPrice = 0;
  int priceLimit = 0;
  int dailyLimit = 0;
  int accountLimit = 0;
  int globalLimit = 0;
  std::string openTime;  ///< "20150101_20150105"; "" for always
  int order = 0;
};

/// An offer of the secret store. By the last fields but `num` the server chooses what it offers.
struct SwopConfig : Counted {
  int id = 0;
  std::string goods;
  std::string costGoods;  ///< an attribute and its amount
  int rate = 0;
  int type = 0;
  int num = 0;  ///< exchanges allowed; after any of them the client counts one
  int minLevel = 0;
};

/// A VIP level, from 0 on without gaps, and what it allows.
struct VIPConfig : Counted {
  int id = 0;
  int rechargeGolden = 0;  ///< the recharge total at which the player leaves this level
  std::string goods;       ///< item_count: more purchases in the shop
  int levelRange = 0;
  int freshTimes = 0;     ///< refreshes of the secret store for gold
  int maxFreeAmount = 0;  ///< and the most free ones
  int huntTimes = 0;      ///< hunts for war souls
  int itemID = 0;         ///< its contents are the gift that the recharge screens show

  // The level's pack
  int giftId = 0;
  int price = 0;
  int originalPrice = 0;
  int totalAmount = 0;

  int descId = 0;  ///< of `DeclareTemplateConfig`: the privileges

  // Purchases of attacks in the campaign
  int pointBuyAmount = 0;
  int elitePointBuyAmount = 0;
  int pointBuyGold = 0;
  int pointBuyGoldAdd = 0;

  int backResources = 0;  ///< 1: missed energy and stamina can be bought back
};

/// A row of the table "RechargeConfig", which stands in for the server's `RechargeConfig` records.
struct RechargeConfigRow : Counted {
  int id = 0;
  int type = 0;
  int rmb = 0;
  int gold = 0;
  std::string extra;
};

/// A hero that a kind of draw can give.
struct RecruitRow : Counted {
  int id = 0;
  int cardId = 0;
  int minLevel = 0;
};
struct SmallRecruitConfig : RecruitRow {};
struct GoldMediumRecruitConfig : RecruitRow {};
struct GoldBigRecruitConfig : RecruitRow {};

void registerShopConfigs();

}  // namespace game
