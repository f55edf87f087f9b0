/*
 * Keeps the current step and the views that may show it. A view registers, the row names a view or
 * the newcomer offers the control, and starGuide raises the overlay if the condition holds. Moving
 * on changes the step, saves a checkpoint where due, and shows or hides again.
 */
#include "game/guide/GuideMgr.h"

#include "game/guide/GuideConditionUtil.h"
#include "game/state/Answer.h"
#include "game/state/Pages.h"
#include "game/state/player/UserModel.h"
#include "net/commands/UserCmd.h"

namespace game {

void IGuide::initView() {
  GuideMgr::instance().initView(this);
}

void GuideMgr::initStepID(int stepID) {
  // Later calls change nothing until cleanup restores the starting value; a saved 0 becomes 100.
  if (_step == INT_BASE_ID) _step = stepID == 0 ? BASE_ID : stepID;
}

// Views

void GuideMgr::initView(IGuide* view) {
  Node& node = dynamic_cast<Node&>(*view);
  const std::string name(classOf(node).name());
  _views[name] = view;
  node.on(Event::RemovedFromStage, {this, &GuideMgr::viewLeft, name, Weak(view)});
  // A mere refresh of the view that refused must not bring the overlay back; leaving the display
  // clears the refusal.
  if (_refusing.get() == view) return;
  // Another view ends the refusal, and the step is tried again even if this view lacks the
  // control.
  const bool gaveWay = std::exchange(_refusing, nullptr).get() != nullptr;

  const Ref<GuideConfig> row = currentRow();
  if (!row) return;
  if (row->viewName.empty()) {
    const bool holdsControl = !!view->switchFun(row->compName, row->compValue);
    if (!holdsControl && !gaveWay) return;
    if (holdsControl) _view = view;
  } else if (const Ref<IGuide> named = viewNamed(row->viewName)) {
    _view = named;
  } else {
    _view.reset();
  }
  starGuide();
}

Ref<IGuide> GuideMgr::viewNamed(const std::string& name) const {
  auto found = _views.find(name);
  return found == _views.end() ? nullptr : found->second.lock();
}

/// A successor of the same class may have come before this one left.
void GuideMgr::viewLeft(const std::string& name, const Weak<IGuide>& view) {
  if (viewNamed(name) == view.get()) _views.erase(name);
  if (_refusing.get() == view.get()) _refusing = nullptr;
}

// Showing

void GuideMgr::starGuide() {
  const Ref<GuideConfig> row = currentRow();
  // The overlay would keep a story dialogue from being tapped on; that calls this when it ends.
  if (!row || !_view || _refusing.get() || pages::dialogue.shown()) return hide();
  if (const Ref<IGuide> named = viewNamed(row->viewName)) _view = named;
  const Ref<IGuide> view = _view->lock();
  const Ref<Node> control = view ? view->switchFun(row->compName, row->compValue) : nullptr;
  // In this order, because checking a talk step opens the talk.
  if (!control || !GuideConditionUtil::getIns().holds(*row)) return hide();
  show(*view, control);
}

void GuideMgr::show(IGuide& view, const Ref<Node>& control) {
  _guiding = true;
  if (auto overlay = pages::guideOverlay.open().as<IGuideOverlay>()) {
    // Clears a former hiding first, since the layout that follows reuses that flag.
    overlay->guideVis(false);
    overlay->initBackGround(control);
  }
  if (auto* listening = dynamic_cast<IStartGuide*>(&view)) listening->startGuideCallBack();
}

void GuideMgr::hide() {
  _guiding = false;
  if (pages::guideOverlay.shown()) pages::guideOverlay.close();
}

void GuideMgr::giveWay() {
  if (_view) _refusing = *_view;
  hide();
}

void GuideMgr::closeGuide() {
  hide();
  std::erase_if(_views, [](const auto& entry) {
    const Ref<Node> node = entry.second.lock().template as<Node>();
    return !node || !node->parent();
  });
}

// Moving on

bool GuideMgr::nextStep(int step, bool dircet) {
  // A pressed control moves nothing while no step shows, unless forced.
  if (!dircet && !_guiding) return false;
  if (step != 0) {
    setCurrentStep(step);
  } else if (const Ref<GuideConfig> left = currentRow()) {
    setCurrentStep(left->nextID);
  }
  const Ref<GuideConfig> row = currentRow();
  const bool holds = row && GuideConditionUtil::getIns().holds(*row);
  holds ? starGuide() : hide();
  return holds;
}

void GuideMgr::setCurrentStep(int step) {
  // A refusal belongs to its step, so it ends when the step changes.
  if (std::exchange(_step, step) != step) _refusing = nullptr;
  sendGuideIdToServer();
}

void GuideMgr::sendGuideIdToServer() {
  const Ref<GuideConfig> row = currentRow();
  if (!row || row->resetID == 0) return;
  if (playerHas(PlayerAttributeKeys::GUIDE) >= row->resetID) return;
  // A talk is recognized by its kind, since asking holds would open it. With 300 saved, a
  // checkpoint of 250 is not sent.
  const bool isTalk = row->condition == GuideConditionUtil::CONVERSTATION_BORDER;
  if (isTalk || GuideConditionUtil::getIns().holds(*row))
    requestWith(row->resetID, UserCmd::SAVE_GUIDE, row->resetID);
}

void GuideMgr::skipGuide() {
  // Set directly, so nothing is sent; no row has this id, so later attempts to show a step end in
  // hide.
  _step = SKIPPED;
  hide();
}

void GuideMgr::skip() {
  const int level = playerLevel();
  auto levelUps = LocalDataMgr::getAlikeCfg<GuideConfig>(GuideConditionUtil::LV_UP, "condition");
  // Ascending order matters because the step moves inside the loop. At level 10 and step 500,
  // starts 600 (level 12) and 700 (level 15) lead to the successor of 600, then of 700.
  std::ranges::sort(levelUps, {}, [](const auto& row) { return row->id; });
  for (const auto& row : levelUps) {
    if (Value(row->cValue).integer() > level && row->id > _step) setCurrentStep(row->nextID);
  }
  hide();
}

void GuideMgr::cleanup() {
  // Lets initStepID accept a saved step again.
  _step = INT_BASE_ID;
  _guiding = false;
  _view.reset();
  _refusing = nullptr;
  _views.clear();
}

}  // namespace game
