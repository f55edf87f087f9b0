#pragma once

#include "features/estate/EstateGlow.h"
#include "game/state/estate/DongfuConfigs.h"

namespace features::estate {

/// All hands of one kind from the best down, with a mark on the one that lies on the table.
class DongfuCardRewardComp : public View {
 public:
  enum : int { WUXING = 1, NUM };
  enum : int { STATE_TEXT = 3, STATE_REWARD };  ///< the lines tell names, or amounts

  explicit DongfuCardRewardComp(int kind);

  int state() const { return _state; }
  void setState(int state);
  /// With a `HandValue`, or 0 for no deal.
  void update(int hand);
  void playEffect() { showGlow(*_glow, true); }
  void stopEffect() { showGlow(*_glow, false); }

 private:
  std::optional<int> amountOf(const TreeOfferConfig& hand) const;
  void markLine(int index);
  void showBonus();

  const bool _isElements;
  int _state = STATE_TEXT;
  const Skin _skin{*this, "Dongfu.CardRewardComp"};
  const Ref<EAnt> _glow = makeGlow();
};

}  // namespace features::estate
