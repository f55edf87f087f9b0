/*
 * Fills a board of donors and runs its countdown for whichever skin it is given, so that boards
 * with different field names and row counts can share both.
 */
#include "features/alliance/buildings/city/DonationBoard.h"

#include "features/alliance/buildings/BuildingTexts.h"
#include "game/state/alliance/AllianceUtil.h"
#include "game/widgets/SkinParts.h"

namespace features::alliance {

namespace {

// Ties a countdown to the life of its owner: it starts when made, and destroy stops it.
class DayCountdown : public Counted, public IDestroy {
 public:
  explicit DayCountdown(Ref<EmfontTF> field) : _field(std::move(field)) { start(); }
  void destroy() override { _countdown.stop(); }

 private:
  void start() {
    constexpr int ClosesIn = 2505;
    // Names itself as the handler for the end, so when the time runs out it reads the new
    // remaining time and counts again.
    _countdown.start(AllianceUtil::getRankCountDownTime(), timeLeftIn(_field, ClosesIn),
                     {this, &DayCountdown::start});
  }

  const Ref<EmfontTF> _field;
  Countdown _countdown;
};

}  // namespace

void showDonors(const Skin& skin, const DonationColumns& columns, int rows) {
  const AllianceModel::Ranks donors = AllianceModel::instance()->rankList();
  for (int i = 0; i < rows; ++i) {
    // Rows beyond the end of the list get no donor and are emptied, which also removes names left
    // from a longer list.
    const Ref<DonateRankVO> donor = i < std::ssize(donors) ? donors[i] : nullptr;
    // For the first row, ending is "1TF", so a column "rank" leads to the field "rank1TF".
    const std::string place = std::to_string(i + 1), ending = place + "TF";
    skin.text(columns.place + ending)->setText(donor ? place + "." : "");
    skin.text(columns.name + ending)->setText(donor ? donor->name : "");
    skin.text(columns.contribution + ending)
        ->setText(donor ? std::to_string(donor->contribution) : "");
  }
}

void countDownDays(const Skin& skin) {
  keepWith(skin, make<DayCountdown>(skin.text("cdTF")));
}

}  // namespace features::alliance
