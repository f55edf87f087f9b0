#pragma once

#include "features/heroes/Effects.h"
#include "features/heroes/HeroWindow.h"
#include "game/guide/IGuide.h"
#include "game/widgets/lists/DataList.h"

namespace features::heroes {

/// Raises a hero by one rank: the card before and after, and what that costs.
class HeroPhaseView : public HeroWindow, public ICareData, public IGuide {
 public:
  explicit HeroPhaseView(Ref<Hero> hero) : HeroWindow("hero.rolePhase", std::move(hero)) {}

  void updateData(const Topics& typeStack) override;
  Ref<Node> switchFun(const std::string& key, const std::string&) override;

 private:
  static constexpr int ANIMATION = 59, CELL_GAP = 5;

  void build() override;
  void updateInfo();
  void showCosts();

  void rankUp();
  /// If not, the player has been told.
  bool hasGoods() const;
  void spendCosts();
  void costsArrived();
  bool isRising() const { return _effect && _effect->playing(); }
  void reread();
  void back();

  Ref<DataList> _costs;
  Ref<SnapshotFlight> _flight;
  Ref<OneShotEffect> _effect;  // from the first success on
};

}  // namespace features::heroes
