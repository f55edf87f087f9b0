#pragma once

#include "game/widgets/goods/ItemBox.h"

namespace game {

struct RewardStripLook {
  bool named = true;
  bool centred = false;
};

/// The goods of a reward side by side, with their counts; a tap opens their window. The cells are
/// made smaller where they would not fit.
class RewardStrip : public View {
 public:
  RewardStrip(double width, double height, RewardStripLook look = {})
      : _width(width), _height(height), _look(look) {}

  void show(const std::vector<RewardVO>& rewards);
  /// Of "kind_id_count|kind_id_count"; the empty text is no goods.
  void show(std::string_view goodsText);

  double width() const override { return _width * scaleX(); }
  double height() const override { return _height * scaleY(); }

 private:
  void keepCells(std::size_t count);
  void layout();

  const double _width, _height;
  const RewardStripLook _look;
  std::vector<Ref<RewardItemBox>> _cells;
};

}  // namespace game
