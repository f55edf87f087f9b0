/*
 * Builds the three parts of an info window that describe a set: its members, the sum of its
 * bonuses and a row for each tier. They are filled once, in their constructors, and have no
 * update, so a change of gear needs new blocks. The members are lit by comparing base ids with
 * what the wearer has on, the bonuses by asking EquipUtil with the id of the piece.
 */
#include "features/equipment/info/SuitBlocks.h"

#include "features/equipment/parts/GearLook.h"
#include "game/state/goods/Owned.h"
#include "game/state/goods/rules/EquipDressUtil.h"
#include "game/state/goods/rules/EquipUtil.h"
#include "game/widgets/goods/Cells.h"
#include "ui/utilities/LayoutUtil.h"

namespace features::equipment {

namespace {

// Compares base ids, so any worn copy of a member counts, not one particular record. isWorn()
// comes first, so a hero's equipment is looked up just for a piece that has a hero.
bool wearerHas(const UserEquip& piece, int baseId) {
  return isWorn(piece) && std::ranges::count(EquipDressUtil::getHeroEquipsByHeroId(piece.heroId),
                                             baseId, &UserEquip::baseId) > 0;
}

class SuitInfoBox : public View {
 public:
  SuitInfoBox(int baseId, bool enable) {
    const Skin box(*this, "Equip.SuitBox");
    const Ref<Grid> cell = cellIn(box, "img");
    cell->setImgSource(ItemType::EQUIP, baseId);
    if (!enable) cell->updateItem(ItemType::ITEM, baseId);  // only gear sparkles
    box.text("nameTF")->setHtmlText(
        GearLook::of(*LocalDataMgr::getCfg<EquipConfig>(baseId)).htmlName());
    // The mask is the reverse of the enable flag, so a member that the wearer lacks is still shown
    // with its name and picture, but covered.
    box.show("mask", !enable);
  }
};

class EquipSuitTextComp : public InfoBlock {
 public:
  EquipSuitTextComp(const SuitConfig& tier, double pieceId) : InfoBlock("Equip.EquipSuitTextComp") {
    using Keys = PlayerAttributeKeys;
    constexpr int PiecesText = 10006;
    std::string bonuses;
    // A negative attack or defence is raised to 0 first, so that withoutZeros() drops it like a
    // bonus the tier doesn't have. A tier with attack 50, both defences -1 and no HP thus lists
    // attack alone.
    for (const Property& each :
         withoutZeros({{Keys::ATTACK, std::max(tier.attack, 0)},
                       {Keys::PHYSICAL_DEFENSE, std::max(tier.outDefense, 0)},
                       {Keys::SPELL_DEFENSE, std::max(tier.inDefense, 0)},
                       {Keys::HP, tier.hp}})) {
      bonuses += each.label() + ":" + plus(each.value) + "　";
    }
    _skin.text("titleTF")->setText(textOf(PiecesText, tier.amount));
    // Each tier is judged by its own amount, so the rows for small amounts can be green while
    // those for larger ones are still grey.
    _skin.text("bonusTF")->setHtmlText(
        litIf(EquipUtil::isOpenSuitPropertiesByCount(tier.amount, pieceId), bonuses));
  }
};

}  // namespace

EquipSuitComp::EquipSuitComp(const UserEquip& piece) : InfoBlock("Equip.EquipSuitComp") {
  constexpr int SuitText = 10005;
  _skin.text("titleTF")->setText(EquipUtil::getSuitNameByBaseId(piece.baseId) + textOf(SuitText));
  const double width = _skin.area("members.room").width;
  std::vector<Ref<Node>> boxes;
  for (const int baseId : EquipUtil::getSuitBaseIdsByEquipBaseId(piece.baseId)) {
    // The piece itself counts as present even when nobody wears it. For an unworn piece of a
    // four-part set, its own box is therefore clear and the other three are masked.
    boxes.push_back(make<SuitInfoBox>(baseId, baseId == piece.baseId || wearerHas(piece, baseId)));
    _skin.part("members")->addChild(boxes.back());
  }
  // The boxes are laid out after the loop, because their places depend on how many there are.
  LayoutUtil::layoutByCount(boxes, width);
}

SuitPropertiesComp::SuitPropertiesComp(const UserEquip& piece)
    : InfoBlock("Equip.SuitPropertiesComp") {
  using Keys = PlayerAttributeKeys;
  // Passed in place of a tier's amount, to ask about the set as a whole.
  constexpr int WholeSet = 0;
  const bool isLit = EquipUtil::isOpenSuitPropertiesByCount(WholeSet, piece.id);
  const PropertyList totals = EquipUtil::getSuitTotalProperties(piece.baseId);
  int place = 0;
  // The order of the keys fixes which field shows what: place is raised before use, so attack goes
  // to total1 and spell defence to total4. A property that the set lacks keeps its label, with no
  // number after it.
  for (const int key : {Keys::ATTACK, Keys::HP, Keys::PHYSICAL_DEFENSE, Keys::SPELL_DEFENSE}) {
    const auto total = std::ranges::find(totals, key, &Property::key);
    const std::string sum = total == totals.end() ? "" : plus(total->value);
    _skin.text("total" + std::to_string(++place))
        ->setHtmlText(litIf(isLit, labelOf(key) + "：" + sum));
  }
}

// Tiers of other sets are removed first, then the rest are sorted by id, since add() stacks the
// rows in the order it gets them. A set id without tiers leaves the group empty, with height 0.
EquipSuitTextGroup::EquipSuitTextGroup(const UserEquip& piece, int suitId) {
  auto tiers = LocalDataMgr::getAllCfgsByName<SuitConfig>();
  std::erase_if(tiers, [&](const Ref<SuitConfig>& tier) { return tier->suitId != suitId; });
  std::ranges::sort(tiers, {}, &SuitConfig::id);
  for (const Ref<SuitConfig>& tier : tiers) add(make<EquipSuitTextComp>(*tier, piece.id));
}

}  // namespace features::equipment
