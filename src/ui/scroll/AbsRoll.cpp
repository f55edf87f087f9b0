/*
 * Keeps one content behind a movable window and turns presses into the states that subclasses act
 * on. A press on the scroller stops a running movement, may become a drag through
 * `checkTriggleRoll`, and ends with a release heard on the stage. While the content is dragged or
 * moves by itself it is untouchable, and each way out of these states has to make it touchable
 * again.
 */
#include "ui/scroll/AbsRoll.h"

#include "core/Mobile.h"
#include "core/views/DisplayObjectUtil.h"
#include "runtime/symbols/SymbolLibrary.h"

namespace ui {

using runtime::Container;
using runtime::Event;
using runtime::Node;
using runtime::PointerEvent;
using runtime::Ref;

AbsRoll::AbsRoll(std::string orientation)
    : _orientation(std::move(orientation)),
      _backplane(
          runtime::SymbolLibrary::program().createNode("OnePixelFigure").as<runtime::Picture>()) {
  _backplane->setAlpha(0);  // so that it costs no drawing
  setRollPort({});
  addChild(_backplane);
  on(Event::Frame, {this, &AbsRoll::onEnterFrame});
}

void AbsRoll::destroy() {
  off(Event::Frame, {this, &AbsRoll::onEnterFrame});
  // Also ends the listening to presses, since there is no content left to scroll.
  setContent(nullptr);
  removeChildren();
  _backplane->setBitmapData(nullptr);
}

// Content

void AbsRoll::setContent(const Ref<Node>& content) {
  if (content == _content) return;
  setInteractState(true);  // the old one is handed back as it came
  // The member is empty before the old content leaves the display, so a `contentUpdate` in between
  // finds nothing to measure.
  if (Ref<Node> old = std::exchange(_content, nullptr)) {
    for (const char* type : {Event::Added, Event::Removed}) {
      old->off(type, {this, &AbsRoll::contentUpdate});
    }
    removeChild(old.get());
  }
  _content = content;
  // Comes before the early return, because losing the content must also take the listeners off.
  listenToPresses();
  if (!_content) return;
  addChild(_content);
  watchContent();
}

void AbsRoll::setIsResizeOnChildsChange(bool resize) {
  _isResizeOnChildsChange = resize;
  watchContent();
}

void AbsRoll::watchContent() {
  if (!_content) return;
  for (const char* type : {Event::Added, Event::Removed}) {
    runtime::EventDispatcher::Listener update{this, &AbsRoll::contentUpdate};
    _isResizeOnChildsChange ? _content->on(type, update) : _content->off(type, update);
  }
}

void AbsRoll::contentUpdate() {
  if (_content) contentResize();
}

// Window

void AbsRoll::setSize(double width, double height) {
  if (width == _rollPort.width && height == _rollPort.height) return;
  Ref<AbsRoll> kept(this);  // for the content may answer to what it is shown
  setRollPort({_rollPort.x, _rollPort.y, width, height});
  viewportChange();
  core::DisplayObjectUtil::immediateScrollDisplay(*this);
  rollPortResize();
}

void AbsRoll::setRollPort(const runtime::Rect& port) {
  _rollPort = port;
  // The backplane goes along with the window, so it lies under whatever part is shown.
  _backplane->setPosition(port.x, port.y);
  _backplane->setWidth(port.width);
  _backplane->setHeight(port.height);
}

// Presses

void AbsRoll::setInteractState(bool interact) {
  // The state is noted even without content. `setContent` resets it to true first, so a new
  // content and the flag agree.
  if (std::exchange(_interactState, interact) == interact || !_content) return;
  _content->setTouchable(interact);
  if (Ref<Container> container = _content.as<Container>()) container->setTouchChildren(interact);
}

void AbsRoll::setRollTriggleAble(bool able) {
  if (std::exchange(_rollTriggleAble, able) == able) return;
  // Must come before `listenToPresses`, which forgets the stage that `dropDrag` still needs.
  if (!able) dropDrag();
  listenToPresses();
}

/// Until the finger leaves, the content stays untouchable: a drag must not end in a click.
void AbsRoll::dropDrag() {
  const Ref<runtime::Stage> stage = _heardStage.lock();
  if (_isTriggleRoll && stage) stage->on(PointerEvent::Up, {this, &AbsRoll::dragOver});
  // Last, because it also clears the drag flag that is asked above.
  resetMouseDown();
}

void AbsRoll::dragOver() {
  core::Mobile::stage()->off(PointerEvent::Up, {this, &AbsRoll::dragOver});
  // A movement that runs by now keeps the content untouchable; `stopTween` will free it.
  if (!_isTween) setInteractState(true);
}

void AbsRoll::listenToPresses() {
  // The old listeners go first, so this can be called again at any time without doubling them.
  if (Ref<runtime::Stage> stage = _heardStage.lock()) {
    stage->off(PointerEvent::Up, {this, &AbsRoll::onLeaveHandler});
  }
  off(PointerEvent::Down, {this, &AbsRoll::onDownHandler});
  _heardStage = _rollTriggleAble && _content ? core::Mobile::stage() : nullptr;
  if (Ref<runtime::Stage> stage = _heardStage.lock()) {
    // On the stage, since the finger may be lifted outside the scroller.
    stage->on(PointerEvent::Up, {this, &AbsRoll::onLeaveHandler});
    on(PointerEvent::Down, {this, &AbsRoll::onDownHandler});
  }
}

void AbsRoll::onDownHandler() {
  _isMouseDown = true;
  _isTriggleRoll = false;
  // Catches a gliding content under the finger and makes it touchable, so that a press without a
  // drag can still be a click.
  stopTween();
}

void AbsRoll::checkTriggleRoll(double distance) {
  // Only whole pixels count, in both directions: with a threshold of 5, a distance of 5.9 is no
  // drag yet, 6 and -6 are.
  _isTriggleRoll = std::abs(std::trunc(distance)) > _rollThreshold;
}

void AbsRoll::startTween() {
  _isTween = true;
  setInteractState(false);
}

void AbsRoll::stopTween() {
  _isTween = false;
  setInteractState(true);
}

}  // namespace ui
