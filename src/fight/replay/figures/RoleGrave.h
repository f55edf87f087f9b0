#pragma once

#include "fight/replay/figures/RoleBase.h"
#include "ui/players/SequenceAnt.h"

namespace fight {

/// Rises where a fighter fell, and stays.
class RoleGrave final : public RoleBase {
 public:
  RoleGrave();
  void play();
  void revert();
  void destroy() override;

 private:
  void rest();

  const Ref<SequenceAnt> _ant = make<SequenceAnt>();
};

}  // namespace fight
