/*
 * Loads the material files of an animation, holds them in the cache and hands them to the base
 * class as a pool by name. `updateAnt` releases the earlier animation, holds what is cached and
 * loads the rest; `updateFrames` then builds the pool, at once or from `loadComplete`. A non-empty
 * `_loading` marks the time between, in which steps and drawing are held back.
 */
#include "ui/players/Ant.h"

#include "core/Console.h"
#include "data/LoaderMgr.h"
#include "data/ResourceMgr.h"
#include "runtime/objects/Report.h"
#include "ui/players/AntDataMgr.h"

namespace ui {

using core::Console;
using core::Managers;

void Ant::updateAnt(const std::string& space, int id) {
  // The pair is stored before the lookup, so asking again for an animation that was not found does
  // nothing either, until `clearRes` resets the pair.
  if (space == _space && id == _id) return;
  clearRes();
  _space = space;
  _id = id;
  _shown = AntDataMgr::instance().getAntData(space, id);
  if (!_shown && id != 0) runtime::reportMissing("animation", space + " " + std::to_string(id));
  if (!_shown) return Console::print("获取动画素材路径列表为空！！！");

  std::vector<std::string> paths = AntDataMgr::instance().getMateralPathList(space, id);
  // Holds the files that are in the cache already; only the others stay in the list to be loaded.
  std::erase_if(paths, [this](const std::string& path) { return hold(path); });
  if (paths.empty()) return updateFrames();
  // Must be set before `load`: a completion that comes during the call would otherwise be ignored
  // by `loadComplete`.
  _loading = paths;
  Managers::loaders().load(paths, {this, &Ant::loadComplete}, {.showLoading = false});
}

void Ant::loadComplete() {
  if (!loading()) return;
  _loading.clear();
  updateFrames();
  // A listener of the update event may have cleared the animation or taken another by now. Then
  // there are no frames or loading is on, and nothing is drawn.
  render(currentFrame());
}

void Ant::updateFrames() {
  MaterialPool pool;
  for (const auto& [layer, name] : _shown->materials) {
    // Layers can share a material, which goes into the pool once.
    if (pool.contains(name)) continue;
    std::string path = AntDataMgr::instance().getMateralPath(name);
    if (!hold(path)) {
      Console::print("特效资源被清理：", path, "。空间：", _space, " ID：", _id);
      continue;
    }
    pool.put(name, *_held.find(path));
  }
  update(_shown, std::move(pool));
  if (_launchUpdateEventAble) dispatch(core::make<runtime::Event>(EVENT_ANT_UPDATE));
}

/// Takes a reference to the file, if it is in the cache and not held yet; false when it is not
/// there.
bool Ant::hold(const std::string& path) {
  // Takes one reference for a path however often it is asked, to match the single return in
  // `clearRes`.
  if (_held.contains(path)) return true;
  data::ResourceMgr& resources = Managers::resources();
  if (!resources.contains(path)) return false;
  _held.put(path, resources.getResource(path, false).as<data::AntMaterialDataSet>());
  return true;
}

void Ant::frameHandler() {
  // The head stands still while files load, but the play state stays, so playing starts by itself
  // afterwards.
  if (!loading()) SequenceAnt::frameHandler();
}

void Ant::render(int frame) {
  if (!loading()) SequenceAnt::render(frame);
}

void Ant::clear() {
  setPlayState(false);
  clearRes();
}

void Ant::clearRes() {
  update(nullptr, {});  // first: what it shows may be freed now
  _space.clear();
  _id = 0;
  _shown = nullptr;
  // Emptied before the loads are stopped, so that a completion arriving meanwhile finds nothing to
  // do.
  std::vector<std::string> loading = std::exchange(_loading, {});
  for (auto path = loading.rbegin(); path != loading.rend(); ++path) {
    Managers::loaders().stop(*path, {this, &Ant::loadComplete});
  }
  for (const std::string& path : _held.keys()) Managers::resources().restoreResource(path, true);
  _held.clear();
}

void Ant::destroy() {
  SequenceAnt::destroy();
  clearRes();
}

}  // namespace ui
