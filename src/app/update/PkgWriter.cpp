#include "app/update/PkgWriter.h"

#include <algorithm>
#include <optional>
#include <set>

#include "app/update/ResConsts.h"
#include "app/update/ResUpdater.h"
#include "runtime/devices/Device.h"

namespace app {

namespace {

using Names = std::set<std::string>;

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

/// The folders on the way to a file.
Names foldersOf(const std::string& path) {
  Names folders;
  for (std::size_t end = path.find('/'); end != path.npos; end = path.find('/', end + 1)) {
    folders.insert(path.substr(0, end));
  }
  return folders;
}

/// Takes from the map every file where the package has a folder, and the reverse; gives the others.
Names installedBeside(const PkgFiles& files, core::Dictionary& cacheResCfgs) {
  Names taken, folders, beside;
  for (const PkgFile& file : files) {
    const std::string path = runtime::relativePath("resource/" + file.path).value_or("");
    taken.insert(path);
    folders.merge(foldersOf(path));
  }
  for (const runtime::MapKey& key : cacheResCfgs.items.keys()) {
    const std::string path = runtime::relativePath(key.value().text()).value_or("");
    const auto isTaken = [&](const std::string& folder) { return taken.contains(folder); };
    if (folders.contains(path) || std::ranges::any_of(foldersOf(path), isTaken)) {
      cacheResCfgs.items.remove(key);
    } else {
      beside.insert(path);
    }
  }
  return beside;
}

/// An update that failed leaves files that nobody reads, and fill the disk.
void makeWay(const PkgFiles& files, core::Dictionary& cacheResCfgs) {
  Names kept = installedBeside(files, cacheResCfgs);
  kept.insert("resource/resConfig.kbf");
  runtime::device<runtime::Files>()->clear(
      runtime::File::storage() / ResConsts::RES_FILE_CACHE_DIR,
      [&](const std::string& name) { return kept.contains("resource/" + name); });
}

}  // namespace

void PkgWriter::save(Ref<runtime::Bytes> pkg, core::Dictionary& cacheResCfgs,
                     Callback<const PkgFiles&> completeCall, Callback<> errorCall,
                     Callback<double> progressCall) {
  std::optional<PkgFiles> files = filesOf(*pkg);
  if (!files) return ResUpdater::errorAlert(ResConsts::TIP_PKG_ABNOR);
  makeWay(*files, cacheResCfgs);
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
