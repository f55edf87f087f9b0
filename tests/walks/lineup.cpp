/*
 * Names openers for windows about the lineup, other players' lineups and the fight records. The
 * lineup samples work on the current player's heroes, so they need a lineup, while the others pass
 * fixed values.
 */
#include "game/state/Pages.h"
#include "game/state/goods/lineup/BattleModel.h"
#include "game/state/goods/rules/BattleUtil.h"
#include "game/state/goods/rules/EquipDressUtil.h"
#include "game/state/history/RecordModel.h"
#include "support/walking/Samples.h"

namespace {

using namespace game;

// Throws when the first place is empty, so its callers can use the result without a null check.
Ref<Hero> lineupLeader() {
  const Ref<Hero> leader = BattleModel::instance()->getBattleHeroByIndex(0);
  if (!leader) throw walking::Failure("nobody stands in this player's lineup");
  return leader;
}

void pickSecondHero() {
  // Both fields are set before the view opens, and they keep these values afterwards.
  BattleModel::instance()->battleSelectOpenType = 1;
  BattleModel::instance()->battleSelectIndex = 1;
  BattleUtil::openSelectHeroView(NAN);
}

void changeLeadersWeapon() {
  BattleUtil::openChangeEquipView(lineupLeader(), 1, {});
}

void showUnchangedPieces() {
  pages::StrengthenedPieces pieces;
  // Pairs each piece with itself, so both sides of the result are the same. A leader without
  // equipment gives an empty list.
  for (const auto& piece : EquipDressUtil::getHeroEquipsByHeroId(lineupLeader()->id))
    pieces.emplace_back(piece, piece);
  pages::strengthResult.open(pieces);
}

const walking::Samples lineupSamples{
    {"heroPicker", pickSecondHero},
    {"changeEquip", changeLeadersWeapon},
    {"strengthResult", showUnchangedPieces},
    {"otherLineup", [] { pages::otherLineup.open({2, "剑心"}); }},
    {"robotLineup", [] { pages::otherLineup.open({3, "江湖散人", "", 1}); }},
    {"arenaRecords", [] { pages::arenaRecords.open(RecordInfoType::ARENA); }},
    {"plunderRecords", [] { pages::plunderRecords.open(RecordInfoType::ROB_TREASURE); }},
    {"escortRecords", [] { pages::escortRecords.open(RecordInfoType::ESCORT); }},
    {"servantRecords", [] { pages::servantRecords.open(RecordInfoType::UNDER_TOWN); }},
};

}  // namespace
