/*
 * Starts the replay of a recorded fight and chooses the window that tells its outcome; the record
 * hands itself to the replay, so its callback can open such a window again.
 */
#include "fight/results/RobBattleVO.h"

#include "fight/replay/FightMandUtil.h"
#include "fight/replay/FightMgr.h"
#include "fight/results/RobBattleLoseWin.h"
#include "fight/results/RobBattleWin.h"
#include "game/dialogs/DungeonOpenUtil.h"

namespace fight {

void ReplayableFight::play(const char* music) {
  const Ref<FightMand> mand =
      FightMandUtil::createNormalFightMand(fightReport, fightCallBack, Ref<Counted>(this));
  // Without `music` the sound chosen by createNormalFightMand stays.
  if (music) mand->bgSound = music;
  FightMgr::instance().play(mand);
}

void openRobResult(bool win, const Ref<RobBattleVO>& data, int type, bool modalAble) {
  if (win) {
    Managers::windows().open<RobBattleWin>(data, type, modalAble);
    return;
  }
  Managers::windows().open<RobBattleLoseWin>(data, type, Callback<>(), modalAble);
  DungeonOpenUtil::openLvUpWin();  // the defeat below it leads back
}

}  // namespace fight
