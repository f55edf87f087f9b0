/*
 * Refines one treasure step by step, showing it as it is beside what the next step would make of
 * it. refresh takes the id and draws; refine locks the page and sends the request; the answer
 * comes through updateData, which starts the effect, moves the model's record on in advance and
 * draws again. The lock is lifted by the end of the effect, by the callback given to the request,
 * or by a change of the treasure list while no effect plays.
 */
#include "features/equipment/treasure/TreasureRefinePage.h"

#include "features/equipment/parts/TreasureTexts.h"
#include "game/formula/ExpressionUtil.h"
#include "game/guide/GuideMgr.h"
#include "game/guide/GuidedPart.h"
#include "game/state/Texts.h"
#include "game/state/goods/items/AllItemUtil.h"
#include "game/state/goods/items/ItemModel.h"
#include "game/state/goods/rules/PropertyChangeUtil.h"
#include "game/state/goods/rules/TreasureUtil.h"
#include "game/state/goods/treasures/TreasureRequests.h"
#include "game/state/player/UserModel.h"
#include "game/state/rules/QuickGuideUtil.h"
#include "game/widgets/goods/Cells.h"
#include "game/widgets/goods/EquipItemBox.h"
#include "net/commands/TreasureCmd.h"

namespace features::equipment {

namespace {

/// A treasure with what it has been refined to.
class TreasureRefineComp : public View {
 public:
  void update(const Ref<Treasure>& treasure) const {
    if (const std::optional<GearLook> look = GearLook::of(treasure)) look->showIn(_skin);
    // The level shown is the number of refinings, worked out from the attributes, not the
    // treasure's own level.
    _skin.text("levelTF")->setText(
        std::to_string(TreasureUtil::getRefineTimes(treasure->refineAttrs, treasure->baseId)));
    showLines(_skin, TreasureTexts::refinements(*treasure));
  }

 private:
  const Skin _skin{*this, "Treasure.RefineComp"};
};

AttributeSum refinedValues(const Treasure& treasure) {
  const std::map<int, int> values = TreasureUtil::getRefineProperties(treasure.refineAttrs);
  return {values.begin(), values.end()};
}

}  // namespace

void TreasureRefinePage::refresh(const Value& sceneData) {
  _cardId = sceneData.number();
  if (!_model->hasTreasureById(_cardId)) {
    SceneMgr::instance().back();
    return;
  }
  // The effect is the last thing build makes, so it doubles as the sign that the page is built;
  // updateData relies on it too.
  if (!_effect) build();
  _model->getRefineResult(TreasureCmd::TREASURE_REFINE);  // one that nobody played
  showTreasure();
  initView();
}

void TreasureRefinePage::build() {
  _itemId = constant(ConstantType::TREASURE_REFINE_ITEM_ID);
  _skin.backButton("returnBtn");
  _skin.button("refineBtn", {this, &TreasureRefinePage::refine});
  for (const char* side : {"current", "preview"}) _skin.widget<TreasureRefineComp>(side);
  cellIn<BagItemBox>(_skin, "cost.spare")->clickToOpenView();
  _effect =
      _skin.widget<OneShotEffect>("effect", EFFECT, Callback<>{this, &TreasureRefinePage::unlock});
}

void TreasureRefinePage::updateData(const Topics& typeStack) {
  if (!_effect) return;
  // The result goes first: if a list change comes with it, the lock still lasts to the end of the
  // effect. advance has to run before showTreasure below, or the old values would be drawn.
  if (typeStack.contains(UpdateType::UPDATE_TREASURE_REFINE_RESULT)) {
    _effect->start(1);
    PropertyChangeUtil::openPropertyChangeView(PropertyChangeUtil::dictionayToVOArray(advance()));
  } else if (typeStack.contains(UpdateType::UPDATE_TREASURE_LIST)) {
    if (!_effect->playing()) unlock();  // the list stands in for a second answer
  } else if (!typeStack.contains(UpdateType::UPDATE_ITEM_LIST)) {
    return;
  }
  showTreasure();
}

void TreasureRefinePage::showTreasure() {
  _vo = _model->getTreasure(_cardId);
  _row = _vo ? LocalDataMgr::getCfg<TreasureConfig>(_vo->baseId) : nullptr;
  if (!_row) return;
  // The preview is a copy, so the step tried on it does not touch the model's record. At the limit
  // it stays unchanged and both sides look alike.
  const auto next = make<Treasure>(*_vo);
  if (!TreasureUtil::isRefineLimit(_vo))
    next->refineAttrs = TreasureUtil::getPrevRefineProperties(_vo->refineAttrs, _vo->baseId);
  _skin.part<TreasureRefineComp>("current")->update(_vo);
  _skin.part<TreasureRefineComp>("preview")->update(next);
  showCost();
}

void TreasureRefinePage::showCost() const {
  using formula::ExpressionUtil;
  // After two refinings the silver is worked out with 3, the number of the coming step, and the
  // items with 2. Both formulas also take the star of the treasure's row.
  const int done = TreasureUtil::getRefineTimes(_vo->refineAttrs, _vo->baseId);
  const bool atLimit = TreasureUtil::isRefineLimit(_vo);
  priceIn(_skin, "silver.price", PlayerAttributeKeys::SILVER,
          ExpressionUtil::expression(ExpressionUtil::TREASURE_REFINE, done + 1, _row->star));
  _skin.show("cost.atLimit", atLimit);
  _skin.button("refineBtn")->setPale(atLimit);
  _skin.show("cost.spare", !atLimit && _itemId != 0);
  if (_itemId == 0) return;
  const int need =
      ExpressionUtil::expression(ExpressionUtil::TREASURE_REFINE_COST, done, _row->star);
  const Ref<BagItemBox> cell = cellIn<BagItemBox>(_skin, "cost.spare");
  cell->setImgSource(ItemType::ITEM, _itemId);
  cell->updateText(outOf(ItemModel::instance()->getItemCountByBaseId(_itemId), need));
}

/// The gate is the row's `amount`, not the need that the cell shows; the server decides.
void TreasureRefinePage::refine() {
  constexpr int CannotRefineText = 7009;
  if (!_row || _itemId == 0) return;
  if (TreasureUtil::isRefineLimit(_vo)) return TipsView::showTips(textOf(CannotRefineText));
  if (ItemModel::instance()->getItemCountByBaseId(_itemId) < _row->amount) {
    if (!QuickGuideUtil::openLevelQuickGuideView(ItemType::ITEM, _itemId))
      tellLacking(AllItemUtil::getItemName(ItemType::ITEM, _itemId));
    return;
  }
  // The lock is taken last, because the returns above must leave it open. The exchange gives back
  // the old value: a first click gets false and sends, a second gets true and stops.
  if (std::exchange(_isRefine, true)) return;
  TreasureRequests::refine(_cardId, {this, &TreasureRefinePage::unlock});
  GuideMgr::instance().nextStep();
}

/// The answer holds no treasure: the model's record is moved on here. Tells what it has gained.
AttributeSum TreasureRefinePage::advance() {
  // A result of zero leaves the record as it is and gives an empty gain, so destroy can call this
  // without knowing whether an answer has come.
  if (_model->getRefineResult(TreasureCmd::TREASURE_REFINE) == 0 || !_vo) return {};
  const AttributeSum before = refinedValues(*_vo);
  // In spite of its name the function gives the attributes one step further on. The old values are
  // summed before this line, since the gain is the difference.
  _vo->refineAttrs = TreasureUtil::getPrevRefineProperties(_vo->refineAttrs, _vo->baseId);
  return PropertyChangeUtil::changePropertyDic(before, refinedValues(*_vo));
}

Ref<Node> TreasureRefinePage::switchFun(const std::string& key, const std::string&) {
  return guidedPart(_skin, key, {{"V3_10", "refineBtn"}});
}

void TreasureRefinePage::destroy() {
  if (_isRefine) advance();
  BackdropScene::destroy();
}

}  // namespace features::equipment
