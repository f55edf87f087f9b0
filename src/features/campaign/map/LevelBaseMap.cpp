/*
 * Builds a scrolling world map and plays the opening of a new building on it. init lays the
 * picture slices from the right edge leftwards, stands buildings and paths on them, hands the
 * strip to the scroller, and then sets the scroll limit, marker and fog. An opening disables its
 * building and hides the marker until movieEnded restores both. The subclasses choose the button
 * class, the list that a tap opens and the model's movie mark.
 */
#include "features/campaign/map/LevelBaseMap.h"

#include "features/campaign/CampaignParts.h"
#include "features/campaign/stages/LevelListWin.h"
#include "game/guide/GuideMgr.h"
#include "game/widgets/frames/Backdrop.h"
#include "ui/tween/AnimationMgr.h"

namespace features::campaign {

LevelBaseMap::LevelBaseMap(std::vector<int> openScreens, std::string guideKey, double overhang)
    : _openScreens(std::move(openScreens)), _guideKey(std::move(guideKey)), _overhang(overhang) {}

void LevelBaseMap::init(const std::vector<std::string>& slices, double fogTop) {
  _strip->addChild(_ground);
  const double leftEdge = placeSlices(slices);
  placeBuildings(slices.empty() ? leftEdge : leftEdge - _overhang);

  _scroller->boundaryMoveAble = false;
  _scroller->setSize(Mobile::rootWidth(), Mobile::rootHeight());
  _scroller->setContent(_strip);
  _scroller->contentUpdate();
  addChild(_scroller);

  update(fogTop);
  initView();
}

/// Gives the left edge of the last one.
double LevelBaseMap::placeSlices(const std::vector<std::string>& slices) {
  double x = DungeonUtil::MAX_WIDTH;
  for (const std::string& path : slices) {
    auto slice = make<SimpleImg>();
    slice->setSource(path);
    // Each slice starts one WIDTH left of the one before. If MAX_WIDTH were 3000 and WIDTH 1000,
    // three slices would start at 2000, 1000 and 0.
    slice->setX(x -= DungeonUtil::WIDTH);
    _ground->addChild(slice);
  }
  // With no slices, x is still MAX_WIDTH; the minimum then leaves one WIDTH at the right end for
  // buildings.
  return std::min<double>(x, DungeonUtil::MAX_WIDTH - DungeonUtil::WIDTH);
}

void LevelBaseMap::placeBuildings(double stopEdge) {
  auto rows = LocalDataMgr::getAllCfgsByName<DungeonScreenConfig>();
  sortBy(rows, &DungeonScreenConfig::id);
  for (const auto& row : rows) {
    // Relies on places running leftwards as ids grow: the first building beyond the edge ends the
    // loop, and the rows after it are left out too.
    if (placeOf(row->position).x < stopEdge) break;
    placeBuilding(row);
    placePath(*row);
    // Has to follow placeBuilding, because playMovie looks this building up in _buildings. The
    // path it lights was stored in the previous round, under the id one lower.
    if (row->id == movieId()) playMovie(row->id);
  }
}

void LevelBaseMap::placeBuilding(const Ref<DungeonScreenConfig>& row) {
  const Point place = placeOf(row->position);
  const Ref<LevelMapBtn> building = makeBuilding(row);
  building->setPosition(place.x, place.y);
  _strip->addChild(building);
  _buildings.put(row->id, building);
  if (!isOpen(row->id)) return building->setEnabled(false);
  building->on(ClickEvent::BUTTON_CLICK, {this, &LevelBaseMap::buildingTapped, row->id});
  // Closed buildings have returned above, so they do not widen the range that can be scrolled.
  _leftmostOpen = std::min(_leftmostOpen, place.x);
}

void LevelBaseMap::placePath(const DungeonScreenConfig& row) {
  const PathDots dots = LevelPointMovieUtil::getPoints(row.points);
  for (const auto& dot : dots) {
    // The path leads to the next id, so it is lit only when that building is open; this building
    // being open is not enough.
    dot->gotoAndStop(isOpen(row.id + 1) ? LevelPointMC::LIT : LevelPointMC::DIM);
    _ground->addChild(dot);
  }
  _paths.put(row.id, dots);
}

void LevelBaseMap::buildingTapped(int screenId) {
  GuideMgr::instance().nextStep();
  openList(screenId);
}

void LevelBaseMap::update(double fogTop) {
  // Takes the further left of two edges, so the right end can still fill the screen. With a map of
  // 3000, a screen of 800 and a MAX_SCROLLER of 300, a leftmost open building at 2700 gives
  // min(2400, 2200) = 2200, and one at 1500 gives 1200.
  const double left = std::min<double>(_leftmostOpen - DungeonUtil::MAX_SCROLLER,
                                       DungeonUtil::MAX_WIDTH - Mobile::rootWidth());
  if (!_openScreens.empty()) _scroller->setLeftLimitX(left);
  _scroller->setPosition(std::max(left, 0.0));

  const auto newest = _openScreens.empty() ? nullptr : _buildings.getValue(_openScreens.back());
  if (!newest) return;
  handlerNewestJZ(*newest);
  handlerFog({left, fogTop});
}

void LevelBaseMap::handlerNewestJZ(const LevelMapBtn& newest) {
  const Point foot{newest.x() + newest.width() / 2, newest.y() + newest.height()};
  _marker = loopEffect(*_strip, CampaignEffect::FIGHT_MARKER, foot);
  // init places the buildings before it calls update, so an opening may already be running here;
  // the marker then stays hidden until movieEnded.
  _marker->setVisible(!_opening);
}

void LevelBaseMap::handlerFog(Point at) {
  _fog = loopEffect(*_strip, CampaignEffect::FOG, at);
  // Stays transparent until the effect's files are loaded and fadeFogIn is called.
  _fog->setAlpha(0);
  Managers::loaders().load(effectFiles({CampaignEffect::FOG_FILES}),
                           {this, &LevelBaseMap::fadeFogIn});
}

void LevelBaseMap::fadeFogIn() {
  Managers::animations().fadein(_fog);
}

void LevelBaseMap::playMovie(int screenId) {
  constexpr int DotTween = 20;
  // Clears the model's mark at the start, so a map built later does not play the same opening
  // again.
  movieId() = DungeonModel::NO_MOVIE;
  _opening = _buildings.getValue(screenId);
  _opening->setEnabled(false);
  const PathDots dots = _paths.getValue(screenId - 1);
  // placePath lights these dots if the building is open, so they are dimmed again before the movie
  // lights them one by one.
  for (const auto& dot : dots) dot->gotoAndStop(LevelPointMC::DIM);
  _movie->lightDots(dots, DotTween, {this, &LevelBaseMap::pathLit});
}

void LevelBaseMap::pathLit() {
  constexpr double Pause = 150;
  Managers::timers().add({this, &LevelBaseMap::movieEnded}, Pause, 1);
}

void LevelBaseMap::movieEnded() {
  std::exchange(_opening, nullptr)->setEnabled(true);
  if (_marker) _marker->setVisible(true);
}

Ref<Node> LevelBaseMap::switchFun(const std::string& key, const std::string& compValue) {
  return key == _guideKey ? _buildings.getValue(Value(compValue).integer()) : nullptr;
}

void LevelBaseMap::destroy() {
  // The fade works on _fog, so it is stopped before the strip that holds the fog is destroyed.
  if (_fog) Managers::animations().stopAnimation(AnimationType::FADEIN, _fog, false);
  _movie->destroy();
  _strip->destroy();
  View::destroy();
}

Ref<LevelMapBtn> LevelMap::makeBuilding(const Ref<DungeonScreenConfig>& row) const {
  return make<LevelMapBtn>(row);
}

void LevelMap::openList(int screenId) {
  Managers::windows().open<LevelListWin>(screenId);
}

Ref<LevelMapBtn> LevelEliteMap::makeBuilding(const Ref<DungeonScreenConfig>& row) const {
  return make<LevelEliteMapBtn>(row);
}

void LevelEliteMap::openList(int screenId) {
  DungeonModel::ins()->levelEliteListWinData.updateBaseID(0);  // it begins at the top
  pages::eliteStageList.open(screenId);
}

}  // namespace features::campaign
