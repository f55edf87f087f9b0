/*
 * Fills a chapter's star bar: the counts, the progress, the reward boxes and the featured hero's
 * picture. The constructor remembers where the skin put the boxes, and showProgress may move them
 * according to the chapter's star total. The glow and the hero's picture take their place from a
 * box as it stands at that moment, so showProgress has to run before showBoxes and showFeatured.
 */
#include "features/campaign/chapter/StarBoxBar.h"

#include "features/campaign/CampaignParts.h"
#include "game/widgets/Touches.h"
#include "game/widgets/bars/ProcessBar.h"

namespace features::campaign {

StarBoxBar::StarBoxBar(Skin skin, const Callback<int>& boxTapped) : _skin(std::move(skin)) {
  for (int number = 1; number <= StarBox::COUNT; ++number) {
    _skin.part(nameOf(number))->setTouchChildren(false);
    _skin.onTap(nameOf(number), [boxTapped, number] { boxTapped(number); });
    // Kept before any move, so that a chapter without places of its own gets the skin's layout
    // back after another one has shifted the boxes.
    _skinPlaces[number - 1] = box(number)->x();
  }
  letTouchesThrough(*_skin.image("special"));
}

Ref<Node> StarBoxBar::box(int number) const {
  return _skin.find<Node>(nameOf(number));
}

void StarBoxBar::showStars(const DungeonInfo& chapter) {
  _skin.text("current")->setText(std::to_string(chapter.starLevel));
  _skin.text("total")->setText(std::to_string(DungeonUtil::calDungeonStarNum(chapter.baseID)));
}

void StarBoxBar::showProgress(const DungeonInfo& chapter) {
  static const std::map<int, std::vector<double>> PlacesByTotal{
      {10, {290.8}}, {20, {130, 290}}, {30, {92, 223, 354}}};
  const int total = DungeonUtil::calDungeonStarNum(chapter.baseID);
  auto places = _skinPlaces;
  // Overwrites only as many places as the total lists: 20 stars put box 1 at 130 and box 2 at 290,
  // and later boxes keep their skin places.
  if (PlacesByTotal.contains(total)) std::ranges::copy(PlacesByTotal.at(total), places.begin());
  for (int number = 1; number <= StarBox::COUNT; ++number) box(number)->setX(places[number - 1]);
  barIn(_skin, "processBar")->jumpTo(chapter.starLevel, total);
}

void StarBoxBar::showBoxes(const DungeonInfo& chapter) {
  for (int number = 1; number <= StarBox::COUNT; ++number) {
    const auto reward = StarBox::of(chapter.baseID, number);
    const Skin part = _skin.in(nameOf(number));
    Look look = LOCKED;
    if (reward) {
      // Taken is tested before reached, so a box that is both shows as taken and gets no glow.
      look = reward->isTaken(chapter) ? TAKEN : reward->isReached(chapter) ? REACHED : LOCKED;
      part.text("num")->setText(std::to_string(reward->stars));
    }
    part.root()->setVisible(reward.has_value());
    part.part("box")->gotoAndStop(look);
    showGlow(number, look == REACHED);
  }
}

void StarBoxBar::showGlow(int number, bool glows) {
  Ref<EAnt>& glow = _glows[number - 1];
  // The old glow goes in either case, so repeated calls do not stack glows on one box.
  discard(glow);
  if (!glows) return;
  const Rect place = _skin.area(nameOf(number));
  glow = loopEffect(*_skin.root(), CampaignEffect::BOX_GLOW,
                    {place.x + place.width / 2, place.y + place.height / 2});
  // Takes over the box's index, which leaves the glow behind the box instead of over it.
  _skin.root()->setChildIndex(glow.get(), _skin.root()->indexOf(box(number).get()));
}

Ref<Node> StarBoxBar::showFeatured(const DungeonInfo& chapter) {
  const auto hero = FeaturedHero::of(chapter.baseID);
  const Ref<Node> heroBox = hero ? box(hero->box) : nullptr;
  const Ref<FittedImg> picture = _skin.image("special");
  picture->setSource(heroBox ? "resource/img/cardicon/" + std::to_string(hero->img) + ".img" : "");
  if (heroBox) picture->setX(heroBox->x());
  return heroBox;
}

}  // namespace features::campaign
