#pragma once

#include "game/widgets/lists/ListRow.h"
#include "records/Alliance.h"

namespace features::alliance {

/// An applicant, to be admitted or refused.
class AuditListRender : public ListRow<Ref<ApplyInfoVO>> {
 public:
  AuditListRender() : ListRow("Alliance.AllianceAuditListComp") {}

 private:
  void build() override;
  void show(const Ref<ApplyInfoVO>& apply) override;
  void decide(bool agree);
};

}  // namespace features::alliance
