#pragma once

#include "game/Words.h"

namespace game {

/// The small picture of an attribute, as beside a price.
class IconItem : public SimpleImg {
 public:
  IconItem() { setSmoothing(true); }
  void update(int key);
};

/// The picture of any goods, stretched to 30 × 30 from its origin on.
class SmallItemImg : public SimpleImg {
 public:
  static constexpr int WIDTH = 30, HEIGHT = 30;

  explicit SmallItemImg(bool smoothing = true);
  void updateImg(int type, int baseId);

  double width() const override { return WIDTH * scaleX(); }
  double height() const override { return HEIGHT * scaleY(); }

 protected:
  void updateData(const Ref<ImgData>& imgData) override;
};

}  // namespace game
