/*
 * Draws what an EquipRefining works out: the piece with its two values, and the price of an
 * attempt in each mode. Nothing is kept between calls except a price tag's mode and stone, so the
 * page must call the updates again after a change. Prices and the player's own amounts both go
 * through showRefineAmount, which picks the colour.
 */
#include "features/equipment/growth/RefineComps.h"

#include "features/equipment/parts/GearLook.h"
#include "game/state/Texts.h"
#include "game/state/goods/items/AllItemUtil.h"
#include "game/state/player/PlayerAttributeKeys.h"
#include "game/widgets/Touches.h"
#include "game/widgets/goods/Cells.h"

namespace features::equipment {

void RefineComp::update(const EquipRefining& refining) const {
  constexpr int HarmLabel = 10002, ImmuneLabel = 10003, LimitText = 10004;
  // Without a config row both stats are zeros, and the panel shows those. The second number is
  // capped: 95 with a step of 10 and a limit of 100 shows 100.
  const auto [harm, immune] = refining.stats();
  if (const std::optional<GearLook> look = GearLook::of(refining.piece())) look->showIn(_skin);
  showLines(_skin,
            {{textOf(HarmLabel), std::to_string(harm.now), std::to_string(harm.next())},
             {textOf(ImmuneLabel), std::to_string(immune.now), std::to_string(immune.next())}});
  _skin.text("maxAtfTF")->setText(textOf(LimitText, harm.limit));
  _skin.text("maxProTF")->setText(textOf(LimitText, immune.limit));
  _skin.text("refineTimeTF")->setText(plus(refining.count()));
}

EquipRefineCostComp::EquipRefineCostComp(int mode, int stoneId) : _mode(mode), _stoneId(stoneId) {
  // The tag lies over its mode's tab, which would otherwise not get the touch.
  letTouchesThrough(*this);
}

/// There is room for two currencies: of three, the silver does not show.
void EquipRefineCostComp::updateCost(const EquipRefining& refining) const {
  const auto [gold, silver, stones] = refining.price(_mode);
  std::vector<RefineAmount> amounts{
      {ItemType::PROPERTY, PlayerAttributeKeys::GOLDEN, double(gold)},
      {ItemType::PROPERTY, PlayerAttributeKeys::SILVER, double(silver)},
      {ItemType::ITEM, _stoneId, double(stones)}};
  // Free parts go first, and the order of the rest decides the slots: gold 5, silver 0 and stones
  // 3 leave gold in front and stones at the back.
  std::erase_if(amounts, [](const RefineAmount& each) { return each.count <= 0; });
  _skin.show("cost1", !amounts.empty());
  _skin.show("cost2", amounts.size() > 1);
  if (!amounts.empty()) showRefineAmount(_skin.in("cost1"), amounts.front());
  // With a single amount front and back are the same one, so the second slot is filled only from
  // two on.
  if (amounts.size() > 1) showRefineAmount(_skin.in("cost2"), amounts.back());
}

void showRefineAmount(const Skin& slot, const RefineAmount& amount) {
  constexpr std::uint32_t StoneColour = 0x66FFFF;
  const std::string count = numberToText(amount.count);
  if (amount.id != 0) cellIn(slot, "icon")->setImgSource(amount.type, amount.id);
  // Having exactly the amount is enough. When the page passes the player's own holdings, the count
  // is compared with itself, so red is left to prices.
  const bool isShort = AllItemUtil::getItemCount(amount.type, amount.id) < amount.count;
  slot.text("amount")->setHtmlText(isShort ? colored(count, ColorType::RED)
                                   : amount.type == ItemType::ITEM
                                       ? StringUtil::setHtmlString(count, StoneColour)
                                       : colored(count, ColorType::GREEN));
}

}  // namespace features::equipment
