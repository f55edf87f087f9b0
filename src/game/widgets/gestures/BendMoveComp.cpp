/*
 * Lines items up along a path that bends in the middle, where the current one stands, with the
 * others towards the corners. A turn goes place by place: `step` starts the tweens, `tweenEnded`
 * waits for the last of them, makes the next item current and calls `step` again until the
 * destination is reached. Places are looked up in `_path` by the distance from `_curIndex`, so the
 * path has to be made before an item is placed.
 */
#include "game/widgets/gestures/BendMoveComp.h"

#include "runtime/symbols/SymbolLibrary.h"
#include "ui/tween/AnimationMgr.h"

namespace game {

BendMoveComp::BendMoveComp(int count, const MakeItem& makeItem, double gap, double w, double h,
                           double scaleRate)
    : _w(w), _h(h), _scaleRate(scaleRate) {
  for (int number = 1; number <= count; ++number) {
    const Ref<Node> item = makeItem(number);
    // A number without an item leaves no gap: the indexes close up, while the names keep their
    // numbers.
    if (!item) continue;
    item->setName(std::to_string(number));
    addChild(_items.emplace_back(item));
  }
  // Without items the path would get a size of -1.
  if (_items.empty()) return;
  makePath(gap);
  gotoItemIndex(0);
}

BendMoveComp::BendMoveComp(int count, const std::string& name, double gap, double w, double h,
                           double scaleRate)
    : BendMoveComp(
          count,
          [&](int number) {
            return SymbolLibrary::program().createNode(name + std::to_string(number));
          },
          gap, w, h, scaleRate) {}

void BendMoveComp::destroy() {
  // While `_items` is still filled, as it is walked to stop the tweens.
  stopMoveEffect();
  _items.clear();
  _path.clear();
  View::destroy();
}

// The path

/// On a straight line from each corner to the middle, with gaps that double on the way.
void BendMoveComp::makePath(double gap) {
  const double half = toInt32(_w - 2 * gap) >> 1, depth = std::trunc(_h);
  const int middle = count() - 1;
  // Enough points for the first or the last item to be current: 3 items need 5.
  _path.assign(2 * middle + 1, {gap + half, depth});
  for (int k = 0; k < middle; ++k) {
    // For 3 items the shares are 1/7 and 3/7, and the middle is at 1, so the gaps are 1, 2 and 4
    // sevenths.
    const double share = (std::exp2(k + 1) - 1) / (std::exp2(count()) - 1);
    _path[k] = {gap + half * share, depth * share};
    // Mirrored about the middle: with a width of 200, an x of 40 gives 160.
    _path[2 * middle - k] = {2 * std::floor(_w / 2) - _path[k].x, _path[k].y};
  }
}

void BendMoveComp::correctPointByIndex(int index, double xoffset, double yoffset) {
  if (!has(index)) return;
  // The index counts from the corners inwards, and the pair moves as a mirror image: an x offset
  // of 5 brings both nearer to the middle.
  Point &left = _path[index], &right = _path[_path.size() - 1 - index];
  left = {left.x + xoffset, left.y + yoffset};
  if (&left == &right) return;
  right = {right.x - xoffset, right.y + yoffset};
  placeItems();
}

Point BendMoveComp::placeOf(int index, int current) const {
  // The current item gets the middle point, `count() - 1`. With 3 items and index 2 current, item
  // 0 gets point 0; with index 0 current, item 2 gets point 4, the last.
  const Point top = _path[count() - 1 + index - current];
  return {top.x - std::floor(_items[index]->width() / 2), top.y};
}

double BendMoveComp::scaleOf(int index, int current) const {
  return 1 - _scaleRate * std::abs(index - current);
}

void BendMoveComp::placeItems() {
  for (int i = 0; i < count(); ++i) {
    // Scaled first, because `placeOf` centres the item by its width.
    _items[i]->setScale(scaleOf(i, _curIndex));
    const Point place = placeOf(i, _curIndex);
    _items[i]->setPosition(place.x, place.y);
  }
}

void BendMoveComp::layoutLevel(int curIndex) {
  if (!has(curIndex)) return;
  // Adding a child again brings it to the front, so the current one comes last: for 5 items and
  // index 2 the order is 0, 1, 4, 3, 2.
  for (int i = 0; i < curIndex; ++i) addChild(_items[i]);
  for (int i = count() - 1; i >= curIndex; --i) addChild(_items[i]);
}

// Turning

void BendMoveComp::gotoItemIndex(int index) {
  if (!has(index) || index == _curIndex) return;
  _curIndex = index;
  placeItems();
  layoutLevel(index);
}

void BendMoveComp::moveToItemIndex(int index) {
  constexpr std::array SpeedByPlaces{8, 4, 3, 2};
  if (!has(index) || index == _curIndex || (_isMoving && index == _destinateIndex)) return;
  // A running turn jumps to its end first. The distance below counts from there and is at least 1,
  // since `index` is not that end.
  skipTurn();
  _destinateIndex = index;
  // Steps for each place: 8 for a turn by one, 4 by two, 3 by three and 2 from four on, so a
  // longer turn passes its places faster.
  _stepSpeed = SpeedByPlaces[std::min<std::size_t>(std::abs(index - _curIndex), 4) - 1];
  step();
}

void BendMoveComp::step() {
  _isMoving = _curIndex != _destinateIndex;
  if (!_isMoving) return;
  const int next = _curIndex + (_destinateIndex > _curIndex ? 1 : -1);
  const AnimationMgr::Callback ended{this, &BendMoveComp::tweenEnded, next};
  // A move and a scale for each item: 3 items wait for 6 ends, and the last one carries the turn
  // on.
  _tweensLeft = 2 * count();
  for (int i = 0; i < count(); ++i) {
    const double scale = scaleOf(i, next), change = std::abs(scale - _items[i]->scaleX());
    Managers::animations().moveByCount(_items[i], placeOf(i, next), ended, {}, _stepSpeed);
    Managers::animations().scaleBySize(_items[i], scale, ended, {}, change / _stepSpeed);
  }
}

void BendMoveComp::tweenEnded(int next) {
  if (--_tweensLeft > 0) return;
  _curIndex = next;
  layoutLevel(next);
  step();
}

void BendMoveComp::stopMoveEffect() {
  if (!std::exchange(_isMoving, false)) return;
  for (const Ref<Node>& item : _items) {
    const Matrix between = item->matrix();  // a tween that is stopped jumps to its end
    Managers::animations().stopAnimation(AnimationType::MOVE, item, false);
    Managers::animations().stopAnimation(AnimationType::SCALE, item, false);
    item->setMatrix(between);
  }
}

void BendMoveComp::skipTurn() {
  if (!_isMoving) return;
  stopMoveEffect();
  // The items were left between two places, and this puts them where the turn would have ended.
  gotoItemIndex(_destinateIndex);
}

}  // namespace game
