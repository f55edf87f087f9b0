#pragma once

#include <memory>
#include <optional>
#include <span>
#include <string>
#include <vector>

#include "runtime/display/Filter.h"
#include "runtime/display/Geometry.h"
#include "runtime/objects/Event.h"

namespace runtime {

class Container;
class Painter;
class Stage;

enum class BlendMode {
  Normal,
  Layer,
  Multiply,
  Screen,
  Lighten,
  Darken,
  Difference,
  Add,
  Subtract,
  Invert,
  Alpha,
  Erase,
  Overlay,
  HardLight
};
/// By the names that animation files store, as "add"; an unknown name is normal.
BlendMode blendModeByName(std::string_view name);
std::string_view blendModeName(BlendMode mode);

/// Anything on the display. A node has a place in its parent (an affine matrix), a look (opacity,
/// colour, blend, filters) and a size that follows from its content.
///
/// The geometry accessors are virtual: a widget may report a fixed size or a shifted position.
/// Drawing, touches and the parent's own bounds always use the real geometry underneath.
class Node : public EventDispatcher {
 public:
  ~Node() override;

  const std::string& name() const { return _name; }
  void setName(std::string name) { _name = std::move(name); }
  Container* parent() const { return _parent; }
  Stage* stage() const { return _stage; }
  bool isWithin(const Node* ancestor) const;  ///< the node itself counts
  void removeFromParent();

  // Place
  virtual double x() const { return _matrix.tx; }
  virtual double y() const { return _matrix.ty; }
  virtual void setX(double x);
  virtual void setY(double y);
  void setPosition(double x, double y) { setX(x), setY(y); }
  double scaleX() const { return _scaleX; }
  double scaleY() const { return _scaleY; }
  void setScaleX(double scale);
  void setScaleY(double scale);
  void setScale(double scale) { setScaleX(scale), setScaleY(scale); }
  double rotation() const { return _rotation; }  ///< degrees, clockwise, -180 to 180
  void setRotation(double degrees);
  const Matrix& matrix() const { return _matrix; }
  void setMatrix(const Matrix& matrix);
  Transform transform() const { return {_matrix, _color}; }
  void setTransform(const Transform& transform);

  /// The size in the parent. Setting it scales the node along the side that lies closest, so that a
  /// node that is not turned gets just this size; one without content keeps its scale.
  virtual double width() const;
  virtual double height() const;
  virtual void setWidth(double width);
  virtual void setHeight(double height);

  /// The content's area in the node's own coordinates.
  Rect bounds() const;
  /// The area that counts as the node's, in the coordinates of any node; in the stage's without
  /// one.
  Rect getBounds(const Node* space) const;
  Matrix stageMatrix() const { return between(this, nullptr); }  ///< to the top of its tree
  Point toStage(Point local) const { return stageMatrix().apply(local); }
  Point fromStage(Point onStage) const { return stageMatrix().inverse().apply(onStage); }

  /// Shows only this part of the node's own area, drawn at the node's origin; it clips touches too
  /// and is the node's size. An empty rectangle shows nothing.
  const std::optional<Rect>& scrollRect() const { return _scrollRect; }
  void setScrollRect(std::optional<Rect> rect);
  /// Shows the node only within the bounds of another one, which is not drawn itself and is the
  /// mask of one node at a time.
  Node* mask() const { return _mask.get(); }
  void setMask(Ref<Node> mask);

  // Look
  bool visible() const { return _visible; }
  void setVisible(bool visible);
  virtual double alpha() const { return _color.alphaMultiplier; }
  virtual void setAlpha(double alpha);
  const ColorTransform& colorTransform() const { return _color; }
  void setColorTransform(const ColorTransform& color);
  BlendMode blendMode() const { return _blendMode; }
  void setBlendMode(BlendMode mode);
  const std::vector<Filter>& filters() const { return _filters; }
  void setFilters(std::vector<Filter> filters);

  // Input
  /// Whether the node itself can be touched. What lies behind an untouchable node is touched
  /// through it.
  bool touchable() const { return _touchable; }
  void setTouchable(bool touchable) { _touchable = touchable; }
  Point pointer() const;  ///< the pointer in the node's own coordinates

  void on(std::string_view type, Listener listener, int priority = 0) override;
  void off(std::string_view type, const Listener& listener) override;

 protected:
  Node() = default;

  /// What a kind of node brings: its area and its drawing.
  virtual Rect contentBounds() const = 0;
  virtual void paint(Painter& painter) const = 0;
  /// Whether it draws with one stroke at most, so that a blend mode needs no layer of its own.
  virtual bool paintsOnce() const { return false; }
  /// Whether something of it lies at a point of its own area, and which node a touch there means.
  virtual bool covers(Point point) const { return bounds().contains(point); }
  virtual Node* touchedAt(Point point) { return _touchable && covers(point) ? this : nullptr; }
  /// Pictures and shapes take no input themselves; a touch on them is one on their parent.
  virtual bool takesInput() const { return true; }
  EventDispatcher* nextTarget() const override;

  /// To be called when content changed: its area too, or only how it looks.
  void areaChanged();
  void lookChanged();

  /// What the player types while the node has the focus.
  virtual void textEntered(std::string_view) {}
  virtual void keyPressed(int, bool /*shift*/) {}

  /// Called for the node and everything in it, before the event of the same name.
  virtual void enteredStage() {}
  virtual void leftStage() {}

 private:
  friend class Container;
  friend class Painter;
  friend class Damage;
  friend class Stage;

  static Matrix between(const Node* from, const Node* to);
  /// From own coordinates, when `place` is where the shown area goes.
  Matrix scrolled(const Matrix& place) const;
  Matrix inParent() const { return scrolled(_matrix); }
  /// What is measured and drawn, with the scroll rectangle at the origin.
  Rect shownArea() const {
    return _scrollRect ? Rect{0, 0, _scrollRect->width, _scrollRect->height} : bounds();
  }
  /// How far filters in the node may draw beyond its bounds.
  double overhang() const { return bounds(), _overhang; }
  virtual double contentOverhang() const { return 0; }
  void composeMatrix();
  void fitSide(double size, bool upright);
  bool clipsAway(Point point) const;

  void setStage(Stage* stage);  // first for the whole branch,
  void tellStage();             // then its listeners hear of it
  virtual std::span<const Ref<Node>> childNodes() const { return {}; }

  void placeChanged();
  void markChanged();
  static std::vector<Node*>& maskWearers();

  // Place and drawing, together because each frame may look at them on thousands of nodes
  Matrix _matrix;
  mutable Rect _bounds;
  mutable double _overhang = 0;
  Rect _drawn;  // where on the screen it was last drawn
  mutable bool _boundsKnown = false;
  bool _changed = true, _changedWithin = true;  // since then
  bool _visible = true;
  bool _touchable = true;
  bool _toldOnStage = false;
  BlendMode _blendMode = BlendMode::Normal;
  Node* _masked = nullptr;  // the node that this one is the mask of
  ColorTransform _color;
  std::optional<Rect> _scrollRect;

  std::string _name;
  Container* _parent = nullptr;
  Stage* _stage = nullptr;
  double _scaleX = 1, _scaleY = 1, _rotation = 0, _skew = 0;
  Ref<Node> _mask;
  Rect _maskArea;  // as last drawn
  std::vector<Filter> _filters;
  struct Filtered;
  mutable std::shared_ptr<Filtered> _filtered;
};

}  // namespace runtime
