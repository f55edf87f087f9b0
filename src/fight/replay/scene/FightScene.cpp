/*
 * Sets a fight up as a chain of callbacks: background, attackers, defenders, dialogue, march, and
 * then begin, which calls back whoever asked for the scene. The mandate and that callback are held
 * only during this chain; begin and clear both drop them. In the fight itself the scene replaces
 * figures, hands the dead to the death ant and shakes. Windows hidden at the start are shown again
 * when the scene leaves the stage.
 */
#include "fight/replay/scene/FightScene.h"

#include "core/views/Scene.h"
#include "core/views/WindowMgr.h"
#include "data/ResourceMgr.h"
#include "fight/replay/FightConst.h"
#include "fight/replay/FightMgr.h"
#include "fight/replay/FightUtil.h"
#include "fight/replay/Links.h"
#include "fight/replay/loading/FightPathUtil.h"
#include "game/state/Pages.h"

namespace fight {

FightScene::FightScene() {
  on(Event::RemovedFromStage, {this, &FightScene::left});
}

void FightScene::left() {
  FightMgr::instance().exit(false);
  showWindows();
}

/// But a dialogue goes on, for the fight's own words wait for its end.
void FightScene::hideWindows() {
  for (const Ref<Window>& window : Managers::windows().openWinows()) {
    // Only windows that are visible now are remembered, so showWindows does not open one that was
    // hidden already. A second fight begun before leaving adds no window twice.
    if (!window->visible() || window == pages::dialogue.view()) continue;
    window->setVisible(false);
    _hidden.emplace_back(window);
  }
  if (Node* backdrop = Managers::windows().currentModal()) backdrop->setVisible(false);
}

void FightScene::showWindows() {
  // The list is emptied as it is read, and a window that is gone by now is passed over.
  for (const Weak<Window>& hidden : std::exchange(_hidden, {})) {
    if (const Ref<Window> window = hidden.lock()) window->setVisible(true);
  }
  if (Node* backdrop = Managers::windows().currentModal()) backdrop->setVisible(true);
}

// Setting up

void FightScene::initScene(const Ref<FightMand>& mand, Callback<> callback) {
  _mand = mand;
  _initCallback = std::move(callback);
  hideWindows();
  const Arrival arrival = placeBackground();
  // From here on the flag tells whether a march takes place, no longer whether one was asked for;
  // march relies on this.
  mand->marchBefore = arrival == Arrival::MetOnTheMarch;
  updateChllgTroop(mand->report->attackTroop, later(&FightScene::placeDefenders, arrival));
}

/// Each wave begins where the one before it stopped, as far as the picture reaches.
FightScene::Arrival FightScene::placeBackground() {
  const auto picture = Managers::resources()
                           .getResource(FightPathUtil::backgroundURL(_mand->report->background))
                           .as<ImgData>();
  updateBackground(picture);
  const double width = picture ? _background->width() : Mobile::rootWidth();
  const double height = picture ? _background->height() : Mobile::rootHeight();
  _background->setX(toInt32(Mobile::rootWidth() - width) >> 1);
  if (!_mand->marchBefore) return Arrival::Standing;

  // Suppose a root 1000 high, a picture 1600 high and a MOVEMENT of 200. Fight 1 starts at y -600
  // and marches to -400; fight 3 starts at -200 and marches to 0.
  const double y = Mobile::rootHeight() - height + FightConst::MOVEMENT * (_mand->fightIndex - 1);
  // Above 0 the picture would leave a gap at the top of the scene.
  _background->setY(std::min(y, 0.0));
  // A march needs a whole MOVEMENT of picture left above the screen. In the example, fight 4 would
  // start at 0, so its defenders enter one by one instead.
  return y > -FightConst::MOVEMENT ? Arrival::OneByOne : Arrival::MetOnTheMarch;
}

void FightScene::placeDefenders(Arrival arrival) {
  placeTroop(TroopType::DFEN, _mand->report->defenseTroop, arrival,
             later(&FightScene::letStorySpeak));
}

void FightScene::letStorySpeak() {
  checkTrrigger({DialogueTriggerType::TRIGGER_FIGHT_BEFORE, 0, _mand->fightIndex},
                later(&FightScene::march));
}

void FightScene::march() {
  if (!_mand->marchBefore) return begin();
  _marchAnt->start(_background->y() + FightConst::MOVEMENT, _background, getChllgTroops(),
                   getDfenTroops(), later(&FightScene::begin));
}

void FightScene::begin() {
  grayedDie();
  abandonSteps();
  // Mandate and callback are both let go before the call, so the callback may set up another scene
  // without losing what it stores here.
  _mand = nullptr;
  std::exchange(_initCallback, {})();
}

void FightScene::grayedDie() {
  constexpr ColorTransform Grayed{
      .redMultiplier = 0.3, .greenMultiplier = 0.3, .blueMultiplier = 0.3};
  // The living get the initial colour explicitly, so no role keeps an earlier tint.
  for (const auto& [position, role] : getLiving())
    role->setColorTransform(role->isDie() ? Grayed : FightConst::COLOR_INITIAL);
}

// Troops

void FightScene::updateChllgTroop(const Units& troops, Callback<> callback) {
  placeTroop(TroopType::CHLLG, troops, Arrival::Standing, std::move(callback));
}

void FightScene::updateDfenTroop(const Units& troops, Callback<> callback) {
  placeTroop(TroopType::DFEN, troops, Arrival::Standing, std::move(callback));
}

void FightScene::placeTroop(int troop, Units units, Arrival arrival, Callback<> callback) {
  // The units were passed by value, so the report keeps its own order.
  if (troop == TroopType::DFEN) std::ranges::reverse(units);
  Roles entering;
  for (const Ref<FightUnit>& unit : units) {
    // Has to come before addFightRole, which gives the old figure to its pool; after that getRole
    // would find the new one, and the old would still be listed to enter.
    std::erase(entering, getRole(unit->position));  // of two at one position the later stays
    const Ref<FightRole> role = addFightRole(unit);
    // Starts him as far above his place as the march will bring him down, so he ends exactly at
    // home.
    if (arrival == Arrival::MetOnTheMarch) role->setY(role->y() - FightConst::MOVEMENT);
    const bool enters = arrival == Arrival::OneByOne ||
                        FightUtil::hasState(unit->status, FightUnitStatus::FOREIGN_AID);
    role->setVisible(!enters);
    if (enters) entering.push_back(role);
  }
  if (entering.empty()) return callback();
  // The troop serves as index, so the two troop types must be 0 and 1.
  _foreignAnts[troop]->start(std::move(entering), std::move(callback));
}

Ref<FightRole> FightScene::addFightRole(const Ref<FightUnit>& unitVo) {
  // The former figure leaves the dictionary and goes to its pool before the new one takes the
  // position.
  removeLive(delRole(unitVo->position));
  Ref<FightRole> role = FightUtil::instanceRole(unitVo);
  saveRole(role);
  addLive(role);
  return role;
}

void FightScene::roleDeath(int position) {
  // The role leaves the dictionary at once, so a second call for the same position finds nobody
  // and does nothing.
  if (const Ref<FightRole> role = delRole(position)) _deathAnt->start(role);
}

void FightScene::shake() {
  constexpr int Times = 2, Pixels = 3;
  _shakeAnt->start(this, Times, Pixels, ShakeAnt::VERTICAL);
}

// Ending

void FightScene::skipHandler() {
  // Entries cut off here do not run their callbacks.
  for (const Ref<ForeignAnt>& entry : _foreignAnts) entry->clear();
  onlyKeepLiving();
  for (const auto& [position, role] : getLiving()) role->standAtHome();
}

void FightScene::clear() {
  // Comes first, so that no waiting step of the setup goes on with a mandate that is gone.
  abandonSteps();
  _mand = nullptr;
  _initCallback = {};
  _shakeAnt->clear();
  _marchAnt->clear();
  for (const Ref<ForeignAnt>& entry : _foreignAnts) entry->clear();
  _deathAnt->clear();
  // Follows the clearing of the march, which leaves the background at its target; this call puts
  // it back to 0, 0.
  updateBackground(nullptr);
  // The fallen are no longer in the dictionary but still in the layer, and are given back from
  // there with the graves and the living.
  clearLiveLayer();
  onlyKeepLiving();
}

void FightScene::destroy() {
  clear();
  Scene::destroy();
  removeFromParent();
}

}  // namespace fight
