#pragma once

#include "game/state/alliance/AllianceUtil.h"
#include "game/widgets/lists/ListRow.h"

namespace features::alliance {

/// A level of the main city whose gold the leader claims once.
class AllianceTargetRender : public ListRow<AllianceWelfareTarget> {
 public:
  AllianceTargetRender() : ListRow("Alliance.AllianceTargetComp") {}

 private:
  void build() override;
  void show(const AllianceWelfareTarget& target) override;
  void claim();
  int gold() const;
};

/// The target beyond all levels. It is never claimed, but opens the pot of welfare gold.
class AllianceFinalTargetRender : public View {
 public:
  void updateInfo();

 private:
  const Skin _skin{*this, "Alliance.FinalTarget"};
};

}  // namespace features::alliance
