#pragma once

#include "game/state/goods/GoodsConfigs.h"
#include "game/widgets/decor/OneShotEffect.h"
#include "game/widgets/frames/BackdropScene.h"
#include "records/Goods.h"

namespace features::equipment {

/// Raises a piece's rank for spare pieces of its kind and silver. Its data is the id.
class EquipUpgradePage : public BackdropScene, public ICareData {
 public:
  EquipUpgradePage() : BackdropScene("Equip.UpgradePanel", UI_BG::NOR_UI, {EFFECT}) {}

  void refresh(const Value& sceneData) override;
  void updateData(const Topics& typeStack) override;

 private:
  static constexpr int EFFECT = 60;

  void build();
  void showPiece();
  void showCost() const;
  int sparesOwned() const;
  int sparesNeeded() const;

  void upgrade();
  void unlock() { _isUpgrade = false; }

  double _cardID = Unset;
  Ref<UserEquip> _piece;
  Ref<EquipConfig> _row;    // nothing also when the piece is gone
  bool _isUpgrade = false;  // from the request to the end of the effect
  Ref<OneShotEffect> _effect;
};

}  // namespace features::equipment
