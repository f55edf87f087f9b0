#pragma once

#include "features/escort/EscortBars.h"
#include "features/escort/EscortMapComp.h"
#include "game/widgets/lists/MoveScroller.h"

namespace features::escort {

/// The escort's screen: the map between its two bars.
class EscortPage : public Scene, public ICareData {
 public:
  std::vector<int> getMenuProxy(const Value&) override;
  std::vector<std::string> getPreloads(const Value&) override;
  void refresh(const Value&) override;
  void updateData(const Topics& typeStack) override;

 private:
  void build();
  void ownCaravan(bool hasLeft);
  void bringOwnIntoView();
  void hideChosen();
  void readyCaravan();
  void refreshMap();
  void resumeCoolDown();
  void showCoolDown(double remaining);

  const Skin _skin{*this, "Escort.MainPanel"};
  Ref<EscortMapComp> _map;
  Ref<HMoveScroller> _scroller;
  bool _isOwnSought = false;  // once a visit and once a trip; then the player drags the road
  Countdown _coolDown;
};

}  // namespace features::escort
