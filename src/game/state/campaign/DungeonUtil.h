#pragma once

#include "game/state/Pages.h"
#include "game/state/campaign/DungeonModel.h"
#include "game/state/goods/rewards/RewardData.h"

namespace game {

/// The stars of one building of a world map.
struct LevelScreenStarData {
  int screenID = 0;
  int totalStar = 0;
  int currentStar = 0;
  bool isOpen = false;
};

/// Goes with the request for a chapter's stages. With `loaded` its answer raises no topic.
struct LoadPointInfo {
  int dungeonId;
  Callback<> loaded;
};

/// Goes with the request for a stored fight report. Stage and difficulty are for `Normal_Level`.
struct StoredReport {
  int type;  ///< of `FightReportType`
  int pointId = 0, mode = 0;
};

/// The rules of the campaign, and the ways into its screens.
struct DungeonUtil {
  // A world map is a row of strips, and is travelled from right to left
  static constexpr int WIDTH = 426;
  static constexpr int MAP_NUM = 6;
  static constexpr int MAX_WIDTH = WIDTH * MAP_NUM;
  static constexpr int MAX_SCROLLER = 200;  ///< how far it shows beyond the newest building
  static constexpr const char* NORMAL = "levelMap";
  static constexpr const char* ELITE = "eliteLevelMap";

  static constexpr int ELITE_TICKET_ID = 2016;  ///< an item: one more elite attack
  static constexpr int ELITE_TICKET_MALL_ID = 13;

  // Stars
  static int calPointStarNum(const Ref<StageConfig>& stage);
  static int calDungeonStarNum(int dungeonId);
  static int getEliteStar(int eliteId);
  static LevelScreenStarData calNormalScreenStar(int screenId);
  static LevelScreenStarData calEliteScreenStar(int screenId);
  /// Whether lists and maps mark a star box as due. They go by 10, 20 and 30 stars, whatever the
  /// chapter's row says.
  static bool dungeonBoxGetByDungeonID(int dungeonId);
  static bool dungeonBoxGetByScrrenID(int screenId);

  // The world maps
  /// The open buildings, lowest first.
  static std::vector<int> calScreenID();
  static std::vector<int> calEliteScreenID();
  /// The leftmost x that the maps show; both go by the normal campaign.
  static int getMapWidth();
  /// The pictures of the strips up to there, from the right, of the map `NORMAL` or `ELITE`.
  static std::vector<std::string> getLevelMap(const std::string& name);

  // Fights
  /// The troops of a stage's waves.
  static std::vector<int> getNpcLength(int pointId);
  static std::vector<int> getEliteNpcLength(int eliteId);
  /// Today's; never below 0.
  static int attacksLeft(const PointInfo& stage);
  static int eliteAttacksLeft();
  /// All experience that a player of that level has gathered.
  static double calExp(int level, double exp);
  /// False, and an alert, when there is no room for a hero, a piece of equipment or a treasure.
  static bool canFight();
  /// What tells why no more attacks on the stage can be bought; nothing when they can.
  static std::string obstacleToBuying(const PointInfo& stage);
  /// Asks the player, and buys. The answer finds the stage by `sent<Ref<PointInfo>>`.
  static void buyAtksTimes(const Ref<PointInfo>& stage);
  /// Offers a ticket, when neither attacks nor tickets are left.
  static void buytEliteAtksTimes(int eliteId);
  /// Attacks count toward a chapter's extra reward once it has all its stars.
  static void handlerDungeonExtraAmount(int pointId, int count);

  // Screens
  static void loadPointInfo(int dungeonId, Callback<> loaded = {});
  /// The chapter's scene, once its stages are loaded; it shows the tips as a toast.
  static void openLevelSelectView(const Ref<DungeonInfo>& chapter, const std::string& tips = "");
  static void openLevelInfoWin(const Ref<PointInfo>& stage, int pointId);
  /// Puts a stage's figure into the marker of its kind.
  static void handlerPointIconPosByType(int type, Node& figure);
  /// The goods that a victory shows as tiles; asked before the models have them.
  static Gains gainsOf(const Ref<RewardsVO>& rewards);
  /// With or without the grid of goods, as the rewards need it.
  static void openLevelBattleWin(const pages::StageResult& result);
  static void closeLevelBattleWin();
};

}  // namespace game
