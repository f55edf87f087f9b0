#pragma once

#include "core/time/Timeline.h"
#include "game/Words.h"
#include "runtime/display/Shape.h"

namespace fight {

/// Darkens the land during a team skill.
class TeamSkillModal final : public Shape, public IAnt {
 public:
  void begin();
  void end() { fadeBy(-FADE); }
  /// Takes it off the scene at once.
  void stop();
  void frameHandler() override;

 private:
  static constexpr double FADE = 0.12;  // each frame
  void fadeBy(double step);

  double _fade = 0;
};

}  // namespace fight
