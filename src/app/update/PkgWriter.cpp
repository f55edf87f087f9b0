#include "app/update/PkgWriter.h"

#include <optional>

#include "app/update/ResConsts.h"
#include "app/update/ResUpdater.h"

namespace app {

namespace {

/// Whether it stays in its folder, and neither is nor lies under the updater's own map or the
/// temporary file that the map is written through, whose name begins the same.
bool isAllowed(const std::string& path) {
  const std::optional<std::string> plain = runtime::relativePath(path);
  return plain &&
         !(ResConsts::RES_FILE_CACHE_DIR + *plain).starts_with(ResConsts::CACHE_RES_CFG_PATH);
}

/// Nothing when a length runs past the end or a path is not allowed.
std::optional<PkgFiles> filesOf(runtime::Bytes& pkg) {
  PkgFiles files;
  while (pkg.bytesAvailable() > 0) {
    std::string path = pkg.readText();
    std::string_view bytes = pkg.readBytes(pkg.readUnsignedInt());
    if (pkg.ranShort() || !isAllowed(path)) return std::nullopt;
    files.push_back({std::move(path), bytes});
  }
  return files;
}

}  // namespace

void PkgWriter::save(Ref<runtime::Bytes> pkg, Callback<const PkgFiles&> completeCall,
                     Callback<> errorCall, Callback<double> progressCall) {
  std::optional<PkgFiles> files = filesOf(*pkg);
  if (!files) return ResUpdater::errorAlert(ResConsts::TIP_PKG_ABNOR);
  _pkg = std::move(pkg);
  _files = std::move(*files);
  _writes = {static_cast<int>(_files.size())};
  _completeCall = std::move(completeCall);
  _errorCall = std::move(errorCall);
  _progressCall = std::move(progressCall);
  writeNext();
}

void PkgWriter::writeNext() {
  if (_writes.isOver()) return std::exchange(_completeCall, {})(_files);
  const PkgFile& file = _files[static_cast<std::size_t>(_writes.done)];
  _fileWriter->write(runtime::File::storage() / ResConsts::RES_FILE_CACHE_DIR / file.path,
                     std::string(file.bytes), {this, &PkgWriter::written}, _errorCall);
}

void PkgWriter::written() {
  ++_writes.done;
  _progressCall(_writes.ratio());
  writeNext();
}

void PkgWriter::destroy() {
  _fileWriter->destroy();
  _files.clear();
  _pkg = nullptr;
  _completeCall = {};
  _errorCall = {};
  _progressCall = {};
}

}  // namespace app
