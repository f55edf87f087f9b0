#pragma once

#include "game/widgets/lists/ListRow.h"
#include "records/Alliance.h"

namespace features::alliance {

/// A member who is held as a servant, and the way to fight the master.
class AllianceSaveRender : public ListRow<Ref<AllianceServantVO>> {
 public:
  AllianceSaveRender() : ListRow("Alliance.AllianceSaveRender") {}

 private:
  void build() override;
  void show(const Ref<AllianceServantVO>& servant) override;
  void attack();
};

}  // namespace features::alliance
