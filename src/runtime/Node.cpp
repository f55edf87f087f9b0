/*
 * Keeps a node's place, look, mask and stage, and marks what must be measured or drawn again.
 * Scale and turn are held twice, as parts and inside `_matrix`: the part setters rebuild the
 * matrix through `composeMatrix`, and `setMatrix` reads the parts back out of it. A change of
 * place or size ends in `areaChanged`, which drops cached bounds up the tree; other changes end in
 * `lookChanged`, which leaves marks that `Damage` follows down from the root.
 */
#include "runtime/Node.h"

#include <array>
#include <numbers>

#include "runtime/Container.h"
#include "runtime/Frames.h"
#include "runtime/Stage.h"

namespace runtime {
namespace {

constexpr double Degree = std::numbers::pi / 180;

// The order must be that of `BlendMode`, because positions are cast to it and back.
constexpr std::array<std::string_view, 14> BlendNames = {
    "normal", "layer", "multiply", "screen", "lighten", "darken", "difference",
    "add", "subtract", "invert", "alpha", "erase", "overlay", "hardlight"};

}  // namespace

// An unknown name gives `Normal`.
BlendMode blendModeByName(std::string_view name) {
  auto found = std::ranges::find(BlendNames, name);
  return found == BlendNames.end() ? BlendMode::Normal
                                   : static_cast<BlendMode>(found - BlendNames.begin());
}

std::string_view blendModeName(BlendMode mode) { return BlendNames[static_cast<int>(mode)]; }

Node::~Node() {
  // The mask may live on, so its link back to this node must go.
  if (_mask) _mask->_masked = nullptr;
  if (hasListener(Event::Frame)) Frames::instance().remove(this);
}

// A node counts as within itself; `addChildAt` relies on this to refuse adding a container to
// itself.
bool Node::isWithin(const Node* ancestor) const {
  for (const Node* node = this; node; node = node->_parent) {
    if (node == ancestor) return true;
  }
  return false;
}

void Node::removeFromParent() {
  if (_parent) _parent->removeChild(this);
}

// Place

void Node::setX(double x) {
  if (_matrix.tx == x) return;
  _matrix.tx = x;
  areaChanged();
}

void Node::setY(double y) {
  if (_matrix.ty == y) return;
  _matrix.ty = y;
  areaChanged();
}

void Node::setScaleX(double scale) {
  if (_scaleX == scale) return;
  _scaleX = scale;
  composeMatrix();
}

void Node::setScaleY(double scale) {
  if (_scaleY == scale) return;
  _scaleY = scale;
  composeMatrix();
}

double Node::rotation() const { return _turnX / Degree; }

void Node::setRotation(double degrees) {
  // Brings the angle into -180 to 180, so 270 is kept as -90 and `rotation` returns that.
  double turn = std::remainder(degrees, 360) * Degree;
  // The y axis turns by the same amount, which keeps the skew between the axes.
  double skew = _turnY - _turnX;
  _turnX = turn;
  _turnY = turn + skew;
  composeMatrix();
}

void Node::composeMatrix() {
  if (_turnX == 0 && _turnY == 0) {
    _matrix.a = _scaleX, _matrix.b = 0, _matrix.c = 0, _matrix.d = _scaleY;
  } else {
    _matrix.a = _scaleX * std::cos(_turnX), _matrix.b = _scaleX * std::sin(_turnX);
    _matrix.c = -_scaleY * std::sin(_turnY), _matrix.d = _scaleY * std::cos(_turnY);
  }
  areaChanged();
}

void Node::setMatrix(const Matrix& matrix) {
  if (_matrix == matrix) return;
  _matrix = matrix;
  _scaleX = std::hypot(matrix.a, matrix.b);
  _scaleY = std::hypot(matrix.c, matrix.d);
  bool mirrored = matrix.determinant() < 0;
  // A mirrored matrix is read as a negative x scale. For a = -1, d = 1 this gives scale -1 and no
  // turn, where the plain angle of the x axis would be 180 degrees.
  if (mirrored) _scaleX = -_scaleX;
  double side = mirrored ? -1 : 1;
  _turnX = _scaleX == 0 ? 0 : std::atan2(side * matrix.b, side * matrix.a);
  // An axis scaled to 0 has no direction left to read, so y takes the turn of x, which means no
  // skew.
  _turnY = _scaleY == 0 ? _turnX : std::atan2(-matrix.c, matrix.d);
  areaChanged();
}

void Node::setTransform(const Transform& transform) {
  setMatrix(transform.matrix);
  setColorTransform(transform.color);
}

// Measured in the parent's space, so a turned node reports the box around it.
double Node::width() const { return _matrix.apply(scrolledBounds()).width; }
double Node::height() const { return _matrix.apply(scrolledBounds()).height; }

void Node::setWidth(double width) {
  double content = scrolledBounds().width;
  // The scale is set outright, not multiplied: content 50 wide asked to be 100 gets scale 2. Empty
  // content has no scale that would do, and is left alone.
  if (content > 0 && std::isfinite(width)) setScaleX(width / content);
}

void Node::setHeight(double height) {
  double content = scrolledBounds().height;
  if (content > 0 && std::isfinite(height)) setScaleY(height / content);
}

Rect Node::bounds() const {
  // Measured on first need and kept until `areaChanged`. For a container this asks the children in
  // turn.
  if (!_boundsKnown) {
    _bounds = contentBounds();
    _boundsKnown = true;
  }
  return _bounds;
}

Rect Node::scrolledBounds() const {
  // A scrolled node measures as its window, however large the content is.
  if (_scrollRect) return {0, 0, _scrollRect->width, _scrollRect->height};
  return bounds();
}

Rect Node::getBounds(const Node* space) const {
  if (space == this) return scrolledBounds();
  if (space == _parent) return _matrix.apply(scrolledBounds());
  Matrix toSpace = stageMatrix();
  if (space) toSpace = toSpace.then(space->stageMatrix().inverse());
  return toSpace.apply(scrolledBounds());
}

Matrix Node::stageMatrix() const {
  Matrix matrix = _matrix;
  // The shift comes before the node's own matrix, so the window's corner lands on the node's
  // origin.
  if (_scrollRect) matrix = Matrix{1, 0, 0, 1, -_scrollRect->x, -_scrollRect->y}.then(matrix);
  return _parent ? matrix.then(_parent->stageMatrix()) : matrix;
}

void Node::setScrollRect(std::optional<Rect> rect) {
  if (_scrollRect == rect) return;
  _scrollRect = rect;
  areaChanged();
}

void Node::setMask(Ref<Node> mask) {
  if (_mask == mask) return;
  // Each side points to the other, so the old mask is released before the new one is tied.
  if (_mask) _mask->_masked = nullptr;
  _mask = std::move(mask);
  if (_mask) _mask->_masked = this;
  lookChanged();
}

// Look

void Node::setVisible(bool visible) {
  if (_visible == visible) return;
  _visible = visible;
  lookChanged();
}

void Node::setAlpha(double alpha) {
  if (_color.alphaMultiplier == alpha) return;
  _color.alphaMultiplier = alpha;
  lookChanged();
}

void Node::setColorTransform(const ColorTransform& color) {
  if (_color == color) return;
  _color = color;
  lookChanged();
}

void Node::setBlendMode(BlendMode mode) {
  if (_blendMode == mode) return;
  _blendMode = mode;
  lookChanged();
}

void Node::setFilters(std::vector<Filter> filters) {
  if (_filters == filters) return;
  _filters = std::move(filters);
  lookChanged();
}

// Input

Point Node::pointer() const { return _stage ? fromStage(_stage->pointerOnStage()) : Point{}; }

bool Node::clipsAway(Point point) const {
  if (_scrollRect && !_scrollRect->contains(point)) return true;
  // For touches a mask clips by its bounding box, not by its drawn shape.
  return _mask && !_mask->getBounds(this).contains(point);
}

EventDispatcher* Node::nextTarget() const { return _parent; }

void Node::on(std::string_view type, Listener listener, int priority) {
  EventDispatcher::on(type, std::move(listener), priority);
  // `Frames` reaches only nodes entered there, so a frame listener needs this besides the usual
  // entry.
  if (type == Event::Frame) Frames::instance().add(this);
}

void Node::off(std::string_view type, const Listener& listener) {
  EventDispatcher::off(type, listener);
  // Other frame listeners may remain; the node leaves with the last one.
  if (type == Event::Frame && !hasListener(type)) Frames::instance().remove(this);
}

// Change

void Node::areaChanged() {
  // A known area stands on known areas below it, so the first unknown one ends the walk.
  _boundsKnown = false;
  // A node with a scroll window may be unknown below a known parent. Stopping there is still
  // right, since the parent's area rests on the window and not on the content.
  for (Node* node = _parent; node && node->_boundsKnown; node = node->_parent) {
    node->_boundsKnown = false;
  }
  lookChanged();
}

void Node::lookChanged() {
  _changed = true;
  // Above a marked ancestor the rest are marked already, so the walk can end there. `Damage`
  // clears the marks when it visits.
  for (Node* node = _parent; node && !node->_changedWithin; node = node->_parent) {
    node->_changedWithin = true;
  }
  // A mask is not drawn itself; its change shows in the node that it masks.
  if (_masked) _masked->lookChanged();
}

void Node::setStage(Stage* stage) {
  if (_stage == stage) return;
  _stage = stage;
  // Listeners may drop the last other reference to this node while it is still at work here.
  Ref<Node> kept(this);
  if (auto* container = dynamic_cast<Container*>(this)) {
    // Children go first, so their hooks and events come before this node's, though `_stage` is
    // already set here. The copy and the parent check allow for listeners that add, remove or move
    // children.
    for (const Ref<Node>& child : std::vector(container->_children)) {
      if (child->_parent == this) child->setStage(stage);
    }
  }
  if (_stage != stage) return;  // a listener below moved this node on
  stage ? enteredStage() : leftStage();
  const char* type = stage ? Event::AddedToStage : Event::RemovedFromStage;
  if (!hasListener(type)) return;
  dispatch(make<Event>(type));
}

}  // namespace runtime
