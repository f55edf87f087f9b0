#pragma once

#include "core/Managers.h"
#include "core/time/Timeline.h"

namespace core {

/// The timeline that all animations of the interface share. It runs while it has any and the app is
/// in the foreground.
class AntTimeline : public Timeline, public IManager {
 public:
  static AntTimeline& instance() { return Managers::getInstance<AntTimeline>(); }

  void start() override;
  void add(const Ref<IAnt>& animation) override;
  void remove(const Ref<IAnt>& animation) override;
  void cleanup() override { clear(); }
};

}  // namespace core
