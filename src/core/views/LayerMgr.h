#pragma once

#include <map>
#include <vector>

#include "core/Contracts.h"
#include "core/Managers.h"
#include "core/views/LayerType.h"
#include "runtime/display/Container.h"

namespace core {

/// Makes and owns the layers that everything on the screen hangs under. A layer takes no touches
/// itself, what lies in it does. Using a layer that was not made is a programming error.
class LayerMgr : public runtime::Counted, public IManager {
 public:
  /// Stacks one layer for each type on the root, the first at the bottom.
  void initLayers(const std::vector<LayerType>& types);
  bool contains(LayerType type) const { return _layers.contains(type); }
  runtime::Container& getLayer(LayerType type) const;

  /// Puts the child on top of the layer, also when it lies there already.
  void addAt(const Ref<runtime::Node>& child, LayerType layer);
  void setInteractive(LayerType layer, bool interact);
  /// Forgets the layers; who restarts the game clears the display.
  void cleanup() override { _layers.clear(); }

 private:
  std::map<LayerType, Ref<runtime::Container>> _layers;
};

}  // namespace core
