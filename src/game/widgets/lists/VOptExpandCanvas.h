#pragma once

#include "game/widgets/lists/OptLayout.h"
#include "game/widgets/lists/VOptRenderBase.h"
#include "ui/scroll/OptCanvas.h"

namespace game {

/// One `VOptRenderBase` for each row, in their order, placed by a strategy. Screens work through
/// its `VOptExpandRoller`.
class VOptExpandCanvas : public VOptCanvas, public IDestroy {
 public:
  using Values = std::vector<Value>;

  VOptExpandCanvas(const ClassInfo& renderer, Ref<OptLayoutBase> strategy);

  /// The canvas works on the caller's own rows. None is as good as empty.
  const Ref<List>& dataProvider() const { return _rows; }
  void setDataProvider(const Ref<List>& rows);
  void updateData(int index, const Value& data, const Rect& viewport);
  void expandData(const Values& values, const Rect& viewport);
  /// Gives those that were among the rows.
  Values removeData(const Values& values);

  Ref<VOptRenderBase> getItem(int index) const;  ///< nothing outside the rows
  void locateItem(Node& item) { _strategy->locateItem(item); }
  void layout(int index) { _strategy->layout(index); }
  /// From the top of the highest row to the bottom of the lowest, drawn or not.
  double height() const override;

  /// Both destroy the rows.
  void removeChildren() override { removeChildren(0, numChildren()); }
  void removeChildren(int begin, int end);
  void destroy() override;

 protected:
  void showItem(Node& item, bool visible) override;

 private:
  Ref<VOptRenderBase> addItem();

  const ClassInfo& _renderer;
  const Ref<OptLayoutBase> _strategy;
  Ref<List> _rows = make<List>();
};

}  // namespace game
