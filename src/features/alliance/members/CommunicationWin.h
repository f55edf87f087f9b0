#pragma once

#include "features/alliance/members/MemberRules.h"
#include "game/widgets/frames/BaseEquipAlertWin.h"

namespace features::alliance {

/// A member's card: a stack of what the player may do about that member.
class CommunicationWin : public BaseEquipAlertWin {
 public:
  /// Of somebody who has left meanwhile it only tells that.
  static void open(double playerId);

  explicit CommunicationWin(Ref<AllianceMemberVO> member);

 private:
  std::vector<MemberAction> actions() const;
  void stackButtons();
  void act(MemberAction action);
  void befriend();
  void askToAppoint(int title);
  void appoint(int title);
  void askToExpel();

  const Ref<AllianceMemberVO> _member;
};

}  // namespace features::alliance
