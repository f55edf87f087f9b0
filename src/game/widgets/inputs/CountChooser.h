#pragma once

#include <limits>

#include "game/Words.h"

namespace game {

/// A count between buttons that change it by 1 and by 10. It is 496 × 64.
class CountChooser : public View {
 public:
  static constexpr int NO_LIMIT = std::numeric_limits<int>::max();

  /// `changed` is told the count after every press and every `setCount`.
  explicit CountChooser(Callback<int> changed = {});

  /// Where the two disagree, as when nothing is left, `most` holds.
  void setRange(int least, int most);
  int count() const { return _count; }
  void setCount(int count);

 private:
  void add(int step);
  void show(double wanted);

  const Skin _skin{*this, "common.countChooser"};
  const Callback<int> _changed;
  int _least = 0, _most = NO_LIMIT, _count = 1;
};

}  // namespace game
