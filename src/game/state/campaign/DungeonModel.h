#pragma once

#include "game/state/campaign/CampaignConfigs.h"
#include "records/Campaign.h"

namespace game {

/// Where the list of elite stages was left.
class LevelEliteListWinData {
 public:
  /// Another building begins at the top.
  void updateBaseID(int baseID) {
    if (std::exchange(_baseID, baseID) != baseID) _posY = 0;
  }
  void updatePosY(double posY) { _posY = posY; }
  int getBaseID() const { return _baseID; }
  double getPosY() const { return _posY; }

 private:
  int _baseID = 0;
  double _posY = 0;
};

/// The player's progress in the campaign. After a first win it opens what follows by itself, as the
/// server does.
class DungeonModel : public Model {
 public:
  using Stages = std::vector<Ref<PointInfo>>;
  static constexpr int NO_MOVIE = -1;
  static constexpr int FIRST_DUNGEON = 2;  ///< chapter 1 is the prologue, and never kept

  static Ref<DungeonModel> ins();

  /// Nothing until the server has told it. Its list of elite stages is completed when it is set.
  const Ref<PlayerDungeon>& playerDungeonVO() const { return _playerDungeonVO; }
  void setPlayerDungeonVO(Ref<PlayerDungeon> player);
  void setAtkCoolTime(double time);
  bool isCooling() const;  ///< no stage can be swept yet
  /// The server's day has ended: nothing is used up any more.
  void nextDay();

  // Chapters
  /// A chapter that is held takes the new values and stays the same record.
  void updateDungeonInfo(const std::vector<Ref<DungeonInfo>>& chapters);
  /// All that are reached, the newest first.
  std::vector<Ref<DungeonInfo>> getDungeonInfoArr() const;
  Ref<DungeonInfo> getDungeonInfoVoByBaseID(int id) const { return _dungeonInfoHash.getValue(id); }

  // Stages
  /// Stores a chapter's stages, with the one that can be fought next. One that is held takes the
  /// new values and stays the same record.
  void updatePointInfo(int dungeonId, Stages stages, bool send = true);
  std::vector<int> loadedChapters() const { return _pointInfoHash.keys(); }
  /// The stages that are reached, in their order; nothing until they are loaded.
  std::optional<Stages> getPointInfoArrByBaseID(int dungeonId) const;
  Ref<PointInfo> getPointInfoByBaseID(int pointId) const;
  void checkOutNormalDungeon(const Ref<PointInfo>& stage, int mode);
  void resetPointAtkTimes(const Ref<PointInfo>& stage);
  void updatePointReference(int pointId, Ref<PointReferenceVO> reference);

  // Elite stages
  Ref<ElitePointInfo> findElitePointVO(int eliteId) const;
  Ref<ElitePointInfo> getNewestElitePointVO() const;
  void checkOutEliteDungeon(int eliteId, int mode);
  int getEliteInfoAtks(int eliteId) const { return _levelEliteData.getValue(eliteId); }
  void updateEliteInfoAtksTimes(int eliteId, int count);
  int getEliteStarGiftValue(int offerId) const { return _eliteStarGiftHash.getValue(offerId); }
  void updateEliteStarGiftHash(int offerId, int count);

  void updateReceiveStarRewards() { updateData({UpdateType::UPDATE_RECEIVE_STAR_REWARDS}); }
  void updateDungeonAtkTimes() { updateData({UpdateType::UPDATE_DUNGEON_ATK_TIMES}); }
  void updateLoadDungeonInfo() { updateData({UpdateType::UPDATE_LOAD_DUNGEON_INFO}); }
  void updateEliteStar() { updateData({UpdateType::UPDATE_LEVEL_ELITE_STAR}); }

  // What has just opened; the screen that plays the opening takes the mark away
  int pointsMovieID = NO_MOVIE;
  int buildingLevelMovieID = NO_MOVIE;
  int buildingEliteMovieID = NO_MOVIE;
  int passDungeonID = 0;  ///< the chapter just passed

  int atkPointID = 0;         ///< the normal stage attacked last
  int buyChallengeTimes = 0;  ///< today's purchases of attacks, over all stages
  /// Opens the where-to-get window again that was closed for a fight.
  Callback<> levelQuickGuideCallBackFun;
  HashMap<int, bool> openSpecialID;  ///< chapters whose featured star box has been looked at
  LevelEliteListWinData levelEliteListWinData;

  void destroy() override;

 private:
  void completeEliteStages();
  void addEliteStage(int eliteId, int starLevel);
  void keepRecord(Ref<PointInfo>& stage) const;
  void openStageAfter(const PointConfig& won);
  void openChapterAfter(int passedId, int nextId);

  HashMap<int, Ref<DungeonInfo>> _dungeonInfoHash;
  OrderedMap<int, Stages> _pointInfoHash;
  Ref<PlayerDungeon> _playerDungeonVO;
  HashMap<int, int> _levelEliteData, _eliteStarGiftHash;
};

}  // namespace game
