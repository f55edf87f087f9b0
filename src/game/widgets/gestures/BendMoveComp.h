#pragma once

#include <functional>

#include "game/Words.h"

namespace game {

/// A carousel on a bent path: the current item stands in the middle, lowest and at full size; the
/// others rise towards the upper corners, ever closer and smaller by `scaleRate` a place.
class BendMoveComp : public View {
 public:
  /// Makes the item of a number, from 1 on.
  using MakeItem = std::function<Ref<Node>(int number)>;

  /// `gap` stays free at either side of the width `w`; the middle lies `h` below the corners.
  BendMoveComp(int count, const MakeItem& makeItem, double gap, double w, double h,
               double scaleRate);
  /// Of the symbols of that name with their numbers behind it.
  BendMoveComp(int count, const std::string& name, double gap, double w, double h,
               double scaleRate);

  /// At once, or place by place. An index outside the items is ignored.
  void gotoItemIndex(int index);
  void moveToItemIndex(int index);
  /// The items stay where they are, between two places.
  void stopMoveEffect();

  /// Bends the path: 0 moves the outermost pair of places, the last index the middle.
  void correctPointByIndex(int index, double xoffset, double yoffset);
  /// Stacks the items, the nearer ones over the farther.
  void layoutLevel(int curIndex);

  bool isMoving() const { return _isMoving; }
  int getCurIndex() const { return _curIndex; }
  int destinateIndex() const { return _destinateIndex; }
  Ref<Node> curItem() const { return has(_curIndex) ? _items[_curIndex] : nullptr; }
  const std::vector<Ref<Node>>& itemVector() const { return _items; }
  double getWidth() const { return _w; }
  double getHeight() const { return _h; }

  void destroy() override;

 protected:
  /// Tweens end off the stage, so a turn under way jumps to its end.
  void leftStage() override { skipTurn(); }

 private:
  int count() const { return static_cast<int>(_items.size()); }
  bool has(int index) const { return index >= 0 && index < count(); }
  void makePath(double gap);
  Point placeOf(int index, int current) const;
  double scaleOf(int index, int current) const;
  void placeItems();
  void skipTurn();
  void step();
  void tweenEnded(int next);

  const double _w, _h, _scaleRate;
  std::vector<Ref<Node>> _items;
  std::vector<Point> _path;  // the items' top centres, from the far left to the far right
  int _curIndex = -1, _destinateIndex = 0;
  int _stepSpeed = 8;  // ticks from one place to the next
  int _tweensLeft = 0;
  bool _isMoving = false;
};

}  // namespace game
