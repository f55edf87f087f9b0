#pragma once

#include "game/widgets/lists/ListRenderBase.h"

namespace game {

/// A row of an expandable canvas: it is filled when it is shown and emptied when it is hidden.
class VOptRenderBase : public ListRollTileRenderBase {
 public:
  explicit VOptRenderBase(double width = NAN, double height = NAN);

  /// Shows and fills, or hides and empties.
  void setShown(bool shown);
  /// Leaves what the row holds as it is.
  void setOriginalVisible(bool visible) { setVisible(visible); }

  /// What the row will be filled with when it is shown.
  void holdData(const Value& data) { _pending = data; }
  void setData(const Value& data) override;
  void destroy() override;

 private:
  Value _pending;
};

}  // namespace game
