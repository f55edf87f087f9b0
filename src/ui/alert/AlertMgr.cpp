/*
 * Keeps a single alert view and refills it for each message instead of making a new one.
 * setAltert() creates the view, show() fills it and opens it if it is not open yet, and close()
 * puts it away together with its countdown and backdrop. Answers come back through the view, which
 * may store them with addRecode(), so that a later show() with the same id answers without showing
 * anything.
 */
#include "ui/alert/AlertMgr.h"

#include "core/Console.h"
#include "core/Mobile.h"
#include "core/time/MaintimeMgr.h"
#include "core/views/LayerMgr.h"
#include "runtime/symbols/SymbolLibrary.h"

namespace ui {

using core::Managers;
using core::Mobile;
using core::Ref;
using core::Value;
using runtime::Node;

AlertMgr::AlertMgr() : _backdrop(runtime::make<runtime::Container>()) {
  _backdrop->addChild(runtime::SymbolLibrary::program().createNode("OnePixeSelf"));
}

void AlertMgr::setAltert(const core::ClassInfo& AlertCla, core::LayerType layerType) {
  _view = AlertCla.create().as<AlertView>();
  _layer = layerType;
}

void AlertMgr::show(const Value& content, const AlertFlags& flags, AlertHandler closeHandler,
                    const AlertOptions& options) {
  if (!_view) return;
  bool isOpen = Managers::guis().contains(_view, true);
  // A plural flag left by an alert that has since closed blocks nothing, because the view must
  // also be open.
  if (_plural && isOpen) return core::Console::print("==》Alert已存在，不能被替换！");
  _plural = options.plural;
  if (const int* remembered =
          options.recodeId.isNone() ? nullptr : _recodes.find(options.recodeId)) {
    return closeHandler(*remembered, Value());
  }

  stopCountdown();
  // Seconds become milliseconds, so 2.5 gives 2500; a negative time counts as 0 and starts no
  // countdown.
  double remainTime = std::max(options.time, 0.0) * 1000;
  _view->update(content, options.title, flags, std::move(closeHandler), options.recodeId,
                remainTime, options.close);
  if (remainTime > 0) startCountdown(remainTime);
  if (!isOpen) Managers::guis().open(_view, _layer);

  if (options.modalAble) {
    addModal(_view->modal());
  } else if (_view->modalAble()) {
    // The alert shown before may have left its backdrop, which this one must not inherit.
    removeModal();
  }
  _view->setModalAble(options.modalAble);
}

void AlertMgr::ask(const Value& question, core::Callback<> sure, const AlertOptions& options) {
  auto answered = [sure = std::move(sure)](int flag) {
    if (flag == AFlagType::SURE) sure();
  };
  show(question, {AFlagType::SURE, AFlagType::CANCLE}, answered, options);
}

void AlertMgr::close() {
  stopCountdown();
  if (_view) Managers::guis().close(_view);
  removeModal();
}

// The countdown ends with its alert

void AlertMgr::startCountdown(double ms) {
  _countdown = Managers::maintimes().setCountdown(ms, {this, &AlertMgr::close},
                                                  {_view, &AlertView::countdown});
}

void AlertMgr::stopCountdown() {
  if (_countdown != 0) Managers::maintimes().removeTime(std::exchange(_countdown, 0));
}

void AlertMgr::addModal(Ref<Node> modalObj) {
  removeModal();
  _currentModal = modalObj ? modalObj : Ref<Node>(_backdrop);
  _currentModal->setPosition(0, 0);
  _currentModal->setWidth(Mobile::rootWidth());
  _currentModal->setHeight(Mobile::rootHeight());
  // Index 0 puts it beneath whatever else the layer holds.
  Managers::layers().getLayer(_layer).addChildAt(_currentModal, 0);
}

void AlertMgr::removeModal() {
  if (Ref<Node> modal = std::exchange(_currentModal, nullptr)) modal->removeFromParent();
}

/// The registry of views destroys the view; the next start makes another.
void AlertMgr::cleanup() {
  _recodes.clear();
  // close() still needs the view, so the reference is dropped only after it; show() then returns
  // early until setAltert() runs again.
  close();
  _view = nullptr;
}

}  // namespace ui

ui::AlertMgr& core::Managers::alerts() {
  return getInstance<ui::AlertMgr>();
}
