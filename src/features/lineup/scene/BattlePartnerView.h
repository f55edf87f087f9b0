#pragma once

#include "features/lineup/scene/BattleGrids.h"

namespace features::lineup {

/// The hero of the selected battle position: what it is worth, what it wears, and the two buttons
/// that improve all of that at once.
class BattlePartnerView : public View, public IGuide {
 public:
  BattlePartnerView();
  void onMade() { initView(); }

  const Skin& panel() const { return _skin; }
  /// None for an empty position.
  void setInfo(Ref<Hero> hero);
  /// Reads the hero anew.
  void updateGrid();
  Ref<Node> switchFun(const std::string& key, const std::string& compValue) override;

 private:
  void showGear();
  void showSouls();
  void strengthenAll();
  void dressAll();

  const Skin _skin{*this, "battle.partnerInfoView"};
  Ref<Hero> _hero;
  Ref<BattleEquipGridView> _gear;
  Ref<BattleMuhonGridView> _souls;
};

}  // namespace features::lineup
