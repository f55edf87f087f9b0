#pragma once

#include "game/Words.h"

namespace game {

/// Places the rows of an expandable canvas. A strategy of one's own needs only `locateItem`.
class OptLayoutBase : public Counted, public IDestroy {
 public:
  OptLayoutBase(int rowCount, double vgap, double hgap)
      : _rowCount(std::max(rowCount, 1)), _vgap(vgap), _hgap(hgap) {}

  /// The canvas calls this.
  void setContainer(Container& container) { _container = &container; }
  /// Places one child of the canvas.
  virtual void locateItem(Node&) {}
  /// Places all from that one on, in their order.
  virtual void layout(int index);
  void destroy() override { _container = nullptr; }

 protected:
  Container* _container = nullptr;
  const int _rowCount;
  const double _vgap, _hgap;
};

/// Lines of `rowCount` items: `vgap` lies between the neighbours in a line, `hgap` between lines.
class VOptLayout : public OptLayoutBase {
 public:
  using OptLayoutBase::OptLayoutBase;
  void locateItem(Node& item) override;
};

}  // namespace game
