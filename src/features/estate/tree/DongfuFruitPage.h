#pragma once

#include "features/estate/tree/DongfuFruitBtnComp.h"
#include "features/estate/tree/FruitGroup.h"
#include "game/state/estate/DongfuModel.h"
#include "game/widgets/frames/BackdropScene.h"

namespace features::estate {

/// The estate's home: the fruit tree, and the ways to the three other games.
class DongfuFruitPage : public BackdropScene, public ICareData {
 public:
  DongfuFruitPage();

  void refresh(const Value&) override;
  void updateData(const Topics& typeStack) override;
  void destroy() override;

 private:
  Ref<DongfuFruitBtnComp> entry(Skin::Path place, int type, int gate, Callback<> visit);
  void showCardGames();
  void showRolls();
  void showConquests();
  void showPicks();

  const Ref<DongfuModel> _model = DongfuModel::instance();
  FruitGroup _fruits{_skin};
  Ref<DongfuFruitBtnComp> _cards, _maze, _town;
};

}  // namespace features::estate
