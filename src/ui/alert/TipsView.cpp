/*
 * Shows short messages in at most three reused views, coordinated by one Service. showTips() hands
 * the text to the service, which picks a view, fills it and restarts its tween; the view hides
 * itself when the tween completes, and a timer later closes them all. The views share one pending
 * callback, which a tween or the next message sets off.
 */
#include "ui/alert/TipsView.h"

#include "core/Mobile.h"
#include "core/views/GuiMgr.h"
#include "core/views/LayerMgr.h"

namespace ui {

using core::Managers;
using core::Ref;

/// What all toasts share. It is a manager so that a restart, which destroys the views, empties it.
class TipsView::Service : public runtime::Counted, public core::IManager {
 public:
  static Service& instance() { return Managers::getInstance<Service>(); }

  void show(const std::string& content, core::Callback<> closeCallFun) {
    callBack();
    if (!Managers::layers().contains(core::LayerType::POP)) return;  // the game is restarting
    nextView()->show(content);
    _closeCallFun = std::move(closeCallFun);
    Managers::timers().add({this, &Service::clear}, DESTORY_DELEAY_TIME, 1);
  }

  void callBack() {
    // Emptied before the call, so it runs at most once even if it shows a message itself.
    if (auto pending = std::exchange(_closeCallFun, {})) pending();
  }

  void cleanup() override {
    _views.clear();
    _rotation = 0;
    _closeCallFun = {};
  }

 private:
  Ref<TipsView> nextView() {
    if (_views.size() == MAX_COUNT)
      return _views[std::exchange(_rotation, (_rotation + 1) % MAX_COUNT)];
    Managers::guis().openMade(
        runtime::classOf<TipsView>(), core::LayerType::POP, true,
        [this](Ref<Gui>& made) { made = _views.emplace_back(core::make<TipsView>()); });
    return _views.back();
  }

  void clear() {
    Managers::guis().close(runtime::classOf<TipsView>());
    cleanup();
  }

  std::vector<Ref<TipsView>> _views;
  int _rotation = 0;  // the view that the next message takes, once there are all
  core::Callback<> _closeCallFun;
};

void TipsView::showTips(const std::string& content, int, core::Callback<> closeCallFun) {
  // Runs ahead of the layer check in show(), so it also hears messages that are not displayed.
  if (witness) witness(content);
  Service::instance().show(content, std::move(closeCallFun));
}

TipsView::TipsView() {
  constexpr int ComeAndGo = 27;
  setTouchable(false);
  setTouchChildren(false);
  _skin.root()->setAlpha(0);
  _tween->updateTween(_skin.root(), ComeAndGo, {&Service::instance(), &Service::callBack});
  _tween->addCompleteScript({this, &TipsView::hide});
}

void TipsView::show(const std::string& content) {
  _skin.text("contentText")->setHtmlText(content);
  fitToText();
  setVisible(true);
  _tween->gotoAndPlay(0);
}

void TipsView::fitToText() {
  const auto text = _skin.text("contentText");
  const auto band = _skin.part<runtime::Node>("band");
  // Text 60 high at y 10 needs 80, as the space above it is repeated below; short text leaves the
  // band at the skin's own height.
  band->setHeight(std::max(_leastHeight, text->height() + 2 * text->y()));
  setPosition(int(core::Mobile::rootWidth() - band->width()) >> 1,
              int(core::Mobile::rootHeight() - band->height()) >> 1);
}

void TipsView::destroy() {
  _tween->destroy();
  Window::destroy();
}

}  // namespace ui
