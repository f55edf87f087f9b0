#pragma once

#include "game/state/escort/EscortConfigs.h"

namespace features::escort {

/// A kind of caravan in the start window, with what it brings. Touching it chooses nothing.
class EscortSelectRole : public View {
 public:
  explicit EscortSelectRole(const Ref<EscortConfig>& kind);
  void setSelected(bool selected);

 private:
  void askToSummon();

  bool _isSelected = false;
  const Skin _skin{*this, "Escort.SelectRole"};
  const int _kind;
  Ref<Button> _figure;
};

/// All kinds side by side, the one on offer marked.
class EscortSelectTypeGroup : public View {
 public:
  EscortSelectTypeGroup();
  void setSelected(int kind);

 private:
  std::vector<Ref<EscortSelectRole>> _cards;
};

/// The silver that a caravan of the player's brings.
std::string silverOf(const EscortConfig& kind);

}  // namespace features::escort
