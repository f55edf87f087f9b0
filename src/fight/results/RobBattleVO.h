#pragma once

#include "fight/replay/FightMand.h"
#include "records/Rewards.h"

namespace fight {

/// The fights against other players and robots.
struct FightType {
  enum : int { ROB, ARENA, BLOOD, ALLIANCE_SAVE, WHITE_DEMON, ESCORT };
};

/// A fight whose result window can show it again. It outlives the windows: each replay hands it to
/// `fightCallBack`, which opens a new one.
///
///     fight->fightCallBack = [](bool win, const Value& data) { … data.as<RobBattleVO>() … };
///     fight->play();
struct ReplayableFight : Counted {
  Ref<FightReport> fightReport;
  /// Receives this record as its second argument, and must not capture it.
  FightMand::Result fightCallBack;

  /// It can be skipped. `music` takes the place of the usual one.
  void play(const char* music = nullptr);
};

struct RobOpponent {
  std::string name;
  std::optional<double> id = {};  ///< without it the lineup cannot be looked at
  int type = 0;                   ///< a `RobType`
};

/// What `RobBattleWin` and `RobBattleLoseWin` show.
struct RobBattleVO : ReplayableFight {
  RobOpponent targetVO;
  std::vector<Ref<TreasureChip>> chips;  ///< won by plunder
  bool isForChips = true;                ///< else their lack is not worth a line
  Ref<LettoryVO> lettory;
  Callback<> callBack;  ///< the feature's next step, after OK
  int enermyType = 0;   ///< a `RobType`; the defeat window scales a robot's power
};

/// Opens the one or the other, for a fight of that `FightType`; over a defeat also tells a new
/// level, as the victory does once its card is drawn.
void openRobResult(bool win, const Ref<RobBattleVO>& data, int type = FightType::ROB,
                   bool modalAble = false);

/// What `EscortBattleWin` and `EscortBattleLoseWin` show.
struct EscortBattleVO : ReplayableFight {
  int type = FightType::ESCORT;  ///< or `WHITE_DEMON`
  /// Of a won robbery the owner's name, the score and the silver, joined by "_"; of a lost one the
  /// name; of the demon fight the whole line, as html.
  std::optional<std::string> message;
  Callback<> callback;  ///< after OK
};

}  // namespace fight
