/*
 * Measures how far the player has come on the items of the power check. One constant table ties an
 * item's id to the command that brings its data, to a function that measures it and, where the
 * value is a sum, to a function that counts what was summed. Result, loading state and scale are
 * read from the same row of that table. A result asked for too early is `NOT_LOADED`, so the
 * caller has to ask again once the data has come. Which items are open depends on the player's
 * level alone.
 */
#include "game/state/goods/rules/DetectCapacityUtil.h"

#include "data/types/DetectCapacityType.h"
#include "data/types/HabitType.h"
#include "game/state/Pages.h"
#include "game/state/alliance/AllianceUtil.h"
#include "game/state/destiny/DestinyModel.h"
#include "game/state/goods/rules/EquipDressUtil.h"
#include "game/state/goods/rules/HeroBattleUtil.h"
#include "game/state/goods/rules/Lookups.h"
#include "game/state/goods/rules/TreasureDressUtil.h"
#include "game/state/player/HabitMgr.h"
#include "game/state/rules/OpenLevelUtil.h"
#include "net/commands/AllianceCmd.h"
#include "net/commands/DestinyCmd.h"
#include "net/commands/EquipCmd.h"
#include "net/commands/HeroCmd.h"
#include "net/commands/MuhonCmd.h"
#include "net/commands/TreasureCmd.h"

namespace game {

using namespace lookups;

namespace {

namespace measures {

int destiny() {
  return DestinyModel::instance()->curDestinyId;
}
bool hasAlliance() {
  return AllianceModel::instance()->hasAlliance;
}
// The altar is only asked about inside an alliance; outside one the result is a plain 0.
int altarSkills() {
  return hasAlliance() ? AllianceUtil::getLearnedAltarSkillLevel() : 0;
}
int mainCardRank() {
  return field(HeroModel::instance()->getMainRoleCard(), &Hero::ranks);
}
int heroCount() {
  return BattleModel::instance()->getBattleHeroCount();
}
int soulCount() {
  return std::ssize(MuhonModel::instance()->getBattleHeroMuhons());
}
int soulQuality() {
  return MuhonModel::instance()->getBattleHeroMuhonsTotalQuality();
}
int soulLevels() {
  return MuhonModel::instance()->getBattleHeroMuhonsTotalLevel();
}

}  // namespace measures

// One row of the table. `scale` stays null where the value is not a sum over heroes or pieces, and
// `getBestResultScale` then answers 1.
struct CheckItem {
  int id;
  int cmd;  // brings what it measures
  int (*value)();
  int (*scale)() = nullptr;

  // Three items do not go by the state of their command alone. The destiny counts as loaded once
  // its id is above 0, the main card's rank once the card exists. Without an alliance the altar
  // skills are known to be 0, so they count as loaded and no request goes out for them.
  bool isLoaded() const {
    if (id == DetectCapacityType::PLAYER_DESTINY) return value() > 0;
    if (id == DetectCapacityType::PLAYER_PHASE) return !!HeroModel::instance()->getMainRoleCard();
    if (id == DetectCapacityType::PLAYER_ALLIANCE_SKILL && !measures::hasAlliance()) return true;
    return CmdReqMgr::instance().cmdReqState(cmd);
  }
};

// Null for an id that has no row, which both callers have to check.
const CheckItem* findCheckItem(int id) {
  using namespace measures;
  using Id = DetectCapacityType;
  using Lineup = HeroBattleUtil;
  using Pieces = EquipDressUtil;
  using Worn = TreasureDressUtil;
  constexpr int HeroList = HeroCmd::LIST_HEROS, EquipList = EquipCmd::LIST_USER_EQUIP_BAG,
                TreasureList = TreasureCmd::LIST_TREASURE, SoulList = MuhonCmd::LIST_MUHON;
  constexpr auto PieceCount = Pieces::getHeroEquipsTotalCount;
  constexpr auto TreasureCount = Worn::getHeroTreasuresCount;
  // Static, because a pointer into the array is handed out and has to outlive the call. The counts
  // serve twice: as the value of a dress item and as the scale of the sums beside it. Eight worn
  // pieces of level 20 give `EQUIP_STRENGTH` a value of 160 and a scale of 8.
  static constexpr CheckItem Items[] = {
      {Id::PLAYER_DESTINY, DestinyCmd::LOAD_DESTINY_INFO, destiny},
      {Id::PLAYER_ALLIANCE_SKILL, AllianceCmd::LOAD_MAGIC_ALTAR_INFO, altarSkills},
      {Id::PLAYER_PHASE, HeroList, mainCardRank},
      {Id::HERO_STRENGTH, HeroList, Lineup::getBattleHerosStrength, heroCount},
      {Id::HERO_PHASE, HeroList, Lineup::getBattleHerosPhase, heroCount},
      {Id::HERO_ELEMENTS, HeroList, Lineup::getBattleHerosElementsLevel, heroCount},
      {Id::EQUIP_DRESS, EquipList, PieceCount},
      {Id::EQUIP_QUALITY, EquipList, Pieces::getHeroEquipsTotalQuality, PieceCount},
      {Id::EQUIP_STRENGTH, EquipList, Pieces::getHeroEquipsTotalLevel, PieceCount},
      {Id::EQUIP_REFINE, EquipList, Pieces::getHeroEquipsTotalRefine, PieceCount},
      {Id::EQUIP_PHASE, EquipList, Pieces::getHeroEquipsTotalPhase, PieceCount},
      {Id::TREASURE_DRESS, TreasureList, TreasureCount},
      {Id::TREASURE_QUALITY, TreasureList, Worn::getHeroTreasuresQuality, TreasureCount},
      {Id::TREASURE_STRENGTH, TreasureList, Worn::getHeroTreasuresStrength, TreasureCount},
      {Id::TREASURE_REFINE, TreasureList, Worn::getHeroTreasuresRefine, TreasureCount},
      {Id::MUHON_DRESS, SoulList, soulCount},
      {Id::MUHON_QUALITY, SoulList, soulQuality, soulCount},
      {Id::MUHON_STRENGTH, SoulList, soulLevels, soulCount},
  };
  const CheckItem* found = std::ranges::find(Items, id, &CheckItem::id);
  return found == std::end(Items) ? nullptr : found;
}

// Year, month and day are compared together, so the same day of another month does not match. The
// offset is asked for the very time that is converted, as two times may have different ones.
auto deviceDay(double time) {
  const ServerDate date = Mobile::fixTimezone(time + Mobile::getLocalJetlag(time));
  return std::tuple(date.year, date.month, date.date);
}

}  // namespace

std::vector<int> DetectCapacityUtil::needDetectId() {
  std::vector<int> ids;
  for (const Ref<DetectCapacityDescConfig>& item : rows<DetectCapacityDescConfig>()) {
    if (OpenLevelUtil::isOpen(playerLevel(), item->openLevel)) ids.push_back(item->id);
  }
  std::ranges::sort(ids);
  return ids;
}

// An unknown id gives 0 and not `NOT_LOADED`, since no list would ever bring its value. A request
// leaves only when the data is missing, and even then this call returns `NOT_LOADED`.
int DetectCapacityUtil::getDetectResultById(int id, bool sendCmd, bool showLoading) {
  const CheckItem* item = findCheckItem(id);
  if (!item) return 0;
  if (item->isLoaded()) return item->value();
  if (sendCmd) Managers::sockets().send(item->cmd, nullptr, {}, showLoading);
  return NOT_LOADED;
}

// Can be 0, for instance while no equipment is worn, so a caller must not divide by it unchecked.
int DetectCapacityUtil::getBestResultScale(int detectId) {
  const CheckItem* item = findCheckItem(detectId);
  return item && item->scale ? item->scale() : 1;
}

bool DetectCapacityUtil::isCheckToday() {
  const Value last = HabitMgr::instance().getHabitById(HabitType::DETECT_LAST_TIME);
  // A time that was never stored, or is no finite number, counts as not checked and must not reach
  // the calendar.
  if (last.isNone() || !std::isfinite(last.number())) return false;
  return deviceDay(last.number()) == deviceDay(Managers::maintimes().time());
}

void DetectCapacityUtil::openDetectView(bool detect) {
  Managers::windows().closeAllWindow();  // also those that a lost fight had hidden
  pages::powerCheck.visit(detect);
}

}  // namespace game
