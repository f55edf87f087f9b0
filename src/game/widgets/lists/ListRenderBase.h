#pragma once

#include "game/widgets/lists/Renderer.h"
#include "ui/scroll/IListRenderer.h"

namespace game {

/// A row of a `VList` or `HList`. It is built once, with its first value; the list decides when it
/// is filled and emptied. Screens derive from `ListRow`.
class ListRenderBase : public Renderer, public IListRenderer {
 public:
  explicit ListRenderBase(double width = NAN, double height = NAN);

  Value data() const override { return _data; }
  void setData(const Value& data) override;
  bool selected() const override { return _selected; }
  void setSelected(bool selected) override;

  bool isFill() const override { return _isFill; }
  void initialize() override { _isFill = false; }
  void clear() override;
  void destroy() override;

 protected:
  bool isInited() const { return _isInited; }

 private:
  bool _isFill = false, _isInited = false;
};

/// A tile of a `VRollTile` keeps the same contract.
using ListRollTileRenderBase = ListRenderBase;

}  // namespace game
