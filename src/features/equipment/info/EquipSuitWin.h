#pragma once

#include "features/equipment/info/InfoColumn.h"
#include "game/guide/IGuide.h"
#include "game/state/goods/GoodsConfigs.h"
#include "game/widgets/frames/BackdropWindow.h"
#include "records/Goods.h"

namespace features::equipment {

/// One piece of equipment as it is when the window opens, with its set and the ways to improve it.
class EquipSuitWin : public BackdropWindow, public IGuide {
 public:
  /// An id that is not owned shows a bare piece of the base id.
  EquipSuitWin(double id, int baseId);

  Ref<Node> switchFun(const std::string& key, const std::string&) override;

 private:
  void build() override;
  void showPiece(const Skin& block) const;
  void addSuit(InfoColumn& page) const;
  void offerGrowth();
  void offerDressing(InfoColumn& page);

  void strengthen();
  bool canUpgrade() const;
  bool canRefine() const;
  void upgrade();
  void refine();
  void change();
  void takeOff();

  const Ref<UserEquip> _piece;
  const Ref<EquipConfig> _row;
  Ref<Node> _changeButton;
};

}  // namespace features::equipment
