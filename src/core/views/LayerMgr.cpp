/*
 * Stacks containers on the root and hands them out by type. `addAt` and `setInteractive` find
 * their layer through `getLayer`, so they throw as well for a type that `initLayers` was not
 * given.
 */
#include "core/views/LayerMgr.h"

#include <stdexcept>

#include "core/Mobile.h"

namespace core {

using runtime::Container;

LayerMgr& Managers::layers() {
  return getInstance<LayerMgr>();
}

void LayerMgr::initLayers(const std::vector<LayerType>& types) {
  for (LayerType type : types) {
    auto layer = make<Container>();
    layer->setTouchable(false);
    Mobile::root()->addChild(layer);
    _layers[type] = layer;
  }
}

Container& LayerMgr::getLayer(LayerType type) const {
  auto found = _layers.find(type);
  if (found == _layers.end()) {
    throw std::logic_error("layer " + std::to_string(static_cast<int>(type)) + " was not made");
  }
  return *found->second;
}

void LayerMgr::addAt(const Ref<runtime::Node>& child, LayerType layer) {
  getLayer(layer).addChild(child);
}

void LayerMgr::setInteractive(LayerType layer, bool interact) {
  // Affects only what lies in the layer; the layer itself stays untouchable.
  getLayer(layer).setTouchChildren(interact);
}

}  // namespace core
