#pragma once

#include "game/state/shop/ShopModel.h"

// The shop's requests, each with what its handler needs to know of it.
namespace game {

struct BuyShopItems {
  static constexpr int MAX_COUNT = 32767;  ///< all that a request can carry

  Ref<MallConfig> row;
  int count, price;
};
/// Nothing is sent for a count below 1 or above `MAX_COUNT`. The price is that of all together.
void requestShopItems(const Ref<MallConfig>& row, int count, int price);

struct QuickBuy {
  MallItems items;
  int price;
};
/// Of several rows at once. Those without an amount are left out; nothing is sent when none
/// remains.
void requestQuickBuy(const MallItems& items, int price);

enum class SecretStoreRefresh { NONE, FREE_OR_TOKEN, GOLD };
struct LoadSecretStore {
  SecretStoreRefresh refresh;
};
void requestSecretStore(SecretStoreRefresh refresh = SecretStoreRefresh::NONE);

struct SwopItems {
  int offerId;
};
void requestSwop(int offerId);

struct BuyVipGift {
  int giftId;
};
void requestVipGift(int giftId);

}  // namespace game
