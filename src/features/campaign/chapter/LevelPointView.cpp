/*
 * Draws a chapter's stages as tiles with dotted paths between them, and marks the newest stage.
 * Each update throws the old layer away and builds a new one from DungeonModel. If the model names
 * a stage for a movie, the path to it lights up, its tile pops in, and endMovie then brings back
 * the marks and the guide's pointer.
 */
#include "features/campaign/chapter/LevelPointView.h"

#include "features/campaign/CampaignParts.h"
#include "features/campaign/CampaignRules.h"
#include "game/state/player/UserModel.h"
#include "game/state/story/DialogueMgr.h"

namespace features::campaign {

namespace {

void hideGuidePointer(bool hidden) {
  if (const auto overlay = pages::guideOverlay.view().as<IGuideOverlay>())
    overlay->guideVis(hidden);
}

}  // namespace

void LevelPointView::update(const DungeonInfo& chapter) {
  clear();
  _dungeonId = chapter.baseID;
  addChild(_layer = make<View>());
  const auto stages =
      DungeonModel::ins()->getPointInfoArrByBaseID(_dungeonId).value_or(DungeonModel::Stages());
  for (const auto& stage : stages) placeTile(stage);
  initView();
  // The order matters: the marks need the newest tile, and a movie started by placePath needs both
  // tiles and marks.
  if (_newest && !CampaignRules::isPassed(_dungeonId)) markNewest();
  for (const auto& stage : stages) placePath(*stage);
  DialogueMgr::instance().checkTrrigger(
      {.triggerType = DialogueTriggerType::TRIGGER_FIGHT_COMPLETE, .dungeonId = _dungeonId});
}

void LevelPointView::clear() {
  // Ends the movie while the marks still exist, and brings the guide's pointer back.
  endMovie();
  discard(_layer);
  _tiles.clear();
  _paths.clear();
  _newest = nullptr;
  _marks = nullptr;
}

void LevelPointView::placeTile(const Ref<PointInfo>& stage) {
  const auto row = LocalDataMgr::getCfg<PointConfig>(stage->baseID);
  if (!row) return;
  const Point place = placeOf(row->position);
  // Each tile replaces the one before, so the last stage in the list with a config row counts as
  // the newest.
  _newest = make<SelectLevelComp>(stage, row);
  _newest->setPosition(place.x, place.y);
  _layer->addChild(_newest);
  _tiles.put(row->id, _newest);
}

void LevelPointView::placePath(const PointInfo& stage) {
  const auto row = LocalDataMgr::getCfg<PointConfig>(stage.baseID);
  if (!row) return;
  if (stage.starLevel > 0) {
    const PathDots dots = LevelPointMovieUtil::getPoints(row->points);
    // Index 0 puts the dots beneath the tiles. A stage with stars owns the path to the next stage,
    // so the list must bring it before the stage the movie opens.
    for (const auto& dot : dots) _layer->addChildAt(dot, 0);
    _paths.put(row->id, dots);
  } else if (row->id == DungeonModel::ins()->pointsMovieID) {
    playMovie(_tiles.getValue(row->id));
  }
}

void LevelPointView::markNewest() {
  constexpr int GuideArrow = 11;
  _layer->addChild(_marks = make<View>());
  loopEffect(*_marks, CampaignEffect::FIGHT_MARKER, {0, _newest->height()});
  // A player of level 29 gets the arrow as well, one of level 30 only the fight marker.
  if (playerLevel() < ARROW_BELOW_LEVEL) {
    loopEffect(*_marks, GuideArrow, {}, "feature");
  }
  pointAt(*_newest);
}

void LevelPointView::pointAt(const SelectLevelComp& tile) {
  constexpr double Drop = 25;
  // Centres the marks across the tile, a little below its top: a tile at (100, 200) that is 60
  // wide puts them at (130, 225).
  _marks->setPosition(tile.x() + tile.width() / 2, tile.y() + Drop);
}

void LevelPointView::playMovie(const Ref<SelectLevelComp>& tile) {
  constexpr int DotTween = 18;
  // Cleared at the start so that another update does not play the movie again.
  DungeonModel::ins()->pointsMovieID = DungeonModel::NO_MOVIE;
  hideGuidePointer(true);
  tile->setTouchable(false);
  tile->setAlpha(0);
  if (_marks) {
    pointAt(*tile);
    _marks->setVisible(false);
  }
  // Paths are stored under the stage they start from, so the one leading to stage 8 is found under
  // 7.
  const PathDots dots = _paths.getValue(tile->getVo()->baseID - 1);
  for (const auto& dot : dots) dot->setVisible(false);
  _movie = make<PathMovie>();
  _movie->lightDots(dots, DotTween, {this, &LevelPointView::popIn, tile});
}

void LevelPointView::popIn(const Ref<SelectLevelComp>& tile) {
  constexpr int TileTween = 19;
  tile->setTouchable(true);
  _movie->popIn(tile, TileTween, {this, &LevelPointView::endMovie});
}

/// Also when it is cut short: the guide's pointer must not stay hidden.
void LevelPointView::endMovie() {
  if (!_movie) return;
  // The member is emptied before the movie is destroyed, so a further call returns at once.
  std::exchange(_movie, nullptr)->destroy();
  hideGuidePointer(false);
  if (_marks) _marks->setVisible(true);
}

Rect LevelPointView::getCurrentNewPoint() const {
  // A passed chapter is centred on the stage last attacked. If that stage has no tile here, the
  // result is an empty rectangle.
  const Ref<SelectLevelComp> tile = CampaignRules::isPassed(_dungeonId)
                                        ? _tiles.getValue(DungeonModel::ins()->atkPointID)
                                        : _newest;
  return tile ? Rect{tile->x(), tile->y(), tile->width(), tile->height()} : Rect{};
}

Ref<Node> LevelPointView::switchFun(const std::string& key, const std::string& compValue) {
  return key == "levelComp" ? _tiles.getValue(Value(compValue).integer()) : nullptr;
}

void LevelPointView::destroy() {
  // Needed before the base class ends the view, as a running movie would leave the guide's pointer
  // hidden.
  clear();
  View::destroy();
}

}  // namespace features::campaign
