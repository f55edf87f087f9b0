#pragma once

#include "features/heroes/StrengthTab.h"
#include "game/guide/IGuide.h"

namespace features::heroes {

/// The tab on which a hero is fed up to five other cards.
class StrengthRoleView : public StrengthTab, public IGuide {
 public:
  StrengthRoleView(const Skin& panel, Ref<Hero> hero);

  void show(const Ref<Hero>& hero) override;
  void close() override;
  void strengthUp(const Ref<Hero>& hero) override;
  /// Draws the chosen food, its cost and what it would bring.
  void updateSelectInfo();
  Ref<Node> switchFun(const std::string& key, const std::string&) override;
  void destroy() override;

 private:
  void redraw() override;
  void showFood(const std::vector<double>& cardIds);
  bool isBusy() const { return _flight->flying() || _effect->playing(); }

  void chooseFood();
  void autoAdd();
  void strengthen();
  void foodArrived();
  void effectEnded() override;

  std::vector<Skin> _slots;
  const Ref<SnapshotFlight> _flight;
  bool _keepsFood = false;  // beyond the tab's end, once the player has chosen by hand
};

}  // namespace features::heroes
