#pragma once

#include "fight/replay/loading/ReportAnalysis.h"
#include "records/FightReport.h"

namespace fight {

/// Loads the files of a replay in two batches, and has `FightCache` keep them.
class FightPretreat final : public Counted {
 public:
  /// Works out the files and keeps those that are there already.
  void start(const FightReport& report);
  void firstLoad(Callback<> loaded);
  /// Frees what earlier fights kept and this one does not need.
  void clearFront();
  void lastLoad(Callback<> loaded);
  /// A load that is stopped never calls back.
  void stopLoad();
  /// The replay is over.
  void clear();

 private:
  void load(const ReportAnalysis::Files& files, double loadingBrook, Callback<> loaded);
  void loadComplete();
  void retain() const;

  ReportAnalysis _needs;
  Paths _loading;
  Callback<> _loaded;
};

}  // namespace fight
