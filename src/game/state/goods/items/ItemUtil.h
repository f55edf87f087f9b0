#pragma once

#include "game/state/goods/GoodsConfigs.h"
#include "game/state/goods/GoodsTypes.h"
#include "game/state/goods/Owned.h"

namespace game {

/// An entry of a goods text, looked up.
struct ItemInfo {
  std::string name;
  int type = 0;
  Ref<Counted> cfg;
  std::string num;  ///< as the text has it
  std::string source;
  std::uint32_t color = 0xFFFFFF;
};

/// What the records of all kinds of goods have in common, each under a name of its own.
struct GoodsRecord {
  double id = Unset;
  int type = 0;  ///< of `ItemType`
  int baseID = 0;
  int num = 1;

  /// Nothing for a record that is no goods.
  static std::optional<GoodsRecord> of(const Ref<Counted>& vo);
};

struct RecordInfo : GoodsRecord {
  std::string name;
  std::uint32_t color = 0xFFFFFF;
};

/// Rules about the bag's items and about single entries of goods.
struct ItemUtil {
  static std::string getItemPathsByBaseId(int baseId, const std::string& extension = "img");
  static std::string getItemPaths(const std::string& icon, const std::string& extension = "img");
  static void getMovieTypeByItemType(const Ref<Clip>& clip, int type);
  /// Whether the bag has its red dot.
  static bool popItemTips();

  /// Of "kind_id_count"; nothing for the empty text.
  static std::optional<ItemInfo> getItemInfo(std::string_view text);
  static std::optional<RecordInfo> getItemInfoByVo(const Ref<Counted>& vo);
  /// A record that nobody owns, to show such goods by; nothing for a kind that has no records.
  static Ref<Counted> getVO(int type, int baseId, int count = 1);

  // The bag's two tabs. An item that its table lacks is on neither.
  static std::vector<Ref<UserItem>> getItemList();
  static std::vector<Ref<UserItem>> getCouponList();

  static bool isCoupon(int mainType) { return mainType == ItemBigType::COUPON; }
  static bool isCouponByItem(const Ref<UserItem>& item);
  static double getCouponPrice(int percent, int oldPrice) { return percent / 100.0 * oldPrice; }
  /// The time that lies "hours_minutes" after `expirateTime`; 0 for any other text.
  static double getCouponDuration(std::string_view duration, double expirateTime);
  /// The base ids of those stacks that the changes name, by their ids.
  static HashMap<double, int> getCouponBaseIdByGoodsChange(const GoodsChanges& changes,
                                                           const std::vector<Ref<UserItem>>& items);

  /// Whether using it grants something of the player's.
  static bool isUseItem(int baseId);
  static bool isUseItemByCfg(const Ref<ItemConfig>& cfg);
};

}  // namespace game
