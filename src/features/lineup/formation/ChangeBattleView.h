#pragma once

#include "features/lineup/formation/BattleChangeView.h"

namespace features::lineup {

/// The full-screen window around the formation's editor. It is empty until its files are loaded.
class ChangeBattleView : public Window, public ICareData, public IGuide {
 public:
  void onMade();
  void updateData(const Topics& typeStack) override;
  Ref<Node> switchFun(const std::string& key, const std::string& compValue) override;

 private:
  void build();
  void confirm();
  void leave();

  const Skin _skin{"battle.changeBattleView"};
  Ref<BattleChangeView> _editor;
};

}  // namespace features::lineup
