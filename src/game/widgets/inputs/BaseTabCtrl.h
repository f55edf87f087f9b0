#pragma once

#include "game/widgets/inputs/BaseTabView.h"
#include "ui/buttons/ButtonGroup.h"

namespace game {

/// A row of tab buttons and their pages. The screen calls `changeTab` for the first tab, and
/// destroys it. Most screens take a `TabBar`.
class BaseTabCtrl : public EventDispatcher, public IDestroy {
 public:
  using Views = std::vector<Ref<BaseTabView>>;

  /// `tabChangeCallBack` is told the index after every click, also on the chosen tab.
  BaseTabCtrl(Ref<Container> container, ButtonGroup::Buttons tabBtnArr, double w = NAN,
              double h = NAN, Callback<int> tabChangeCallBack = {}, double x = NAN, double y = NAN,
              Callback<> initCallback = {});

  int selectIndex() const { return _selectIndex; }
  virtual void changeTab(int /*selectIndex*/) {}
  /// Shows these pages and hides the others. One that shows for the first time is updated before.
  void addView(const Views& openView, bool isUpdate = true);
  virtual Ref<Node> getAnimationDisplay() const { return nullptr; }

  /// Destroys the buttons, but not the pages.
  void destroy() override;

 protected:
  virtual void onChangeTab(ButtonBase& button);

  Ref<Container> _container;
  ButtonGroup::Buttons _btnArr;
  const Ref<ButtonGroup> _btnGroup;
  Views _views;
  Callback<int> _onTabChangeCallBack;
  Callback<> _initCallback;
  int _selectIndex = 0;
  double _w, _h, _x, _y;  // the pages' area
};

}  // namespace game
