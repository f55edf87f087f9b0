/*
 * Builds a row of star pairs and lights them from the left. init adds missing pairs, gives them
 * the pictures of a quality and job and puts them out; setAnger shows as many stars as asked.
 */
#include "fight/replay/figures/AngerBar.h"

#include "fight/replay/FightGlobals.h"
#include "fight/replay/effects/FightLinksDepot.h"

namespace fight {

void AngerBar::init(int quality, int job, int fullAngers) {
  _fullAnger = fullAngers;
  while (std::ssize(_stars) < fullAngers) addStar();
  for (const auto& [trough, star] : _stars) {
    trough->setBitmapData(FightLinksDepotVar->getAngerTrough(quality, job));
    star->setBitmapData(FightLinksDepotVar->getAngerStar(job));
  }
  setAnger(0);
}

void AngerBar::addStar() {
  constexpr double Spacing = 28;
  const AngerStar added;
  for (const Ref<Picture>& picture : {added.trough, added.star}) {
    // Uses the count before the push: the first pair stands at 0, the second at 28.
    picture->setX(Spacing * _stars.size());
    addChild(picture);
  }
  _stars.push_back(added);
}

void AngerBar::setAnger(int anger) {
  _anger = anger;
  for (int index = 0; index < std::ssize(_stars); ++index)
    _stars[index].star->setVisible(index < anger);
}

}  // namespace fight
