#pragma once

#include "game/widgets/lists/VOptExpandCanvas.h"
#include "ui/scroll/OptRoller.h"

namespace game {

/// Scrolls over rows that can be added at the end and taken out one by one. Only those in the
/// window are filled.
class VOptExpandRoller : public VOptRoller {
 public:
  using Values = VOptExpandCanvas::Values;

  explicit VOptExpandRoller(const Ref<VOptExpandCanvas>& canvas)
      : VOptRoller(canvas), _rows(canvas) {}

  const Ref<List>& dataProvider() const { return _rows->dataProvider(); }
  void setDataProvider(const Ref<List>& rows);
  void updateData(int index, const Value& data) { _rows->updateData(index, data, rollPort()); }
  /// Both give the values that were really added or removed.
  Values expandData(Values values);
  Values removeData(Values values);

  Ref<VOptRenderBase> getItem(int index) const { return _rows->getItem(index); }
  void locateItem(Node& item) { _rows->locateItem(item); }
  void layout(int index) { _rows->layout(index); }

  void destroy() override;

 private:
  void rowsMoved();

  const Ref<VOptExpandCanvas> _rows;
};

}  // namespace game
