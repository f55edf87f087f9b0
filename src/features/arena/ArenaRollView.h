#pragma once

#include "features/arena/ArenaTargetRender.h"
#include "game/guide/IGuide.h"
#include "game/state/arena/ArenaModel.h"
#include "game/widgets/decor/VStretchSimpleImg.h"
#include "game/widgets/lists/VRollBgList.h"

namespace features::arena {

/// The controls that the new player's guide points at.
struct ArenaStep {
  static inline const std::string ARENA_FRON = GuideStep::key(9, 1);  ///< the next card up
  static inline const std::string CHALLENGE_BTN = GuideStep::key(9, 2);
};

/// A ladder: cards in a zigzag, over a landscape that scrolls with them.
class ArenaRollView : public View {
 public:
  explicit ArenaRollView(const ClassInfo& card);

  const Ladder& source() const { return _source; }
  /// The position stays where it can.
  void setSource(const Ladder& entries);
  /// Nothing outside the ladder.
  Ref<ArenaTargetRender> getItem(int index) const;

 protected:
  const Ref<VStretchSimpleImg> _landscape;
  const Ref<VRollBgList> _list;

 private:
  Ladder _source;
};

/// The player's opponents.
class ArenaChallengeRollView : public ArenaRollView, public IGuide {
 public:
  ArenaChallengeRollView() : ArenaRollView(classOf<ArenaChallengeRender>()) {}

  /// From the one just above the player on.
  void showOpponents();
  Ref<Node> switchFun(const std::string& key, const std::string&) override;
};

}  // namespace features::arena
