#include "game/state/goods/rules/Properties.h"

#include "core/utilities/Split.h"
#include "game/state/goods/items/AllItemUtil.h"
#include "game/state/goods/rules/Lookups.h"

namespace game {

std::string labelOf(int key) {
  using Keys = PlayerAttributeKeys;
  switch (key) {
    case Keys::HP:
      return textOf(7);
    case Keys::ATTACK:
      return textOf(8);
    case Keys::PHYSICAL_DEFENSE:
      return textOf(9);
    case Keys::SPELL_DEFENSE:
      return textOf(10);
    case Keys::BASE_HP_PERCENT:
      return textOf(7) + "percent";
    case Keys::BASE_ATK_PERCENT:
      return textOf(8) + "percent";
    case Keys::CRIT:
      return textOf(40);
    case Keys::ANTI_CRIT:
      return textOf(41);
    case Keys::HIT:
      return textOf(42);
    case Keys::DODGE:
      return textOf(43);
    case Keys::BLOCK:
      return textOf(44);
    case Keys::STRIKE:
      return textOf(45);
    case Keys::CURE:
      return textOf(46);
    case Keys::CURED:
      return textOf(47);
    default:
      return AttributeUtil::getAttributeName(key);
  }
}

PropertyList parseProperties(std::string_view text) {
  PropertyList properties;
  for (const auto& entry : splitEntries(text, 2)) properties.push_back({entry[0], entry[1]});
  return properties;
}

PropertyList withoutZeros(PropertyList properties) {
  std::erase_if(properties, [](const Property& each) { return each.value == 0; });
  return properties;
}

std::string attributeLines(const PropertyList& properties) {
  std::string lines;
  for (auto [key, value] : properties) {
    lines += AttributeUtil::getAttributeName(key) + ":+" + std::to_string(value) + "\n";
  }
  return lines;
}

int percentBase() {
  const int base = lookups::field(lookups::row<KeyConfig>(ConstantType::PRESENT), &KeyConfig::val);
  return base > 0 ? base : 100;
}

}  // namespace game
