#pragma once

#include "game/widgets/lists/ListRow.h"
#include "records/Arena.h"

namespace features::arena {

/// The card of one entry of a ladder.
class ArenaTargetRender : public ListRow<Ref<ArenaTarget>> {
 public:
  ArenaTargetRender() : ListRow("arena.challengeItem") {}

  /// But for the bubble, which is the scene's.
  void destroy() override;

 private:
  virtual void touched() {}

  void build() override { skin().onTap("touch", {this, &ArenaTargetRender::touched}); }
  void show(const Ref<ArenaTarget>& entry) override;
  void showRank(int rank);
  void showPortrait(const ArenaTarget& entry);
};

/// Leads to the challenge.
class ArenaChallengeRender : public ArenaTargetRender {
  void touched() override;
};

/// Leads to another's lineup.
class ArenaRankRender : public ArenaTargetRender {
  void touched() override;
};

}  // namespace features::arena
