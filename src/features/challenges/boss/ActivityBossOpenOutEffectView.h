#pragma once

#include "features/challenges/boss/ActivityBossRankView.h"

namespace features::challenges {

/// The drawer that holds the live ranking. It follows the finger, and every release lets it slide
/// all the way to its other end.
class ActivityBossOpenOutEffectView : public Counted, public IDestroy {
 public:
  ActivityBossOpenOutEffectView(Container& container, Ref<Clip> handle);

  void destroy() override;

 private:
  static constexpr double MOVE_SPEED = 50;

  bool isOpen() const { return !_handle->visible(); }
  void pressed();
  void moved(Event& event);
  void released();
  void slide();
  void moveTo(double x);
  void settle(bool open);

  const Ref<Clip> _handle;
  const double _closedX = _handle->x(), _openX = _closedX - ActivityBossRankView::panelWidth;
  const Ref<ActivityBossRankView> _ranking = make<ActivityBossRankView>();
  std::optional<double> _grip;  // the handle's x less the pointer's, from the first move on
};

}  // namespace features::challenges
