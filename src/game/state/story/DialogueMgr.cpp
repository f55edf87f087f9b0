/*
 * Finds the trigger row that fits a moment of the campaign and plays its paragraph. checkTrrigger
 * first asks DialogueModel whether the moment counts, then passes on a moment reduced to the
 * values to be compared. checkTriggerDialogue loads the rows for its value1 through lookAt, takes
 * the first that fits and removes it. The rows left in _unused are therefore state that lasts from
 * one call to the next.
 */
#include "game/state/story/DialogueMgr.h"

#include "game/state/player/UserModel.h"
#include "game/state/story/DialogueUtil.h"

namespace game {

namespace {

using TriggerKind = DialogueTriggerType;

// Does not compare value1, because lookAt has loaded only rows with the right one. Each further
// value counts only if the one before it was given: a moment with wave 2 and no value3 fits any
// row of its kind for wave 2.
bool fitsMoment(const DialogueTriggerConfig& row, const DialogueTrigger& moment) {
  if (row.trigger != moment.triggerType) return false;
  if (moment.value2 <= 0) return true;
  if (row.value2 != moment.value2) return false;
  if (moment.value3 == DialogueTrigger::ANY) return true;
  return row.value3 == moment.value3 &&
         (moment.value4 == DialogueTrigger::ANY || row.value4 == moment.value4);
}

/// An attack or a moment of a fight, with only the values that count for its kind.
DialogueTrigger asSearched(const DialogueTrigger& moment, int heldStage) {
  // The stage comes from the model except for an attack, which names its own. A FIGHT_AFTER moment
  // with isWin false is searched as FIGHT_LOSE.
  const int kind = moment.triggerType, wave = moment.value2;
  switch (kind) {
    case TriggerKind::TRIGGER_ENTER_FIGHT_BEFORE:
      return {kind, moment.value1};
    case TriggerKind::TRIGGER_FIGHT_ROUND:
      return {kind, heldStage, wave, moment.value3};
    case TriggerKind::TRIGGER_FOREIGN_AID:
      return {kind, heldStage, wave, moment.value3, moment.value4};
    case TriggerKind::TRIGGER_FIGHT_AFTER:
    case TriggerKind::TRIGGER_FIGHT_LOSE:
      return {moment.isWin ? TriggerKind::TRIGGER_FIGHT_AFTER : TriggerKind::TRIGGER_FIGHT_LOSE,
              heldStage, wave};
    default:
      return {kind, heldStage, wave};
  }
}

/// A stage that was won before has nothing more to tell.
bool canTrigger() {
  return DialogueModel::instance()->starLevel() <= 0;
}

}  // namespace

bool DialogueMgr::checkTrrigger(DialogueTrigger moment, const Callback<>& callBack) {
  const Ref<DialogueModel> story = DialogueModel::instance();
  if (moment.triggerType == TriggerKind::TRIGGER_FIGHT_COMPLETE) {
    // Asking uses the win up, so a second call for the same win returns false.
    const std::optional<int> won = story->checkIsTriggerFightAfter(moment.dungeonId);
    if (!won) return false;
    checkTriggerDialogue({moment.triggerType, *won}, callBack);
  } else if (moment.triggerType == TriggerKind::TRIGGER_FRIST_ENTER_DUNGEON) {
    // Asking also marks the chapter as entered, whether or not a row is found.
    if (!story->isFirstEnterDungeon()) return false;
    checkTriggerDialogue({moment.triggerType, story->dungeonId()}, {});
  } else if (!canTrigger()) {
    callBack();
    return false;
  } else {
    checkTriggerDialogue(asSearched(moment, story->pointId()), callBack);
  }
  return true;
}

void DialogueMgr::checkTriggerDialogue(const DialogueTrigger& moment, const Callback<>& callBack) {
  constexpr int Prologue = 1;
  const bool isNew = playerLevel() <= 1;
  // A player of level 1 or below with no stage, value 0, is searched under 1.
  lookAt(moment.value1 == 0 && isNew ? Prologue : moment.value1);

  const auto due =
      std::ranges::find_if(_unused, [&](const auto& row) { return fitsMoment(*row, moment); });
  if (due == _unused.end()) return callBack();
  DialogueLines lines = DialogueUtil::getDialogueByParagraph((*due)->paragraph);
  // The paragraph is read before this, as erasing ends the iterator. A row whose paragraph has no
  // lines is used up too.
  _unused.erase(due);
  if (lines.empty()) return callBack();
  DialogueUtil::PlayDialogue(
      {std::move(lines), callBack, moment.triggerType == TriggerKind::TRIGGER_ENTER_FIGHT_BEFORE});
}

void DialogueMgr::lookAt(int value1) {
  // The same value keeps the list with its used rows missing. Going from stage 5 to 6 and back
  // loads all of 5's rows again.
  if (std::exchange(_crtPoint, value1) == value1) return;
  _unused = LocalDataMgr::getAlikeCfgs<DialogueTriggerConfig>({value1}, {"value1"});
  // The search takes the first fit, so this order decides which row wins.
  std::ranges::sort(_unused, {}, [](const auto& row) { return row->id; });
}

// Reads the table and not _unused, so a follow-up is never used up.
DialogueLines DialogueMgr::followUp(int paragraph) const {
  const auto rows = LocalDataMgr::getAlikeCfgs<DialogueTriggerConfig>(
      {int{TriggerKind::TRIGGER_PARAGRAPH_AFTER}, paragraph}, {"trigger", "value1"});
  if (rows.empty()) return {};
  return DialogueUtil::getDialogueByParagraph(rows.back()->paragraph);
}

void DialogueMgr::cleanup() {
  // Unset equals no value, so the next search loads its rows afresh.
  _crtPoint.reset();
  _unused.clear();
}

}  // namespace game
