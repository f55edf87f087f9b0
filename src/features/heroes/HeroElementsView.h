#pragma once

#include "features/heroes/HeroWindow.h"
#include "game/guide/IGuide.h"
#include "game/state/goods/GoodsConfigs.h"

namespace features::heroes {

/// Raises a hero's element by one level, for its essence and as much silver.
class HeroElementsView : public HeroWindow, public ICareData, public IGuide {
 public:
  explicit HeroElementsView(Ref<Hero> hero);

  void updateData(const Topics& typeStack) override;
  Ref<Node> switchFun(const std::string& key, const std::string&) override;

 private:
  void build() override;
  void showHero();
  void updateView();
  void showBonus(const Ref<WuXingLevelConfig>& row);
  void showEssences();
  std::string obstacle() const;  ///< to the next level, whatever it costs
  void upElements();

  /// Of the hero's present element level, if the table has one.
  Ref<WuXingLevelConfig> levelRow() const;

  const Skin _info = _skin.in("sortMC.infoMC"), _bonus = _info.in("propertyMC_0"),
             _used = _skin.in("sortMC.usedMC");
  const int _element, _essence;  // the second is an attribute; 0 without an element
  int _oldFinalDamage = 0;
};

}  // namespace features::heroes
