/*
 * Remembers the attacked stage and its stars from before the fight, so that a first star shows as
 * a change in the shared record.
 */
#include "game/state/story/DialogueModel.h"

#include "game/state/story/DialogueUtil.h"

namespace game {

Ref<DialogueModel> DialogueModel::instance() {
  return Managers::models().getInstance<DialogueModel>();
}

/// The result window releases a stage before its chapter is shown again.
void DialogueModel::updatePointInfo(Ref<PointInfo> vo) {
  // The old stage must be checked before it is replaced; attacking a new one drops an unreported
  // win.
  vo ? _firstWon.reset() : noteFirstStar();
  _vo = std::move(vo);
  _starLevel = _vo ? _vo->starLevel : 0;
}

std::optional<int> DialogueModel::checkIsTriggerFightAfter(int dungeonId) {
  noteFirstStar();
  if (!_firstWon || !DialogueUtil::isInsideDungeon(dungeonId, *_firstWon)) return {};
  return std::exchange(_firstWon, std::nullopt);
}

void DialogueModel::noteFirstStar() {
  if (!_vo || _starLevel > 0 || _vo->starLevel <= 0) return;
  _firstWon = _vo->baseID;
  // Raising the remembered level keeps the same win from being noted twice.
  _starLevel = _vo->starLevel;
}

bool DialogueModel::isFirstEnterDungeon() {
  if (!_dungeonVO || _dungeonVO->starLevel > 0 || _dungeonHash.getValue(dungeonId())) return false;
  _dungeonHash.put(dungeonId(), true);
  return true;
}

void DialogueModel::destroy() {
  request = {};
  waiting.clear();
  Model::destroy();
}

}  // namespace game
