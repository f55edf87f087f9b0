#pragma once

#include "game/Words.h"

namespace features::alliance {

/// What the names of a board's fields begin with; the place and "TF" follow.
struct DonationColumns {
  std::string place, name, contribution;
};
/// Fills so many rows of a skin with the day's first donors, and empties those that are left.
void showDonors(const Skin& skin, const DonationColumns& columns, int rows);

/// Counts down in a skin's "cdTF" to the end of each day, for as long as the skin is shown.
void countDownDays(const Skin& skin);

}  // namespace features::alliance
