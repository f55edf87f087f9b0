#pragma once

#include "fight/replay/closeups/CloseupAbs.h"
#include "fight/replay/effects/BitWord.h"

namespace fight {

/// The sum of what a skill did to several targets. Nobody waits for it.
class AllDmgCloseup final : public CloseupAbs {
 public:
  AllDmgCloseup();
  void start(std::int64_t allDamage);

 private:
  const Ref<BitWord> _dmgWord = make<BitWord>();
};

}  // namespace fight
