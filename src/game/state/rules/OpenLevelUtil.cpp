/*
 * Compares the player's level with a feature's threshold and, if asked to, explains a refusal in a
 * toast.
 */
#include "game/state/rules/OpenLevelUtil.h"

#include "game/state/player/UserModel.h"

namespace game {

bool OpenLevelUtil::isOpened(int id, bool showTip, int tipTextId) {
  constexpr int ClosedForGood = 49;
  if (isOpen(playerLevel(), id)) return true;
  if (!showTip) return false;
  const int level = getOpenLevel(id);
  // From 1000 on the text names no level, since none would open the feature.
  const std::string tip = level >= SHIELD_LEVEL ? textOf(ClosedForGood) : textOf(tipTextId, level);
  if (!tip.empty()) TipsView::showTips(tip);
  return false;
}

}  // namespace game
