/*
 * Lists the pieces, chips and treasures of the bags, sorted, in tiles of two columns. A subclass
 * sorts its model's records and hands them to fill or refill, which store the length and update
 * the roll. An empty tab shows a mark and a text, or, on the way through fill or on being shown,
 * first tries to open a guide to where such goods are found. The bag's count is written by the
 * subclasses that have one of their own.
 */
#include "features/equipment/bag/GearTabs.h"

#include "features/equipment/bag/GearCells.h"
#include "features/equipment/parts/GearLook.h"
#include "game/state/Texts.h"
#include "game/state/goods/GoodsTypes.h"
#include "game/state/goods/equipment/EquipModel.h"
#include "game/state/goods/rules/EquipUtil.h"
#include "game/state/goods/rules/TreasureUtil.h"
#include "game/state/goods/treasures/TreasureModel.h"
#include "game/state/player/UserModel.h"
#include "game/state/rules/QuickGuideUtil.h"
#include "game/widgets/lists/Lists.h"

namespace features::equipment {

GearTab::GearTab(const Skin& bag, const ClassInfo& tile, int category, int emptyText)
    : BaseEquipListView(bag, bag.area("list").width, bag.area("list").height, bag.area("list").x,
                        bag.area("list").y),
      _emptyMark(bag.part<Node>("empty")),
      _category(category),
      _emptyText(emptyText) {
  constexpr int Columns = 2, Gap = 8;
  _roll = make<VRollTile>(tile, Columns, Gap, Gap);
  _roll->setName("tiles");
  _roll->setSize(_w, _h);
  _roll->setPosition(_x, _y);
  // Once in the display list, the roll is left to the base class together with the tab's other
  // parts.
  _displayList.push_back(_roll);
}

void GearTab::addToStage() {
  BaseEquipListView::addToStage();
  // The count and the empty mark belong to the bag's skin, which the tabs share, so a tab writes
  // them anew when it is shown.
  updateBagSize();
  offerIfEmpty();
}

void GearTab::fill(const Ref<List>& records) {
  list(records);
  // A hidden tab must not open a guide or change the shared mark; addToStage catches up when its
  // turn comes.
  if (isShown()) offerIfEmpty();
}

// Unlike fill, this never opens a guide, so using up the last chips does not throw a window at the
// player.
void GearTab::refill(const Ref<List>& records) {
  list(records);
  if (isShown()) tellIfEmpty();
}

void GearTab::list(const Ref<List>& records) {
  _length = static_cast<int>(records->size());
  _roll->updateData(records);
}

void GearTab::offerIfEmpty() {
  // The guide is tried just for an empty list. With records, or when no guide opens, tellIfEmpty
  // sets the mark and the text to fit the length.
  if (_length > 0 || !QuickGuideUtil::openLevelQuickGuideView(_category, _category))
    return tellIfEmpty();
  _emptyMark->setVisible(true);
}

void GearTab::tellIfEmpty() {
  // Runs for filled lists too, since it also hides the mark and clears the text of an earlier
  // empty state.
  _emptyMark->setVisible(_length == 0);
  setTips(_length == 0 ? textOf(_emptyText) : "");
}

// Equipment

namespace {
constexpr int NoEquipText = 14002, NoChipsText = 14003, NoTreasuresText = 14004;
constexpr int EquipCountText = 10000, TreasureCountText = 7000;
}  // namespace

EquipListView::EquipListView(const Skin& bag)
    : GearTab(bag, classOf<EquipBagComp>(), QuickGuideType::NONE_EQUIP, NoEquipText) {}

void EquipListView::update(const Value&) {
  fill(listOf(sorted(EquipModel::getInstance()->equipHash().values(), EquipUtil::sortEquip)));
}

void EquipListView::updateBagSize() const {
  const double size = playerHas(PlayerAttributeKeys::EQUIP_BAG_SIZE);
  const std::string used = std::to_string(EquipModel::getInstance()->getEquipCount());
  // Used and total are joined before colouring, so 37 pieces in a bag of 100 read 37/100 in one
  // green run.
  setBagSize(textOf(EquipCountText, colored(used + "/" + numberToText(size), ColorType::GREEN)));
}

// Chips

EquipChipListView::EquipChipListView(const Skin& bag)
    : GearTab(bag, classOf<EquipChipComp>(), QuickGuideType::NONE_EQUIP, NoChipsText) {}

void EquipChipListView::update(const Value&) {
  // The sorted list is kept in a member, because updateSingle may later thin it out instead of
  // sorting anew.
  collect();
  fill(listOf(_source));
}

void EquipChipListView::collect() {
  _source = sorted(EquipModel::getInstance()->equipChipHash().values(),
                   [this](const Ref<EquipChip>& a, const Ref<EquipChip>& b) { return sort(a, b); });
}

void EquipChipListView::updateSingle(const Value&) {
  // The exchange reads and clears the mark in one step, so a later update is not taken for another
  // compound. This happens even if the early return follows.
  const bool compounded =
      std::exchange(EquipModel::getInstance()->compoundChip, nullptr) != nullptr;
  if (firstUpdate()) return;
  // After a compound the order is kept and just the used-up stacks go: one with 2 chips left stays
  // in its place, one with 0 is erased. Sorting anew could move the tiles under the player's
  // finger.
  if (compounded)
    std::erase_if(_source, [](const Ref<EquipChip>& chip) { return chip->amount <= 0; });
  else
    collect();
  refill(listOf(_source));
}

int EquipChipListView::sort(const Ref<Counted>& a, const Ref<Counted>& b) const {
  auto pieceOf = [](const Ref<Counted>& record) {
    const Ref<EquipChip> chip = record.as<EquipChip>();
    return chip ? LocalDataMgr::getCfg<EquipConfig>(chip->baseId) : nullptr;
  };
  auto keyOf = [](const EquipConfig& piece) {
    const int type = piece.mainType;  // armour comes before helmets
    // The two types trade places, which is enough to turn their order round while the other types
    // keep theirs.
    const int place = type == EquipType::MAIN_ARMOR   ? EquipType::MAIN_ARMET
                      : type == EquipType::MAIN_ARMET ? EquipType::MAIN_ARMOR
                                                      : type;
    // Greater keys come first: pieces that can be made, then higher quality. The place is negated
    // so that low places lead, as -2 is greater than -4, and the higher id settles what is left.
    return std::tuple(EquipUtil::canCompound(piece.id), piece.quality, -place, piece.id);
  };
  const Ref<EquipConfig> first = pieceOf(a), second = pieceOf(b);
  return first && second ? greaterFirst(keyOf(*first), keyOf(*second)) : 0;
}

// Treasures

BaseTreasureTabView::BaseTreasureTabView(const Skin& bag, int mainType)
    : GearTab(bag, classOf<TreasureBagComp>(), QuickGuideType::NONE_TREASURE, NoTreasuresText),
      _mainType(mainType) {}

void BaseTreasureTabView::update(const Value&) {
  const Treasures all = TreasureModel::getInstance()->treasureHash().values();
  // Narrowed to this tab's main type before sorting; the result is kept for getItem.
  _source = sorted(TreasureUtil::getListByType(_mainType, all), TreasureUtil::sortTreasure);
  fill(listOf(_source));
}

void BaseTreasureTabView::updateBagSize() const {
  setBagSize(textOf(TreasureCountText, TreasureModel::getInstance()->getTreasureCount(),
                    playerHas(PlayerAttributeKeys::TREASURE_BAG_SIZE)));
}

Ref<Node> BaseTreasureTabView::getItem(int star) const {
  // Takes the first treasure in display order with at least the wanted stars: for 4, a row of 3,
  // 5, 4 stars yields the one with 5. Records without a look are passed over, and no match gives
  // null.
  const auto found = std::ranges::find_if(_source, [star](const Ref<Treasure>& treasure) {
    const std::optional<GearLook> look = GearLook::of(treasure);
    return look && look->star >= star;
  });
  if (found == _source.end()) return nullptr;
  // The roll was filled from this same list, so the position found here is also the row to bring
  // into view.
  const int index = static_cast<int>(found - _source.begin());
  return revealRow(_roll, index);
}

}  // namespace features::equipment
