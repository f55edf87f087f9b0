/*
 * Shows the digits of the number skins side by side, and then numbers that roll from one value to
 * another, with a row of pictures for each roll.
 */
#include "Gallery.h"
#include "game/widgets/numbers/NumberComp.h"
#include "game/widgets/numbers/RollingDoubleNumber.h"

using namespace game;

namespace {

void takeDigits(Gallery& gallery) {
  for (const char* skin :
       {"battle.potentialNumber", "battle.levelNumberItem", "NUM.YellowNum", "NUM.YellowNum2",
        "Number.Quality", "Icon.NumberRed", "activity.bossDamageNum", "arena.rankNumber",
        "common.vip.vipSmallNum", "common.vip.vipBigNum", "property.propertyAddNum",
        "property.propertySubNum", "common.detectCapatityNum"}) {
    const auto number = make<NumberComp>(skin, 640);
    number->setDigits("0123456789");
    gallery.take(skin, *number);
  }
  // Kept out of the loop because it is given only the digits 0 to 2.
  const auto medals = make<NumberComp>("arena.rankFirstThree", 640);
  medals->setDigits("012");
  gallery.take("arena.rankFirstThree", *medals);
}

void takeRoll(Gallery& gallery, int from, int to, int everyFrames) {
  gallery.newRow();
  const auto pair = gallery.put(make<RollingDoubleNumber>(from, 120));
  pair->rollToValue(to, 120);
  // Ten pictures, the first before any step: with everyFrames 3 they are of frames 0, 3, 6 and so
  // on to 27.
  for (int frame = 0; frame <= 9 * everyFrames; ++frame) {
    if (frame % everyFrames == 0) gallery.take("frame " + std::to_string(frame), *pair);
    gallery.steps.frame();
  }
  DisplayRemover::removeFromParent(pair);
}

const Exhibition numbers("numbers", [](Gallery& gallery) {
  takeDigits(gallery);
  takeRoll(gallery, 1200, 1250, 3);
  // 995 to 1003 gains a digit on the way; the last roll below runs downwards.
  takeRoll(gallery, 995, 1003, 7);
  takeRoll(gallery, 2'000'000, 123'456'789, 3);
  takeRoll(gallery, 1'200'000, 800'000, 11);
});

}  // namespace
