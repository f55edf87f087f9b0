#pragma once

#include <string>
#include <vector>

#include "core/views/Gui.h"

namespace core {

/// What `SceneMgr` asks of a full screen. `sceneData` is what it was visited with.
class IScene : public IDisplayObject {
 public:
  /// The main screen's parts to show around it: 1 broadcast strip, 2 player bar, 3 bottom menu.
  virtual std::vector<int> getMenuProxy(const Value& sceneData) = 0;
  /// The files to be loaded before it shows. Called once a visit, before `refresh`.
  virtual std::vector<std::string> getPreloads(const Value& sceneData) = 0;
  /// Shows the data. Called before the scene comes onto the display; one that goes elsewhere in
  /// here is not shown.
  virtual void refresh(const Value& sceneData) = 0;
};

/// Base of all full screens.
class Scene : public Gui, public IScene {
 public:
  std::vector<int> getMenuProxy(const Value&) override { return {}; }
  std::vector<std::string> getPreloads(const Value&) override { return {}; }
  void refresh(const Value&) override {}
};

}  // namespace core
