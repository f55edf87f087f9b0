/*
 * Gives the device one write at a time and reports how it ended. `_isRunning` follows the device
 * and `_current` the callbacks, so `stop` drops only the latter.
 */
#include "data/files/AsynLocalWriter.h"

#include "core/Console.h"
#include "runtime/devices/Device.h"

namespace data {

void AsynLocalWriter::write(const runtime::File& file, std::string fileBytes, Complete completeCall,
                            Error errorCall, Progress progressCall) {
  if (_isRunning) return core::Console::print("==》文件写出正在进行中！");
  _isRunning = true;
  // The size is taken here because the bytes are moved away below.
  _current = {file.url(), static_cast<double>(fileBytes.size()), std::move(completeCall),
              std::move(errorCall), std::move(progressCall)};
  runtime::device<runtime::Files>()->save(file, std::move(fileBytes),
                                          {this, &AsynLocalWriter::closed});
}

void AsynLocalWriter::closed(bool written) {
  // Progress comes once, at the end: a file of 2048 bytes reports 0 left of 2048.
  if (_current && written) _current->progressCall(url(), 0, _current->size);
  _isRunning = false;
  if (!_current) return;
  Write done = *std::exchange(_current, std::nullopt);
  if (written) {
    done.completeCall(done.url);
  } else {
    done.errorCall(done.url, "the file cannot be written");
  }
}

void AsynLocalWriter::destroy() {
  stop();
  _isRunning = false;
}

}  // namespace data
