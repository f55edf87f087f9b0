#pragma once

#include "game/state/goods/rules/Properties.h"
#include "game/state/goods/treasures/TreasureModel.h"
#include "game/widgets/frames/BackdropWindow.h"

namespace features::equipment {

/// Lets the player tick the food for a treasure. Meanwhile the choice is the model's selection.
class SelectTreasureWin : public BackdropWindow, public ICareData {
 public:
  SelectTreasureWin(double treasureId, int baseId, Treasures selectItems)
      : BackdropWindow("Treasure.SelectPage"),
        _treasureId(treasureId),
        _baseId(baseId),
        _handedOver(std::move(selectItems)) {}

  void updateData(const Topics& typeStack) override;
  void destroy() override;

 private:
  void build() override;
  void showChoice() const;
  void confirm();
  void leaveWith(const std::optional<Treasures>& choice);

  const Ref<TreasureModel> _model = TreasureModel::getInstance();
  const double _treasureId;
  const int _baseId;
  const Treasures _handedOver;
};

}  // namespace features::equipment
