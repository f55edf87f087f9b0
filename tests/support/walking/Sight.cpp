/*
 * Works out what shows on the stage, where a finger reaches it and which nodes a written path
 * means. The constructor collects visible nodes in drawing order, and that order later decides
 * which of two screens lies on top. `areaOf` cuts a node down to what shows, `placesIn` picks
 * points in that, and `touchedAt` asks the stage what takes a touch there; `isInView`, `reach` and
 * `coverOf` rest on these three. `find` follows a path piece by piece, searching in what the piece
 * before has found. The nodes are held as plain pointers, so a Sight is for the moment it was
 * taken in.
 */
#include "support/walking/Sight.h"

#include "ui/scroll/AbsRoll.h"

namespace walking {

namespace {

std::string classNameOf(const Node& node) {
  const std::string_view name = classOf(node).name();
  // The search for the last colon starts at the first `<`, so colons in template arguments do not
  // count: `a::List<b::Row>` gives `List<b::Row>`. Without a colon, npos + 1 is 0 and the whole
  // name stays.
  return std::string(name.substr(name.rfind(':', name.find('<')) + 1));
}

std::string shownText(const Node& node) {
  const TextField* field = fieldOf(node);
  return field ? field->text() : "";
}

/// The middle first, then places all over it.
std::vector<Point> placesIn(const Rect& area) {
  std::vector<Point> places;
  if (area.empty()) return places;
  // Callers take `front()` as the middle, so 0.5 must stay first in both lists. An area from x 10
  // with width 100 is tried at 60, 40, 80, 20 and 100.
  for (double down : {0.5, 0.3, 0.7, 0.1, 0.9}) {
    for (double across : {0.5, 0.3, 0.7, 0.1, 0.9}) {
      places.push_back(
          {std::floor(area.x + area.width * across), std::floor(area.y + area.height * down)});
    }
  }
  return places;
}

bool isGliding(const Node& node) {
  // The search starts at the parent, so a list is not held to glide because of its own motion,
  // only because of a list around it.
  const AbsRoll* list = node.parent() ? nearest<AbsRoll>(*node.parent()) : nullptr;
  return list && (!list->interactState() || isGliding(*list));
}

/// Also in what it stands: a row may be for looking at only.
bool takesTouches(const Node& node) {
  if (!node.touchable()) return false;
  for (const Container* each = node.parent(); each; each = each->parent()) {
    if (!each->touchChildren()) return false;
  }
  return true;
}

bool answersToFinger(const Node& node) {
  // This comes first so that a text field which cannot be edited does not count, even if it has
  // listeners.
  if (auto* field = dynamic_cast<const TextField*>(&node)) return field->editable();
  if (dynamic_cast<const ButtonBase*>(&node)) return true;
  return node.hasListener(PointerEvent::Click) || node.hasListener(PointerEvent::Down);
}

}  // namespace

const TextField* fieldOf(const Node& node) {
  if (auto* drawn = dynamic_cast<const BitText*>(&node)) return drawn->skinTF();
  return dynamic_cast<const TextField*>(&node);
}

const Node& screenOf(const Node& node) {
  const Node* parent = node.parent();
  // A screen stands two steps below the root: root, layer, screen. The root, a layer and nodes
  // outside the root count as their own screen, so the climb ends before it runs out of parents.
  const bool isTop = !parent || !parent->parent() || parent == Mobile::root() ||
                     parent->parent() == Mobile::root();
  return isTop ? node : screenOf(*parent);
}

const ButtonBase* buttonOf(const Node& node) {
  return nearest<ButtonBase>(node);
}

std::string pathOf(const Node& node) {
  if (&screenOf(node) == &node) return classNameOf(node);
  std::string own = node.name();
  const auto* button = dynamic_cast<const ButtonBase*>(&node);
  // A button without a name goes by the name of its first child, the same child that
  // `Segment::names` passes over when both have one name.
  if (own.empty() && button && button->childAt(0)) own = button->childAt(0)->name();
  if (own.empty() && dynamic_cast<const View*>(&node)) own = classNameOf(node);
  const std::string outer = pathOf(*node.parent());
  // Nodes without a name add nothing, and a name that ends the outer path is not repeated:
  // `Shop/buy` with an inner `buy` stays `Shop/buy`.
  return own.empty() || outer.ends_with("/" + own) ? outer : outer + "/" + own;
}

Sight::Sight(Stage& stage) : _stage(stage) {
  for (const Ref<Node>& child : stage.children()) collect(*child);
}

void Sight::collect(Node& node) {
  // Leaving here drops all that stands inside as well. What is merely scrolled away or covered is
  // still collected.
  if (!node.visible() || node.alpha() <= 0) return;
  _places[&node] = int(_nodes.size());
  _nodes.push_back(&node);
  if (auto* container = dynamic_cast<Container*>(&node)) {
    for (const Ref<Node>& child : container->children()) collect(*child);
  }
}

// Eye and finger

Rect Sight::areaOf(const Node& node) const {
  // Each rectangle is brought to stage coordinates before it cuts. A mask cuts by its bounds, not
  // by its shape.
  Rect area = node.getBounds(nullptr).shared(_stage.frame()->bounds());
  for (const Node* each = &node; each; each = each->parent()) {
    if (each->scrollRect()) area = area.shared(each->stageMatrix().apply(*each->scrollRect()));
    if (each->mask()) area = area.shared(each->mask()->getBounds(nullptr));
  }
  return area;
}

/// Of two screens the one with the greater number lies on top.
int Sight::heightOf(const Node& node) const {
  const auto found = _places.find(&screenOf(node));
  // A screen that was not collected gets -1 and so ranks below those that were.
  return found == _places.end() ? -1 : found->second;
}

/// Also while the game takes no touches for a moment.
const Node* Sight::touchedAt(Point point) const {
  Container* root = Mobile::root();
  const bool interactive = root->touchChildren();
  // With the root closed to touches the stage would not find what lies in it. The old value is put
  // back at once, so the game does not notice.
  root->setTouchChildren(true);
  const Node* touched = _stage.nodeAt(point).get();
  root->setTouchChildren(interactive);
  return touched;
}

bool Sight::isInView(const Node& node) const {
  return std::ranges::any_of(placesIn(areaOf(node)), [&](Point place) {
    // Equal height is the node's own screen. A lower one means that the touch fell through, which
    // does not cover the node either. An empty area has no places and is not in view.
    return heightOf(*touchedAt(place)) <= heightOf(node);
  });
}

std::optional<Point> Sight::reach(const Node& node) const {
  const bool blocked = node.isWithin(Mobile::root()) && !Mobile::root()->touchChildren();
  const ButtonBase* button = buttonOf(node);
  if (blocked || isGliding(node) || (button && !button->enabled())) return {};
  const bool isLeaf = !dynamic_cast<const Container*>(&node);
  for (Point place : placesIn(areaOf(node))) {
    const Node* touched = touchedAt(place);
    if (&screenOf(*touched) != &screenOf(node)) continue;
    const bool related = touched->isWithin(&node) || node.isWithin(touched);
    // In a button the touch has to land in that button, though not on the node itself. Outside of
    // buttons a container must be related to what is touched, while for a leaf, such as a text, a
    // touch anywhere on its screen will do.
    if (button ? touched->isWithin(button) : related || isLeaf) return place;
  }
  return {};
}

const Node* Sight::coverOf(const ButtonBase& button) const {
  const Rect area = areaOf(button);
  // A button that is partly cut away may have its middle under the edge of a list, which is no
  // fault of the screen.
  const bool isCut = area.size() < button.getBounds(nullptr).size();
  if (isCut || !button.enabled() || isGliding(button) || !takesTouches(button)) return nullptr;
  const Node* touched = touchedAt(placesIn(area).front());
  if (touched->isWithin(&button) || &screenOf(*touched) != &screenOf(button)) return nullptr;
  const View* drawer = nearest<View>(*touched);
  // A view that does not hold the button is a drawer over it. Otherwise the two share their
  // nearest view, and the touched node is in the way.
  return drawer && !button.isWithin(drawer) ? nullptr : touched;
}

Sight::Nodes Sight::tappable() const {
  Nodes found;
  for (Node* node : _nodes) {
    if (answersToFinger(*node) && reach(*node)) found.push_back(node);
  }
  return found;
}

// Paths

/// One piece of a path: `row`, `row:2`, `"3/5"`.
struct Sight::Segment {
  std::string word;
  // Quotes anywhere in a piece make it a text, which matches neither names nor pages.
  bool quoted = false;
  std::size_t number = 0;  // from 1; 0 for any

  // `list/"3/5":2` becomes the word `list` and the quoted word `3/5` with number 2; within quotes,
  // slashes and colons are plain letters. A colon without a digit after it stays in the word.
  static std::vector<Segment> split(const std::string& path) {
    std::vector<Segment> segments(1);
    bool inQuotes = false;
    for (std::size_t i = 0; i < path.size(); ++i) {
      Segment& last = segments.back();
      if (path[i] == '"') {
        inQuotes = !inQuotes;
        last.quoted = true;
      } else if (!inQuotes && path[i] == '/') {
        segments.emplace_back();
      } else if (!inQuotes && path[i] == ':' && std::isdigit(std::uint8_t(path[i + 1]))) {
        std::size_t digits = 0;
        last.number = std::stoul(path.substr(i + 1), &digits);
        i += digits;
      } else {
        last.word += path[i];
      }
    }
    return segments;
  }

  const Node* page() const {
    for (const PageBase* each : PageBase::all()) {
      if (!quoted && each->name() == word && each->type()) return each->view().get();
    }
    return nullptr;
  }

  bool names(const Node& node) const {
    if (quoted) return false;
    // A button and the skin in it have one name
    if (node.name() == word)
      return buttonOf(node) != node.parent() || node.parent()->name() != word;
    // Class names are compared only for words with a capital, so `row` does not find a class.
    // `word` must not be empty here; `find` sees to that.
    return std::isupper(std::uint8_t(word[0])) && classNameOf(node) == word;
  }
};

/// Names and whole texts count; only where there is none, texts that hold the word.
Sight::Nodes Sight::matches(const Segment& segment, const Node& within, bool alsoCovered) const {
  Nodes whole, partly;
  const Node* page = segment.page();
  for (Node* node : _nodes) {
    // The node searched in is left out, so that every piece of a path leads further in.
    if (node == &within || !node->isWithin(&within)) continue;
    const std::string text = shownText(*node);
    const bool isWhole = node == page || segment.names(*node) || text == segment.word;
    if (!isWhole && text.find(segment.word) == text.npos) continue;
    if (alsoCovered ? areaOf(*node).empty() : !isInView(*node)) continue;
    (isWhole ? whole : partly).push_back(node);
  }
  return whole.empty() ? partly : whole;
}

/// Nothing stands in a text: what is meant stands nearest to it. But a text behind the name of a
/// field is the field's own.
Sight::Nodes Sight::beside(const Segment& segment, Node& text, bool isNamed,
                           bool alsoCovered) const {
  if (isNamed && shownText(text).find(segment.word) != std::string::npos) return {&text};
  Nodes found;
  // Climbs one parent at a time and stops at the first that holds a match, at the latest after the
  // screen itself. Thus `Speed/Buy` finds the button in the row of the text `Speed`.
  for (Node* within = &text; found.empty() && within != &screenOf(text);) {
    within = within->parent();
    found = matches(segment, *within, alsoCovered);
    if (isNamed) std::erase_if(found, [&](const Node* node) { return !segment.names(*node); });
  }
  return found;
}

Sight::Nodes Sight::follow(const Segment& segment, const Segment& before, const Nodes& from,
                           bool alsoCovered) const {
  Nodes found;
  for (Node* within : from) {
    Nodes inner = matches(segment, *within, alsoCovered);
    if (inner.empty() && fieldOf(*within))
      inner = beside(segment, *within, before.names(*within), alsoCovered);
    for (Node* node : inner) {
      // Two texts in one row can lead to the same button, which must count once or the numbers
      // would shift.
      if (std::ranges::find(found, node) == found.end()) found.push_back(node);
    }
  }
  // Sorting comes before numbering, as `row:2` is the second in reading order among the finds from
  // all starting nodes. A number beyond the last finds nothing.
  sortForReading(found);
  if (segment.number == 0) return found;
  return segment.number <= found.size() ? Nodes{found[segment.number - 1]} : Nodes{};
}

Sight::Nodes Sight::find(const std::string& path, bool alsoCovered) const {
  Nodes found{&_stage};
  Segment before;
  for (const Segment& segment : Segment::split(path)) {
    // An empty word, as in `a//b`, would be held by every text and match them all.
    if (segment.word.empty()) throw Failure("a name or a text is lacking in: " + path);
    found = follow(segment, before, found, alsoCovered);
    before = segment;
  }
  return found;
}

/// The top screen first, and in a screen from the top left to the bottom right.
void Sight::sortForReading(Nodes& nodes) const {
  std::ranges::stable_sort(nodes, {}, [&](const Node* node) {
    const Point origin = node->toStage({});
    // Rounding puts 99.6 and 100.3 on one line, where x decides. What is still equal keeps its
    // drawing order.
    return std::tuple(-heightOf(*node), std::round(origin.y), origin.x);
  });
}

// Listing

std::string Sight::describe(const Node& node) const {
  const auto* button = dynamic_cast<const ButtonBase*>(&node);
  std::string text = shownText(node);
  bool hasRedDot = false;
  if (button) {
    for (const Node* inner : _nodes) {
      if (!inner->isWithin(button)) continue;
      text += shownText(*inner);
      hasRedDot |= inner->name() == "redDot";
    }
  }
  const bool answers = answersToFinger(node);
  // A text within a button gets no line of its own, because the button's line already carries it.
  if (!answers && (text.empty() || buttonOf(node))) return "";
  if (!isInView(node)) return "";
  std::ranges::replace(text, '\r', ' ');
  std::ranges::replace(text, '\n', ' ');
  const Point at = placesIn(areaOf(node)).front();
  // `off` marks what would answer but is out of reach now, for instance disabled or gliding.
  const char* kind = !answers ? "    " : reach(node) ? "tap " : "off ";
  return "  " + (kind + pathOf(node)) + (text.empty() ? "" : "  \"" + text + "\"") + "  (" +
         Value(at.x).text() + " " + Value(at.y).text() + ")" + (hasRedDot ? " red dot" : "") + "\n";
}

std::string Sight::listing() const {
  std::string lines;
  for (const Node* node : _nodes) {
    const bool isGui = node == &screenOf(*node) && dynamic_cast<const Gui*>(node);
    if (isGui) lines += pathOf(*node) + (isInView(*node) ? "\n" : " (covered)\n");
    lines += describe(*node);
  }
  if (!Mobile::root()->touchChildren()) lines += "The game takes no touches now.\n";
  return lines;
}

}  // namespace walking
