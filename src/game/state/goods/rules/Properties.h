#pragma once

#include <array>
#include <map>

#include "game/Words.h"
#include "game/state/player/PlayerAttributeKeys.h"
#include "records/Goods.h"

/// The forms in which the rules hand out what heroes and their gear are worth.
namespace game {

/// Hp, attack, physical defence and spell defence: the attributes 101 to 104.
using Properties = std::array<int, 4>;
/// Bonuses to the same four as fractions: 0.05 is five per cent.
using PropertyRatios = std::array<double, 4>;

/// What the screens call an attribute of gear. The labels of the percentages of hp and attack end
/// in "percent".
std::string labelOf(int key);

/// One line of what a piece or a treasure gives.
struct Property {
  int key = 0;  ///< of `PlayerAttributeKeys`
  int value = 0;

  std::string label() const { return labelOf(key); }
  friend bool operator==(const Property&, const Property&) = default;
};
using PropertyList = std::vector<Property>;

/// Amounts by attribute key. Percentages are in per cent: 5 is five per cent.
using AttributeSum = std::map<int, double>;

/// The entries of "key_value|key_value" that have both halves.
PropertyList parseProperties(std::string_view text);
PropertyList withoutZeros(PropertyList properties);
/// A line "name:+value" for each, by the names of the attribute table.
std::string attributeLines(const PropertyList& properties);

/// What the tables store for a hundred per cent.
int percentBase();
/// A stored percentage in per cent.
inline double inPercent(double stored) {
  return stored / (percentBase() / 100.0);
}

using Heroes = std::vector<Ref<Hero>>;
using Equips = std::vector<Ref<UserEquip>>;
using Treasures = std::vector<Ref<Treasure>>;
using Muhons = std::vector<Ref<Muhon>>;

}  // namespace game
