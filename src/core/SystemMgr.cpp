/*
 * Applies the view port to the root node and keeps its size and scale in Mobile, where other code
 * reads them. The root and the device size must be set in Mobile before setViewPort() runs.
 */
#include "core/SystemMgr.h"

#include "core/Console.h"
#include "core/Mobile.h"
#include "core/time/SimpleTimer.h"

namespace core {

SystemMgr& Managers::systems() {
  return getInstance<SystemMgr>();
}

void SystemMgr::init(double initRootScale, double initRootWidth, double initRootHeight) {
  _initScale = initRootScale;
  _initWidth = initRootWidth;
  _initHeight = initRootHeight;
}

void SystemMgr::revertViewPort() {
  setViewPort(_initScale, _initWidth, _initHeight);
}

void SystemMgr::setViewPort(double scale, double width, double height, double x, double y) {
  if (!std::isnan(scale)) Mobile::setRootScale(scale);
  if (!std::isnan(width)) Mobile::setRootWidth(width);
  if (!std::isnan(height)) Mobile::setRootHeight(height);
  // Read back so that arguments left as NaN take their current values for the centring below.
  scale = Mobile::rootScale();
  width = Mobile::rootWidth();
  height = Mobile::rootHeight();
  // On a screen 1080 wide, a width of 640 at scale 1.5 covers 960, so x becomes 60.
  if (std::isnan(x)) x = std::trunc((Mobile::deviceWidth() - width * scale) / 2);
  if (std::isnan(y)) y = std::trunc((Mobile::deviceHeight() - height * scale) / 2);

  runtime::Container& root = *Mobile::root();
  root.setPosition(x, y);
  root.setScale(scale);
  root.setScrollRect(runtime::Rect{0, 0, width, height});
}

void SystemMgr::interactive(bool interact) {
  runtime::Container* root = Mobile::root();
  if (!root) return;  // before the start
  root->setTouchable(interact);
  root->setTouchChildren(interact);
}

void SystemMgr::attemptGC(double imminence) {
  if (_hinted) return;
  _hinted = true;
  Console::print("a good moment to free memory", imminence);
  // Further hints are dropped until this timer clears the flag.
  Managers::timers().add({this, &SystemMgr::allowHints}, 100, 1);
}

void SystemMgr::forceGC(const Links::Paths* collectRes) {
  Console::print("==》强制垃圾回收 ===========！！！");
  links().collectMemory(collectRes);
  attemptGC();
}

void SystemMgr::cleanup() {
  Managers::timers().remove({this, &SystemMgr::allowHints});
  // The timer that would clear the flag is gone, so it is cleared here; otherwise later hints
  // would stay blocked.
  allowHints();
}

}  // namespace core
