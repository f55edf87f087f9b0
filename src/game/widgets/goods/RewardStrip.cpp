/*
 * Lays out a row of reward cells, scaled to fit a fixed area. Both ways to call `show` end in one
 * path: match the number of cells to the rewards, fill each cell, then place them all. Cells are
 * reused between calls, so only the difference is made or destroyed.
 */
#include "game/widgets/goods/RewardStrip.h"

#include "game/state/goods/rewards/RewardsUtil.h"

namespace game {

void RewardStrip::show(std::string_view goodsText) {
  show(goodsText.empty() ? std::vector<RewardVO>() : RewardsUtil::handlerRewards(goodsText));
}

void RewardStrip::show(const std::vector<RewardVO>& rewards) {
  keepCells(rewards.size());
  for (std::size_t i = 0; i < rewards.size(); ++i) {
    const RewardVO& goods = rewards[i];
    _look.named ? _cells[i]->setRewardVO(goods) : _cells[i]->setImgSource(goods.type, goods.id);
    _cells[i]->setNum(goods.num);
  }
  layout();
}

void RewardStrip::keepCells(std::size_t count) {
  for (; _cells.size() > count; _cells.pop_back()) {
    _cells.back()->destroy();
    _cells.back()->removeFromParent();
  }
  while (_cells.size() < count) {
    const auto cell = make<RewardItemBox>(Align::RIGHT_BOTTOM);
    cell->setName("cell" + std::to_string(_cells.size() + 1));
    cell->clickToOpenView();
    addChild(cell);
    _cells.push_back(cell);
  }
}

void RewardStrip::layout() {
  if (_cells.empty()) return;
  const double gap = _look.named ? 2 * ItemBox::NAME_OVERHANG : 9;
  // No gap follows the last cell: three named ones have a step of 91 + 18 = 109 and a length of
  // 327 - 18 = 309. In a width of 206 they shrink to about 0.67, if the height allows that much.
  const double step = Grid::WIDTH + gap, length = step * double(_cells.size()) - gap;
  const double tall = _look.named ? ItemBox::NAMED_HEIGHT : Grid::HEIGHT;
  const double scale = std::min({1.0, _width / length, _height / tall});
  double x = _look.centred ? (_width - length * scale) / 2 : 0;
  for (const Ref<RewardItemBox>& cell : _cells) {
    cell->shrinkTo(scale);
    cell->setPosition(std::floor(x), std::floor((_height - tall * scale) / 2));
    x += step * scale;
  }
}

}  // namespace game
