#pragma once

#include "game/widgets/lists/ListRow.h"
#include "records/Alliance.h"

namespace features::alliance {

/// An event of the log. One whose text the tables lack shows only its time.
class AllianceEventRender : public ListRow<Ref<AllianceRecord>> {
 public:
  AllianceEventRender() : ListRow("Alliance.AllianceEventComp") {}

 private:
  void show(const Ref<AllianceRecord>& event) override;
};

}  // namespace features::alliance
