#pragma once

#include "features/lineup/LineupParts.h"

namespace features::lineup {

/// One hero of another player or of a robot, with what it wears. Nothing of it can be changed.
class OtherBattlePartnerView {
 public:
  /// `type` tells a player from a robot, as for `HeroUtil`.
  OtherBattlePartnerView(Skin panel, int type);

  const Skin& panel() const { return _panel; }
  /// Without the hero's row it is emptied.
  void setInfo(const Ref<Hero>& hero, const Ref<RoleConfig>& role) const;

 private:
  Properties totalsOf(const Ref<Hero>& hero) const;
  void updateGrid(const Ref<Hero>& hero) const;

  const Skin _panel;
  const int _type;
};

}  // namespace features::lineup
