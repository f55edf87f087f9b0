/*
 * Finds an animation by space, then by id, and turns its material names into file paths. Until the
 * map is set, and after `cleanup`, lookups find nothing.
 */
#include "ui/players/AntDataMgr.h"

#include "core/utilities/ArrayUtil.h"

namespace ui {

core::Ref<data::AntData> AntDataMgr::getAntData(const std::string& space, int id) const {
  const auto* animations = _antDataMap ? _antDataMap->spaces._content.find(space) : nullptr;
  return animations ? animations->getValue(id) : nullptr;
}

std::vector<std::string> AntDataMgr::getMateralPathList(const std::string& space, int id) const {
  core::Ref<data::AntData> antData = getAntData(space, id);
  std::vector<std::string> paths;
  if (!antData) return paths;
  for (const auto& [layer, name] : antData->materials) paths.push_back(getMateralPath(name));
  // Layers may share a material: the names a, b, a give two paths.
  return core::ArrayUtil::noRepeat(paths);
}

}  // namespace ui
