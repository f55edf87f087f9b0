/*
 * Writes the texts that describe a treasure: its properties, its extras, its growth over some
 * levels and its refinements. The methods read the record and the config tables and keep nothing
 * between calls. growth() and refinements() return PropertyLines for showLines(), the others plain
 * values or html.
 */
#include "features/equipment/parts/TreasureTexts.h"

#include "core/utilities/Split.h"
#include "game/state/Texts.h"
#include "game/state/goods/items/AllItemUtil.h"
#include "game/state/goods/rules/TreasureUtil.h"
#include "game/state/player/UserModel.h"

namespace features::equipment {

namespace {

// Reads the first property of the entry and ignores further ones; an empty entry gives an empty
// text.
std::string extraLine(const std::string& entry, int level, int opensAt) {
  constexpr int OpensAtLevelText = 7004;
  constexpr std::string_view PercentWord = "百分比";
  const PropertyList extras = parseProperties(entry);
  if (extras.empty()) return "";
  std::string name = AttributeUtil::getAttributeName(extras[0].key);
  // The word for "percent" is cut from the name because the line prints a % sign after the number.
  if (const auto at = name.find(PercentWord); at != std::string::npos)
    name.erase(at, PercentWord.size());
  // A value equal to getTreasurePresent() is a share of 1 and so prints the rate itself; half that
  // value prints half the rate. The cast keeps the division from dropping the fraction.
  const double share = static_cast<double>(extras[0].value) / TreasureUtil::getTreasurePresent();
  // The opening level itself counts: with opensAt 20 the line is grey at level 19 and green at
  // level 20.
  return litIf(level >= opensAt, name + "+" +
                                     numberToText(share * TreasureConstant::TREASURE_RATE) + "%(" +
                                     std::to_string(opensAt) + textOf(OpensAtLevelText) + ")");
}

std::string riseText(int rise, bool isPercent) {
  // No rise gives an empty text, so the line shows no "+0".
  if (rise <= 0) return "";
  return isPercent ? "+" + numberToFixed(inPercent(rise), 2) + "%" : plus(rise);
}

}  // namespace

int TreasureTexts::supplyExp(const Treasure& treasure) {
  return TreasureUtil::getSupplyExp(treasure.baseId, treasure.level, treasure.exp);
}

std::string TreasureTexts::summary(const Treasure& treasure) {
  constexpr int GivesExpText = 7002;
  const auto row = LocalDataMgr::getCfg<TreasureConfig>(treasure.baseId);
  // A treasure without a row is treated like a normal one. One meant as experience shows the
  // amount it supplies instead of properties.
  if (!row || !row->expTreasure)
    return TreasureUtil::getBaseProperties(treasure.level, treasure.baseId);
  return textOf(GivesExpText, colored(std::to_string(supplyExp(treasure)), ColorType::GREEN));
}

std::string TreasureTexts::extras(const Treasure& treasure) {
  const auto row = LocalDataMgr::getCfg<TreasureConfig>(treasure.baseId);
  if (!row) return "";
  const std::string first =
      extraLine(row->add1, treasure.level, constant(ConstantType::TREASURE_FIRST_ATTR));
  // The line break depends on the first extra, so a second one standing alone doesn't start with
  // an empty line.
  return first + (first.empty() ? "" : "\n") +
         extraLine(row->add2, treasure.level, constant(ConstantType::TREASURE_SECOND_ATTR));
}

// Takes names and present values from the written text, and the rise from the numbers. The two are
// matched by index, so the text must have one line for each property, in the same order. It calls
// getBaseProperties() and not summary(), which may return a sentence about experience.
std::vector<PropertyLine> TreasureTexts::growth(const Treasure& treasure, int levels) {
  const PropertyList now = TreasureUtil::getTreasureProperties(treasure.level, treasure.baseId);
  const PropertyList then =
      TreasureUtil::getTreasureProperties(treasure.level + levels, treasure.baseId);
  const std::string text = TreasureUtil::getBaseProperties(treasure.level, treasure.baseId);
  const auto written = split(text, '\n');
  std::vector<PropertyLine> lines;
  for (std::size_t i = 0; i < std::min(now.size(), then.size()); ++i) {
    const std::string line(written[i]);
    // Splits at the last colon, which is itself dropped: "Attack:+120" becomes the name "Attack"
    // and the value "+120".
    const std::size_t colon = line.rfind(':');
    // The % at the end of the written line decides the form of the rise. From 120 to 150 on a
    // plain line, the rise is 30 and goes through plus().
    lines.push_back({line.substr(0, colon), line.substr(colon + 1),
                     riseText(then[i].value - now[i].value, line.ends_with('%'))});
  }
  return lines;
}

std::vector<PropertyLine> TreasureTexts::refinements(const Treasure& treasure) {
  std::vector<PropertyLine> lines;
  for (const Property& each : TreasureUtil::getRefinePropertiesList(treasure.refineAttrs)) {
    // Refined properties other than HP and attack are left out. The kept lines have no next value,
    // so that column stays empty.
    if (each.key == PlayerAttributeKeys::HP || each.key == PlayerAttributeKeys::ATTACK)
      lines.push_back({each.label() + ":", std::to_string(each.value)});
  }
  return lines;
}

}  // namespace features::equipment
