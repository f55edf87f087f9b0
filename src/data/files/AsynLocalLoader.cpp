/*
 * Gives the device one read at a time and passes the outcome to the wish. `_isLoading` follows the
 * device's read and `_current` the wish, so after `stop` the loader is busy without a wish until
 * `closed` runs.
 */
#include "data/files/AsynLocalLoader.h"

#include "core/Console.h"
#include "runtime/devices/Device.h"

namespace data {

void AsynLocalLoader::start(LoadMand mand) {
  if (_isLoading) return core::Console::print("==》本地异步加载器正在执行加载！");
  auto* file = std::get_if<runtime::File>(&mand.filePoints);
  _isLoading = true;
  runtime::device<runtime::Files>()->load(file ? *file : runtime::File(),
                                          {this, &AsynLocalLoader::closed});
  // `file` points into `mand`, so the move has to come after the call above.
  _current = std::move(mand);
}

void AsynLocalLoader::closed(const Ref<Bytes>& bytes) {
  if (_current && bytes) {
    double size = static_cast<double>(bytes->length());
    _current->progressCall(url(), size, size);
  }
  if (!_isLoading) return;  // destroyed meanwhile
  _isLoading = false;
  // The wish was withdrawn, so only the owner hears that this loader is free again.
  if (!_current) return _resetStateNotify();
  std::string location = url();
  LoadMand done = *std::exchange(_current, std::nullopt);
  if (bytes) {
    done.completeCall(location, bytes);
  } else {
    done.errorCall(location, "the file cannot be read");
  }
}

void AsynLocalLoader::destroy() {
  stop();
  _isLoading = false;
  _resetStateNotify = {};
}

}  // namespace data
