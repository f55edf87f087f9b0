#pragma once

#include "data/files/ITacticsMaker.h"
#include "runtime/objects/Value.h"

namespace app {

using core::Ref;

/// Where a content path leads.
class TacticsData : public runtime::Counted, public data::ITacticsData {
 public:
  TacticsData(const std::string& path, const runtime::File& file);

  const std::string& path() const override { return _path; }
  const data::FilePoints& filePoints() const override { return _filePoints; }
  const std::string& fileType() const override { return _fileType; }
  void destroy() override;

 private:
  std::string _path;
  data::FilePoints _filePoints;
  std::string _fileType;
};

/// Leads a content path to its copy in the cache, when an update brought one that is newer than
/// what the program came with, and otherwise to the program's own file.
class TacticsMaker : public runtime::Counted, public data::ITacticsMaker {
 public:
  /// `cacheConfigDic` has the version of every cached path; both folders hold files by these paths.
  TacticsMaker(int packageVersion, runtime::File packageFile, Ref<core::Dictionary> cacheConfigDic,
               runtime::File cacheFile);

  Ref<data::ITacticsData> getTactics(const std::string& path) override;
  void destroy() override;

 private:
  bool isNewerInCache(const std::string& path) const;

  const int _packageVersion;
  runtime::File _packageFile;
  Ref<core::Dictionary> _cacheConfigDic;
  runtime::File _cacheFile;
};

}  // namespace app
