#pragma once

#include "core/views/DisplayRemover.h"
#include "core/views/Window.h"
#include "ui/alert/IAlertView.h"

namespace ui {

/// The margins from which an alert places its parts, in design pixels.
struct AlertLayout {
  double minContentWidth = 0, contentHMargin = 0, contentTop = 0, contentBottom = 0;
  double closeTop = 0, closeRight = 0;
  double titleTop = 0;
  double cdTop = 0, cdLeft = 0;
  double recoderTop = 0;
  double btnsBottom = 0;
};

/// Base of the alert's looks. It places the parts that a look has made, and answers.
class AlertView : public core::Window, public IAlertView {
 public:
  AlertView() { setCacheAble(true); }

  void update(const core::Value&, const std::string&, const AlertFlags&, AlertHandler,
              const core::Value&, double, bool) override {}
  void countdown(double remainTime) override;
  void destroy() override;

 protected:
  void layout();
  /// Remembers the answer where that is wanted, closes the alert, and only then calls its handler.
  void handler(int flag);
  /// Destroys a part, if there is one.
  template <class Part>
  static void drop(core::Ref<Part>& part) {
    if (part) core::DisplayRemover::removeFromParent(&std::exchange(part, nullptr)->node());
  }

  core::Ref<IAlertBG> _bg;
  core::Ref<IAlertTitle> _title;
  core::Ref<IAlertContent> _content;
  core::Ref<IAlertCD> _cd;
  core::Ref<IAlertRecoder> _recoder;
  core::Ref<IAlertBtns> _btns;
  core::Ref<IAlertCloseBtn> _closeBtn;
  AlertLayout _layout;
  AlertHandler _closeHandler;
};

}  // namespace ui
