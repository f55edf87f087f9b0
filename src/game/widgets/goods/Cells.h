#pragma once

#include "game/widgets/goods/EquipItemBox.h"
#include "game/widgets/goods/GridDigital.h"
#include "game/widgets/goods/RewardStrip.h"

namespace game {

// Goods in the place of a skin's placeholder; asking again gives the same widget.

/// Any cell, made with these arguments. A placeholder narrower than a cell makes it smaller.
template <class Cell = Grid, class... P>
Ref<Cell> cellIn(const Skin& skin, Skin::Path path, P&&... args) {
  if (Ref<Cell> made = skin.find<Cell>(path)) return made;
  const double room = skin.area(path).width;
  Ref<Cell> made = skin.widget<Cell>(path, std::forward<P>(args)...);
  if (room > 0 && room < Grid::WIDTH) made->shrinkTo(room / Grid::WIDTH);
  return made;
}

/// Shows one entry with its count, unless that is 0; a tap opens its window.
Ref<GridDigital> goodsIn(const Skin& skin, Skin::Path path, const RewardVO& goods);
Ref<RewardStrip> rewardsIn(const Skin& skin, Skin::Path path, RewardStripLook look = {});
/// Fills a `<price>` with the icon of an attribute and an amount.
void gainIn(const Skin& skin, Skin::Path path, int key, double amount);
/// The same for a cost, which is red while the player has less.
void priceIn(const Skin& skin, Skin::Path path, int key, double amount);
/// The icon alone, beside an amount that is not one of a `<price>`.
void showGoldIcon(const Skin& skin, Skin::Path path);

}  // namespace game
