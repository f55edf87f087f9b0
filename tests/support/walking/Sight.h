#pragma once

#include "support/walking/Session.h"

namespace walking {

/// What shows on the stage at one moment, as an eye and a finger find it. It draws nothing and
/// holds nothing: once time has passed, take a new one.
class Sight {
 public:
  using Nodes = std::vector<Node*>;

  explicit Sight(Stage& stage);

  /// Everything that is visible, in the order of drawing; some of it may be scrolled away.
  const Nodes& nodes() const { return _nodes; }
  /// What a path means (see tests/walks/README.md), the likeliest first.
  Nodes find(const std::string& path, bool alsoCovered = false) const;

  /// The part of it that no list, mask or edge of the screen cuts away.
  Rect areaOf(const Node& node) const;
  /// Some of it shows and lies under no other screen.
  bool isInView(const Node& node) const;
  /// Where a finger reaches it; nothing while it is covered, disabled or gliding.
  std::optional<Point> reach(const Node& node) const;
  /// What takes the touch in the middle of a button that rests in full view: not the button, and
  /// no screen or drawer that lies over it. Nothing while all is well.
  const Node* coverOf(const ButtonBase& button) const;
  /// All that a finger reaches and that answers to it.
  Nodes tappable() const;

  /// A line for each text and for all that can be tapped, under the name of its screen.
  std::string listing() const;

 private:
  struct Segment;

  void collect(Node& node);
  Nodes matches(const Segment& segment, const Node& within, bool alsoCovered) const;
  Nodes beside(const Segment& segment, Node& text, bool isNamed, bool alsoCovered) const;
  Nodes follow(const Segment& segment, const Segment& before, const Nodes& from,
               bool alsoCovered) const;
  void sortForReading(Nodes& nodes) const;
  int heightOf(const Node& node) const;
  const Node* touchedAt(Point point) const;
  std::string describe(const Node& node) const;

  Stage& _stage;
  Nodes _nodes;
  std::unordered_map<const Node*, int> _places;  // in `_nodes`
};

/// The nearest of a kind that a node stands in; the node itself counts.
template <class T>
const T* nearest(const Node& node) {
  for (const Node* each = &node; each; each = each->parent()) {
    if (auto* found = dynamic_cast<const T*>(each)) return found;
  }
  return nullptr;
}

/// The field behind a text of any kind; nothing for other nodes.
const TextField* fieldOf(const Node& node);
/// The scene, window, alert or whatever else it belongs to that lies directly in a layer.
const Node& screenOf(const Node& node);
/// The button that it is, or is a part of.
const ButtonBase* buttonOf(const Node& node);
/// Its screen and the names and views that lead from there to it.
std::string pathOf(const Node& node);

}  // namespace walking
