#pragma once

#include "game/widgets/lists/VOptExpandRoller.h"
#include "records/Goods.h"

namespace features::souls {

/// The souls that nobody bears, in the order of their arrival. A new one may fly in.
class SoulPile : public View {
 public:
  explicit SoulPile(const Rect& place);

  void rebuild();
  void append(const std::vector<Ref<Muhon>>& souls);
  /// Appends a soul whose cell stays hidden until it has flown there.
  void expect(const Ref<Muhon>& soul);
  /// From a point of the pile's parent.
  void flyIn(Point from);
  bool isExpecting() const { return _expected != nullptr; }

 private:
  static constexpr int MOVE_COUNT = 8;  // frames of a flight

  Ref<VOptRenderBase> lastCell() const;
  void scrollToEnd();
  void hideLast(const Ref<Muhon>& soul);
  void fly();
  void land();

  const Rect _place;
  const Ref<VOptExpandRoller> _roller;
  Ref<Muhon> _expected;
  Ref<VOptRenderBase> _waitingCell, _flyer;
  Point _from;
  int _framesFlown = 0;
};

}  // namespace features::souls
