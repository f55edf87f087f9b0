/*
 * Ties the campaign's tables to their row types and picks a stage's values by difficulty. Normal
 * and elite stages share many columns, which are described once in a template and added to each
 * table's own columns. The registration has to run before rows of these types can be read by their
 * field names.
 */
#include "game/state/campaign/CampaignConfigs.h"

namespace game {

namespace {

// `T` is the concrete row type, because a description belongs to one table. The members named
// through it are inherited from `StageConfig`, so a column added here reaches both stage tables.
template <class T>
void describeStage(Description<T>& stage) {
  stage.field("id", &T::id)
      .field("name", &T::name)
      .field("icon", &T::icon)
      .field("troopIds", &T::troopIds)
      .field("background", &T::background)
      .field("costEnergy", &T::costEnergy)
      .field("dailyAmount", &T::dailyAmount)
      .field("dropId", &T::dropId)
      .field("ratio1", &T::ratio1)
      .field("ratio2", &T::ratio2)
      .field("ratio3", &T::ratio3)
      .field("silver1", &T::silver1)
      .field("silver2", &T::silver2)
      .field("silver3", &T::silver3)
      .field("lingqi1", &T::lingqi1)
      .field("lingqi2", &T::lingqi2)
      .field("lingqi3", &T::lingqi3);
}

}  // namespace

// A mode outside 1 to 3 gives 0, which for a ratio means that the difficulty is not offered. With
// ratios 50, 30 and 0, mode 2 gives 30 and mode 3 gives 0.
int StageConfig::pick(int mode, int easy, int normal, int hard) {
  if (mode == DungeonMode::EASY) return easy;
  if (mode == DungeonMode::NORMAL) return normal;
  return mode == DungeonMode::HARD ? hard : 0;
}

void registerCampaignConfigs() {
  describe<DungeonConfig>("com.dat.lo.DungeonConfig")
      .field("id", &DungeonConfig::id)
      .field("name", &DungeonConfig::name)
      .field("screen", &DungeonConfig::screen)
      .field("openLevel", &DungeonConfig::openLevel)
      .field("background", &DungeonConfig::background)
      .field("extraAmount", &DungeonConfig::extraAmount)
      .field("extraReward", &DungeonConfig::extraReward)
      .field("reward1", &DungeonConfig::reward1)
      .field("reward2", &DungeonConfig::reward2)
      .field("reward3", &DungeonConfig::reward3)
      .field("enterShowID", &DungeonConfig::enterShowID)
      .field("dropReward", &DungeonConfig::dropReward);
  // The chain describes the columns that normal stages have alone, and its result goes on to
  // `describeStage`, which adds the shared ones to the same description.
  describeStage(describe<PointConfig>("com.dat.lo.PointConfig")
                    .field("dungeonId", &PointConfig::dungeonId)
                    .field("type", &PointConfig::type)
                    .field("clsName", &PointConfig::clsName)
                    .field("position", &PointConfig::position)
                    .field("points", &PointConfig::points));
  // Built like the normal stages: own columns first, shared ones after.
  describeStage(describe<EliteDungeonConfig>("com.dat.lo.EliteDungeonConfig")
                    .field("screen", &EliteDungeonConfig::screen)
                    .field("pointId", &EliteDungeonConfig::pointId)
                    .field("firstDropId", &EliteDungeonConfig::firstDropId));
  describe<DungeonScreenConfig>("com.dat.lo.DungeonScreenConfig")
      .field("id", &DungeonScreenConfig::id)
      .field("name", &DungeonScreenConfig::name)
      .field("clsName", &DungeonScreenConfig::clsName)
      .field("position", &DungeonScreenConfig::position)
      .field("points", &DungeonScreenConfig::points);
  describe<StarSwopConfig>("com.dat.lo.StarSwopConfig")
      .field("id", &StarSwopConfig::id)
      .field("goods", &StarSwopConfig::goods)
      .field("costStar", &StarSwopConfig::costStar)
      .field("dailyAmount", &StarSwopConfig::dailyAmount)
      .field("totalAmount", &StarSwopConfig::totalAmount);
  describe<TroopConfig>("com.dat.lo.TroopConfig")
      .field("id", &TroopConfig::id)
      .field("monsterIds", &TroopConfig::monsterIds)
      .field("name", &TroopConfig::name)
      .field("level", &TroopConfig::level)
      .field("scale", &TroopConfig::scale);
}

}  // namespace game
