#pragma once

#include "features/campaign/map/LevelMapBtn.h"
#include "features/campaign/map/LevelPointMC.h"
#include "game/guide/IGuide.h"
#include "game/widgets/lists/MoveScroller.h"
#include "ui/players/EAnt.h"

namespace features::campaign {

/// What a map's buildings stand on. It is as wide as the whole map, whatever slices are loaded.
class LevelMapContainer : public View {
 public:
  double width() const override { return DungeonUtil::MAX_WIDTH; }
};

/// A world map: a strip that is travelled from right to left, and scrolls between its right end and
/// the fog beyond the newest building.
class LevelBaseMap : public View, public IGuide {
 public:
  /// `slices` are the strip's pictures from the right; the fog hangs from `fogTop`.
  void init(const std::vector<std::string>& slices, double fogTop);
  Ref<Node> switchFun(const std::string& key, const std::string& compValue) override;
  void destroy() override;

 protected:
  /// `overhang` is how far to the left of its slices a building may stand.
  LevelBaseMap(std::vector<int> openScreens, std::string guideKey, double overhang);

  virtual Ref<LevelMapBtn> makeBuilding(const Ref<DungeonScreenConfig>& row) const = 0;
  virtual void openList(int screenId) = 0;
  /// The model's mark of the building whose opening is due.
  virtual int& movieId() const = 0;

 private:
  bool isOpen(int screenId) const { return std::ranges::count(_openScreens, screenId) > 0; }
  double placeSlices(const std::vector<std::string>& slices);
  void placeBuildings(double stopEdge);
  void placeBuilding(const Ref<DungeonScreenConfig>& row);
  void placePath(const DungeonScreenConfig& row);
  void buildingTapped(int screenId);

  void update(double fogTop);
  void handlerNewestJZ(const LevelMapBtn& newest);
  void handlerFog(Point at);
  void fadeFogIn();

  void playMovie(int screenId);
  void pathLit();
  void movieEnded();

  const std::vector<int> _openScreens;
  const std::string _guideKey;
  const double _overhang;

  const Ref<HMoveScroller> _scroller = make<HMoveScroller>();
  const Ref<LevelMapContainer> _strip = make<LevelMapContainer>();
  const Ref<View> _ground = make<View>();  // slices and paths
  HashMap<int, Ref<LevelMapBtn>> _buildings;
  HashMap<int, PathDots> _paths;  // from each building to the next
  double _leftmostOpen = DungeonUtil::MAX_WIDTH;
  Ref<EAnt> _marker, _fog;

  const Ref<PathMovie> _movie = make<PathMovie>();
  Ref<LevelMapBtn> _opening;  // while its movie plays
};

class LevelMap : public LevelBaseMap {
 public:
  LevelMap() : LevelBaseMap(DungeonUtil::calScreenID(), "LevelMapComp", 0) {}

 protected:
  Ref<LevelMapBtn> makeBuilding(const Ref<DungeonScreenConfig>& row) const override;
  void openList(int screenId) override;
  int& movieId() const override { return DungeonModel::ins()->buildingLevelMovieID; }
};

class LevelEliteMap : public LevelBaseMap {
 public:
  LevelEliteMap()
      : LevelBaseMap(DungeonUtil::calEliteScreenID(), "levelEliteMapComp", DungeonUtil::WIDTH) {}

 protected:
  Ref<LevelMapBtn> makeBuilding(const Ref<DungeonScreenConfig>& row) const override;
  void openList(int screenId) override;
  int& movieId() const override { return DungeonModel::ins()->buildingEliteMovieID; }
};

}  // namespace features::campaign
