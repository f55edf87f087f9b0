#pragma once

#include "fight/replay/attacks/AttackPlayer.h"
#include "records/FightReport.h"

namespace fight {

/// A shot flies at each target, and its whole hit lands when it arrives.
class FlyAtkPlayer : public AttackPlayer {
 protected:
  FlyAtkPlayer(Callback<> callback, bool effectRotate)
      : AttackPlayer(std::move(callback)), _effectRotate(effectRotate) {}

 private:
  void present() override;
  void arrive(std::size_t index);
  void strike(const SkillDamageInfo& hit);

  const bool _effectRotate;
};

/// Its shots point the way that they fly.
class DirectFlyPlayer final : public FlyAtkPlayer {
 public:
  explicit DirectFlyPlayer(Callback<> callback) : FlyAtkPlayer(std::move(callback), true) {}
};

/// Its shots stay as they are drawn.
class NondirectFlyPlayer final : public FlyAtkPlayer {
 public:
  explicit NondirectFlyPlayer(Callback<> callback) : FlyAtkPlayer(std::move(callback), false) {}
};

}  // namespace fight
