#pragma once

#include "game/Words.h"

namespace game {

/// The page of a tab. It is not on the display itself: it puts its displays into the screen's skin
/// while its tab is chosen.
class BaseTabView : public EventDispatcher, public IDestroy {
 public:
  explicit BaseTabView(Ref<Container> container, double w = NAN, double h = NAN, double x = NAN,
                       double y = NAN, Callback<> initCallback = {});

  /// Shows everything anew, or only the rows that changed.
  virtual void update(const Value& /*data*/ = {}) {}
  virtual void updateSingle(const Value& /*data*/ = {}) {}
  /// Whether it is still to be updated when it is shown.
  bool firstUpdate() const { return _firstUpdate; }
  void setFirstUpdate(bool first) { _firstUpdate = first; }

  virtual void addToStage();
  virtual void removeFromStage(bool dispose = false);
  virtual Ref<Node> getAnimationDisplay() const { return nullptr; }

  /// Its callbacks fall silent and its displays are destroyed with all that stands in them.
  void destroy() override;

 protected:
  Ref<Container> _container;
  std::vector<Ref<Node>> _displayList;
  double _w, _h, _x, _y;
  int _layout = 2;  // the child index of the first display
  Callback<> _initCallback;

 private:
  bool _firstUpdate = true;
};

}  // namespace game
