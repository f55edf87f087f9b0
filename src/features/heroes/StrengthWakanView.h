#pragma once

#include "features/heroes/StrengthTab.h"

namespace features::heroes {

/// The tab on which spirit and silver raise a hero by one level or five.
class StrengthWakanView : public StrengthTab {
 public:
  StrengthWakanView(const Skin& panel, Ref<Hero> hero);

  void strengthUp(const Ref<Hero>& hero) override;

 private:
  void redraw() override;
  void strengthen(int levels);
};

}  // namespace features::heroes
