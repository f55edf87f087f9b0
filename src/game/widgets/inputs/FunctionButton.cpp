/*
 * Adds a corner badge to a plain button, and on top of that a gate by feature level and a dot. The
 * gate handles the click ahead of the other listeners and stops the event while the feature is
 * closed. Coming onto the stage and model changes both lead to `look`, which sets the paleness and
 * then leaves the rest to `check`.
 */
#include "game/widgets/inputs/FunctionButton.h"

#include <limits>

#include "game/state/rules/OpenLevelUtil.h"

namespace game {

void PromptButton::setPromptBorder() {
  if (_badge) return;
  // Measured before the badge is added, so that the badge cannot count towards the width.
  const double right = width();
  _badge.emplace(*this, "BORDER.TIPS");
  _badge->root()->setX(right - _badge->root()->width());
}

void PromptButton::setPromptInfo(const std::string& html) {
  if (_badge) _badge->text("countTxt")->setHtmlText(html);
}

void PromptButton::destroy() {
  if (_badge) std::exchange(_badge, std::nullopt)->root()->removeFromParent();
  Button::destroy();
}

FunctionButton::FunctionButton(int moduleID) : _moduleID(moduleID) {
  constexpr int BeforeAllOthers = std::numeric_limits<int>::max();
  on(ClickEvent::BUTTON_CLICK, {this, &FunctionButton::onClickHandler}, BeforeAllOthers);
  on(Event::AddedToStage, {this, &FunctionButton::onAddToStageHandler});
  on(Event::RemovedFromStage, {this, &FunctionButton::onRemovedToStageHandler});
}

void FunctionButton::setSkinByMovie(const Ref<Clip>& movie, bool replace) {
  if (movie) _size = {0, 0, movie->width(), movie->height()};
  PromptButton::setSkinByMovie(movie, replace);
  // On the stage `check` has run already, and what it added belongs over the skin
  if (movie && movie->parent() == this) setChildIndex(movie.get(), 0);
}

bool FunctionButton::isOpened(bool showTip) const {
  // Without a gate the level is not looked up at all.
  return _moduleID == NO_GATE || OpenLevelUtil::isOpened(_moduleID, showTip);
}

void FunctionButton::look() {
  if (_moduleID != NO_GATE) setPale(!isOpened(false));
  check();
}

void FunctionButton::onClickHandler(Event& event) {
  if (!isOpened(true)) event.stopAtOnce();
}

void FunctionButton::setTipsVis(bool vis) {
  if (!isOpened(false)) return;
  showTips = vis;
  if (!vis) {
    if (_dot) _dot->removeFromParent();
    return;
  }
  // Made once; afterwards the same dot is taken off and put back.
  if (!_dot) _dot = Skin("COMP.TIPSCOMP").root();
  if (_dot->parent()) return;
  _dot->setName("redDot");
  // On a button 120 wide, a dot 20 wide stands at 100.
  _dot->setX(width() - _dot->width());
  addChild(_dot);
}

void FunctionButton::destroy() {
  if (_dot) std::exchange(_dot, nullptr)->removeFromParent();
  PromptButton::destroy();
  dropWatchers();
}

}  // namespace game
