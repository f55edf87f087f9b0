#pragma once

#include "game/state/alliance/AllianceConfigs.h"
#include "game/widgets/lists/ListRow.h"
#include "records/Alliance.h"

namespace features::alliance {

/// A task that waits, runs or is done.
class AllianceTaskRender : public ListRow<Ref<AllianceTaskVO>> {
 public:
  AllianceTaskRender() : ListRow("Alliance.AllianceTaskRender") {}

 private:
  void build() override;
  void show(const Ref<AllianceTaskVO>& task) override;
  void showNothing() override;
  void showConfig(const AllianceTaskConfig& config);
  void showReward(const AllianceTaskConfig& config);
  void showRunning(const AllianceTaskVO& task, const Ref<AllianceTaskConfig>& config);
  void finished();
  void start();
  void complete(bool finishNow);

  std::optional<int> _reward;     // the fund that it shows; none for a task that the table lacks
  double _startedAt = -INFINITY;  // in process time
  Countdown _countdown;
};

}  // namespace features::alliance
