/*
 * A window that owns both tabs for its whole life and tracks which one shows by a number. Topics
 * and guide steps reach it from outside through its two public overrides.
 */
#pragma once

#include "features/heroes/HeroWindow.h"
#include "features/heroes/StrengthRoleView.h"
#include "features/heroes/StrengthWakanView.h"
#include "game/widgets/inputs/FunctionButton.h"

namespace features::heroes {

/// Raises a hero's level: on one tab by feeding it cards, on the other with spirit.
class HeroStrengthView : public HeroWindow, public ICareData, public IGuide {
 public:
  // The values follow the order in which build names tab_0 and tab_1, so the bar's index is used
  // as it is.
  enum : int { TYPE_ROLE, TYPE_WAKAN };

  explicit HeroStrengthView(Ref<Hero> hero)
      : HeroWindow("hero.roleStrength", std::move(hero), {StrengthRoleAntView::ANIMATION}) {}

  void updateData(const Topics& typeStack) override;
  Ref<Node> switchFun(const std::string& key, const std::string&) override;

 private:
  void build() override;
  StrengthTab& tabView(int tab) const;
  void switchTab(int tab);
  void playAnswer(int tab);
  void checkSpiritDot();
  void back();

  Ref<StrengthRoleView> _feed;
  Ref<StrengthWakanView> _spirit;
  Ref<FunctionButton> _spiritBtn;
  // Has to match the tab that build shows first.
  int _tab = TYPE_ROLE;
};

}  // namespace features::heroes
