/*
 * Shows one entry of goods in a cell, with everything derived from its item type and number.
 * `setImgSource` stores that pair, refreshes the suit effect and the chip mark, then sets border
 * and picture; when the picture arrives, `layout` centres it. A tap reads the same stored pair to
 * choose a window, and `clear` resets it.
 */
#include "game/widgets/goods/Grid.h"

#include "game/state/Pages.h"
#include "game/state/goods/GoodsConfigs.h"
#include "game/state/goods/items/AllItemUtil.h"
#include "game/state/rules/OpenPageUtil.h"
#include "runtime/symbols/SymbolLibrary.h"
#include "ui/pictures/ImageResPathUtil.h"
#include "ui/utilities/SkillUtil.h"

namespace game {

namespace {

struct CellLook {
  std::string source;
  std::optional<int> border;
};

CellLook cellLookOf(int itemType, int baseID) {
  constexpr int EmptyCell = 8;
  if (itemType == ItemType::SKILL) return {SkillUtil::getSkillPaths(baseID), ColorType::PURPLE};
  if (itemType == ItemType::ICON) {
    return {ImageResPathUtil::getAttributeImageByBaseID(baseID), ColorType::WHITE};
  }
  // Without a table there is neither source nor border, so the caller leaves the border as it was.
  if (!AllItemUtil::hasTable(itemType)) return {};
  const GoodsFacts goods = AllItemUtil::facts(itemType, baseID);
  // Qualities above `GOLDEN` share its border; an entry without a config gets that of an empty
  // cell.
  return {goods.source, goods.cfg ? std::min<int>(goods.quality, ColorType::GOLDEN) : EmptyCell};
}

/// 0 for what is no piece of a suit.
int suitEffectOf(int itemType, int baseID) {
  if (itemType != ItemType::EQUIP && itemType != ItemType::EQUIP_CHIP) return 0;
  const Ref<EquipConfig> piece = LocalDataMgr::getCfg<EquipConfig>(baseID);
  if (!piece || piece->suitId == 0) return 0;
  // Stars count from 1 and the array from 0: star 1 takes the first effect, and a star past the
  // end takes the last.
  return Grid::EFFECT_IDS[std::clamp<int>(piece->star, 1, Grid::EFFECT_IDS.size()) - 1];
}

// Reaches only the children present at the time of the call.
void smoothWhenScaled(Node& node) {
  if (auto* picture = dynamic_cast<SmoothBitmap*>(&node)) {
    picture->setSmoothCheckParent(true);
    picture->setSmoothEnable(true);
  } else if (auto* group = dynamic_cast<Container*>(&node)) {
    for (const Ref<Node>& child : group->children()) smoothWhenScaled(*child);
  }
}

}  // namespace

void Grid::initBackground() {
  _background = _skin.root();
  _border = _skin.part("bg");
  _skin.root()->addChildAt(picture(), 1);  // over the rim, under the texts
  // The last frame is the border of an empty cell, as in `clear`.
  setBorder(_border->totalFrames());
}

void Grid::layout() {
  const Ref<ImgData>& shown = picture()->imgData();
  if (!shown) return;
  // On whole pixels, where it stays sharp
  const Rect size = picture()->img().bounds();
  // Rounded down: 15 pixels to spare leave 7 on the left, not 7.5.
  picture()->setPosition(
      std::abs(shown->offsetX) + std::floor((WIDTH - size.width) / 2) + _offset.x,
      std::abs(shown->offsetY) + std::floor((HEIGHT - size.height) / 2) + _offset.y);
}

// Also changes the field it returns: right-aligned for `RIGHT_BOTTOM`, centred for other
// positions.
Ref<EmfontTF> Grid::countText(int position) const {
  Ref<EmfontTF> text = _skin.text("numTF");
  TextFormat format;
  format.align = position == Align::RIGHT_BOTTOM ? TextAlign::Right : TextAlign::Center;
  if (text->skinTF()) text->skinTF()->setDefaultTextFormat(format);
  return text;
}

void Grid::showCount(const std::string& html) {
  _skin.text("numTF")->setHtmlText(html);
  _skin.show("shade", !html.empty());
}

void Grid::setImgSource(int itemType, int baseID, const std::string& extra, bool grayBorder) {
  updateItem(itemType, baseID);
  auto [source, border] = cellLookOf(itemType, baseID);
  // `extra` goes before the first dot: "12.png" with "_s" becomes "12_s.png". A source without a
  // dot stays unchanged.
  if (const std::size_t dot = source.find('.'); dot != source.npos) source.insert(dot, extra);
  // Overrides the quality, and sets a border even where the look has none.
  if (grayBorder) border = ColorType::GRAY;
  if (border) setBorder(*border);
  setSource(source);
}

void Grid::updateItem(int itemType, int baseID) {
  // The chip mark depends on the type alone, so it is rebuilt only when that changes; the suit
  // effect also depends on the number.
  const bool isOtherKind = std::exchange(_itemType, itemType) != itemType;
  _baseID = baseID;
  showSuitEffect();
  if (isOtherKind) showChipMark();
}

void Grid::showSuitEffect() {
  const int id = suitEffectOf(_itemType, _baseID);
  // The same effect plays on without a restart.
  if (std::exchange(_effectId, id) == id) return;
  if (id == 0) {
    _effect->destroy();
    return std::exchange(_effect, nullptr)->removeFromParent();
  }
  if (!_effect) {
    constexpr int Middle = WIDTH / 2;  // on a whole pixel
    _effect = make<EAnt>();
    _effect->setName("suitEffect");
    _effect->setPosition(Middle, Middle);
    // Directly above the picture, so the texts stay on top.
    _skin.root()->addChildAt(_effect, _skin.root()->indexOf(picture().get()) + 1);
  }
  _effect->updateAnt("ui", id);
  _effect->setLoop(true);
  _effect->play();
}

void Grid::showChipMark() {
  // The old mark goes before the type is checked, so a type without a mark ends up with none.
  if (_chipMark) std::exchange(_chipMark, nullptr)->removeFromParent();
  if (_itemType != ItemType::CARD_CHIP && _itemType != ItemType::EQUIP_CHIP) return;
  _chipMark = SymbolLibrary::program().createNode("common.itemTypeBmp" + std::to_string(_itemType));
  if (!_chipMark) return;
  _chipMark->setName("chipMark");
  _chipMark->setPosition(-11, -7);
  _chipMark->setScale(0.8);
  addChild(_chipMark);
}

void Grid::isNewGrid(bool value) {
  // The mark is made once, on the first true, and from then on only shown or hidden.
  if (_newMark) return _newMark->setVisible(value);
  if (value) _newMark = SymbolLibrary::program().createNode("common.iconNewBmp");
  if (!_newMark) return;
  _newMark->setName("newMark");
  _newMark->setPosition(WIDTH - _newMark->width(), 2);
  addChild(_newMark);
}

void Grid::shrinkTo(double scale) {
  // The scale is absolute, so repeating a call does not shrink the cell further.
  if (scale == scaleX()) return;
  setScale(scale);
  smoothWhenScaled(*this);
}

void Grid::setOffsetX(double offset) {
  // Kept for later pictures too; without a picture `layout` does nothing yet.
  _offset.x = offset;
  layout();
}

void Grid::setOffsetY(double offset) {
  _offset.y = offset;
  layout();
}

void Grid::clear() {
  BaseItemBox::clear();
  setBorder(_border->totalFrames());
  // Takes away the suit effect and the chip mark along with the stored goods.
  updateItem(NO_GOODS, 0);
}

void Grid::clickToOpenView() {
  on(PointerEvent::Click, {this, &Grid::openView});
}

// Reads the goods at the time of the tap, so one listener serves whatever the cell shows later.
void Grid::openView() {
  switch (_itemType) {
    case ItemType::ITEM:
      OpenPageUtil::openInFront(pages::itemInfo, Unset, _baseID);
      return;
    case ItemType::CARD:
    case ItemType::CARD_CHIP:
      return OpenPageUtil::openHeroInfoView(Unset, _baseID, _itemType);
    case ItemType::EQUIP:
    case ItemType::EQUIP_CHIP:
      return OpenPageUtil::openEquipInfoWin(Unset, _baseID);
    case ItemType::TREASURE:
      return OpenPageUtil::openTreasureInfoWin(Unset, _baseID);
    case ItemType::TREASURE_CHIP:
      // A treasure chip has its own number, so its row is needed to find the treasure; without a
      // row nothing opens. Card and equip chips pass their number on directly.
      if (const auto chip = LocalDataMgr::getCfg<TreasureChipConfig>(_baseID)) {
        OpenPageUtil::openTreasureInfoWin(Unset, chip->treasureId);
      }
      return;
    case ItemType::MUHON:
      return OpenPageUtil::openMuhonInfoView(Unset, _baseID);
    default:
      return;
  }
}

}  // namespace game
