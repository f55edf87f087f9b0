#pragma once

#include "features/alliance/pages/BaseAlliancePage.h"
#include "game/widgets/lists/Lists.h"

namespace features::alliance {

/// The latest events of the alliance's log, asked for at every visit.
class AllianceEventPage : public BaseAlliancePage {
 public:
  AllianceEventPage() : BaseAlliancePage("Alliance.AllianceEventPanel") {}
  void updateData(const Topics& typeStack) override;

 private:
  void build() override;

  Ref<VList> _list;
};

}  // namespace features::alliance
