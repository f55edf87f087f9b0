/*
 * Places whatever parts a look has made and turns a pressed answer into the caller's callback.
 * layout() derives the panel's size from the content and the margins in _layout, skipping absent
 * parts; handler() passes an answer on, and destroy() empties the slots.
 */
#include "ui/alert/AlertView.h"

#include <algorithm>

#include "core/views/Align.h"
#include "ui/alert/AlertMgr.h"

namespace ui {

using core::Align;

void AlertView::countdown(double remainTime) {
  if (_cd) _cd->update(remainTime);
}

void AlertView::layout() {
  auto heightOf = [](auto& part) { return part ? part->node().height() : 0; };
  double contentWidth = _content ? _content->node().width() : 0;
  double width = std::max(contentWidth, _layout.minContentWidth) + 2 * _layout.contentHMargin;
  double contentEnd = _layout.contentTop + heightOf(_content);
  double extra = _recoder ? _layout.recoderTop + heightOf(_recoder) : 0;
  // With AlertUI's margins, content 300 by 40 gives 500 by 270; a recoder 30 high adds 50 to the
  // height.
  double height = contentEnd + _layout.contentBottom + extra;

  auto center = [&](auto& part, double y) {
    if (!part) return;
    Align::update(part->node(), Align::CNETER, width);
    part->node().setY(y);
  };
  if (_bg) {
    _bg->node().setWidth(width);
    _bg->node().setHeight(height);
  }
  center(_title, _layout.titleTop);
  center(_content, _layout.contentTop);
  center(_recoder, contentEnd + _layout.recoderTop);
  center(_btns, height - heightOf(_btns) - _layout.btnsBottom);
  if (_cd) _cd->node().setPosition(_layout.cdLeft, _layout.cdTop);
  if (_closeBtn) {
    Node& button = _closeBtn->node();
    // A negative closeRight lets the button stick out: at -45, a button 60 wide on a width of 500
    // stands at 485.
    button.setPosition(width - button.width() - _layout.closeRight, _layout.closeTop);
  }
}

void AlertView::handler(int flag) {
  // Taken out first, since the callback may show another alert, which stores its own here. For the
  // same reason close() precedes the call, or it would shut that new alert.
  AlertHandler answered = std::exchange(_closeHandler, nullptr);
  core::Value data = _content ? _content->data() : core::Value();
  AlertMgr& alerts = core::Managers::alerts();
  if (_recoder && _recoder->isRecode()) alerts.addRecode(_recoder->recodeId(), flag);
  alerts.close();
  answered(flag, data);
}

void AlertView::destroy() {
  drop(_bg), drop(_title), drop(_content), drop(_cd), drop(_recoder), drop(_btns), drop(_closeBtn);
  _closeHandler = nullptr;
  Window::destroy();
}

}  // namespace ui
