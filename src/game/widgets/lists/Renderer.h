#pragma once

#include "game/Words.h"

namespace game {

/// What the rows of all lists share: a value, a selection mark, and a size that is known before
/// anything is built.
class Renderer : public View {
 public:
  /// The fixed size where there is one, else that of what is drawn.
  double width() const override { return std::isnan(_width) ? View::width() : _width; }
  double height() const override { return std::isnan(_height) ? View::height() : _height; }

  void destroy() override {
    _data = {};
    View::destroy();
  }

 protected:
  /// Builds what shows the value, which is in place already.
  virtual void init() {}
  virtual void showSelection() {}

  Value _data;
  bool _selected = false;
  double _width = NAN, _height = NAN;
};

}  // namespace game
