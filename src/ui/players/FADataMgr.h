#pragma once

#include <string>

#include "core/Managers.h"
#include "data/FAData.h"

namespace ui {

/// Knows all frame tweens by their ids.
class FADataMgr : public runtime::Counted, public core::IManager {
 public:
  static FADataMgr& instance() { return core::Managers::getInstance<FADataMgr>(); }

  /// The folder, which ends with "/", of the file with all tweens.
  void setFadPath(const std::string& dir) { _fadPath = dir + "fad_config.fad"; }
  const std::string& fadPath() const { return _fadPath; }

  void setFaDataMap(core::Ref<data::FADataMap> map) { _faDataMap = std::move(map); }
  const core::Ref<data::FADataMap>& faDataMap() const { return _faDataMap; }

  /// Nothing when there is no such tween.
  core::Ref<data::FAData> getFaData(int id) const {
    return _faDataMap ? _faDataMap->tweens.getValue(id) : nullptr;
  }

  void cleanup() override { _faDataMap = nullptr; }

 private:
  std::string _fadPath;
  core::Ref<data::FADataMap> _faDataMap;
};

}  // namespace ui
