/*
 * Sets the parts of a row's skin that show the state of a reward or a place.
 */
#include "game/widgets/lists/RowParts.h"

namespace game {
namespace {

constexpr int FrameWithoutMedal = 4;

}  // namespace

void showClaim(const Skin& row, Skin::Path button, Skin::Path stamp, bool isDue, bool isClaimed) {
  row.button(button)->setEnabled(isDue);
  row.show(button, !isClaimed);
  row.show(stamp, isClaimed);
}

int medalFrame(int place) {
  // Place 2 gives frame 2, while 9 as well as 0 or less give frame 4.
  return place >= 1 ? std::min(place, FrameWithoutMedal) : FrameWithoutMedal;
}

void showPlace(const Skin& row, Skin::Path medal, Skin::Path number, int place) {
  row.part(medal)->gotoAndStop(medalFrame(place));
  row.text(number)->setText(place >= FrameWithoutMedal ? std::to_string(place) : "");
}

}  // namespace game
