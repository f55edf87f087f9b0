#pragma once

#include "core/time/Timeline.h"
#include "fight/replay/effects/BitWord.h"
#include "fight/replay/effects/FightLinksDepot.h"

namespace fight {

/// A number or a word over a fighter: it pops up, stays, floats away and goes back to the pool.
class FightFlip final : public View, public IAnt {
 public:
  FightFlip() { addChild(_word); }
  /// One that stands on the scene. Those that still stand there float away at once.
  static Ref<FightFlip> at(Point place);

  /// Of `SymbolType` and `Colors`.
  void flipNum(int symbol, std::int64_t value, int color);
  /// Of `EffectState`.
  void flipState(int state);

  void frameHandler() override;
  void revert();
  void destroy() override;

 private:
  void flip(const Glyphs& glyphs);
  void makeWay();

  static constexpr int GROWN = 5, FLOATS = 25, GONE = 30;  // frames

  const Ref<BitWord> _word = make<BitWord>();
  int _frame = 0;
};

}  // namespace fight
