#pragma once

#include "game/state/story/DialogueConfigs.h"

namespace game {

/// Decides whether a paragraph is due at a moment, and has it played. A trigger is used once, until
/// the triggers of another stage or chapter are searched.
class DialogueMgr : public Counted, public IManager {
 public:
  static DialogueMgr& instance() { return Managers::getInstance<DialogueMgr>(); }

  /// Calls back when the dialogue has ended, or at once when none is due. The two moments of the
  /// chapter's scene, which nobody waits for, are different: a first entry never calls back, a
  /// completed stage only when there is one. True when triggers were searched.
  ///
  ///     checkTrrigger({DialogueTriggerType::TRIGGER_ENTER_FIGHT_BEFORE, stageId}, [=] { … });
  ///     checkTrrigger({.triggerType = DialogueTriggerType::TRIGGER_FIGHT_COMPLETE, .dungeonId =
  ///     2});
  bool checkTrrigger(DialogueTrigger moment, const Callback<>& callBack = {});
  /// The lines that go on from a paragraph, if any do.
  DialogueLines followUp(int paragraph) const;

  void cleanup() override;

 private:
  void checkTriggerDialogue(const DialogueTrigger& moment, const Callback<>& callBack);
  void lookAt(int value1);

  std::optional<int> _crtPoint;
  std::vector<Ref<DialogueTriggerConfig>> _unused;  // its triggers, by their ids
};

}  // namespace game
