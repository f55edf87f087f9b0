#pragma once

#include "game/widgets/lists/Renderer.h"
#include "ui/pictures/SmoothBitmap.h"

namespace game {

/// A row of a `DataList` and its kin: every value runs `clear` and `init` anew. Screens derive from
/// `ListRow<T, RenderBase>`.
class RenderBase : public Renderer {
 public:
  Value data() const { return _data; }
  virtual void setData(const Value& data);
  /// Keeps the value without building or drawing anything.
  void holdData(const Value& data) { _data = data; }
  void setSelect(bool select);

  /// Not a number: the size of what is drawn.
  void setRenderWidth(double width) { _width = width; }
  void setRenderHeight(double height) { _height = height; }

  void destroy() override;

 protected:
  /// Takes down what `init` built; it also runs before the first one.
  virtual void clear() {}

  /// The parts that `redraw` keeps alive. They come to stand directly in the render.
  const std::vector<Ref<Node>>& mouseEventArray() const { return _mouseEventArray; }
  void setMouseEventArray(std::vector<Ref<Node>> parts) { _mouseEventArray = std::move(parts); }
  /// Puts one picture in the place of all other parts, which are taken out but not destroyed.
  void redraw();

  Ref<SmoothBitmap> _contentBmp;

 private:
  void flatten();
  void dropPicture();

  std::vector<Ref<Node>> _mouseEventArray;
};

}  // namespace game
