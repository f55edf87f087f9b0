#pragma once

#include "fight/results/RobBattleVO.h"

namespace fight {

/// The end of a robbery on the escort road, or of a stage of the demon fight: one line, OK and a
/// replay.
class EscortResultWin : public Window {
 protected:
  /// `robberyLine` makes the line of a robbery's `message`.
  EscortResultWin(Ref<EscortBattleVO> data, const std::string& skinName,
                  std::string (*robberyLine)(const std::string&));

  Skin _skin;

 private:
  void confirm();
  void replay();

  const Ref<EscortBattleVO> _data;
};

class EscortBattleWin : public EscortResultWin {
 public:
  explicit EscortBattleWin(Ref<EscortBattleVO> data);
};

class EscortBattleLoseWin : public EscortResultWin {
 public:
  explicit EscortBattleLoseWin(Ref<EscortBattleVO> data);
};

/// One of the two; it fits `fightCallBack`.
void openEscortResult(bool win, const Value& data);

}  // namespace fight
