#pragma once

#include "game/Words.h"
#include "game/guide/IGuide.h"

namespace home {

class MainPopMenuView;

/// The bottom menu: the road from any feature to the others. The pop-up menu stands on it.
class MainMenuView : public Gui, public ICareData, public IGuide {
 public:
  MainMenuView();

  void cleanPopMenuView();
  void updateData(const Topics& typeStack) override;
  Ref<Node> switchFun(const std::string& key, const std::string&) override;

 private:
  /// What a guided button does: the guide's next step, its own, and the pop-up menu closes.
  void goTo(const Callback<>& feature);
  void openPopMenu();
  void showPopMenu(bool shown);
  void entered();
  void moveOut();
  void comeBack();

  Skin _skin{*this, "Main.MenuView"};
  const double _top = Mobile::rootHeight() - _skin.root()->height();
  Ref<MainPopMenuView> _popMenu;  // from its first opening on
  bool _isMoving = false;
};

}  // namespace home
