/*
 * Holds the campaign's progress as the server tells it and moves it on locally after a win. Normal
 * stages lie in one list a chapter, sorted by id, while elite stages stay inside the player's
 * record. The check-out methods raise the stars and, on a first win, add the stage or chapter that
 * follows and leave a movie id for what opened. Chapters and normal stages that are already held
 * are overwritten in place, so references kept elsewhere see the new values.
 */
#include "game/state/campaign/DungeonModel.h"

#include "core/utilities/Split.h"

namespace game {
namespace {

// A fresh record with nothing but its id set.
template <class Progress>
Ref<Progress> untouched(int id) {
  auto made = make<Progress>();
  made->baseID = id;
  return made;
}

template <class Progress>
Ref<Progress> progressOf(const std::vector<Ref<Progress>>& all, int id) {
  auto found = std::ranges::find(all, id, &Progress::baseID);
  return found == all.end() ? nullptr : *found;
}

/// The stage that a chapter's list lacks although it can be fought; nothing when there is none.
Ref<PointConfig> stageToOpen(int dungeonId, const DungeonModel::Stages& reached) {
  // Expects the list sorted by id, because the last entry is taken for the furthest stage.
  if (reached.empty()) {
    auto rows = LocalDataMgr::getAlikeCfg<PointConfig>(dungeonId, "dungeonId");
    return rows.empty() ? nullptr : std::ranges::min(rows, {}, &PointConfig::id);
  }
  // A last stage without a star is itself the one to fight, so nothing more opens.
  if (reached.back()->starLevel < 1) return nullptr;
  auto next = LocalDataMgr::getCfg<PointConfig>(reached.back()->baseID + 1);
  // Ids run on across chapters, so after a chapter's last stage the next row belongs to another
  // chapter and is refused.
  return next && next->dungeonId == dungeonId ? next : nullptr;
}

}  // namespace

Ref<DungeonModel> DungeonModel::ins() {
  return Managers::models().getInstance<DungeonModel>();
}

void DungeonModel::setPlayerDungeonVO(Ref<PlayerDungeon> player) {
  _playerDungeonVO = std::move(player);
  if (!_playerDungeonVO) return;
  // Each entry is an elite stage's id and the count that `getEliteInfoAtks` returns for it.
  for (const auto& entry : splitEntries(_playerDungeonVO->eliteAttacksInfo, 2)) {
    _levelEliteData.put(entry[0], entry[1]);
  }
  completeEliteStages();
}

/// The server lists only some of the won stages, and not the next one.
void DungeonModel::completeEliteStages() {
  auto& stages = _playerDungeonVO->elitePointInfos;
  // Null entries have to go first, since the sort and the lookups read `baseID` through each
  // reference.
  std::erase(stages, nullptr);
  if (stages.empty()) return addEliteStage(1, 0);
  sortBy(stages, &ElitePointInfo::baseID);
  const int highest = stages.back()->baseID;
  if (LocalDataMgr::getCfg<EliteDungeonConfig>(highest + 1)) addEliteStage(highest + 1, 0);
  // A gap below the highest stage is taken for a stage won with all three stars. If the server
  // lists 2 and 5, stages 4, 3 and 1 are added with 3 stars, and 2 keeps its own.
  for (int id = highest - 1; id >= 1; --id) {
    if (LocalDataMgr::getCfg<EliteDungeonConfig>(id)) addEliteStage(id, DungeonMode::HARD);
  }
}

void DungeonModel::addEliteStage(int eliteId, int starLevel) {
  if (findElitePointVO(eliteId)) return;
  auto stage = untouched<ElitePointInfo>(eliteId);
  stage->starLevel = starLevel;
  _playerDungeonVO->elitePointInfos.push_back(stage);
}

void DungeonModel::setAtkCoolTime(double time) {
  if (_playerDungeonVO) _playerDungeonVO->autoCoolTime = time;
  updateData({UpdateType::UPDATE_CLEAR_BATCH_ATTACK_COOLTIME});
}

bool DungeonModel::isCooling() const {
  // The cooldown is stored as the moment it ends, so it runs out by itself and nothing has to
  // clear it.
  return _playerDungeonVO && _playerDungeonVO->autoCoolTime > Managers::maintimes().time();
}

void DungeonModel::nextDay() {
  for (const Stages& stages : _pointInfoHash.values()) {
    for (const auto& stage : stages) stage->acttackTimes = 0;
  }
  buyChallengeTimes = 0;
  _levelEliteData.clear();
  if (_playerDungeonVO) _playerDungeonVO->eliteAttacks = _playerDungeonVO->vipBuyEliteAmount = 0;
  for (int offerId : _eliteStarGiftHash.keys()) {
    const auto offer = LocalDataMgr::getCfg<StarSwopConfig>(offerId);
    // Offers limited for good keep their count. Daily ones start again, and so do those whose row
    // is missing.
    if (!offer || offer->totalAmount == 0) _eliteStarGiftHash.remove(offerId);
  }
  updateData({UpdateType::UPDATE_BUY_POINT_AMOUNT, UpdateType::UPDATE_BUY_ELITE_POINT_AMOUNT,
              UpdateType::UPDATE_LOAD_SWOP_INFO});
}

void DungeonModel::updateDungeonInfo(const std::vector<Ref<DungeonInfo>>& chapters) {
  for (const auto& chapter : chapters) {
    if (const auto held = getDungeonInfoVoByBaseID(chapter->baseID))
      *held = *chapter;
    else
      _dungeonInfoHash.put(chapter->baseID, chapter);
  }
  // Chapter 1 may be among the chapters given, and is taken out again after the loop.
  _dungeonInfoHash.remove(FIRST_DUNGEON - 1);
}

std::vector<Ref<DungeonInfo>> DungeonModel::getDungeonInfoArr() const {
  auto chapters = _dungeonInfoHash.values();
  sortBy(chapters, descending(&DungeonInfo::baseID));
  return chapters;
}

void DungeonModel::updatePointInfo(int dungeonId, Stages stages, bool send) {
  // Sorting comes first because `stageToOpen` looks at the last entry. The stage it adds has a
  // higher id than the rest, so the list stays sorted.
  sortBy(stages, &PointInfo::baseID);
  if (auto next = stageToOpen(dungeonId, stages)) stages.push_back(untouched<PointInfo>(next->id));
  // Taken by reference, because `keepRecord` may replace the entry with the record already held.
  for (Ref<PointInfo>& stage : stages) keepRecord(stage);
  // An empty list is not stored, so the chapter still counts as not loaded.
  if (!stages.empty()) _pointInfoHash.put(dungeonId, std::move(stages));
  if (send) updateData({UpdateType::UPDATE_LOAD_POINT_INFO});
}

void DungeonModel::keepRecord(Ref<PointInfo>& stage) const {
  const Ref<PointInfo> held = getPointInfoByBaseID(stage->baseID);
  if (!held) return;
  // References also arrive separately, through `updatePointReference`. One that is held is carried
  // over here, or the copy below would wipe it.
  if (!stage->referenceInfo) stage->referenceInfo = held->referenceInfo;
  *held = *stage;
  stage = held;
}

std::optional<DungeonModel::Stages> DungeonModel::getPointInfoArrByBaseID(int dungeonId) const {
  const Stages* stages = _pointInfoHash.find(dungeonId);
  return stages ? std::optional(*stages) : std::nullopt;
}

Ref<PointInfo> DungeonModel::getPointInfoByBaseID(int pointId) const {
  auto row = LocalDataMgr::getCfg<PointConfig>(pointId);
  const Stages* stages = row ? _pointInfoHash.find(row->dungeonId) : nullptr;
  return stages ? progressOf(*stages, pointId) : nullptr;
}

void DungeonModel::checkOutNormalDungeon(const Ref<PointInfo>& stage, int mode) {
  auto row = stage ? LocalDataMgr::getCfg<PointConfig>(stage->baseID) : nullptr;
  // Winning again at a difficulty already passed changes nothing.
  if (!row || stage->starLevel >= mode) return;
  // A win adds one star to the chapter: a stage going from 1 star to 2 takes a chapter from 14 to
  // 15.
  if (auto chapter = getDungeonInfoVoByBaseID(row->dungeonId)) ++chapter->starLevel;
  stage->starLevel = mode;
  // Mode 1 gets past the check above only from 0 stars, so this is the first win.
  if (mode == DungeonMode::EASY) openStageAfter(*row);
}

void DungeonModel::openStageAfter(const PointConfig& won) {
  auto next = LocalDataMgr::getCfg<PointConfig>(won.id + 1);
  if (!next) return;
  if (next->dungeonId != won.dungeonId) return openChapterAfter(won.dungeonId, next->dungeonId);
  Stages* stages = _pointInfoHash.find(won.dungeonId);
  // If the chapter's stages are not loaded, nothing is added here; `updatePointInfo` adds the open
  // stage when they arrive.
  if (!stages || progressOf(*stages, next->id)) return;
  stages->push_back(untouched<PointInfo>(next->id));
  pointsMovieID = next->id;
}

void DungeonModel::openChapterAfter(int passedId, int nextId) {
  // A chapter already held was opened before, so no marks are set for it again.
  if (getDungeonInfoVoByBaseID(nextId)) return;
  passDungeonID = passedId;
  auto passed = LocalDataMgr::getCfg<DungeonConfig>(passedId);
  auto next = LocalDataMgr::getCfg<DungeonConfig>(nextId);
  if (!next) return;
  // Chapters under the same building follow each other without a building movie.
  if (passed && passed->screen != next->screen) buildingLevelMovieID = next->screen;
  updateDungeonInfo({untouched<DungeonInfo>(nextId)});
}

void DungeonModel::resetPointAtkTimes(const Ref<PointInfo>& stage) {
  stage->acttackTimes = 0;
  updateData({UpdateType::UPDATE_BUY_POINT_AMOUNT});
}

void DungeonModel::updatePointReference(int pointId, Ref<PointReferenceVO> reference) {
  // The update is sent even when the stage is not held and the reference is dropped.
  if (auto stage = getPointInfoByBaseID(pointId)) stage->referenceInfo = std::move(reference);
  updateData({UpdateType::UPDATE_GET_POINT_REFERENCE});
}

Ref<ElitePointInfo> DungeonModel::findElitePointVO(int eliteId) const {
  return _playerDungeonVO ? progressOf(_playerDungeonVO->elitePointInfos, eliteId) : nullptr;
}

Ref<ElitePointInfo> DungeonModel::getNewestElitePointVO() const {
  if (!_playerDungeonVO || _playerDungeonVO->elitePointInfos.empty()) return nullptr;
  // `addEliteStage` appends, so the list can read 2, 5, 6, 4, 3, 1 after it is completed. The sort
  // reorders the list in the player's record itself.
  sortBy(_playerDungeonVO->elitePointInfos, &ElitePointInfo::baseID);
  return _playerDungeonVO->elitePointInfos.back();
}

void DungeonModel::checkOutEliteDungeon(int eliteId, int mode) {
  auto stage = findElitePointVO(eliteId);
  if (!stage || stage->starLevel >= mode) return;
  stage->starLevel = mode;
  // The player's record exists here, since the stage was found in it.
  ++_playerDungeonVO->eliteStars;
  if (mode != DungeonMode::EASY || !LocalDataMgr::getCfg<EliteDungeonConfig>(eliteId + 1)) return;

  addEliteStage(eliteId + 1, 0);
  const int newestId = getNewestElitePointVO()->baseID;
  auto newest = LocalDataMgr::getCfg<EliteDungeonConfig>(newestId);
  auto before = LocalDataMgr::getCfg<EliteDungeonConfig>(newestId - 1);
  // The mark is set only when the newest stage lies under another building than the stage before
  // it.
  if (newest && before && newest->screen != before->screen) buildingEliteMovieID = newest->screen;
}

void DungeonModel::updateEliteInfoAtksTimes(int eliteId, int count) {
  // `count` replaces the stored number and is not added to it.
  _levelEliteData.put(eliteId, count);
  updateData({UpdateType::UPDATE_BUY_ELITE_POINT_AMOUNT});
}

void DungeonModel::updateEliteStarGiftHash(int offerId, int count) {
  _eliteStarGiftHash.put(offerId, count);
  updateData({UpdateType::UPDATE_LOAD_SWOP_INFO});
}

void DungeonModel::destroy() {
  _dungeonInfoHash.clear();
  _pointInfoHash.clear();
  _levelEliteData.clear();
  _eliteStarGiftHash.clear();
  _playerDungeonVO = nullptr;
  passDungeonID = buyChallengeTimes = 0;
  pointsMovieID = buildingLevelMovieID = buildingEliteMovieID = NO_MOVIE;
  levelQuickGuideCallBackFun = nullptr;
}

}  // namespace game
