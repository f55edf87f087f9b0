#pragma once

#include "game/widgets/goods/ItemBox.h"
#include "ui/scroll/IListRenderer.h"

namespace game {

/// A row of a sideways list that shows a `RewardVO`; a tap opens the window of the goods.
class ActivityGiftItem : public View, public IListRenderer {
 public:
  Value data() const override { return _data; }
  void setData(const Value& data) override;
  bool isFill() const override { return unbox<RewardVO>(_data).has_value(); }
  void initialize() override { _data = {}; }
  void clear() override;
  void destroy() override { View::destroy(); }

  bool selected() const override { return false; }
  void setSelected(bool) override {}

  double width() const override { return MARGIN + Grid::WIDTH; }
  double height() const override { return MARGIN + Grid::HEIGHT; }

 private:
  static constexpr int MARGIN = 10;

  Value _data;
  Ref<RewardItemBox> _cell;
};

}  // namespace game
