/*
 * Fills one reusable cell from a boxed reward, and blanks it for any other data.
 */
#include "game/widgets/icons/ActivityGiftItem.h"

namespace game {

void ActivityGiftItem::setData(const Value& data) {
  const std::optional<RewardVO> goods = unbox<RewardVO>(data);
  if (!goods) return clear();
  _data = data;
  // Made with the first reward and kept afterwards, so `clear` must cope with having no cell.
  if (!_cell) {
    _cell = make<RewardItemBox>(Align::RIGHT_BOTTOM);
    _cell->setX(MARGIN);
    _cell->clickToOpenView();
    addChild(_cell);
  }
  _cell->setRewardVO(*goods);
  _cell->setNum(goods->num);
}

void ActivityGiftItem::clear() {
  _data = {};
  if (!_cell) return;
  _cell->clear();
  _cell->setItemName("");
  _cell->setNum("");
}

}  // namespace game
