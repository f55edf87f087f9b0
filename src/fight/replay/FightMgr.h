#pragma once

#include "fight/replay/Continuing.h"
#include "fight/replay/FightMand.h"

namespace fight {

class FightPretreat;
class FinalResultPlayer;
class ReportPlayer;

enum class FightState { NOT_STARTED = 1, PLAYING, PLAY_ENDED, SKIPING, SKIP_ENDED };

/// The way into the battle engine: loads what a report needs, sets the scene up, replays, and tells
/// the feature who won. The scene then stays until the feature leaves it or plays the next wave.
class FightMgr final : public Counted, public IManager, public Continuing {
 public:
  FightMgr();
  ~FightMgr() override;
  static FightMgr& instance() { return Managers::getInstance<FightMgr>(); }

  /// From an accepted `play` until its callback.
  bool fighting() const { return _fightState != FightState::NOT_STARTED; }
  /// Refused with a toast while another fight plays.
  void play(const Ref<FightMand>& mand);
  /// Ends a fight without its callback. The scene calls this when it is left.
  void exit(bool exitScene = true);
  void cleanup() override;

  // For the engine itself
  FightState fightState() const { return _fightState; }
  const Ref<FightMand>& fightMand() const { return _fightMand; }
  int fightIndex() const { return _fightMand ? _fightMand->fightIndex : 0; }
  /// How many actions and team skills have been played.
  int fightAttack() const { return _fightAttack; }
  void updateFightAttack() { ++_fightAttack; }
  void skipFight();
  /// Goes to a speed grade; 0 is the next one.
  void quick(int grade = 0, const std::string& tips = "");

 private:
  bool maySkip() const;
  void fightReady();
  void sceneInited();
  void startAntComplete();
  void lastLoadComplete();
  void openReport();
  void playReport();
  void endIn(FightState state);
  void tellResult();
  void dropFight();

  Ref<FightPretreat> _pretreat;
  Ref<ReportPlayer> _reportPlayer;
  Ref<FinalResultPlayer> _finalResultPlayer;
  Ref<FightMand> _fightMand;
  int _fightAttack = 0;
  FightState _fightState = FightState::NOT_STARTED;
  bool _sceneReady = false, _startAntEnd = false, _lastLoadEnd = false;
};

}  // namespace fight
