#pragma once

#include "game/widgets/lists/ListRow.h"
#include "records/Alliance.h"

namespace features::alliance {

/// A member of the list. Every row but the player's own leads to the member's card.
class AllianceMemberListComp : public ListRow<Ref<AllianceMemberVO>> {
 public:
  AllianceMemberListComp() : ListRow("Alliance.MemberListComp") {}

 private:
  void build() override;
  void show(const Ref<AllianceMemberVO>& member) override;
  void showPresence(double logoutTime);
  void openCard();
};

}  // namespace features::alliance
