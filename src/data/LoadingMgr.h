#pragma once

#include <vector>

#include "core/Managers.h"
#include "core/views/GuiInfo.h"
#include "core/views/LayerType.h"

namespace data {

using core::GuiInfo;
using core::Ref;

/// Covers the screen while the player has to wait. A short wait shows nothing, but nothing can be
/// touched meanwhile. One view shows at a time, one of each class waits. Wishes are not counted:
/// one `remove` ends the view of a class, however often it was added.
class LoadingMgr : public runtime::Counted, public core::IManager {
 public:
  void setLoadingLayer(core::LayerType loadingLayer) { _loadingLayer = loadingLayer; }
  const Ref<core::Gui>& currentLoading() const { return _currentLoading; }

  /// Shows a view of the class after `brook` milliseconds, or at once when that is 0.
  void add(const GuiInfo& loadingClass, double brook = 1000);
  void remove(const GuiInfo& loadingClass);

  void cleanup() override;

 private:
  static Ref<core::Gui> createLoading(const GuiInfo& loadingClass);
  void enqueue(const GuiInfo& loadingClass);
  Ref<core::Gui> takeQueued(const GuiInfo& loadingClass);
  void show(const Ref<core::Gui>& view);
  void showNext();
  void delayOver();
  void endDelay();

  core::LayerType _loadingLayer = core::LayerType::LOADING;
  std::vector<Ref<core::Gui>> _loadingQueue;
  Ref<core::Gui> _currentLoading;
};

}  // namespace data
