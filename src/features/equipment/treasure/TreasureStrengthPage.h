#pragma once

#include "features/equipment/treasure/StrengComp.h"
#include "game/guide/IGuide.h"
#include "game/state/goods/rules/Properties.h"
#include "game/state/goods/treasures/TreasureModel.h"
#include "game/widgets/decor/OneShotEffect.h"
#include "game/widgets/frames/BackdropWindow.h"

namespace features::equipment {

/// Raises a treasure's level by feeding it up to five others.
class TreasureStrengthPage : public BackdropWindow, public ICareData, public IGuide {
 public:
  /// The picker hands its choice over, which may be an empty one.
  explicit TreasureStrengthPage(double cardId, std::optional<Treasures> selectItems = {})
      : BackdropWindow("Treasure.StrengPanel", {EFFECT}),
        _cardId(cardId),
        _selectItems(std::move(selectItems)) {}

  void updateData(const Topics& typeStack) override;
  Ref<Node> switchFun(const std::string& key, const std::string&) override;
  void destroy() override;

 private:
  static constexpr int EFFECT = 57;

  void build() override;
  void followSelection();
  void showFood() const;

  void pick();
  void addFood();
  void strengthen();
  void unlock() { _isStrength = false; }
  void leave();

  const Ref<TreasureModel> _model = TreasureModel::getInstance();
  const double _cardId;
  std::optional<Treasures> _selectItems;
  bool _isStrength = false;       // from the request to the end of the effect
  bool _isIntoSelectWin = false;  // the picker goes on with the model's selection
  Ref<StrengComp> _comp;
  Ref<OneShotEffect> _effect;
};

}  // namespace features::equipment
