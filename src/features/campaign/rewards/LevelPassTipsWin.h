#pragma once

#include "game/Words.h"
#include "records/Campaign.h"

namespace features::campaign {

/// After a chapter is passed, it offers to enter the next one.
class LevelPassTipsWin : public Window {
 public:
  explicit LevelPassTipsWin(Ref<DungeonInfo> next);

 private:
  void celebrate();
  /// The level from which the next chapter is open, if the player is below it.
  std::optional<int> levelLacking() const;
  void enter();

  const Ref<DungeonInfo> _next;
  const Skin _skin{*this, "Level.PassTipsWin"};
};

}  // namespace features::campaign
