/*
 * Draws one hero's panel from the current game state and runs its two buttons. setInfo stores the
 * hero, and updateGrid does the work: it reads him again, fills in the facts, shows the grid that
 * BattleModel names and pales the buttons. The checks that pale a button are made again on its
 * tap, where they lead to a tip instead of a request. Each grid is made at its first use and then
 * kept, and showing one clears the other.
 */
#include "features/lineup/scene/BattlePartnerView.h"

#include "features/lineup/BattleStep.h"
#include "game/guide/GuideMgr.h"
#include "game/state/Pages.h"
#include "game/state/goods/GoodsTypes.h"
#include "game/state/goods/equipment/EquipRequests.h"
#include "game/state/goods/heroes/HeroModel.h"
#include "game/state/goods/lineup/BattleModel.h"
#include "game/state/goods/rules/BattleUtil.h"
#include "game/state/goods/rules/HeroDressTipUtil.h"
#include "game/state/goods/rules/HeroUtil.h"
#include "game/state/rules/OpenLevelUtil.h"
#include "game/state/shop/VipUtil.h"
#include "game/widgets/Touches.h"

namespace features::lineup {

namespace {

bool showsSouls() {
  return BattleModel::instance()->battleGridType == pages::Lineup::GRID_TYPE_MUHON;
}

/// Why all of a hero's pieces cannot be strengthened at once; "" when they can.
std::string obstacleToStrengthening(const Hero& hero) {
  constexpr int OpensAtText = 4002, AtTheTopText = 4003, NeedsPlayerLevelText = 4004;
  constexpr int VipGate = ConstantType::ONEKEYOPEN_VIP_LEVEL_ID;
  constexpr int LevelGate = ConstantType::ONEKEYOPEN_PLAYER_LEVEL_ID;
  // Either gate is enough, so the tip comes up only if the VIP level and the player level both
  // fall short.
  if (!OpenLevelUtil::isOpen(VipUtil::level(), VipGate) &&
      !OpenLevelUtil::isOpened(LevelGate, false))
    return textOf(OpensAtText, constant(VipGate), constant(LevelGate));
  if (!BattleUtil::heroEquipStrengthFull(hero.id)) return "";
  // All pieces are full here. Which text explains it depends on whether the player has reached
  // PLAYER_MAX_LEVEL; below that, the player's level is named as the limit.
  return textOf(OpenLevelUtil::isOpened(ConstantType::PLAYER_MAX_LEVEL, false)
                    ? AtTheTopText
                    : NeedsPlayerLevelText);
}

bool hasBetterPieces(const Ref<Hero>& hero) {
  return showsSouls() ? HeroDressTipUtil::betterMuhonByHero(hero)
                      : HeroDressTipUtil::betterEquipByHero(hero);
}

}  // namespace

BattlePartnerView::BattlePartnerView() {
  letTouchesThrough(*_skin.part("headMC"));
  letTouchesThrough(*_skin.part("bottomMC"));
  _skin.button("strengthBtn", {this, &BattlePartnerView::strengthenAll});
  _skin.button("equipBtn", {this, &BattlePartnerView::dressAll});
}

void BattlePartnerView::setInfo(Ref<Hero> hero) {
  _hero = std::move(hero);
  updateGrid();
}

void BattlePartnerView::updateGrid() {
  const Ref<HeroModel> heroes = HeroModel::instance();
  // The stored hero may be outdated or gone. If the model no longer knows the id, _hero becomes
  // null and the panel is drawn as for an empty position.
  if (_hero) _hero = heroes->getHeroById(_hero->id);
  showHeroFacts(
      _skin, _hero ? HeroFacts{_hero, HeroUtil::getRoleConfig(_hero),
                               HeroUtil::cardTotalPropertyByHero(_hero), heroes->getMainRoleCard()}
                   : HeroFacts{});
  showsSouls() ? showSouls() : showGear();
  _skin.button("equipBtn")->setPale(!hasBetterPieces(_hero));
  // The check takes a reference and so needs a hero. Without one the button is hidden by now, by
  // showGear or showSouls.
  if (_hero) _skin.button("strengthBtn")->setPale(!obstacleToStrengthening(*_hero).empty());
}

void BattlePartnerView::showGear() {
  // Clearing also hides the other grid, which is null until its first use.
  if (_souls) _souls->clear();
  if (!_gear) addChild(_gear = make<BattleEquipGridView>());
  _gear->show(_hero);
  _skin.show("strengthBtn", _hero != nullptr);
  _skin.show("equipBtn", _hero != nullptr);
}

void BattlePartnerView::showSouls() {
  if (_gear) _gear->clear();
  if (!_souls) addChild(_souls = make<BattleMuhonGridView>());
  _souls->show(_hero);
  // Strengthening at once is for equipment only, so its button goes. The other one depends here on
  // the gate and not on the hero, which is why dressAll has to check for him.
  _skin.show("strengthBtn", false);
  _skin.show("equipBtn", OpenLevelUtil::isOpened(ConstantType::MUHON_GRID_OPEN_LEVEL, false));
}

void BattlePartnerView::strengthenAll() {
  if (!_hero) return;
  if (const std::string obstacle = obstacleToStrengthening(*_hero); !obstacle.empty())
    return TipsView::showTips(obstacle);
  // If the check fails, nothing is sent.
  if (BattleUtil::heroOnekeyEquipSilver(_hero->id))
    EquipRequests::oneKey(_hero->id, OneKeyType::ONE_KEY_STRENG, DressType::EQUIP);
}

void BattlePartnerView::dressAll() {
  constexpr int NoBetterGearText = 4005, NoBetterSoulText = 4006;
  if (!_hero) return;
  // The grid in view decides what is meant: the tip and the request speak of souls or of equipment
  // accordingly.
  const bool souls = showsSouls();
  if (!hasBetterPieces(_hero))
    return TipsView::showTips(textOf(souls ? NoBetterSoulText : NoBetterGearText));
  // Reached only when there is something better to put on, so a tap that ends in a tip does not
  // move the guide on.
  GuideMgr::instance().nextStep();
  EquipRequests::oneKey(_hero->id, OneKeyType::ONE_KEY_EQUIP,
                        souls ? DressType::MUHON : DressType::EQUIP);
}

Ref<Node> BattlePartnerView::switchFun(const std::string& key, const std::string&) {
  return key == BattleStep::EQUIP_BTN ? _skin.part<Node>("equipBtn") : nullptr;
}

}  // namespace features::lineup
