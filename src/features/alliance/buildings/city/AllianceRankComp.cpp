/*
 * Shows the leading donors, the rewards of their places and the player's own rank. Rewards and
 * ranks come from different data: rewards are written at once and again when the main info or the
 * member list changes, while the donors wait for the rank list that the constructor asks for.
 */
#include "features/alliance/buildings/city/AllianceRankComp.h"

#include "core/utilities/Split.h"
#include "features/alliance/buildings/BuildingRules.h"
#include "features/alliance/buildings/city/AllianceRankWin.h"
#include "features/alliance/buildings/city/DonationBoard.h"
#include "game/state/Answer.h"
#include "net/commands/AllianceCmd.h"

namespace features::alliance {

AllianceRankComp::AllianceRankComp() {
  constexpr int Explanation = 2573;
  _skin.label("descTF", Explanation);
  _skin.button("rankBtn", [] { Managers::windows().open<AllianceRankWin>(); });
  showRewards();
  countDownDays(_skin);
  request(AllianceCmd::GET_HALL_INFO);
}

void AllianceRankComp::updateData(const Topics& typeStack) {
  if (typeStack.containsAny(
          {UpdateType::UPDATE_ALLIANCE_MAIN_INFO, UpdateType::UPDATE_ALLIANCE_MEMBER_LIST}))
    showRewards();
  // Donors and the player's own place both come from the rank list, so other topics end here.
  if (!typeStack.contains(UpdateType::UPDATE_ALLIANCE_RANK_LIST)) return;
  showDonors(_skin, {"rank", "name", "contribute"}, PLACES);
  showOwnPlace();
}

void AllianceRankComp::showOwnPlace() {
  const Ref<AllianceModel> model = AllianceModel::instance();
  // Nothing when the player has no place; the notRanked mark then shows and the three fields are
  // emptied.
  const Ref<DonateRankVO> own = model->getSelfRankInfo();
  _skin.show("notRanked", !own);
  _skin.text("myRankTF")->setText(own ? std::to_string(model->getSelfRank()) + "." : "");
  _skin.text("myNameTF")->setText(own ? own->name : "");
  _skin.text("myContributeTF")->setText(own ? std::to_string(own->contribution) : "");
}

void AllianceRankComp::showRewards() {
  const Ref<AllianceBuildConfig> city = mainCityRow();
  if (!city) return;
  std::vector<int> perMember = splitIntegers(city->donateReward);
  // Brings the list to exactly PLACES numbers, so the loop below cannot read past its end; places
  // that the table leaves out count as 0.
  perMember.resize(PLACES);
  const int members = AllianceModel::instance()->getMemberCount();
  // The table gives an amount per member: 20 with 30 members shows 600. That is why a change in
  // the member list calls for new rewards.
  for (int i = 0; i < PLACES; ++i)
    _skin.text("reward" + std::to_string(i + 1) + "TF")
        ->setText(std::to_string(perMember[i] * members));
}

}  // namespace features::alliance
