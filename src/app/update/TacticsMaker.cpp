/*
 * Chooses for each path whether it is loaded from the cache or from the packaged files, and hands
 * out the result as a TacticsData.
 */
#include "app/update/TacticsMaker.h"

namespace app {

// The type keeps its dot: a/b.png gives .png. Without a dot, rfind() gives npos, which min() turns
// into the size, so the type is empty and substr() does not throw.
TacticsData::TacticsData(const std::string& path, const runtime::File& file)
    : _path(path),
      _filePoints(file),
      _fileType(path.substr(std::min(path.rfind('.'), path.size()))) {}

void TacticsData::destroy() {
  _path.clear();
  _filePoints = runtime::File();
  _fileType.clear();
}

TacticsMaker::TacticsMaker(int packageVersion, runtime::File packageFile,
                           Ref<core::Dictionary> cacheConfigDic, runtime::File cacheFile)
    : _packageVersion(packageVersion),
      _packageFile(std::move(packageFile)),
      _cacheConfigDic(std::move(cacheConfigDic)),
      _cacheFile(std::move(cacheFile)) {}

Ref<data::ITacticsData> TacticsMaker::getTactics(const std::string& path) {
  return core::make<TacticsData>(path, (isNewerInCache(path) ? _cacheFile : _packageFile) / path);
}

bool TacticsMaker::isNewerInCache(const std::string& path) const {
  const core::Value* version = _cacheConfigDic ? _cacheConfigDic->items.find(path) : nullptr;
  // The cache must be strictly newer: with package version 5, an entry of 6 is read from the
  // cache, an entry of 5 or none from the package.
  return version && version->integer() > _packageVersion;
}

void TacticsMaker::destroy() {
  _packageFile = _cacheFile = {};
  _cacheConfigDic = nullptr;
}

}  // namespace app
