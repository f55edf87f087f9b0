#pragma once

#include "features/estate/tree/FruitComp.h"
#include "game/state/estate/DongfuModel.h"
#include "game/widgets/frames/BaseEquipAlertWin.h"
#include "game/widgets/lists/Lists.h"

namespace features::estate {

/// One fruit, to be picked, discarded or sped up, and the tree's log.
class DongfuFruitInfoWin : public BaseEquipAlertWin, public ICareData {
 public:
  /// Of a fruit that the model holds.
  explicit DongfuFruitInfoWin(int fruitId);

  void updateData(const Topics& typeStack) override;

 private:
  void showFruit();
  void showReward();
  void showItemCount();
  void showRecords();
  void showCountdown();
  void take(int operation);
  void fastGrow();

  const Ref<DongfuModel> _model = DongfuModel::instance();
  Ref<Fruit> _fruit;
  const Ref<FruitComp> _picture = _panel.widget<FruitComp>("fruit", false);
  const double _amountX = _panel.area("rewardCountTF").x;
  Ref<VList> _records;
  Countdown _countdown;
};

}  // namespace features::estate
