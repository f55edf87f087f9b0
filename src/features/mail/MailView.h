#pragma once

#include "game/state/social/MailModel.h"
#include "game/widgets/frames/BackdropScene.h"
#include "game/widgets/inputs/TabBar.h"
#include "ui/scroll/VScroller.h"

namespace features::mail {

/// The mailbox: all mails, those of friends, or those of the system, a page more at each tap.
class MailView : public BackdropScene, public ICareData {
 public:
  MailView();

  void refresh(const Value& sceneData) override;
  void updateData(const Topics& typeStack) override;

 private:
  void chooseTab(int tab);
  void askForPage();
  void showMails();

  const Ref<TabBar> _tabs =
      tabsIn(_skin, {"all", "friend", "system"}, {this, &MailView::chooseTab});
  const Ref<Button> _more = _skin.button("more", {this, &MailView::askForPage});
  const Ref<View> _content = make<View>(), _rows = make<View>();
  Ref<VScroller> _scroller;
  int _kind = MailType::TOTAL;
  int _shownCount = 0;  // also of mails that have no row, and of those that came twice
};

}  // namespace features::mail
