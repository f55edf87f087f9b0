#pragma once

#include "fight/replay/motions/FlyAnt.h"
#include "ui/players/SequenceAnt.h"

namespace fight {

/// An animation of a fight: a blow, a shot, a buff. It comes from the pool and goes back by itself.
///
///     FightEffect::at(role->place())->act(AntDataSpace::READY, id);
class FightEffect final : public SequenceAnt {
 public:
  FightEffect() { setSmoothEnable(true); }
  /// One that stands on the scene. A `turned` one is turned half a circle.
  static Ref<FightEffect> at(Point place, bool turned = false);
  void trun() { setScale(-1); }

  /// Plays once. Scripts for its frames are added with `addEnterFrameScript`.
  void act(const std::string& space, int id, Callback<> completeCallback = {});
  /// Plays until its owner gives it back.
  void circu(const std::string& space, int id);
  /// Plays until it has flown to the point, at `speed` pixels a frame.
  void fly(const std::string& space, int id, Point end, bool rotate, double speed,
           Callback<> completeCallback = {});

  void frameHandler() override;
  void revert();
  void destroy() override;

 protected:
  void setPlayState(bool state) override;

 private:
  void begin(const std::string& space, int id, bool loop);
  void finish();

  std::optional<FlyAnt> _flight;
  Callback<> _completeCallback;
};

}  // namespace fight
