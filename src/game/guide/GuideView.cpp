#include "game/guide/GuideView.h"

#include "data/LoadingMgr.h"
#include "game/guide/GuideMgr.h"
#include "game/widgets/Touches.h"
#include "runtime/display/Stage.h"
#include "ui/buttons/ButtonBase.h"
#include "ui/players/AntDataMgr.h"

namespace game {

namespace {

bool isHidden(const Node& node) {
  return !node.visible() || (node.parent() && isHidden(*node.parent()));
}

bool holdsButton(const Node& node) {
  const auto* container = dynamic_cast<const Container*>(&node);
  if (!container) return false;
  return std::ranges::any_of(container->children(), [](const Ref<Node>& child) {
    return child.as<ButtonBase>() || holdsButton(*child);
  });
}

/// A row may be handed over for the button in it: a tap beside that does nothing.
const char* useOf(const Node& control) {
  return holdsButton(control) ? ClickEvent::BUTTON_CLICK : PointerEvent::Click;
}

Point middleOf(const Rect& area) {
  return {area.x + area.width / 2, area.y + area.height / 2};
}

/// An answer, a question or an effect, for which a button is off, may yet move the guide on.
bool isAwaited(const Ref<Node>& control) {
  const Ref<ButtonBase> button = control.as<ButtonBase>();
  return (button && !button->enabled()) || !Mobile::root()->touchable() ||
         Managers::loadings().currentLoading() || Managers::guis().getGuiByClass<AlertView>(true);
}

}  // namespace

GuideView::GuideView() {
  constexpr int Arrows[] = {101, 102};
  setCacheAble(true);
  on(Event::AddedToStage, {this, &GuideView::entered});
  on(Event::RemovedFromStage, {this, &GuideView::left});
  std::vector<std::string> art;
  for (int id : Arrows) {
    std::ranges::copy(AntDataMgr::instance().getMateralPathList("ui", id), std::back_inserter(art));
  }
  Managers::loaders().load(art, {this, &GuideView::build});
}

void GuideView::build() {
  addChild(_glass = make<Shape>());
  addChild(_bubble = make<GuideBubble>());
  addChild(_arrow = make<EAnt>());
  _bubble->setVisible(false);
  _arrow->setSmoothEnable(true);
  _arrow->setLoop(true);
  letTouchesThrough(*_arrow);
  layout();
}

void GuideView::initBackGround(const Ref<Node>& control) {
  if (const Ref<Node> former = _control.lock()) {
    former->off(Event::AddedToStage, {this, &GuideView::layout});
    for (const char* use : {PointerEvent::Click, ClickEvent::BUTTON_CLICK})
      former->off(use, {this, &GuideView::used});
  }
  _control = control;
  releaseLists();
  _idleFrames.reset();
  control->on(useOf(*control), {this, &GuideView::used});
  if (!control->stage()) control->on(Event::AddedToStage, {this, &GuideView::layout});
  layout();
}

void GuideView::layout() {
  const Ref<Node> control = _control.lock();
  const Ref<GuideConfig> step = GuideMgr::instance().currentRow();
  if (!_glass || !stage()) return;
  if (!step || !control || !control->stage()) {
    // The last step's hole and words must not stand for this one
    _glass->clear();
    _bubble->setVisible(false);
    return _arrow->setVisible(false);
  }
  if (const auto button = control.as<Button>()) button->setPale(false);  // it is to be tapped
  cutHole(*control);
  playArrow(step->arrowType);
  _bubble->say(step->conversation, step->XY);
  _bubble->face(step->rotaion);
  guideVis(_delayShow);
}

void GuideView::cutHole(const Node& control) {
  _glass->clear();
  _hole = control.getBounds(this);
  _glass->fillFrame({0, 0, Mobile::rootWidth(), Mobile::rootHeight()}, _hole, 0, 0);
}

void GuideView::playArrow(int type) {
  if (std::exchange(_arrowType, type) != type) {
    _arrow->stop();
    _arrow->updateAnt("ui", type);
  }
  _arrow->play();
}

void GuideView::entered() {
  on(Event::Frame, {this, &GuideView::makeWay});
}

void GuideView::left() {
  off(Event::Frame, {this, &GuideView::makeWay});
  releaseLists();
  if (_arrow) _arrow->stop();
}

/// A late answer may open a window over the control, or take the control away; a list
/// may scroll it elsewhere, and a view may hide it. The glass would then leave nothing to touch.
void GuideView::makeWay() {
  const Ref<Node> control = _control.lock();
  WindowMgr::Windows windows = Managers::windows().openWinows();
  std::erase_if(windows, [](const Ref<Window>& window) { return !window->visible(); });
  setVisible(control && control->stage() && !isHidden(*control) && isUnderHole(*control) &&
             (windows.empty() || control->isWithin(windows.back().get())));
  visible() ? holdLists() : releaseLists();
  if (_idleFrames) awaitTheNextStep();
}

/// A finger in the hole must not scroll the control out of it, unless that is asked for.
void GuideView::holdLists() {
  const Ref<GuideConfig> step = GuideMgr::instance().currentRow();
  if (!step || GuideStep::isDrag(step->compName)) return;
  const Ref<Node> touched = stage()->nodeAt(toStage(middleOf(_hole)));
  for (Node* node = touched.get(); node; node = node->parent()) {
    auto* list = dynamic_cast<ui::AbsRoll*>(node);
    if (!list || !list->rollTriggleAble()) continue;
    list->setRollTriggleAble(false);
    _heldLists.emplace_back(list);
  }
}

void GuideView::releaseLists() {
  for (const Weak<ui::AbsRoll>& held : std::exchange(_heldLists, {})) {
    if (const Ref<ui::AbsRoll> list = held.lock()) list->setRollTriggleAble(true);
  }
}

void GuideView::used() {
  const Ref<GuideConfig> step = GuideMgr::instance().currentRow();
  if (step && !GuideStep::isDrag(step->compName)) _idleFrames = 0;
}

/// A control that refuses, for want of silver or goods, leaves the step as it is.
void GuideView::awaitTheNextStep() {
  constexpr int Enough = 30;
  if (!visible() || _delayShow || isAwaited(_control.lock())) {
    _idleFrames = 0;
  } else if (++*_idleFrames > Enough) {
    _idleFrames.reset();
    GuideMgr::instance().giveWay();
  }
}

bool GuideView::isUnderHole(const Node& control) const {
  return _hole.contains(middleOf(control.getBounds(this)));
}

void GuideView::guideVis(bool hidden) {
  _delayShow = hidden;
  const Ref<Node> control = _control.lock();
  const Ref<GuideConfig> step = GuideMgr::instance().currentRow();
  if (!_glass || !step || !control || !control->stage()) return;
  const Point origin = fromStage(control->parent()->toStage({control->x(), control->y()}));
  const Point offset = GuideBubble::pointOf(step->arrowOffset);
  _arrow->setPosition(origin.x + offset.x, origin.y + offset.y);
  _arrow->setVisible(!hidden);
  _bubble->setVisible(!hidden && !step->conversation.empty());
}

}  // namespace game
