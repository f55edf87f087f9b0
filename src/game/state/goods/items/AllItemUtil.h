#pragma once

#include "game/Words.h"

namespace game {

/// What the tables say about goods of any kind.
struct GoodsFacts {
  Ref<Counted> cfg;  ///< their row; without one all else is empty
  std::string name;  ///< plain
  std::string desc;
  int quality = 0;     ///< of `ColorType`
  std::string source;  ///< the picture's path

  std::uint32_t color() const { return ColorType::colorIntValue(quality); }
  std::string htmlName() const { return StringUtil::setHtmlString(name, color()); }
};

/// Goods by their `ItemType` and base id. What its table lacks has no name and no picture.
struct AllItemUtil {
  struct NameDesc {
    std::string name, desc;
    int quality = 0;
  };

  static bool hasTable(int type);
  static GoodsFacts facts(int type, int baseId);
  /// Html, in the colour of the quality.
  static std::string getItemName(int type, int baseId);
  /// An attribute is described by the count and its name.
  static std::string getItemDesc(int type, int baseId, int count = 0);
  static NameDesc getItemNameDesc(int type, int baseId, int count = 0);
  /// Without `inBattle` no hero that holds a slot, and nothing that is worn.
  static int getItemCount(int type, int baseId, bool inBattle = true);
  static std::string getItemSource(int type, int baseId) { return facts(type, baseId).source; }
  static std::string getItemSmallImgSource(int type, int baseId);
};

struct AttributeUtil {
  static std::string getAttributeName(int key);
  /// The word that stands between a count and the name, if the attribute has one.
  static std::string getAttributeUnit(int key);
};

}  // namespace game
