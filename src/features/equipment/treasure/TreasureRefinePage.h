#pragma once

#include "game/guide/IGuide.h"
#include "game/state/goods/GoodsConfigs.h"
#include "game/state/goods/rules/Properties.h"
#include "game/state/goods/treasures/TreasureModel.h"
#include "game/widgets/decor/OneShotEffect.h"
#include "game/widgets/frames/BackdropScene.h"

namespace features::equipment {

/// Refines a treasure by one step a request. Its data is the id.
class TreasureRefinePage : public BackdropScene, public ICareData, public IGuide {
 public:
  TreasureRefinePage() : BackdropScene("Treasure.RefinePanel", UI_BG::NOR_UI, {EFFECT}) {}

  void refresh(const Value& sceneData) override;
  void updateData(const Topics& typeStack) override;
  Ref<Node> switchFun(const std::string& key, const std::string&) override;
  /// An answer that has just come counts all the same.
  void destroy() override;

 private:
  static constexpr int EFFECT = 61;

  void build();
  void showTreasure();
  void showCost() const;

  void refine();
  AttributeSum advance();
  void unlock() { _isRefine = false; }

  const Ref<TreasureModel> _model = TreasureModel::getInstance();
  double _cardId = Unset;
  int _itemId = 0;
  Ref<Treasure> _vo;
  Ref<TreasureConfig> _row;  // nothing also when the treasure is gone
  bool _isRefine = false;    // from the request to the end of the effect
  Ref<OneShotEffect> _effect;
};

}  // namespace features::equipment
