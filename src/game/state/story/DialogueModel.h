#pragma once

#include "game/state/story/DialogueConfigs.h"
#include "records/Campaign.h"

namespace game {

/// What the dialogue window is to play.
struct DialogueRequest {
  DialogueLines dialogueList = {};
  Callback<> dialogueCallback = {};
  bool leadsIntoFight = false;  ///< then the guide is not started again after it
};

/// Where the story stands: the stage that is being attacked, and the chapter that is shown.
class DialogueModel : public Model {
 public:
  static Ref<DialogueModel> instance();

  /// Holds the campaign's own record of the stage that is attacked; nothing releases it.
  void updatePointInfo(Ref<PointInfo> vo);
  int pointId() const { return _vo ? _vo->baseID : 0; }
  /// What the held stage had before the fight.
  int starLevel() const { return _starLevel; }
  /// The stage of that chapter that has just got its first star, held still or released since;
  /// only once.
  std::optional<int> checkIsTriggerFightAfter(int dungeonId);

  void enterDungeon(Ref<DungeonInfo> vo) { _dungeonVO = std::move(vo); }
  int dungeonId() const { return _dungeonVO ? _dungeonVO->baseID : 0; }
  /// True once for a chapter, while it has no star.
  bool isFirstEnterDungeon();

  DialogueRequest request;
  /// What was asked for during a dialogue, the first first. One without lines only calls back.
  std::vector<DialogueRequest> waiting;

  void destroy() override;

 private:
  void noteFirstStar();

  Ref<PointInfo> _vo;
  int _starLevel = 0;
  std::optional<int> _firstWon;
  Ref<DungeonInfo> _dungeonVO;
  HashMap<int, bool> _dungeonHash;  // chapters whose first entry is over
};

}  // namespace game
