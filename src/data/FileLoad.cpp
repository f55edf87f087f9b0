/*
 * Carries one file from its place to a decoded value: start reads it at once or queues it with a
 * shared loader, read hands the bytes to the decoder, and end reports the result. The callback
 * doubles as the state of the load: end and stop empty it, and whatever arrives later from a
 * loader or decoder is ignored. Failures take the same way out, with an empty value.
 */
#include "data/FileLoad.h"

#include "core/Console.h"
#include "runtime/devices/Device.h"
#include "runtime/objects/Report.h"

namespace data {

using core::Console;
using runtime::File;
using runtime::Files;

void LoadTools::stopAll() {
  groupLocalLoader->stopAll();
  groupRemoteLoader->stopAll();
  if (groupDecoder) groupDecoder->asynStopAll();
}

FileLoad::FileLoad(Ref<LoadTools> tools, Ref<ITacticsData> tactics, LoadType loadType, Done done)
    : _tools(std::move(tools)),
      _tactics(std::move(tactics)),
      _path(_tactics->path()),
      _location(getURL(_tactics->filePoints())),
      _loadType(loadType),
      _done(std::move(done)) {}

LoadMand FileLoad::mand() {
  return {_tactics->filePoints(), {this, &FileLoad::read}, {this, &FileLoad::failed}};
}

void FileLoad::start() {
  if (!_done) return;
  if (auto* file = std::get_if<File>(&_tactics->filePoints())) return startLocal(*file);
  Console::print("==》加载远程资源：", _location);
  _tools->groupRemoteLoader->add(mand());
}

void FileLoad::startLocal(const File& file) {
  Files& files = *runtime::device<Files>();
  if (!files.exists(file)) {
    failed();
  } else if (_loadType == LoadType::SYN) {
    Console::print("==》同步加载本地资源：", _location);
    read(_location, files.read(file));
  } else {
    Console::print("==》异步加载本地资源：", _location);
    _tools->groupLocalLoader->add(mand());
  }
}

void FileLoad::read(const std::string&, const Ref<Bytes>& bytes) {
  if (!_done) return;
  if (!bytes) return failed();
  // Others may have got the same bytes, and decoders use them up
  auto ownBytes = core::make<Bytes>(bytes->content());
  IGroupDecoder& decoder = *_tools->groupDecoder;
  const std::string& fileType = _tactics->fileType();
  if (decoder.getDecodeType(fileType) == 0) {
    // It starts empty, so a decoder that fails before setting it ends the load as failed.
    Value value;
    runtime::guard([&] { value = decoder.synDecode(fileType, ownBytes); });
    end(value);
  } else {
    decoder.asynDecode(fileType, _location, ownBytes, {this, &FileLoad::decoded});
  }
}

void FileLoad::end(const Value& value) {
  // Emptied before the call, so the callback runs at most once and a stop made from within it does
  // nothing.
  Done done = std::exchange(_done, {});
  if (!done) return;
  if (value.isNone()) Console::print("==》资源载入失败：", _location);
  // The path and location were copied on construction, so the receiver can still ask for them
  // after this.
  _tactics->destroy();
  done(this, value);
}

void FileLoad::stop() {
  if (!std::exchange(_done, {})) return;
  bool isLocal = std::holds_alternative<File>(_tactics->filePoints());
  (isLocal ? _tools->groupLocalLoader : _tools->groupRemoteLoader)->stop(mand());
  // The file may be with the loader or already with the decoder, so both are told. Synchronous
  // decoding runs within read and leaves nothing to stop.
  if (_tools->groupDecoder->getDecodeType(_tactics->fileType()) != 0) {
    _tools->groupDecoder->asynStop(_tactics->fileType(), _location, {this, &FileLoad::decoded});
  }
  // Comes last, since the steps above still take the file's place and type from it.
  _tactics->destroy();
}

}  // namespace data
