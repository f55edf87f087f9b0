#pragma once

#include "game/state/campaign/DungeonUtil.h"

namespace features::campaign {

/// A stage on its chapter's picture: its enemy in the frame of its kind, its name and its stars.
class SelectLevelComp : public View {
 public:
  SelectLevelComp(Ref<PointInfo> vo, const Ref<PointConfig>& row);

  const Ref<PointInfo>& getVo() const { return _vo; }
  // Those of the frame
  double width() const override { return _size.width; }
  double height() const override { return _size.height; }

 private:
  void showFigure(const Skin& skin, const PointConfig& row);
  void open();

  const Ref<PointInfo> _vo;
  Rect _size;
};

}  // namespace features::campaign
