#pragma once

#include "features/alliance/finder/AllianceListView.h"
#include "features/alliance/pages/BaseAlliancePage.h"

namespace features::alliance {

/// The list of alliances for a member of one, who can only look.
class AllianceOtherPage : public BaseAlliancePage {
 public:
  AllianceOtherPage() : BaseAlliancePage("Alliance.OtherAlliancePanel") {}
  void updateData(const Topics& typeStack) override;

 private:
  void build() override;

  std::optional<AllianceListView> _alliances;
};

}  // namespace features::alliance
