#pragma once

#include "core/Contracts.h"

namespace ui {

/// One running tween, as the registry sees it.
class IAnimation : public core::IDestroy {
 public:
  virtual void launch() = 0;  ///< ends at once when there is nothing to do
  virtual void stop() = 0;    ///< no more steps; the display stays as it is
};

/// Base of all kinds of tweens. A kind reads how its display stands when it is made, changes it
/// step by step, and leaves it in its end state however it ends: also when it is stopped on the
/// way, or when the display leaves the stage.
class AnimationBase : public runtime::Counted, public IAnimation {
 public:
  /// Receives the tween's number, and whether its caller is to hear of the end.
  using Ended = core::Callback<int, bool>;
  /// What the registry gives to every kind.
  struct Tween {
    int sn;
    core::Ref<runtime::Node> display;
    Ended callback = {};
  };

  void stop() override { removeHeartbeat(); }
  void destroy() override;

 protected:
  explicit AnimationBase(Tween tween);

  void listenDisplayRemove();
  void onRemovedFromStage();

  static constexpr int Interval = 32;  // ms
  void addHeartbeat(int interval = Interval);
  void removeHeartbeat();
  /// Takes the steps that have become due since the last call.
  virtual void heartbeat(int fillFrame);
  virtual void run() {}            ///< one step
  virtual void revertDisplay() {}  ///< puts the display into the end state
  void finishHandler();

  int _sn;
  core::Ref<runtime::Node> _display;  // nothing once the tween has ended
  Ended _callback;

 private:
  void end(bool callbackAble);
};

/// Base of the kinds that take a known number of equal steps, and end with the one after them.
class CountedAnimation : public AnimationBase {
 public:
  void launch() override { _maxNum == 0 ? finishHandler() : addHeartbeat(); }

 protected:
  explicit CountedAnimation(Tween tween, int maxNum = 0)
      : AnimationBase(std::move(tween)), _maxNum(maxNum) {}
  void run() override { ++_runNum > _maxNum ? finishHandler() : step(); }
  virtual void step() = 0;

  int _maxNum;

 private:
  int _runNum = 0;
};

}  // namespace ui
