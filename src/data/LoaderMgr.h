#pragma once

#include "core/Access.h"
#include "data/QueueLoader.h"

namespace data {

/// Brings files into the cache, under their resource paths. `load` takes a list of files, waits for
/// its turn and covers the screen when that takes long; `hideload` gets a single file at once and
/// shows nothing.
class LoaderMgr : public QueueLoader {
 public:
  /// Everybody who waits for the same file shares one load. Calls back at once when the file is in
  /// the cache.
  void hideload(const std::string& path, Callback<> completeCall, Callback<> errorCall = {},
                LoadType loadType = LoadType::ASYN);
  /// Withdraws the callback, and stops the load when nobody else waits for it.
  void hidestop(const std::string& path, const Callback<>& completeCall);

  /// Ends every load without calling anybody back.
  void stopAll(core::LibInternal);
  void cleanup() override;

 private:
  struct HideDemand : runtime::Counted {
    void add(Callback<> completeCall, Callback<> errorCall);

    Ref<FileLoad> file;
    std::vector<Callback<>> completeCallList, errorCallList;
  };

  void finishHideLoad(const Ref<FileLoad>& file, const Value& value);

  runtime::OrderedMap<std::string, Ref<HideDemand>> _hideLoadDic;  // by path
  std::vector<Ref<HideDemand>> _callingBack;
};

}  // namespace data
