/*
 * The gauge of a team's anger: a bar that grows with the value, a star at its tip, a pulse when it
 * rises and an effect when it breaks. The pulse moves the whole view and the breaking moves the
 * container inside it, so the two do not write to the same node. The animations start only on the
 * stage, and all four are stopped and taken off the timeline when the view leaves it.
 */
#include "fight/replay/panel/TeamAngerUI.h"

#include "data/AntData.h"
#include "fight/replay/FightConst.h"
#include "fight/replay/time/FightTimeline.h"
#include "game/widgets/Touches.h"

namespace fight {

namespace {

// Playing alone is not enough: the animation also has to join the fight's timeline.
void playFromStart(PlayHead& animation) {
  animation.gotoAndPlay(0);
  joinTimeline(&animation);
}

}  // namespace

TeamAngerUI::TeamAngerUI(const std::string& skin, int starId, int vanishId)
    : _panel(*_container, skin) {
  setCacheAble(true);
  letTouchesThrough(*this);
  addChild(_container);
  addChild(_brokenAnt);
  _brokenAnt->updateAnt(AntDataSpace::UI, vanishId);
  _brokenTween->updateTween(_container, FightConst::A_GAUGE_BREAK);
  _angerStar->updateAnt(AntDataSpace::UI, starId);
  _angerStar->setPosition(_angerBar->x(), _angerBar->y());
  _angerStar->setLoop(true);
  _container->addChild(_angerStar);
  on(Event::AddedToStage, {this, &TeamAngerUI::onShown});
  on(Event::RemovedFromStage, {this, &TeamAngerUI::stopAll});
}

void TeamAngerUI::updateWX(int wx) {
  _panel.part("wuXingMc")->gotoAndStop(wx);
}

void TeamAngerUI::updateAnger(int value) {
  if (value == _anger) return;
  // Pulses only for a rise that can be seen, and not while the breaking shows. A fall, such as the
  // reset to 0, just redraws the bar.
  if (value > _anger && stage() && !_brokenAnt->visible()) playFromStart(*_angerTween);
  _anger = value;
  drawBar();
}

void TeamAngerUI::updateFullAnger(int value) {
  _fullAnger = value;
  drawBar();
}

void TeamAngerUI::drawBar() {
  _angerBar->setVisible(_fullAnger != 0);
  _angerStar->setVisible(_fullAnger != 0);
  // Without a maximum there is nothing to divide by, so bar and star stay hidden.
  if (_fullAnger == 0) return;
  // Kept between empty and full: 3 of 4 on a bar 100 high gives a length of 75 and a scale of
  // 0.75, and 5 of 4 still gives 100.
  const double length = _angerBarHeight * std::clamp(1.0 * _anger / _fullAnger, 0.0, 1.0);
  _angerBar->setScaleY(length / _angerBarHeight);
  _angerStar->setY(locatStar(_angerBar->y(), length));
}

void TeamAngerUI::broken() {
  if (!stage()) return;
  playFromStart(*_brokenTween);
  _brokenAnt->setVisible(true);
  playFromStart(*_brokenAnt);
}

/// The last fight may have ended amid a pulse or the breaking.
void TeamAngerUI::onShown() {
  for (Node* moved : std::array<Node*, 2>{this, _container.get()}) {
    moved->setMatrix({});
    moved->setColorTransform(FightConst::COLOR_INITIAL);
  }
  // The fresh matrix has dropped the position as well, so the view must be placed again.
  layout();
  _angerTween->updateTween(this, FightConst::A_GAUGE_RISE);
  _brokenAnt->setVisible(false);
  playFromStart(*_angerStar);
}

void TeamAngerUI::stopAll() {
  for (PlayHead* animation : std::array<PlayHead*, 4>{_angerStar.get(), _angerTween.get(),
                                                      _brokenAnt.get(), _brokenTween.get()}) {
    animation->stop();
    leaveTimeline(animation);
  }
}

void TeamAngerUI::destroy() {
  // Comes before the base class's part, so that the timeline no longer has these animations when
  // the view is taken down.
  stopAll();
  Gui::destroy();
}

void ChllgAngerUI::layout() {
  // Against the right edge, at a fixed height above the bottom of the root.
  setPosition(Mobile::rootWidth() - panelWidth(), Mobile::rootHeight() - ABOVE_BOTTOM);
}

}  // namespace fight
