/*
 * Moves between full screens, of which one is current, and keeps a history for going back.
 * `switchTo` finds or makes the scene, waits in `load` if it needs files, and has `add` refresh
 * and show it. `_preload` holds the scene that waits, and `_oldScene` the one just left until it
 * is closed. `_moves` counts the moves, by which `add` notices that a scene went elsewhere during
 * its refresh.
 */
#include "core/views/SceneMgr.h"

#include <algorithm>

#include "core/Links.h"
#include "core/time/EnterFrameMgr.h"
#include "core/views/GuiMgr.h"

namespace core {

void SceneMgr::visit(const GuiInfo& sceneInfo, const Value& sceneData, bool toHistory,
                     bool forceRefresh) {
  if (!sceneInfo) return;
  ++_moves;
  _wentBack = false;
  // `back` needs to know whether the scene being shown is itself the last entry of the history.
  _inHistory = toHistory;
  if (toHistory) remember(*sceneInfo.type(), sceneData);

  if (!isCurrent(sceneInfo)) {
    switchTo(sceneInfo, sceneData);
  } else {
    // Another scene still waiting to be added would replace the current one once loaded, so it is
    // dropped. A waiting refresh is dropped only for a newer one.
    if (_preload.scene && (_preload.toAdd || forceRefresh)) cancelPreload();
    if (forceRefresh) refreshCurrent(sceneData);
  }
}

/// One that closed itself is current no more.
bool SceneMgr::isCurrent(const GuiInfo& sceneInfo) const {
  return _currentScene && _currentScene->parent() && sceneInfo.matches(*_currentScene);
}

// History

int SceneMgr::historyIndex(const GuiInfo& sceneInfo) const {
  auto found = std::ranges::find(_history, sceneInfo.type(), &HistoryData::sceneClass);
  return found == _history.end() ? -1 : static_cast<int>(found - _history.begin());
}

void SceneMgr::remember(const ClassInfo& sceneClass, const Value& sceneData) {
  // A class has one entry at most: a repeated visit moves it to the end with the new data. Only a
  // new class can push out the oldest entry.
  if (int known = historyIndex(sceneClass); known >= 0) {
    _history.erase(_history.begin() + known);
  } else if (_history.size() == MAX_HISTORYS) {
    _history.erase(_history.begin());
  }
  _history.push_back({&sceneClass, sceneData});
}

bool SceneMgr::back(int step) {
  int count = static_cast<int>(_history.size());
  // With A B C D E and E showing, a step of 1 gives 5 - 1 - 1 = 3, which is D. If the scene
  // showing was not recorded, it gives 4, which is E. Further steps count on from the last index.
  _backIndex = _wentBack ? _backIndex - step : count - step - (_inHistory ? 1 : 0);
  _wentBack = true;
  if (_backIndex < 0 || _backIndex >= count) return false;
  revisit(_backIndex);
  return true;
}

void SceneMgr::visitHistory(const GuiInfo& sceneInfo) {
  int index = historyIndex(sceneInfo);
  if (index < 0) return;
  _wentBack = true;
  _backIndex = index;
  revisit(index);
}

void SceneMgr::revisit(int index) {
  ++_moves;
  // The entry moves to the end and those after it move down. Going back to D turns A B C D E into
  // A B C E D, so the next step, to index 2, still meets C.
  std::rotate(_history.begin() + index, _history.begin() + index + 1, _history.end());
  // A copy, as the scene may change the history while it is being shown.
  HistoryData entry = _history.back();
  switchTo(*entry.sceneClass, entry.sceneData);
}

void SceneMgr::refreshHistory(const GuiInfo& sceneInfo, const Value& sceneData) {
  if (int index = historyIndex(sceneInfo); index >= 0) _history[index].sceneData = sceneData;
}

// Switching

void SceneMgr::switchTo(const GuiInfo& sceneInfo, const Value& sceneData) {
  if (_currentScene && links().isFightScene(*_currentScene)) {
    links().revertFightLayout();
  } else {
    links().checkFightLayout();
  }
  // There is one preload at a time, so the previous one ends before the next can begin.
  cancelPreload();

  Ref<Gui> view = Managers::guis().getGuiByClass(sceneInfo);  // what opening would show
  if (!view) view = sceneInfo.view() ? sceneInfo.view() : sceneInfo.create();
  auto scene = view.as<Scene>();
  if (!scene) return;

  auto paths = scene->getPreloads(sceneData);
  if (paths.empty()) {
    add(scene, sceneData);
  } else {
    load({std::move(paths), scene, sceneData, true});
  }
}

void SceneMgr::refreshCurrent(const Value& sceneData) {
  // Holds the scene while its own code runs, which may exit it.
  Ref<Scene> scene = _currentScene;
  auto paths = scene->getPreloads(sceneData);
  if (paths.empty()) {
    scene->refresh(sceneData);
  } else {
    cancelPreload();
    load({std::move(paths), scene, sceneData, false});
  }
}

void SceneMgr::add(Ref<Scene> scene, const Value& sceneData) {
  // A visit made inside `refresh` raises `_moves`; this scene is then outdated and must not be
  // shown over the newer one.
  const int move = _moves;
  scene->refresh(sceneData);
  if (move != _moves) {
    if (scene->id() == 0) scene->destroy();  // nobody knows it
    return;
  }
  // Set before the opening, so code that runs as the scene comes onto the stage already finds it
  // current.
  Ref<Scene> old = std::exchange(_currentScene, scene);
  if (old && old != scene) {
    _oldScene = old;
    // Only the closing is put off; the old scene leaves the display at the end of this method.
    Managers::enterframes().callLater({this, &SceneMgr::closeOldScene});
  }
  Managers::guis().open(scene, LayerType::SCENE);
  // It may have gone elsewhere as it came onto the stage, even back
  if (_currentScene == scene) links().showMenuParts(scene->getMenuProxy(sceneData));
  if (old && old != _currentScene) old->removeFromParent();
}

void SceneMgr::closeOldScene() {
  Ref<Scene> old = std::exchange(_oldScene, nullptr);
  if (!old || old == _currentScene || old == _preload.scene) return;  // wanted again meanwhile
  Managers::guis().closeView(old);
  links().collectMemory(nullptr);
}

void SceneMgr::exit() {
  // Emptied first, so nothing that runs during the closing still sees the scene as current.
  if (Ref<Scene> left = std::exchange(_currentScene, nullptr)) Managers::guis().closeView(left);
}

void SceneMgr::exit(const GuiInfo& sceneInfo) {
  if (isCurrent(sceneInfo)) exit();
}

// Files

void SceneMgr::load(Preload preload) {
  // Stored before the loading starts, because `loaded` reads it and is called at once when there
  // is no loader.
  _preload = std::move(preload);
  if (links().load) {
    links().load(_preload.paths, {this, &SceneMgr::loaded});
  } else {
    loaded();
  }
}

void SceneMgr::loaded() {
  // Taken out, so a second call finds no scene and does nothing. The paths stay behind for
  // `cancelPreload`.
  Ref<Scene> scene = std::exchange(_preload.scene, nullptr);
  Value sceneData = std::exchange(_preload.sceneData, {});
  if (!scene) return;
  if (_preload.toAdd) {
    // A new scene is added, while a refresh counts only if its scene is still the current one.
    add(scene, sceneData);
  } else if (scene == _currentScene) {
    scene->refresh(sceneData);
  }
}

void SceneMgr::cancelPreload() {
  // Emptied before the loads are stopped, so a call of `loaded` from there finds nothing to show.
  // As paths outlast the loading, this also gives up the files of a scene shown long ago.
  const Preload cancelled = std::exchange(_preload, {});
  for (auto path = cancelled.paths.rbegin(); path != cancelled.paths.rend(); ++path) {
    links().stopLoad(*path, {this, &SceneMgr::loaded});
    links().removeResource(*path);
  }
  // Without an id it was never registered with `GuiMgr`, so it has to be destroyed here.
  const bool neverShown = cancelled.scene && cancelled.scene->id() == 0;
  if (neverShown) runtime::guard([&] { cancelled.scene->destroy(); });
}

void SceneMgr::cleanup() {
  // Makes an `add` that is still inside its scene's refresh give up.
  ++_moves;
  _history.clear();
  _inHistory = _wentBack = false;
  _backIndex = 0;
  cancelPreload();
  exit();
  // Closed at once; a `closeOldScene` still due then finds nothing.
  if (Ref<Scene> old = std::exchange(_oldScene, nullptr)) Managers::guis().closeView(old);
}

}  // namespace core
