#pragma once

#include <vector>

#include "core/Managers.h"
#include "core/views/GuiInfo.h"
#include "data/FileLoad.h"

namespace data {

using Paths = std::vector<std::string>;

struct LoadOptions {
  LoadType loadType = LoadType::ASYN;
  bool showLoading = true;                      ///< covers the screen when it takes long
  Callback<const std::string&> errorCall = {};  ///< receives the location of each failed file
  std::uint32_t priority = 0;                   ///< higher ones run earlier
  core::GuiInfo loadingStyle = nullptr;         ///< what covers the screen, if not the default
  double loadingBrook = 1000;                   ///< ms before it does
};

/// A list of files that somebody waits for.
struct QueueDemand : runtime::Counted {
  using CompleteCall = Callback<const Paths&>;

  bool isFinish() const { return files.empty(); }
  /// Whether the path is wanted, by whoever is called back so; no callback stands for anybody.
  bool wants(const std::string& path, const CompleteCall& by) const;
  /// Keeps a cached file from being collected until the demand ends.
  void hold(const std::string& path);
  void destroy();

  Paths paths, held;
  CompleteCall completeCall;
  LoadOptions options;
  std::vector<Ref<FileLoad>> files;  // while it runs: those that are not finished
};

/// Loads lists of files, one list after the other.
class QueueLoader : public runtime::Counted, public core::IManager {
 public:
  using CompleteCall = QueueDemand::CompleteCall;

  void init(const core::GuiInfo& defaultLoading, Ref<IGroupDecoder> groupDecoder);
  /// Loads are refused, and nobody is called back, until it is told where files are.
  void setTacticsMaker(Ref<ITacticsMaker> tacticsMaker) { _tacticsMaker = std::move(tacticsMaker); }

  /// Brings all files into the cache and then calls back, also when some have failed. The callback
  /// receives the distinct paths, the last one first, without those that were in the cache before:
  ///
  ///     loaders.load(paths, {this, &Battle::loaded}, {.showLoading = false});
  void load(const Paths& paths, CompleteCall completeCall, LoadOptions options = {});

  /// Withdraws one path from the list of whoever is called back so; of several lists, from the one
  /// that runs last. When that leaves a running list with nothing to wait for, it ends, and
  /// `callback` tells whether it still calls back.
  void stop(const std::string& path, const CompleteCall& completeCall = {}, bool callback = false);

 protected:
  /// Prints a line when it cannot load yet.
  bool canLoad() const;
  Ref<FileLoad> createLoad(const std::string& path, LoadType loadType, FileLoad::Done done);
  static void save(const FileLoad& file, const Value& value);
  /// Drops everything without calling back.
  void stopQueue();
  void destroyTacticsMaker();

  const Ref<LoadTools> _tools = core::make<LoadTools>();

 private:
  void exeQueue();
  void finishFileLoad(const Ref<FileLoad>& file, const Value& value);
  void finishDemand(bool callback = true);
  void stopCurrent(const std::string& path, bool callback);

  std::vector<Ref<QueueDemand>> _demandQueue;  // the next one last
  Ref<QueueDemand> _currentDemand;
  core::GuiInfo _defaultLoading = nullptr;
  Ref<ITacticsMaker> _tacticsMaker;
};

}  // namespace data
