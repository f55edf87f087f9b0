#pragma once

#include "features/campaign/chapter/SelectLevelComp.h"
#include "features/campaign/map/LevelPointMC.h"
#include "game/guide/IGuide.h"

namespace features::campaign {

/// The reached stages of a chapter and the paths between them. It plays the opening of a new one.
class LevelPointView : public View, public IGuide {
 public:
  void update(const DungeonInfo& chapter);
  /// What the picture is to be centred on; empty for its upper left corner.
  Rect getCurrentNewPoint() const;

  Ref<Node> switchFun(const std::string& key, const std::string& compValue) override;
  void destroy() override;

 private:
  static constexpr int ARROW_BELOW_LEVEL = 30;

  void clear();
  void placeTile(const Ref<PointInfo>& stage);
  void placePath(const PointInfo& stage);
  void markNewest();
  void pointAt(const SelectLevelComp& tile);

  void playMovie(const Ref<SelectLevelComp>& tile);
  void popIn(const Ref<SelectLevelComp>& tile);
  void endMovie();

  int _dungeonId = 0;
  Ref<View> _layer;  // all that an update has made
  HashMap<int, Ref<SelectLevelComp>> _tiles;
  HashMap<int, PathDots> _paths;  // from each stage to the next
  Ref<SelectLevelComp> _newest;
  Ref<View> _marks;  // the fight marker and the arrow
  Ref<PathMovie> _movie;
};

}  // namespace features::campaign
