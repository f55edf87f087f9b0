#pragma once

#include <string>
#include <vector>

#include "core/Managers.h"
#include "data/AntData.h"

namespace ui {

/// Knows all sequence animations, by the space and the id that name them, and their files.
class AntDataMgr : public runtime::Counted, public core::IManager {
 public:
  static AntDataMgr& instance() { return core::Managers::getInstance<AntDataMgr>(); }

  /// The folders, which end with "/", of the file with all animations and of the materials.
  void setAntDataMapPath(const std::string& dir) { _antDataMapPath = dir + "ad_config.ad"; }
  void setMaterialDir(const std::string& dir) { _materialDir = dir; }
  const std::string& antDataMapPath() const { return _antDataMapPath; }
  std::string getMateralPath(const std::string& name) const { return _materialDir + name + ".am"; }

  void setAntDataMap(core::Ref<data::AntDataMap> map) { _antDataMap = std::move(map); }
  const core::Ref<data::AntDataMap>& antDataMap() const { return _antDataMap; }

  /// Nothing when there is no such animation.
  core::Ref<data::AntData> getAntData(const std::string& space, int id) const;
  /// The material files of an animation, for lists of what a screen needs; empty without one.
  std::vector<std::string> getMateralPathList(const std::string& space, int id) const;

  void cleanup() override { _antDataMap = nullptr; }

 private:
  std::string _antDataMapPath, _materialDir;
  core::Ref<data::AntDataMap> _antDataMap;
};

}  // namespace ui
