/*
 * Decides whether a guide step's condition holds by comparing numbers in its row with the player's
 * models. Both public checks run through one path: first the level filter, then the opening of a
 * talk, then a switch over the kinds. The caller may ask about another kind than the step's own,
 * so the kind travels apart from the row. Level-up steps are looked up by the player's present
 * level and can lead the guide to another scene.
 */
#include "game/guide/GuideConditionUtil.h"

#include "core/utilities/Split.h"
#include "game/guide/GuideMgr.h"
#include "game/state/Pages.h"
#include "game/state/activities/ActivityConfigs.h"
#include "game/state/activities/ActivityModel.h"
#include "game/state/campaign/DungeonModel.h"
#include "game/state/destiny/DestinyModel.h"
#include "game/state/goods/GoodsConfigs.h"
#include "game/state/goods/equipment/EquipModel.h"
#include "game/state/goods/heroes/HeroModel.h"
#include "game/state/goods/items/ItemModel.h"
#include "game/state/goods/lineup/BattleModel.h"
#include "game/state/goods/rules/ElementsUtil.h"
#include "game/state/goods/rules/EquipUtil.h"
#include "game/state/goods/rules/HeroUtil.h"
#include "game/state/goods/rules/TreasureUtil.h"
#include "game/state/goods/treasures/TreasureModel.h"
#include "game/state/player/UserModel.h"
#include "game/state/rules/OpenPageUtil.h"

namespace game {

namespace {

using Kind = GuideConditionUtil;

// Holds at exactly this level, not above it: "12" fails for a player of level 13.
bool isPlayerLevel(const std::string& level) {
  return Value(level).integer() == playerLevel();
}

// Gives the first level-up row whose level is the player's, or null, which callers must expect at
// levels that start no sequence.
Ref<GuideConfig> levelUpStep() {
  for (const auto& row : LocalDataMgr::getAlikeCfg<GuideConfig>(Kind::LV_UP, "condition")) {
    if (isPlayerLevel(row->cValue)) return row;
  }
  return nullptr;
}

// The count must match exactly, so 0 asks for a stage that is known but has no stars yet; an
// unknown stage never matches.
template <class Stage>
bool hasStars(const Ref<Stage>& stage, int stars) {
  return stage && stage->starLevel == stars;
}

// Looks at the first entry alone: of "1_205_3|1_206_1" it asks for three of item 205. Without a
// '|' the whole text is that entry, and fewer than three numbers fail.
bool ownsItems(const std::string& goods) {
  const std::vector<int> first =
      splitIntegers(goods.substr(0, goods.find('|')));  // kind, id, count
  return first.size() >= 3 && ItemModel::instance()->getItemCountByBaseId(first[1]) >= first[2];
}

bool isLevelGiftDue(int id) {
  const Ref<PlayerActivity> gifts = ActivityModel::ins()->playerActivity;
  if (!gifts) return false;
  // With no reward listed yet the answer is true before the id is looked up; later the id must be
  // absent from the list and its level reached.
  if (gifts->levelRewards.empty()) return true;
  const auto gift = LocalDataMgr::getCfg<LevelRewardConfig>(id);
  return gift && std::ranges::count(gifts->levelRewards, id) == 0 && gift->level <= playerLevel();
}

bool hasElementsLevel(int slot, int level) {
  constexpr int MostStarsUntrained = 3, WithoutElement = 6;
  const Ref<Hero> hero = BattleModel::instance()->getBattleHeroByIndex(slot);
  const Ref<RoleConfig> role = hero ? HeroUtil::getRoleConfig(hero) : nullptr;
  // An empty slot, a hero of three stars or fewer, or one of the excluded job fails before any
  // level is compared.
  return role && role->starLevel > MostStarsUntrained && role->job != WithoutElement &&
         ElementsUtil::heroElementsLevel(hero) == level;
}

bool usesOwnSkill() {
  const Ref<DestinyModel> destiny = DestinyModel::instance();
  // True while no skill is chosen (0) or the chosen one equals the role's own id, provided there
  // is a skill at all.
  return !destiny->destinySkills().empty() &&
         (destiny->curSkillId == 0 || destiny->curSkillId == destiny->roleConfigId);
}

bool isUnrefined(const Ref<UserEquip>& piece) {
  return piece && piece->refineAttrs.empty();
}

bool ownsRefinableTreasure(int mainType) {
  return std::ranges::any_of(
      TreasureModel::getInstance()->treasureHash().values(), [&](const Ref<Treasure>& treasure) {
        const auto row = LocalDataMgr::getCfg<TreasureConfig>(treasure->baseId);
        return row && row->mainType == mainType && TreasureUtil::canRefineByConfig(row);
      });
}

/// The kinds that ask what the main card wears.
bool wears(int kind, int mainType, int level) {
  const Ref<Hero> card = HeroModel::instance()->getMainRoleCard();
  if (!card) return false;
  const Ref<UserEquip> piece = EquipUtil::getHeroEquipIdByMainType(card->id, mainType);
  // An empty place is what this kind waits for; the next one accepts an empty place as well as a
  // piece of exactly the given level.
  if (kind == Kind::EQUIP) return !piece;
  if (kind == Kind::EQUIP_LV) return !piece || piece->equipLevel == level;
  const Ref<Treasure> treasure = TreasureUtil::getHeroTreasureByMainType(card->id, mainType);
  // Holds when nothing is worn there but the count for that type is above zero, so there is
  // something to put on.
  if (kind == Kind::TREARSURE) return !treasure && TreasureUtil::getCountByMaintype(mainType) > 0;
  return treasure && treasure->level == level;
}

/// The kinds that only look at the player's state.
bool isSo(int kind, const GuideConfig& step) {
  std::vector<int> numbers = splitIntegers(step.cValue);
  // Taken before the resize, which makes two numbers of any input. A lone "1203" thus fails the
  // kinds that need a pair, instead of being read as 1203 with 0.
  const bool isPair = numbers.size() >= 2;
  numbers.resize(2);
  const int first = numbers[0], second = numbers[1];
  switch (kind) {
    case Kind::ALWAYS:
      return true;
    case Kind::DUNGEON_POINT:
      return isPair && hasStars(DungeonModel::ins()->getPointInfoByBaseID(first), second);
    case Kind::ITEM:
      // The step's own kind is compared too, because the asked kind may differ and the value would
      // then not be a list of goods.
      return step.condition == Kind::ITEM && ownsItems(step.cValue);
    case Kind::HERO_NUM:
      return HeroModel::instance()->heroHash().length() >= first;
    case Kind::HERO_POS:
      // Only says that a move is described; whether it was made is compared with the formation in
      // isMoved.
      return !step.cValue.empty();
    case Kind::LV_GIFT:
      return isLevelGiftDue(first);
    case Kind::HERO_IN_FORMATION:
      return BattleModel::instance()->getBattleHeroCount() == first;
    case Kind::ELEMENTS:
      return isPair && hasElementsLevel(first, second);
    case Kind::DESTINY:
      return DestinyModel::instance()->curDestinyId == first;
    case Kind::DESTINY_SKILL:
      return usesOwnSkill();
    case Kind::ELITE_LEVEL:
      return isPair && hasStars(DungeonModel::ins()->findElitePointVO(first), second);
    case Kind::HERO_RANK:
      return HeroUtil::heroMainRolePhase(first);
    case Kind::ATTRIBUTE:
      return isPair && playerHas(first) >= second;
    case Kind::EQUIP:
    case Kind::EQUIP_LV:
    case Kind::TREARSURE:
    case Kind::TREARSURE_LV:
      return wears(kind, first, second);
    case Kind::TREARSURE_CHIP:
      return isPair && TreasureUtil::getDisChipCount(first) == second;
    case Kind::EQUIP_REFINEATTRS:
      return isUnrefined(EquipModel::getInstance()->getEequipByMainType(first));
    case Kind::TREARSURE_REFINEATTRS:
      return ownsRefinableTreasure(first);
    case Kind::HERO_EXP_CARD:
      return HeroUtil::hasSwallowHero();
    case Kind::HERO_BAG:
      return HeroModel::instance()->getHeroCountByBaseId(first) > 0;
    case Kind::LV_UP:
      return levelUpStep() != nullptr;
    // A talk ends here too, so it never holds, even though check has just opened it.
    default:
      return false;
  }
}

/// The step names two places, from 1: the hero has left the first for the second.
bool isMoved(const GuideConfig& step, std::span<const Ref<Hero>> formation) {
  // Places count from 1 and the span from 0. A place outside the span counts as empty, so "2_5"
  // holds when index 1 is empty and index 4 has a hero.
  const auto isTaken = [&](int place) {
    return place >= 1 && place <= std::ssize(formation) && formation[place - 1];
  };
  const std::vector<int> places = splitIntegers(step.cValue);
  return places.size() == 2 && !isTaken(places[0]) && isTaken(places[1]);
}

// A step without a second value suits every level; otherwise the level must match exactly.
bool suitsLevel(const GuideConfig& step) {
  return step.cValue2.empty() || isPlayerLevel(step.cValue2);
}

bool check(int kind, const GuideConfig& step) {
  // The level comes first, so that a talk meant for another level is not opened.
  if (!suitsLevel(step)) return false;
  if (kind == Kind::CONVERSTATION_BORDER) pages::guideTalk.open();
  return isSo(kind, step);
}

}  // namespace

GuideConditionUtil& GuideConditionUtil::getIns() {
  static GuideConditionUtil conditions;
  return conditions;
}

bool GuideConditionUtil::holds(const GuideConfig& step) const {
  return check(step.condition, step);
}

// Fails without a row. For HERO_POS an empty formation only asks whether the step describes a
// move; with heroes given, the move must be made, and then the guide advances.
bool GuideConditionUtil::hanlderCondition(int condition, bool run,
                                          std::span<const Ref<Hero>> formation, int stepID) const {
  GuideMgr& guide = GuideMgr::instance();
  const auto step = stepID == 0 ? guide.currentRow() : LocalDataMgr::getCfg<GuideConfig>(stepID);
  if (!step || !check(condition, *step)) return false;
  if (condition == HERO_POS && !formation.empty()) {
    if (!isMoved(*step, formation)) return false;
    guide.nextStep();
  }
  // The lookup can be dereferenced because check has just succeeded for this kind, which means
  // that a row was found. That row is used here, not the step that was asked about.
  if (condition == LV_UP && run) handlerView(*levelUpStep());
  return true;
}

void GuideConditionUtil::setGuideStepByLv() {
  GuideMgr& guide = GuideMgr::instance();
  // Setting a step would overwrite the mark that tells that the guide was skipped.
  if (guide.isSkipped()) return;
  if (const Ref<GuideConfig> step = levelUpStep()) guide.setCurrentStep(step->id);
}

void GuideConditionUtil::handlerView(const GuideConfig& levelUp) {
  GuideMgr& guide = GuideMgr::instance();
  const bool toMap = levelUp.cView == "LevelView2";
  // Any other view name leaves the current step as it is and only tries to show it.
  if (!toMap && levelUp.cView != "Homepage") return guide.starGuide();
  guide.closeGuide();
  // The step is set before the scene opens, so that a view registering itself on the way already
  // meets the new one.
  guide.setCurrentStep(levelUp.nextID);
  toMap ? pages::campaignMap.visit() : OpenPageUtil::openMainScene();
}

}  // namespace game
