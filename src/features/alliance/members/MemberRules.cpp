/*
 * Decides the order of the member list and what a player may do about another member, using only
 * the arguments, without looking into the model.
 */
#include "features/alliance/members/MemberRules.h"

namespace features::alliance {

AllianceModel::Members inListOrder(AllianceModel::Members members, double ownId) {
  const auto isOther = [ownId](const Ref<AllianceMemberVO>& each) {
    return each->playerId != ownId;
  };
  // The keys count one after another: false sorts before true, which puts the player first, then
  // the title, then the logout time. Times 500, 0 and 300 become 500, 300, 0, so those online come
  // last.
  sortBy(members, isOther, &AllianceMemberVO::allianceTitle,
         descending(&AllianceMemberVO::logoutTime));
  return members;
}

std::vector<MemberAction> actionsOn(int title, int ownTitle) {
  using enum MemberAction;
  using Title = AllianceTitleType;
  // Tested before the unknown own title, so the leader can be contacted even then.
  if (title == Title::LEADER) return {Friend, Chat};
  if (ownTitle == Title::NONE) return {};
  if (ownTitle == Title::LEADER && title == Title::VICE)
    return {Friend, Chat, RemoveVice, HandOver, Expel};
  if (ownTitle == Title::LEADER) return {Friend, Chat, AppointVice, Expel};
  if (ownTitle == Title::VICE && title == Title::NORMAL) return {Friend, Chat, Expel};
  // Left for plain members, and for a vice leader facing another one.
  return {Friend, Chat};
}

}  // namespace features::alliance
