#pragma once

#include "game/Words.h"

namespace walking {

using namespace game;

/// Bottom to top, without those that a fight has hidden.
inline WindowMgr::Windows windowsInView() {
  WindowMgr::Windows windows = Managers::windows().openWinows();
  std::erase_if(windows, [](const Ref<Window>& window) { return !window->visible(); });
  return windows;
}

/// The top window, or without one the scene.
inline Ref<Gui> frontScreen() {
  const WindowMgr::Windows windows = windowsInView();
  if (windows.empty()) return SceneMgr::instance().currentScene();
  return windows.back();
}

}  // namespace walking
