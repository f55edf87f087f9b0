#pragma once

#include "core/Contracts.h"
#include "runtime/display/Container.h"

namespace ui {

/// The way in which a progress bar fills.
struct ArrowType {
  static constexpr int LEFT_RIGHT = 1;
  static constexpr int RIGHT_LEFT = 2;
  static constexpr int TOP_BOTTOM = 3;
  static constexpr int BOTTOM_TOP = 4;
};

/// Shows a fraction by how much of a bar's picture can be seen over its background. The upright
/// kinds empty instead: they show the whole bar at 0 and nothing at 1.
class ProgressBar : public runtime::Container, public core::IDestroy {
 public:
  /// Both pictures belong to the caller. An unknown kind always shows the whole bar.
  ProgressBar(core::Ref<runtime::Node> background, core::Ref<runtime::Node> activitiesBar,
              int arrowType);

  int arrowType() const { return _arrowType; }
  double rate() const { return _rate; }  ///< not a number before the first one is set
  void setProgress(double rate);         ///< 0 to 1
  /// The part of the bar that shows, in the bar's own coordinates.
  runtime::Rect currentRect() const;

  void destroy() override;

 protected:
  runtime::Node* background() const { return _background.get(); }
  runtime::Node* activitiesBar() const { return _activitiesBar.get(); }
  const runtime::Rect& fullRect() const { return _fullRect; }  ///< the whole bar
  virtual void updateBar();

 private:
  void addCentered(runtime::Node& picture);

  core::Ref<runtime::Node> _background, _activitiesBar;
  runtime::Rect _fullRect;
  const int _arrowType;
  double _rate = NAN;
};

}  // namespace ui
