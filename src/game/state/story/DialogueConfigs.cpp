/*
 * Describes the two story tables by pairing quoted field names with members. The names are plain
 * strings, so renaming a member does not change them, and a new member needs its own line.
 */
#include "game/state/story/DialogueConfigs.h"

namespace game {

void registerDialogueConfigs() {
  using Trigger = DialogueTriggerConfig;
  describe<Trigger>("com.dat.lo.DialogueTriggerConfig")
      .field("id", &Trigger::id)
      .field("trigger", &Trigger::trigger)
      .field("value1", &Trigger::value1)
      .field("value2", &Trigger::value2)
      .field("value3", &Trigger::value3)
      .field("value4", &Trigger::value4)
      .field("paragraph", &Trigger::paragraph);
  using Line = DialogueConfig;
  // A trigger row's paragraph selects the lines to play by their paragraph.
  describe<Line>("com.dat.lo.DialogueConfig")
      .field("id", &Line::id)
      .field("paragraph", &Line::paragraph)
      .field("type", &Line::type)
      .field("val1", &Line::val1)
      .field("val2", &Line::val2)
      .field("val3", &Line::val3)
      .field("val4", &Line::val4)
      .field("val5", &Line::val5)
      .field("name", &Line::name);
}

}  // namespace game
