#pragma once

#include "game/state/goods/rewards/PropertyChangeData.h"
#include "game/widgets/lists/DataList.h"
#include "ui/players/ETween.h"

namespace game {

/// One batch of changed values floats up over the screen, which stays usable beneath.
class PropertyChangeView : public Window {
 public:
  explicit PropertyChangeView(const std::vector<PropertyChangeData>& changes);

 private:
  void end();

  const Ref<ETween> _tween = make<ETween>();
};

}  // namespace game
