#pragma once

#include "data/decoders/IGroupDecoder.h"
#include "data/files/GroupLocalLoader.h"
#include "data/files/GroupRemoteLoader.h"
#include "data/files/ITacticsMaker.h"

namespace data {

/// How local files are read: within the call that asks for them, or while the program goes on.
enum class LoadType { SYN, ASYN };

/// The readers and decoders that all loads share.
struct LoadTools : runtime::Counted {
  Ref<BaseGroupLoader> groupLocalLoader = core::make<GroupLocalLoader>(3);
  Ref<BaseGroupLoader> groupRemoteLoader = core::make<GroupRemoteLoader>(1);
  Ref<IGroupDecoder> groupDecoder;

  void stopAll();
};

/// The way of one file from its place to its decoded value.
class FileLoad : public runtime::Counted {
 public:
  /// Receives the value; none when the file could not be read or decoded.
  using Done = Callback<const Ref<FileLoad>&, const Value&>;

  FileLoad(Ref<LoadTools> tools, Ref<ITacticsData> tactics, LoadType loadType, Done done);

  const std::string& path() const { return _path; }
  const std::string& location() const { return _location; }

  /// It may be done before this returns.
  void start();
  /// `done` will not be called any more.
  void stop();

 private:
  void startLocal(const runtime::File& file);
  LoadMand mand();
  void read(const std::string& url, const Ref<Bytes>& bytes);
  void decoded(const std::string&, const Value& value) { end(value); }
  void failed() { end({}); }
  void end(const Value& value);

  const Ref<LoadTools> _tools;
  const Ref<ITacticsData> _tactics;
  const std::string _path, _location;
  const LoadType _loadType;
  Done _done;  // none once it has ended
};

}  // namespace data
