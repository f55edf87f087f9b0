#pragma once

#include "core/time/SimpleTimer.h"

namespace core {

/// An animation: it draws its next frame whenever a timeline tells it to.
class IAnt {
 public:
  virtual ~IAnt() = default;
  virtual void frameHandler() = 0;
};

class ITimeline {
 public:
  virtual ~ITimeline() = default;
  virtual void start() = 0;
  virtual void stop() = 0;
  virtual bool contains(const Ref<IAnt>& animation) const = 0;
  virtual void add(const Ref<IAnt>& animation) = 0;
  virtual void remove(const Ref<IAnt>& animation) = 0;
  virtual void clear() = 0;
};

/// Steps its animations at a rate of its own, whatever the display's is. After a late frame all of
/// them catch up, frame by frame.
class Timeline : public runtime::Counted, public ITimeline, public IDestroy {
 public:
  explicit Timeline(int fps = 30) : _fps(fps) {}

  int numAnimate() const { return _queue.size(); }
  bool running() const { return Managers::timers().contains(_tick); }
  int fps() const { return _fps; }
  /// A running timeline changes its pace at once.
  void setFps(int fps);

  void start() override { Managers::timers().add(_tick, period()); }
  void stop() override { Managers::timers().remove(_tick); }
  bool contains(const Ref<IAnt>& animation) const override;
  void add(const Ref<IAnt>& animation) override;
  void remove(const Ref<IAnt>& animation) override;
  /// Stops and forgets every animation.
  void clear() override;
  void destroy() override { clear(); }

 private:
  double period() const;  // ms
  void tick(int periods);

  const SimpleTimer::Call _tick{this, &Timeline::tick};
  int _fps;
  WalkedList<Ref<IAnt>> _queue;
};

}  // namespace core
