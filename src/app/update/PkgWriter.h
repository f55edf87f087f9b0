#pragma once

#include <string_view>
#include <vector>

#include "app/update/Stages.h"
#include "data/files/AsynLocalWriter.h"
#include "runtime/formats/Bytes.h"
#include "runtime/objects/Value.h"

namespace app {

using core::Callback;
using core::Ref;

/// A file of a content package, whose bytes stay in the package. The path is relative to the
/// content's folder.
struct PkgFile {
  std::string path;
  std::string_view bytes;
};
using PkgFiles = std::vector<PkgFile>;

/// Writes the files of a content package into the cache, in their order. Files follow each other to
/// the end of the package, each as
///
///     path length (16 bits), path, content length (32 bits), content
class PkgWriter : public runtime::Counted, public core::IDestroy {
 public:
  /// Writes nothing, and ends the update, when anything in the package is malformed. Of what lies
  /// in the cache only the installed files stay, and of them those that the package leaves a place.
  void save(Ref<runtime::Bytes> pkg, core::Dictionary& cacheResCfgs,
            Callback<const PkgFiles&> completeCall, Callback<> errorCall,
            Callback<double> progressCall);
  void destroy() override;

 private:
  void writeNext();
  void written();

  const Ref<data::AsynLocalWriter> _fileWriter = core::make<data::AsynLocalWriter>();
  Ref<runtime::Bytes> _pkg;  // holds the bytes of the files
  PkgFiles _files;
  Stages _writes;
  Callback<const PkgFiles&> _completeCall;
  Callback<> _errorCall;
  Callback<double> _progressCall;
};

}  // namespace app
