#pragma once

#include "fight/replay/FightMand.h"
#include "records/FightReport.h"

namespace fight {

/// Base of the managers of fights with several waves: asks for a wave, replays it, and after a
/// victory asks for the next, all on one scene.
class MultiFightLogic : public Counted, public IManager {
 public:
  bool isRequesting() const { return _isRequesting; }
  bool isFighting() const { return _isRequesting || isPlaying(); }
  int totalFights() const { return _totalFights; }
  /// The wave that is asked for, plays or was lost, from 1; one too many after the last victory.
  int fightIndex() const { return _fightIndex; }

  /// The answer to `sendSwoopCMD`.
  virtual void playReport(const Ref<FightReport>& report);
  /// In its place, when the wave cannot be had. The sequence is over without `multiFightEnd`, and
  /// the scene of its earlier waves is left.
  void requestFailed();
  /// Goes on as if the wave whose scene was left had been skipped; false when there is none.
  bool finishAbandonedWave();
  void cleanup() override { reset(); }

 protected:
  void enterFight(int totalFights, int fightIndex = 0);
  void reset();

  /// Asks for the report of wave `fightIndex`.
  virtual void sendSwoopCMD() = 0;
  /// Its callback is replaced by the sequence's own.
  virtual Ref<FightMand> createMand(const Ref<FightReport>& report) = 0;
  /// After the last victory or the first defeat.
  virtual void multiFightEnd(bool isWin) = 0;
  virtual void onFightVictory();
  virtual void onFightFail() { multiFightEnd(false); }

 private:
  bool isPlaying() const;
  void requestWave();
  void waveEnded(bool win);

  bool _isRequesting = false;
  Ref<FightMand> _wave;  // the latest one that was handed to the driver
  bool _waveIsWon = false;
  int _totalFights = 0, _fightIndex = 0;
};

}  // namespace fight
