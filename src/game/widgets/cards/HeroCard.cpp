/*
 * Loads the figure of a hero and keeps its smoothing in line with its scale. The scale comes from
 * the card's type at first, and from the size of a placeholder when `heroCardIn` makes the card.
 */
#include "game/widgets/cards/HeroCard.h"

#include "data/RolePathUtil.h"

namespace game {

HeroCard::HeroCard(int type, bool autoSmooth) : autoSmoothing(autoSmooth), _type(type) {
  img().setSmoothCheckParent(true);
  reSetScale();
}

void HeroCard::update(int img) {
  setSource(RolePathUtil::roleCard3URL(img));
}

void HeroCard::setScale(double scale) {
  Node::setScale(scale);
  if (autoSmoothing) setSmoothing(std::abs(scale - 1) > 0.00001);
}

void HeroCard::reSetScale() {
  constexpr std::array Scales{SCALE_SMALL, SCALE_MIDDLE, SCALE_BIG};
  // A type outside the list leaves the scale as it is.
  if (_type >= 0 && _type < std::ssize(Scales)) setScale(Scales[_type]);
}

Ref<HeroCard> heroCardIn(const Skin& skin, Skin::Path path) {
  if (Ref<HeroCard> made = skin.find<HeroCard>(path)) return made;
  const Rect place = skin.area(path), figure = HeroCard::FIGURE;
  // The tighter side decides: a place of 177 by 420 gives min(0.5, 1) = 0.5.
  const double scale = std::min(place.width / figure.width, place.height / figure.height);
  auto made = skin.widget<HeroCard>(path, HeroCardType::HERO_CARD_BIG);
  made->setScale(scale);
  // The figure reaches 20 below its origin, so at a scale of 0.5 the origin stands 10 above the
  // foot of the place.
  made->setPosition(std::round(place.x + place.width / 2),
                    std::round(place.bottom() - figure.bottom() * scale));
  return made;
}

}  // namespace game
