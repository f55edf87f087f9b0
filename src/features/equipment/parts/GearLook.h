#pragma once

#include "game/Words.h"
#include "game/state/Texts.h"
#include "game/state/goods/GoodsConfigs.h"
#include "game/widgets/cards/HeroParts.h"
#include "records/Goods.h"

namespace features::equipment {

/// What equipment and treasures have alike on a screen.
struct GearLook {
  /// Nothing for a record that is missing or has no row.
  static std::optional<GearLook> of(const Ref<Counted>& record);
  static GearLook of(const EquipConfig& row);
  static GearLook of(const TreasureConfig& row);

  /// Fills the `<gear-card>` "card" and the text "nameTF".
  void showIn(const Skin& skin) const;
  void showCard(const Skin& card) const;
  std::string htmlName() const;

  std::string name, picture;
  int star = 0, quality = 0, mainType = 0;
};

/// Green for a bonus that counts, else grey.
std::string litIf(bool lit, std::string_view text);

/// A value as it is, and what the next step makes of it.
struct PropertyLine {
  std::string name, now, next = {};
  bool operator==(const PropertyLine&) const = default;
};

/// Fills the skin's `<property-line>`s "line1", "line2" … as far as it has some, and hides the
/// rest.
void showLines(const Skin& skin, const std::vector<PropertyLine>& lines);
void showLine(const Skin& place, const PropertyLine& line);

}  // namespace features::equipment
