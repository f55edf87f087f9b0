/*
 * Lets a new player choose a figure and a name, then creates the account. Buttons and swipes both
 * lead to choose, which stores the sex in UserModel, draws a fitting name and turns the figure.
 * The name field is the only place where the name is kept, and create reads it from there.
 */
#include "features/login/LoginSelectHeroView.h"

#include "features/login/RandomNameUtil.h"
#include "game/state/player/UserModel.h"
#include "game/state/player/UserUtil.h"
#include "game/widgets/frames/Backdrop.h"
#include "runtime/display/Shape.h"

namespace features::login {

namespace {

constexpr const char* Terrace = "resource/img/ui/bg/18.img";

}  // namespace

std::vector<std::string> LoginSelectHeroView::getPreloads(const Value&) {
  return backdropFiles(Terrace, {TurningFigure::ANIMATION});
}

void LoginSelectHeroView::refresh(const Value&) {
  using Self = LoginSelectHeroView;
  // The figure is made last, so its presence tells that the whole scene has been built and a
  // repeated visit must not add the listeners again.
  if (_figure) return;
  _skin.background(Terrace);
  _skin.button("topComp.maleBtn", {this, &Self::choose, int{Sex::MALE}});
  _skin.button("topComp.femaleBtn", {this, &Self::choose, int{Sex::FEMALE}});
  _skin.button("topComp.randomBtn", {this, &Self::drawName});
  _skin.button("downComp.createBtn", {this, &Self::create});
  nameInput()->setMaxChars(constant(ConstantType::PLAYER_NAME_LENGTH));
  nameInput()->setText(RandomNameUtil::randomName(Sex::MALE));
  addSwipeStrip();
  _figure = _skin.widget<TurningFigure>("topComp.figure");
}

void LoginSelectHeroView::addSwipeStrip() {
  const Ref<Clip> top = _skin.part("topComp");
  // A fully transparent shape as wide as the screen gives the empty parts something to touch. It
  // lies at the bottom, so the buttons and the name field above it still get their own touches.
  const auto glass = make<Shape>();
  glass->fillRect({0, 0, Mobile::rootWidth(), top->height()}, 0, 0);
  top->addChildAt(glass, 0);
  top->on(PointerEvent::Down, {this, &LoginSelectHeroView::pressed});
  top->on(PointerEvent::Up, {this, &LoginSelectHeroView::released});
}

// The strip's own touches have the top part as their target; those of its controls only bubble by

void LoginSelectHeroView::pressed(Event& event) {
  _pressedAt.reset();
  if (event.target() == event.currentTarget()) _pressedAt = stage()->pointer().x;
}

void LoginSelectHeroView::released(Event& event) {
  // The start is used up by each release, so a release without a press on the strip does nothing.
  const std::optional<double> from = std::exchange(_pressedAt, {});
  if (!from || event.target() != event.currentTarget()) return;
  const double moved = stage()->pointer().x - *from;
  // From 100 to 140 is 40 to the right and chooses the male figure, from 100 to 60 the female one.
  // From 100 to 120 stays within MOVE_DISTANCE and counts as a tap.
  if (std::abs(moved) > MOVE_DISTANCE) choose(moved > 0 ? Sex::MALE : Sex::FEMALE);
}

void LoginSelectHeroView::choose(int sex) {
  // Choosing the same figure again leaves a typed name alone. The new sex is stored first, because
  // drawName reads it from the model.
  if (std::exchange(game::UserModel::getIns()->sex, sex) == sex) return;
  drawName();
  sex == Sex::MALE ? _figure->turnToMale() : _figure->turnToFemale();
  // The value of the sex serves as the frame number of this clip.
  _skin.part("topComp.chosen")->gotoAndStop(sex);
}

void LoginSelectHeroView::drawName() {
  nameInput()->setText(RandomNameUtil::randomName(game::UserModel::getIns()->sex));
}

void LoginSelectHeroView::create() {
  constexpr int UnfitName = 12500;
  const std::string name = nameInput()->text();
  // The field may also be empty because randomName found nothing to offer.
  if (name.empty() || game::UserUtil::isForbiddenName(name))
    return TipsView::showTips(textOf(UnfitName));
  game::UserUtil::createAcc(name);
}

void LoginSelectHeroView::destroy() {
  LocalDataMgr::deleteAllCfgs<RandomNameCfg>();
  Scene::destroy();
}

}  // namespace features::login
