#pragma once

#include "features/souls/MuhonTab.h"
#include "features/souls/SoulPile.h"
#include "game/widgets/gestures/BendMoveComp.h"
#include "ui/players/EAnt.h"

namespace features::souls {

/// The hunt: the ladder of realms with the reached one in its middle, and the pile of what was
/// caught.
class MuhonHuntView : public MuhonTab {
 public:
  MuhonHuntView();
  void updateView() override;
  void updateMuhon() override;

 private:
  static constexpr int MUHON_COUNT = 5;

  void buildLadder();
  void buildCatchEffects();
  void showPrices();
  void hunt(int kind);
  void ballTapped(int quality);
  void catchOne(const Ref<Muhon>& soul);
  void caught();
  void turnLadder();

  const Skin _skin{*this, "muhon.huntMuhonView"};
  const Skin _bottom = _skin.in("bottomMC");
  Ref<BendMoveComp> _ladder;
  Ref<SoulPile> _pile;
  std::vector<Ref<EAnt>> _catchEffects;  // by quality, from 1
  bool _isHuntSend = false;
};

}  // namespace features::souls
