#pragma once

#include "fight/replay/figures/FightRole.h"

namespace fight {

/// A role falls, and a grave takes its place. Any number may fall at once.
class DeathAnt final : public Counted {
 public:
  void start(const Ref<FightRole>& dieRole);
  void clear();

 private:
  void bury(const Weak<FightRole>& fallen);

  Roles _dying;
};

}  // namespace fight
