#pragma once

#include "core/Mobile.h"
#include "core/SystemMgr.h"
#include "core/views/DisplayRemover.h"
#include "core/views/GuiMgr.h"
#include "core/views/LayerMgr.h"
#include "core/views/WindowMgr.h"
#include "runtime/display/Stage.h"

namespace support {

/// The program's screen of 640 × 960 with its layers, for as long as it exists.
struct Screen {
  Screen() {
    stage->addChild(root);
    core::Mobile::initRoot(root, stage);
    core::Mobile::initDevice(640, 960);
    core::Managers::systems().init(1, 640, 960);
    core::Managers::systems().revertViewPort();
    makeLayers();
  }
  ~Screen() {
    core::Managers::dispose();
    core::Mobile::initRoot(nullptr, nullptr);
  }
  Screen(const Screen&) = delete;

  /// What a restart of the game does with the screen.
  void restart() {
    core::Managers::dispose();
    core::DisplayRemover::thoroughClearContainer(root);
    makeLayers();
  }

  runtime::Ref<runtime::Stage> stage = runtime::make<runtime::Stage>(640, 960);
  runtime::Ref<runtime::Container> root = runtime::make<runtime::Container>();

 private:
  static void makeLayers() {
    using enum core::LayerType;
    core::Managers::layers().initLayers({SCENE, MENU, WINDOW, GUIDE, LOADING, POP});
    core::Managers::windows().setWinLayer(WINDOW);
  }
};

}  // namespace support
