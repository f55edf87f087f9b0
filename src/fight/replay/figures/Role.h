#pragma once

#include "data/tables/Configs.h"
#include "fight/replay/figures/RoleBase.h"
#include "fight/replay/figures/RolePieces.h"

namespace fight {

/// A hero's card, centred on its origin. Whoever shows one has loaded `RolePathUtil::roleCard4URL`;
/// the plates always are.
class Role : public RoleBase {
 public:
  Role();

  const Ref<RoleConfig>& config() const { return _config; }
  /// Without a row it shows nothing.
  virtual void update(const Ref<RoleConfig>& config);
  void clear();
  void destroy() override;

 protected:
  virtual void layout();

  const Ref<Plate> _plate = make<Plate>();
  const Ref<Card> _card = make<Card>();

 private:
  Ref<RoleConfig> _config;
};

}  // namespace fight
