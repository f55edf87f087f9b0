/*
 * Shows a dialogue request at once, in the dialogue window or on the effect page, or keeps it for
 * later. `PlayDialogue` and `afterDialogue` append to the queue in `DialogueModel` while the
 * window is shown, and `playWaiting` takes from its front, so what was asked for first runs first.
 */
#include "game/state/story/DialogueUtil.h"

#include "data/types/ResPath.h"
#include "game/state/Pages.h"
#include "game/state/campaign/DungeonModel.h"

namespace game {

DialogueLines DialogueUtil::getDialogueByParagraph(int paragraph) {
  return LocalDataMgr::getAlikeCfgs<DialogueConfig>({paragraph}, {"paragraph"});
}

bool DialogueUtil::isInsideDungeon(int dungeonId, int pointId) {
  const auto stages = DungeonModel::ins()->getPointInfoArrByBaseID(dungeonId);
  return stages && std::ranges::any_of(*stages, [pointId](const Ref<PointInfo>& stage) {
           return stage->baseID == pointId;
         });
}

void DialogueUtil::PlayDialogue(DialogueRequest request) {
  const DialogueLines& lines = request.dialogueList;
  if (lines.empty()) return;
  if (pages::dialogue.shown())
    return DialogueModel::instance()->waiting.push_back(std::move(request));
  // Of three lines, the first becomes the effect's `line` and the other two its `remaining`.
  // `lines` refers into `request`, so it must not be read once `request` has been moved.
  if (lines.front()->type == DialogueType::FULL_SCREEN_EFFECT) {
    const FullEffect effect{
        lines.front(), {lines.begin() + 1, lines.end()}, request.dialogueCallback};
    return pages::storyEffect.visit(effect, {.toHistory = false, .forceRefresh = true});
  }
  DialogueModel::instance()->request = std::move(request);
  pages::dialogue.open();
}

void DialogueUtil::afterDialogue(const Callback<>& goOn) {
  if (!pages::dialogue.shown()) return goOn();
  DialogueModel::instance()->waiting.push_back({.dialogueCallback = goOn});
}

void DialogueUtil::playWaiting() {
  const Ref<DialogueModel> story = DialogueModel::instance();
  while (!story->waiting.empty() && !pages::dialogue.shown()) {
    // Copied and erased before it runs, because a callback may append to `waiting` and so
    // invalidate references into it.
    const DialogueRequest next = story->waiting.front();
    story->waiting.erase(story->waiting.begin());
    next.dialogueList.empty() ? next.dialogueCallback() : PlayDialogue(next);
  }
}

std::string DialogueUtil::getScenePath(const std::string& scene) {
  if (scene.starts_with('w')) return ResPath::OUT_DIALOGUE_RES + scene.substr(1) + "/l.img";
  if (scene.starts_with('n')) return ResPath::INSIDE_DIALOGUE_RES + scene.substr(1) + ".img";
  return "";
}

}  // namespace game
