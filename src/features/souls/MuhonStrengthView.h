#pragma once

#include "game/state/goods/souls/MuhonModel.h"
#include "game/widgets/frames/BackdropScene.h"

namespace features::souls {

/// Feeds souls that nobody bears to one soul, and shows beforehand what that will bring.
class MuhonStrengthView : public BackdropScene, public ICareData {
 public:
  MuhonStrengthView();
  void refresh(const Value& sceneData) override;
  void updateData(const Topics& typeStack) override;

 private:
  void setInfo(const Ref<Muhon>& soul);
  void choose(Ids ids);
  void chooseByStars();
  void updateSelectedMuhon();
  void feed();
  void fed();

  Ref<Muhon> _info;
  MuhonModel::Muhons _food;
  int _preMuhonLevel = 0;  // before the latest feed
};

}  // namespace features::souls
