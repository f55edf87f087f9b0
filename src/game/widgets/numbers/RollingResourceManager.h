#pragma once

#include <map>

#include "game/Words.h"

namespace game {

/// The skins of rolling numbers: 0 to 9, 万, 亿 and the slash, on thirteen frames.
struct RollingNumberType {
  static constexpr const char* LIGHT_YELLOW = "battle.potentialNumber";
  static constexpr const char* LIGHT_GREEN = "battle.greenPotentialNum";
  static constexpr const char* LIGHT_RED = "battle.redPotentialNum";
};

/// Pictures of the glyphs of one rolling number, each drawn once.
class RollingResourceManager {
 public:
  /// Without `isMutileFrame` each glyph is a symbol of its own, named by the skin and its id.
  RollingResourceManager(std::string numName, bool isMutileFrame)
      : numName(std::move(numName)), _isMutileFrame(isMutileFrame) {}

  /// 1 to 13; 0 for what is no glyph.
  static int getBitmapId(char16_t glyph);
  Ref<BitmapData> getBitmapDataById(int id);
  Ref<BitmapData> pictureOf(char16_t glyph) { return getBitmapDataById(getBitmapId(glyph)); }

  std::string numName;  ///< the skin in force

 private:
  Ref<BitmapData> draw(int id) const;

  const bool _isMutileFrame;
  std::map<std::pair<std::string, int>, Ref<BitmapData>> _drawn;
};

}  // namespace game
