#pragma once

#include <deque>

#include "features/equipment/growth/StrengthComp.h"
#include "game/guide/IGuide.h"
#include "game/widgets/decor/OneShotEffect.h"
#include "game/widgets/frames/BackdropWindow.h"
#include "records/Goods.h"

namespace features::equipment {

/// Raises a piece's level for silver, and plays the answer's steps one by one.
class EquipStrengthPage : public BackdropWindow, public ICareData, public IGuide {
 public:
  explicit EquipStrengthPage(double cardId);

  void updateData(const Topics& typeStack) override;
  Ref<Node> switchFun(const std::string& key, const std::string&) override;

 private:
  enum class State { Idle, Asking, Replaying };

  void build() override;
  void readPiece();
  void showSilver();

  /// `kind` is of `StrengType`.
  void strengthen(int kind);
  void awaitStep();
  void step();
  void finish();
  void refused();
  void unlock();
  void leave();

  const double _cardId;
  Ref<StrengthComp> _comp;
  Ref<UserEquip> _shown;  // a copy, which follows the replay
  double _shownSilver = 0;
  State _state = State::Idle;
  int _kind = 0;
  std::deque<int> _steps;                    // the levels that each gained
  std::vector<Ref<OneShotEffect>> _flashes;  // for a gain of 1, 2 …
};

}  // namespace features::equipment
