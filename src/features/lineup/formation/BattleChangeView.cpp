/*
 * Lets the player rearrange the lineup by dragging and set an element for each column. The view
 * edits its own copy of the formation, filled from the models by updateInfo; drags and element
 * choices change that copy and redraw from it, and onSureBattle sends it if the heroes differ.
 * During a drag a preview figure slides to show where the displaced hero would go. A running drag
 * is finished before the copy is refilled or compared.
 */
#include "features/lineup/formation/BattleChangeView.h"

#include "core/sound/SoundManager.h"
#include "data/RolePathUtil.h"
#include "data/types/SoundType.h"
#include "features/lineup/BattleStep.h"
#include "features/lineup/LineupParts.h"
#include "features/lineup/formation/ChangeElementsView.h"
#include "game/guide/GuideConditionUtil.h"
#include "game/state/Pages.h"
#include "game/state/goods/heroes/HeroModel.h"
#include "game/state/goods/heroes/HeroRequests.h"
#include "game/state/goods/lineup/BattleModel.h"
#include "game/state/goods/rules/ElementsUtil.h"
#include "game/state/goods/rules/PropertyChangeUtil.h"
#include "game/state/rules/OpenLevelUtil.h"
#include "game/state/rules/OpenPageUtil.h"
#include "game/widgets/SkinParts.h"
#include "game/widgets/gestures/DragManager.h"
#include "game/widgets/inputs/FunctionButton.h"
#include "ui/tween/AnimationMgr.h"

namespace features::lineup {

std::vector<std::string> BattleChangeView::figurePaths() {
  std::vector<std::string> paths;
  for (const Ref<Hero>& hero : BattleModel::instance()->getBattleHeros()) {
    const auto role = LocalDataMgr::getCfg<RoleConfig>(hero->base);
    if (!role) continue;
    for (const std::string& path :
         {RolePathUtil::roleCard4URL(role->img), RolePathUtil::rolePlatURL(role->starLevel)}) {
      // Heroes of equal star level share a platform picture, so each path is listed once.
      if (std::ranges::count(paths, path) == 0) paths.push_back(path);
    }
  }
  return paths;
}

BattleChangeView::BattleChangeView()
    : _hasElements(OpenLevelUtil::isOpened(ConstantType::ELEMENTS_OPEN_LEVEL, false)) {
  constexpr int RulesText = 4023;
  for (int index = 0; index < Formation::PLACES; ++index) addPlace(index);
  for (int column = 0; column < Formation::COLUMNS; ++column) {
    // The column travels with the callback, so one handler serves all the buttons; each button
    // also gets the gate of the elements.
    _skin.button<FunctionButton>(numbered("changeBtn_", column),
                                 {this, &BattleChangeView::changeCard, column},
                                 ConstantType::ELEMENTS_OPEN_LEVEL);
  }
  _skin.button("declareBtn", [] { pages::rules.open(textOf(RulesText)); });
}

void BattleChangeView::addPlace(int index) {
  const auto place = make<ChangeDragClient>(_skin, index);
  _places.push_back(place);
  keepWith(_skin, place);
  // Each place is both a source and a target, so any two can trade heroes.
  DragManager::instance().addToDrag(place);
  DragManager::instance().addToDrop(place);
  const Ref<Node> frame = place->reactionDisplay();
  frame->on(DragEvent::DROP_PREPAED, {this, &BattleChangeView::onPrepared});
  frame->on(DragEvent::DROP_GIVEUP, {this, &BattleChangeView::onGiveup});
  frame->on(DragEvent::DRAG_END, {this, &BattleChangeView::onDragEnd});
  frame->on(PointerEvent::Click, {this, &BattleChangeView::tapped, index});
}

Ref<Node> BattleChangeView::switchFun(const std::string& key, const std::string&) {
  if (key != BattleStep::BATTLE_MOVE) return nullptr;
  // Once the guide has asked for its area, taps no longer open a hero's window, which would cover
  // the step.
  _guiding = true;
  return _skin.part<Node>("guideArea");
}

// From the models, and to the server

void BattleChangeView::resetElementsIds() {
  _formation.elementsIds = HeroModel::instance()->elementsIds();
  // The list is brought to one entry per column, so that later access by column stays in range
  // whatever length the model gave.
  _formation.elementsIds.resize(Formation::COLUMNS);
  // After the first fill just the elements are refreshed; a full refill would throw away the
  // arrangement the player is making.
  _isFilled ? updateElementsStatus() : updateInfo();
}

void BattleChangeView::elementsSetting() {
  const Ref<HeroModel> model = HeroModel::instance();
  if (model->selectedElementsIndex == 0) return;  // no picker has been open
  _formation.elementsIds.at(model->elementsChangeIndex) = model->selectedElementsIndex;
  updateElementsStatus();
}

void BattleChangeView::updateInfo() {
  // A drag still under way would otherwise swap heroes in the freshly filled copy.
  DragManager::instance().finishNow();
  for (int place = 0; place < Formation::PLACES; ++place)
    _formation.heroes[place] =
        HeroModel::instance()->getHeroById(BattleModel::instance()->heroIdAtPlace(place));
  _isFilled = true;
  updateElementsStatus();
  // The statuses need no pictures and show at once, while the figures wait for the load. When it
  // ends, showHeroes reads the copy as it is by then, so a swap made meanwhile is kept.
  Managers::loaders().load(figurePaths(), {this, &BattleChangeView::showHeroes});
}

bool BattleChangeView::isBattleChange() {
  DragManager::instance().finishNow();
  // Before the first fill the copy is empty and would look like a change, hence the check.
  return _isFilled && _formation.differsFrom(BattleModel::instance()->battleHeroIds);
}

void BattleChangeView::onSureBattle() {
  // The comparison also finishes a running drag, so the positions read afterwards include its
  // swap.
  if (isBattleChange()) HeroRequests::changePosition(_formation.heroIds(), _formation.elementsIds);
}

// Showing

void BattleChangeView::showHeroes() {
  for (const auto& place : _places) place->updateModel(_formation.heroes[place->index()]);
}

void BattleChangeView::updateElementsStatus() {
  for (const auto& place : _places) {
    const int index = place->index();
    // While elements are closed, each place is told that it has no card, whatever the copy holds.
    place->updateElementStatus(_hasElements ? _formation.elementAt(index) : Formation::NO_CARD,
                               _formation.jobAt(index),
                               ElementsUtil::heroElementsLevel(_formation.heroes[index]));
  }
  const int bonus = _formation.joinAttackDamage();
  _skin.text("propertyTxt")
      ->setText(ElementsUtil::getElementNameByType(_formation.joinAttackProperty()));
  _skin.text("damageTxt")->setText(std::to_string(bonus));
  // The bonus shown last is kept to compare with. The first showing has none and floats nothing;
  // later a step from 120 to 150 floats, and an unchanged 150 does not.
  const std::optional<int> before = std::exchange(_shownBonus, bonus);
  if (before && *before != bonus) PropertyChangeUtil::heroElementsUp(*before, bonus);
}

void BattleChangeView::tapped(int index) {
  const Ref<Hero> hero = _formation.heroes[index];
  if (hero && !_guiding)
    OpenPageUtil::openInFront(pages::heroInfo, {hero, pages::HeroInfoMode::NO_CHANGE});
}

void BattleChangeView::changeCard(int column) {
  Managers::windows().open<ChangeElementsView>(column, ElementsUtil::getDefaultOpenType(column));
}

// Dragging

namespace {

/// From where, and onto where if anywhere.
std::pair<Ref<ChangeDragClient>, Ref<ChangeDragClient>> placesOf(Event& event) {
  const auto& drag = static_cast<DragEvent&>(event);
  return {drag.dragFrom.as<ChangeDragClient>(), drag.dragTo.as<ChangeDragClient>()};
}

}  // namespace

/// The hero who would give way shows where it would go.
void BattleChangeView::onPrepared(Event& event) {
  const auto [source, target] = placesOf(event);
  // The drag may come from another place with its preview still out, so that one is ended and its
  // hero's face restored first.
  endPreview();
  // An empty target has no hero to give way, so there is nothing to preview.
  if (!target->dragDisplay()) return;
  _previewed = target;
  _preview->show(_formation.heroes[target->index()]);
  target->face()->setVisible(false);
  slidePreview(target->home(), source->home());
}

void BattleChangeView::onGiveup(Event& event) {
  const auto [source, target] = placesOf(event);
  // Just the place being previewed slides back; a late event from another place must not disturb
  // the present preview. The face returns when the slide arrives.
  if (target == _previewed)
    slidePreview(source->home(), target->home(), {this, &BattleChangeView::endPreview});
}

void BattleChangeView::onDragEnd(Event& event) {
  const auto [source, target] = placesOf(event);
  // Ended before the swap, while the hidden face still belongs to the hero it was hidden for.
  endPreview();
  if (target) {
    // Swapping also covers an empty target: the hero moves there and leaves its old place empty. A
    // drop outside any place has no target and changes nothing, though the guide check and the
    // sound below still follow.
    std::swap(_formation.heroes[source->index()], _formation.heroes[target->index()]);
    if (_hasElements)
      _formation.updateElements(source->index(), target->index(),
                                HeroModel::instance()->elementsOpenIds());
    showHeroes();
    updateElementsStatus();
  }
  GuideConditionUtil::getIns().hanlderCondition(GuideConditionUtil::HERO_POS, false,
                                                _formation.heroes);
  SoundManager::instance().normalPlay(SoundType::BATTLE_DRAG);
}

void BattleChangeView::slidePreview(Point from, Point to, Callback<> arrived) {
  constexpr int Steps = 5;
  // The former slide is stopped before the figure is placed, or it would go on pulling it towards
  // its old goal.
  Managers::animations().stopAnimation(AnimationType::MOVE, _preview, false);
  _preview->setPosition(from.x, from.y);
  Managers::animations().moveByCount(_preview, to, std::move(arrived), {}, Steps);
}

void BattleChangeView::endPreview() {
  Managers::animations().stopAnimation(AnimationType::MOVE, _preview, false);
  _preview->setVisible(false);
  // Taking the place out makes a second call harmless. Its face returns only if the place has
  // something to drag, so an empty one stays blank.
  if (const auto place = std::exchange(_previewed, nullptr))
    place->face()->setVisible(place->dragDisplay() != nullptr);
}

}  // namespace features::lineup
