#pragma once

#include "features/heroes/Food.h"
#include "features/heroes/HeroWindow.h"

namespace features::heroes {

/// The cards that a hero may be fed, to be ticked. Every tick counts at once; there is no cancel.
class StrengthRoleSelectView : public HeroWindow, public ICareData {
 public:
  static Heroes getList(double heroId) { return Food::candidates(heroId); }

  StrengthRoleSelectView(Ref<Hero> hero, Heroes candidates)
      : HeroWindow("hero.roleSelect", std::move(hero)), _candidates(std::move(candidates)) {}

  void updateData(const Topics& typeStack) override;

 private:
  void build() override;
  void showChoice();
  void leave();

  const Heroes _candidates;
};

}  // namespace features::heroes
