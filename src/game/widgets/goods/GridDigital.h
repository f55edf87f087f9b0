#pragma once

#include "game/widgets/goods/Grid.h"

namespace game {

/// A cell with a count, as "12" or "3/10".
class GridDigital : public Grid {
 public:
  static constexpr int TYPE_DIGITAL = 0, TYPE_TOTAL = 1;

  explicit GridDigital(int type = TYPE_TOTAL, int position = Align::BOTTOM_CENTER)
      : _type(type), _position(position) {}

  void setCount(int count) { setColorCount(std::to_string(count)); }
  void setColorCount(std::string html);
  void setTotal(int total);

  /// Any html in the count's place.
  void setText(const std::string& value);
  const std::string& getText() const { return _text; }

 protected:
  void initBackground() override;

  Ref<EmfontTF> _countText;

 private:
  void redraw();

  const int _type, _position;
  std::string _count, _text;
  int _total = 0;
};

}  // namespace game
