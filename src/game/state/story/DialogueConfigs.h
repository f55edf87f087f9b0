#pragma once

#include "game/Words.h"

/// The story is told in paragraphs of lines, which triggers tie to moments of the campaign.
namespace game {

struct DialogueTriggerType {
  enum : int {
    TRIGGER_ENTER_FIGHT_BEFORE = 1,  ///< attack is pressed on a stage
    TRIGGER_FIGHT_COMPLETE,          ///< back in the chapter with a stage's first star
    TRIGGER_FIGHT_BEFORE,            ///< both sides are placed
    TRIGGER_FIGHT_AFTER,             ///< after the last action of a won wave
    TRIGGER_FIGHT_ROUND,             ///< before the first action, and after each
    TRIGGER_PARAGRAPH_AFTER,         ///< a paragraph has ended
    TRIGGER_FOREIGN_AID,             ///< a unit has entered the field
    TRIGGER_FRIST_ENTER_DUNGEON,     ///< a chapter is shown for the first time
    TRIGGER_FIGHT_LOSE,              ///< after the last action of a lost wave
  };
};

/// A moment at which the story may speak. The values are those of `DialogueTriggerConfig`.
struct DialogueTrigger {
  static constexpr int ANY = -1;

  int triggerType = 0;
  int value1 = ANY;  ///< read for an attack only; the model knows the stage of a fight
  int value2 = 0;
  int value3 = ANY;
  int value4 = ANY;
  bool isWin = true;    ///< after the last action
  int dungeonId = ANY;  ///< the chapter shown, for `TRIGGER_FIGHT_COMPLETE`
};

/// Of rows that fit a moment, the one with the lowest id plays first.
struct DialogueTriggerConfig : Counted {
  int id = 0;
  int trigger = 0;  ///< of `DialogueTriggerType`
  int value1 = 0;   ///< the stage; or the chapter that is entered, the paragraph that has ended
  int value2 = 0;   ///< the wave, from 1
  int value3 = 0;   ///< how many attacks were made
  int value4 = 0;   ///< the entering unit, from 1
  int paragraph = 0;
};

struct DialogueType {
  enum : int { DIALOGUE = 1, EFFECT, FULL_SCREEN_EFFECT };
};

/// A line. A paragraph's lines are played in the order of the table.
struct DialogueConfig : Counted {
  int id = 0;
  int paragraph = 0;
  int type = 0;      ///< of `DialogueType`
  std::string val1;  ///< the background, see `DialogueUtil::getScenePath`; an effect's animation
  std::string val2;  ///< the text, html; "$1" is the player's name
  std::string val3;  ///< the speaker's `RoleConfig`; 1 and 2 are the player
  std::string val4;  ///< "1" mirrors the portrait
  std::string val5;  ///< the portrait's place, any_x_y; then perhaps _x_y for a female player
  std::string name;  ///< in place of the speaker's own
};

using DialogueLines = std::vector<Ref<DialogueConfig>>;

void registerDialogueConfigs();

}  // namespace game
