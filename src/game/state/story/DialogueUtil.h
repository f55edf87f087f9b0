#pragma once

#include "game/state/story/DialogueModel.h"

namespace game {

/// What `pages::storyEffect` is visited with.
struct FullEffect {
  Ref<DialogueConfig> line;
  DialogueLines remaining;
  Callback<> callback;
};

struct DialogueUtil {
  static DialogueLines getDialogueByParagraph(int paragraph);
  /// Whether the stage is among the chapter's loaded ones.
  static bool isInsideDungeon(int dungeonId, int pointId);
  /// In the dialogue window, or on a page of its own when the first line is a full-screen effect.
  /// Without lines it does nothing. During another dialogue it waits for that one's end.
  static void PlayDialogue(DialogueRequest request);
  /// At once when nobody speaks.
  static void afterDialogue(const Callback<>& goOn);
  /// What was asked for during the dialogue that has just ended.
  static void playWaiting();
  /// "w3" is the picture of a chapter, "n3" the ground of a fight; anything else gives "".
  static std::string getScenePath(const std::string& scene);
};

}  // namespace game
