/*
 * Keeps a count within a range: buttons and setters all go through `show`, which limits the value
 * and writes it out. A new range does not call the callback.
 */
#include "game/widgets/inputs/CountChooser.h"

namespace game {

CountChooser::CountChooser(Callback<int> changed) : _changed(std::move(changed)) {
  _skin.button("minus10Btn", {this, &CountChooser::add, -10});
  _skin.button("minusBtn", {this, &CountChooser::add, -1});
  _skin.button("addBtn", {this, &CountChooser::add, 1});
  _skin.button("add10Btn", {this, &CountChooser::add, 10});
  show(_count);
}

void CountChooser::setRange(int least, int most) {
  _least = least;
  _most = most;
  show(_count);
}

void CountChooser::setCount(int count) {
  show(count);
  if (_changed) _changed(_count);
}

void CountChooser::add(int step) {
  // Added as a double, since 2147483647 + 10 would overflow an int.
  show(double(_count) + step);
  if (_changed) _changed(_count);
}

void CountChooser::show(double wanted) {
  // The upper bound is applied last: with `_least` 1 and `_most` 0, a wanted 5 gives 0.
  _count = int(std::min<double>(std::max<double>(wanted, _least), _most));
  _skin.text("countTF")->setText(std::to_string(_count));
}

}  // namespace game
