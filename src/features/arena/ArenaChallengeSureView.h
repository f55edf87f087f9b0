#pragma once

#include "game/guide/IGuide.h"
#include "game/widgets/frames/BaseEquipAlertWin.h"
#include "records/Arena.h"

namespace features::arena {

/// Who an entry of the ladder is, before a challenge. The player's own edits the declaration.
class ArenaChallengeSureView : public BaseEquipAlertWin, public IGuide {
 public:
  static constexpr int HEAD_COUNT = 6;

  explicit ArenaChallengeSureView(Ref<ArenaTarget> entry);
  void onMade();
  Ref<Node> switchFun(const std::string& key, const std::string&) override;

 private:
  void showFacts();
  void showRank();
  void showReward();
  void showLineup();
  void offerChallenge();
  void offerDeclaration();

  void attack();
  void viewLineup();
  void save();

  const Ref<ArenaTarget> _entry;
};

}  // namespace features::arena
