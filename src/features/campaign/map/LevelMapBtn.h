#pragma once

#include "data/types/ConstantType.h"
#include "game/state/campaign/DungeonUtil.h"

namespace features::campaign {

/// A building of the normal world map, with the stars of its chapters under it.
class LevelMapBtn : public Button {
 public:
  explicit LevelMapBtn(Ref<DungeonScreenConfig> row) : _row(std::move(row)) {}
  void onMade();

  void setEnabled(bool enabled) override;
  // Those of the building alone
  double width() const override { return _size.width; }
  double height() const override { return _size.height; }

 protected:
  virtual LevelScreenStarData initScreenStarData(int screenId) const;
  /// Marks what waits in an open building.
  virtual void handlerAnt(const LevelScreenStarData& stars);

  const Ref<View> _decor = make<View>();

 private:
  void showStars(const LevelScreenStarData& stars);

  const Ref<DungeonScreenConfig> _row;
  Rect _size;
  Ref<Node> _picture, _starRow;
};

class LevelEliteMapBtn : public LevelMapBtn {
 public:
  using LevelMapBtn::LevelMapBtn;

 protected:
  LevelScreenStarData initScreenStarData(int screenId) const override;
  void handlerAnt(const LevelScreenStarData& stars) override;
};

}  // namespace features::campaign
