/*
 * Fills the rows of the where-to-get window and handles their buttons. Each update stores the id
 * that go needs later, writes title and description through show, then decides whether the source
 * is within reach and, if not, what stands in the way. Features keep a working but pale button,
 * whereas stages out of reach get a disabled one.
 */
#include "game/dialogs/QuickGuideRows.h"

#include "game/state/campaign/DungeonUtil.h"
#include "game/state/player/UserModel.h"
#include "game/state/rules/OpenLevelUtil.h"
#include "game/state/rules/OpenPageUtil.h"
#include "game/state/rules/QuickGuideUtil.h"
#include "game/state/rules/UIModelIDUtil.h"

namespace game {

namespace {

std::string opensAtLevel(int level) {
  return std::to_string(level) + "级开放";
}

template <class Config>
std::string nameOfRow(int id) {
  const Ref<Config> row = LocalDataMgr::getCfg<Config>(id);
  return row ? row->name : "";
}

int chapterOfStage(int pointId) {
  const auto stage = LocalDataMgr::getCfg<PointConfig>(pointId);
  return stage ? stage->dungeonId : 0;
}

/// Why the player cannot fight in that chapter yet.
std::string chapterObstacle(int chapterId) {
  const auto chapter = LocalDataMgr::getCfg<DungeonConfig>(chapterId);
  if (!chapter) return "";
  // The level is named before the unfinished chapter: at level 12 with openLevel 15 the text is
  // "15级开放", from level 15 on it is the chapter's name with "未通关".
  const int level = playerLevel();
  return level < chapter->openLevel ? opensAtLevel(chapter->openLevel) : chapter->name + "未通关";
}

}  // namespace

void QuickGuideRow::show(const std::string& title, const std::string& msg) {
  _skin.text("title")->setText(title);
  _skin.text("msg")->setHtmlText(msg);
  // Clears the condition of an earlier update; callers set theirs after show.
  setCondition("");
}

void QuickGuideGoComp::update(int uiId, Ref<GainConfig> entry) {
  _id = uiId;
  _entry = std::move(entry);
  const auto feature = LocalDataMgr::getCfg<UIIDConfig>(uiId);
  if (!feature) return;
  show(feature->sysName, feature->desc);
  const bool isOpen = UIModelIDUtil::isOpen(uiId);
  if (!isOpen) setCondition(opensAtLevel(UIModelIDUtil::openLevel(uiId)));
  setGoPale(!isOpen);
}

void QuickGuideGoComp::go() {
  // Closing comes first, or the view opened next would be closed with the others.
  Managers::windows().closeAllWindow();
  UIModelIDUtil::openViewById(_id, _entry);
  QuickGuideUtil::closeLevelQuickGuideWin();
}

void QuickGuideLevelComp::update(int pointId, int newestChapterId) {
  _id = pointId;
  _chapterId = chapterOfStage(pointId);
  show("普通副本", nameOfRow<PointConfig>(pointId));
  // Chapters before the newest count as reached even if their stages are not loaded; in the newest
  // one the stage itself must be known.
  const bool reached =
      _chapterId < newestChapterId || DungeonModel::ins()->getPointInfoByBaseID(pointId);
  setGoEnabled(reached);
  if (!reached) setCondition(chapterObstacle(_chapterId));
}

void QuickGuideLevelComp::go() {
  const Ref<PointInfo> stage = DungeonModel::ins()->getPointInfoByBaseID(_id);
  DungeonUtil::openLevelInfoWin(stage, _id);
  // Without the stage's data its whole chapter is requested, which is why update keeps _chapterId.
  if (!stage) DungeonUtil::loadPointInfo(_chapterId);
}

void QuickGuideLevelEliteComp::update(int eliteId, int newestEliteId) {
  _id = eliteId;
  const auto stage = LocalDataMgr::getCfg<EliteDungeonConfig>(eliteId);
  if (!stage) return setGoEnabled(false);
  show("精英副本", stage->name);

  const int chapterId = chapterOfStage(stage->pointId);
  // A chapter counts as passed once the one with the next id is known, so this relies on
  // consecutive chapter ids.
  const bool passed = !!DungeonModel::ins()->getDungeonInfoVoByBaseID(chapterId + 1);
  const bool reached = eliteId <= newestEliteId;
  setGoEnabled(passed && reached && OpenLevelUtil::isOpened(ConstantType::ELITE_OPEN_LEVEL, false));
  if (!passed) {
    setCondition(nameOfRow<DungeonConfig>(chapterId) + "副本未通关");
  } else if (!reached) {
    // Names the elite stage just before this one: for id 8 with 6 as the newest, that is stage 7.
    setCondition(nameOfRow<EliteDungeonConfig>(eliteId - 1) + "精英副本未通关");
  }
}

void QuickGuideLevelEliteComp::go() {
  OpenPageUtil::openInFront(pages::eliteStage, _id);
}

}  // namespace game
