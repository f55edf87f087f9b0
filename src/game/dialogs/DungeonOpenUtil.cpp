/*
 * Decides which window follows a won fight, and hands next along so that it runs after the last of
 * them. The bonus comes first; the level check is given to its window as the callback.
 */
#include "game/dialogs/DungeonOpenUtil.h"

#include "game/dialogs/LevelUpSysWin.h"
#include "game/guide/GuideConditionUtil.h"
#include "game/state/Pages.h"
#include "game/state/player/LevelOpenMgr.h"
#include "game/state/player/UserModel.h"

namespace game {

bool DungeonOpenUtil::openBonusRewardView(const Gains& bonus, const Callback<>& next) {
  if (bonus.empty()) {
    // The result is false even if the level window opens here, as it speaks for the bonus alone.
    openLvUpWin(next);
    return false;
  }
  pages::bonusReward.open(bonus, [next] { openLvUpWin(next); });
  return true;
}

bool DungeonOpenUtil::openLvUpWin(const Callback<>& next, bool autoCallFun) {
  const Ref<UserModel> user = UserModel::getIns();
  // The constructor of LevelUpWin clears this flag, so a second call for the same rise goes
  // straight to next.
  if (!user->levelUp) {
    if (autoCallFun) next();
    return false;
  }
  const int level = toInt32(user->getAttributeValue(PlayerAttributeKeys::PLAYER_LEVEL));
  GuideConditionUtil::setGuideStepByLv();
  if (LevelOpenMgr::instance().getOpenByLevel(level).empty()) {
    Managers::windows().open<LevelUpWin>(next);
  } else {
    Managers::windows().open<LevelUpSysWin>(next);
  }
  return true;
}

void DungeonOpenUtil::openLevelPassTipsWin(const Ref<DungeonInfo>& nextChapter) {
  const int level = playerLevel();
  // A player exactly at the constant's level gets no window yet.
  if (level > constant(ConstantType::OPEN_PASS_LV_TIPS)) pages::chapterPassed.open(nextChapter);
}

void DungeonOpenUtil::openLevelBoxRewardWin(const Ref<DungeonInfo>& chapter, const std::string& box,
                                            const Callback<>& next) {
  pages::starBox.open(chapter, box, next);
}

}  // namespace game
