/*
 * Finds pictures by skin names put together from numbers. The getters only build the name, while
 * glyph looks it up, loads it on the first request and keeps it in the map for later ones.
 */
#include "fight/replay/effects/FightLinksDepot.h"

#include "data/ResourceMgr.h"

namespace fight {

Ref<BitmapData> FightLinksDepot::getAngerTrough(int quality, int job) {
  return glyph("fight.Anger_" + std::to_string(quality) + "_" + std::to_string(job));
}

Ref<BitmapData> FightLinksDepot::getAngerStar(int job) {
  return glyph("fight.AngerStar_" + std::to_string(job));
}

Ref<BitmapData> FightLinksDepot::getMathSymbol(int symbol, int color) {
  return glyph("fight.Symbol" + std::to_string(color) + std::to_string(symbol));
}

Ref<BitmapData> FightLinksDepot::getStateImg(int state) {
  return glyph("fight.State" + std::to_string(state));
}

Glyphs FightLinksDepot::getMathNums(std::int64_t value, int color) {
  Glyphs digits;
  // For -305 in RED the names are fight.N13, fight.N10 and fight.N15; zero gives one digit.
  for (char digit : std::to_string(std::abs(value)))
    digits.push_back(glyph("fight.N" + std::to_string(color) + digit));
  return digits;
}

Ref<BitmapData> FightLinksDepot::glyph(const std::string& linkage) {
  Ref<BitmapDataAssets>& kept = _glyphs[linkage];
  if (!kept)
    kept = make<BitmapDataAssets>(Managers::resources().getSymbolResource<BitmapData>(linkage));
  return kept->bitmapData();
}

void FightLinksDepot::clear() {
  // The map is emptied before the loop, so a glyph asked for meanwhile gets a new entry instead of
  // a destroyed one.
  for (const auto& [linkage, kept] : std::exchange(_glyphs, {})) kept->destroy();
}

}  // namespace fight
