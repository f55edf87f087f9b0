#pragma once

#include "game/state/goods/GoodsTypes.h"
#include "game/widgets/goods/DefaultImg.h"

namespace game {

/// The full figure of a hero, who stands on the card's origin.
class HeroCard : public DefaultImg {
 public:
  static constexpr double SCALE_SMALL = 0.5, SCALE_MIDDLE = 0.75, SCALE_BIG = 1;
  /// Where a figure lies at full size.
  static constexpr Rect FIGURE{-177, -400, 354, 420};

  explicit HeroCard(int type = HeroCardType::HERO_CARD_SMALL, bool autoSmooth = true);

  /// By the `img` of the hero's row.
  void update(int img);
  void setDefaultBmp(const std::string& defaultClass = "common.defaultRoleBmp",
                     int offsetX = FIGURE.x, int offsetY = FIGURE.y) {
    DefaultImg::setDefaultBmp(defaultClass, offsetX, offsetY);
  }

  double scale() const { return scaleX(); }
  void setScale(double scale);
  void reSetScale();

  bool autoSmoothing;  ///< whether it is smoothed just when it is scaled

 private:
  const int _type;
};

/// As large as fits into a placeholder, on the middle of its foot; asking again gives the same one.
Ref<HeroCard> heroCardIn(const Skin& skin, Skin::Path path);

}  // namespace game
