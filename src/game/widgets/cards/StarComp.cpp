/*
 * Keeps a row of star clips in step with a count, adding or removing them at the end and then
 * choosing a frame for each. `starsIn` puts such a row into a skin, inside a holder that is found
 * again on the next call.
 */
#include "game/widgets/cards/StarComp.h"

#include "game/widgets/SkinParts.h"

namespace game {

namespace {

constexpr const char* StarSkin = "COMP.STAR";

/// Keeps the size of a placeholder around a row whose length changes.
struct StarPlace : View {
  explicit StarPlace(Rect place) : place(place) {
    // The height alone sets the scale; the width of the row follows from the number of stars.
    stars->setScale(place.height / skinSize(StarSkin).height);
    addChild(stars);
  }

  const Rect place;
  const Ref<StarComp> stars = make<StarComp>(0, 0, 0);
};

}  // namespace

StarComp::StarComp(int starNum, int light, int gap) : _starNum(starNum), _gap(gap) {
  update(light);
}

void StarComp::update(int light, int starNum) {
  if (starNum != 0) _starNum = starNum;
  while (numChildren() > std::max(_starNum, 0)) removeChildAt(numChildren() - 1);
  for (int i = 0; i < _starNum; ++i) {
    if (i == numChildren())
      Skin(*this, StarSkin).root()->setX(i * (skinSize(StarSkin).width + _gap));
    // With `light` 3 and 5 stars, indexes 0 to 2 are lit, and 3 and 4 are grey.
    static_cast<Clip*>(childAt(i))->gotoAndStop(i < light ? LIGHT : GRAY);
  }
}

void starsIn(const Skin& skin, Skin::Path path, int light, int starNum, bool centred) {
  Ref<StarPlace> made = skin.find<StarPlace>(path);
  if (!made) made = skin.widget<StarPlace>(path, skin.area(path));
  const int count = std::max(light, starNum);
  // For a count of 0 `update` keeps the earlier stars, so hiding the row is what empties the
  // place.
  made->stars->setVisible(count > 0);
  made->stars->update(light, count);
  // After `update`, since the width depends on the number of stars.
  made->stars->setX(centred ? std::floor((made->place.width - made->stars->width()) / 2) : 0);
}

}  // namespace game
