/*
 * Keeps a node's place, look and mask, and its part in the tree. Setters for place and look store
 * a changed value and report it through areaChanged, placeChanged or markChanged, which drop
 * cached results and flag the ancestors. Bounds are measured on demand and cached until such a
 * report. The matrix and the scale, rotation and skew fields describe the same place, so
 * composeMatrix and setMatrix each bring the other side up to date. A change of stage takes two
 * passes, setStage for the whole branch and then tellStage, so that listeners find the branch
 * already on its new stage.
 */
#include "runtime/display/Node.h"

#include <array>
#include <numbers>

#include "runtime/display/Container.h"
#include "runtime/display/Frames.h"
#include "runtime/display/Stage.h"

namespace runtime {
namespace {

constexpr double Degree = std::numbers::pi / 180;

/// Cosine and sine, exact for quarter turns, so that these stay on the pixel grid.
Point direction(double degrees) {
  constexpr Point Quarters[] = {{1, 0}, {0, 1}, {-1, 0}, {0, -1}};
  double quarters = degrees / 90;
  // The mask wraps negative turns too: -90 degrees gives -1, and -1 & 3 is 3, the entry {0, -1}.
  if (quarters == std::round(quarters)) return Quarters[static_cast<int>(quarters) & 3];
  return {std::cos(degrees * Degree), std::sin(degrees * Degree)};
}

// In the order of BlendMode, because an index is cast to the enum and back: "add" is at 7, as is
// BlendMode::Add.
constexpr std::array<std::string_view, 14> BlendNames = {
    "normal", "layer",    "multiply", "screen", "lighten", "darken",  "difference",
    "add",    "subtract", "invert",   "alpha",  "erase",   "overlay", "hardlight"};

}  // namespace

BlendMode blendModeByName(std::string_view name) {
  auto found = std::ranges::find(BlendNames, name);
  return found == BlendNames.end() ? BlendMode::Normal
                                   : static_cast<BlendMode>(found - BlendNames.begin());
}

std::string_view blendModeName(BlendMode mode) {
  return BlendNames[static_cast<int>(mode)];
}

// Both registries hold plain pointers, so the node must leave them here. It cannot still be
// another node's mask, as the wearer holds a reference to it.
Node::~Node() {
  setMask(nullptr);
  if (hasListener(Event::Frame)) Frames::instance().remove(this);
}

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
  if (_matrix.tx == x || !std::isfinite(x)) return;
  _matrix.tx = x;
  placeChanged();
}

void Node::setY(double y) {
  if (_matrix.ty == y || !std::isfinite(y)) return;
  _matrix.ty = y;
  placeChanged();
}

void Node::setScaleX(double scale) {
  if (_scaleX == scale || !std::isfinite(scale)) return;
  _scaleX = scale;
  composeMatrix();
}

void Node::setScaleY(double scale) {
  if (_scaleY == scale || !std::isfinite(scale)) return;
  _scaleY = scale;
  composeMatrix();
}

void Node::setRotation(double degrees) {
  if (_rotation == degrees || !std::isfinite(degrees)) return;
  // Brings the angle into -180 to 180, so 270 is stored as -90.
  _rotation = std::remainder(degrees, 360);
  composeMatrix();
}

void Node::composeMatrix() {
  // The first matrix pair is where the x axis goes, the second where the y axis goes, a quarter
  // turn further on plus the skew. Rotation 90 with scales 2 and 3 gives a = 0, b = 2, c = -3, d =
  // 0. The position stays as it is.
  Point x = direction(_rotation), y = direction(_rotation + _skew);
  _matrix.a = _scaleX * x.x, _matrix.b = _scaleX * x.y;
  _matrix.c = -_scaleY * y.y, _matrix.d = _scaleY * y.x;
  placeChanged();
}

void Node::setMatrix(const Matrix& m) {
  // One infinite or NaN part makes the whole sum not finite, so a single test covers all six.
  if (_matrix == m || !std::isfinite(m.a + m.b + m.c + m.d + m.tx + m.ty)) return;
  _matrix = m;
  // A mirrored node is read as turned as little as possible.
  bool mirrored = m.determinant() < 0, mirroredX = mirrored && m.a < 0;
  // A negative determinant means one axis is flipped, and the sign of a decides which. For a = -1,
  // d = 1 this gives scaleX -1 and rotation 0 instead of a half turn with skew.
  double sideX = mirroredX ? -1 : 1, sideY = mirrored && !mirroredX ? -1 : 1;
  _scaleX = sideX * std::hypot(m.a, m.b);
  _scaleY = sideY * std::hypot(m.c, m.d);
  double turnX = std::atan2(sideX * m.b, sideX * m.a) / Degree;
  double turnY = std::atan2(-sideY * m.c, sideY * m.d) / Degree;
  // An axis scaled to nothing has no direction. The rotation then comes from the other axis, and
  // the skew between them is dropped.
  _rotation = _scaleX == 0 ? turnY : turnX;
  _skew = _scaleX == 0 || _scaleY == 0 ? 0 : turnY - turnX;
  placeChanged();
}

void Node::setTransform(const Transform& transform) {
  setMatrix(transform.matrix);
  setColorTransform(transform.color);
}

double Node::width() const {
  return _matrix.apply(shownArea()).width;
}
double Node::height() const {
  return _matrix.apply(shownArea()).height;
}

void Node::setWidth(double width) {
  fitSide(width, false);
}
void Node::setHeight(double height) {
  fitSide(height, true);
}

void Node::fitSide(double size, bool upright) {
  Point turn = direction(_rotation);
  // Finds which own axis runs closest to the wanted side. For content of 100 by 50 turned by 90
  // degrees, the width in the parent comes from the own height, so setWidth(25) sets scaleY to 25
  // / 50 = 0.5.
  bool alongX = upright == (std::abs(turn.y) > std::abs(turn.x));
  double length = alongX ? shownArea().width : shownArea().height;
  if (length <= 0) return;
  double scale = std::copysign(size / length, alongX ? _scaleX : _scaleY);  // it stays mirrored
  alongX ? setScaleX(scale) : setScaleY(scale);
}

Rect Node::bounds() const {
  if (!_boundsKnown) {
    _bounds = contentBounds();
    // Cached under the same flag as the bounds, which is why overhang() calls bounds() first.
    // Filters widen the overhang and leave the bounds alone.
    _overhang = contentOverhang();
    for (const Filter& filter : _filters) _overhang += filter.margin();
    _boundsKnown = true;
  }
  return _bounds;
}

Rect Node::getBounds(const Node* space) const {
  // In own coordinates the scroll rectangle keeps its position; for other spaces shownArea() has
  // it at the origin.
  if (space == this) return _scrollRect.value_or(bounds());
  return _matrix.then(between(_parent, space)).apply(shownArea());
}

Matrix Node::scrolled(const Matrix& place) const {
  if (!_scrollRect) return place;
  // The shift comes before the place: with a scroll rectangle at x = 30, the own point x = 30
  // lands on the node's origin.
  return Matrix{1, 0, 0, 1, -_scrollRect->x, -_scrollRect->y}.then(place);
}

/// From one node's coordinates to another's; nothing is the top. What both share is left out and so
/// adds no rounding.
Matrix Node::between(const Node* from, const Node* to) {
  Matrix up, down;
  // Climbs until a node that also contains the target. For two siblings that is their parent, so
  // one step up and one step down are combined. Without a target, or in separate trees, the climb
  // goes to the top.
  const Node* shared = from;
  for (; shared && !(to && to->isWithin(shared)); shared = shared->_parent) {
    up = up.then(shared->inParent());
  }
  for (; to != shared; to = to->_parent) down = down.then(to->inParent());
  return up.then(down.inverse());
}

void Node::setScrollRect(std::optional<Rect> rect) {
  if (_scrollRect == rect) return;
  if (rect && !std::isfinite(rect->x + rect->y + rect->width + rect->height)) return;
  _scrollRect = rect;
  placeChanged();
}

void Node::setMask(Ref<Node> mask) {
  if (_mask == mask || mask == this) return;
  if (_mask) {
    std::erase(maskWearers(), this);
    _mask->_masked = nullptr;
    _mask->markChanged();
  }
  _mask = std::move(mask);
  if (_mask) {
    // The former wearer must let go before _masked is set below, because its setMask clears that
    // pointer. The mask survives this, as _mask already holds it here.
    if (_mask->_masked) _mask->_masked->setMask(nullptr);
    maskWearers().push_back(this);
    _mask->_masked = this;
    _mask->markChanged();
  }
  markChanged();
}

/// All nodes that have a mask.
std::vector<Node*>& Node::maskWearers() {
  static auto* nodes = new std::vector<Node*>;  // outlives every node
  return *nodes;
}

// Look

void Node::setVisible(bool visible) {
  if (_visible == visible) return;
  _visible = visible;
  markChanged();
}

void Node::setAlpha(double alpha) {
  if (_color.alphaMultiplier == alpha || !std::isfinite(alpha)) return;
  _color.alphaMultiplier = alpha;
  markChanged();
}

void Node::setColorTransform(const ColorTransform& color) {
  const ColorTransform& c = color;
  double sum = c.redMultiplier + c.redOffset + c.greenMultiplier + c.greenOffset +
               c.blueMultiplier + c.blueOffset + c.alphaMultiplier + c.alphaOffset;
  if (_color == color || !std::isfinite(sum)) return;
  _color = color;
  markChanged();
}

void Node::setBlendMode(BlendMode mode) {
  if (_blendMode == mode) return;
  _blendMode = mode;
  markChanged();
}

void Node::setFilters(std::vector<Filter> filters) {
  if (_filters == filters) return;
  _filters = std::move(filters);
  // The filters' margins are cached with the bounds, so these must be measured anew, and the
  // filtered picture is dropped too.
  areaChanged();
}

// Input

Point Node::pointer() const {
  return _stage ? fromStage(_stage->pointerOnStage()) : Point{};
}

bool Node::clipsAway(Point point) const {
  if (_scrollRect && !_scrollRect->contains(point)) return true;
  // The mask's bounds are brought into this node's coordinates, where the point already is.
  return _mask && !_mask->getBounds(this).contains(point);
}

EventDispatcher* Node::nextTarget() const {
  return _parent;
}

void Node::on(std::string_view type, Listener listener, int priority) {
  EventDispatcher::on(type, std::move(listener), priority);
  if (type == Event::Frame && hasListener(type)) Frames::instance().add(this);
}

void Node::off(std::string_view type, const Listener& listener) {
  EventDispatcher::off(type, listener);
  // The node stays registered until its last frame listener is gone.
  if (type == Event::Frame && !hasListener(type)) Frames::instance().remove(this);
}

// Change

void Node::areaChanged() {
  _boundsKnown = false;
  _filtered.reset();
  placeChanged();
}

void Node::lookChanged() {
  _filtered.reset();
  markChanged();
}

// A move leaves the node's own bounds valid, since they are in its own coordinates; those of its
// ancestors depend on it.
void Node::placeChanged() {
  // A known area stands on known areas below it, so the first unknown one ends the walk.
  for (Node* node = _parent; node && node->_boundsKnown; node = node->_parent) {
    node->_boundsKnown = false;
  }
  markChanged();
}

void Node::markChanged() {
  _changed = true;
  // Stopping at the first flagged ancestor is right only while everything above a flagged node is
  // flagged as well. Code that clears flags or attaches nodes has to keep that.
  for (Node* node = _parent; node && !node->_changedWithin; node = node->_parent) {
    node->_changedWithin = true;
  }
}

void Node::setStage(Stage* stage) {
  // Relies on the whole branch sharing one stage: if the node is already there, its children are
  // not visited.
  if (_stage == stage) return;
  _stage = stage;
  for (const Ref<Node>& child : childNodes()) child->setStage(stage);
}

/// Tells the node and then everything in it, each once, whatever their listeners do to the tree.
void Node::tellStage() {
  // A listener may drop the last other reference to the node while this still runs.
  Ref<Node> kept(this);
  bool onStage = _stage != nullptr;
  if (_toldOnStage != onStage) {
    _toldOnStage = onStage;
    onStage ? enteredStage() : leftStage();
    const char* type = onStage ? Event::AddedToStage : Event::RemovedFromStage;
    // The hook above may have moved the node again. The nested call has then already told the
    // newer state, and this event would be out of date.
    if (_toldOnStage == onStage && hasListener(type)) dispatch(make<Event>(type));
  }
  auto children = childNodes();
  // Walks a copy that holds references, since listeners may add or remove children; one that has
  // left in the meantime is skipped.
  for (const Ref<Node>& child : std::vector(children.begin(), children.end())) {
    if (child->_parent == this) child->tellStage();
  }
}

}  // namespace runtime
