#pragma once

#include "features/alliance/members/AuditView.h"
#include "features/alliance/pages/BaseAlliancePage.h"
#include "game/widgets/inputs/TabBar.h"

namespace features::alliance {

/// The members and, for those who may decide them, the applications. Here the player can quit.
class AllianceMemberPage : public BaseAlliancePage {
 public:
  enum : int { MEMBER, AUDIT };

  AllianceMemberPage() : BaseAlliancePage("Alliance.MemberPanel") {}
  void updateData(const Topics& typeStack) override;

 private:
  void build() override;
  void buildTabs();
  void showTab(int tab);
  void showMembers();
  static bool mayAudit();
  static void askToQuit();

  Ref<TabBar> _tabs;
  Ref<VList> _members;
  Ref<AuditView> _audit;  ///< from the first look at it
};

}  // namespace features::alliance
