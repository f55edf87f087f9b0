/*
 * Feeds chosen treasures to one treasure and shows beforehand what they would bring and cost. The
 * choice comes with the constructor or from the model's selection, which followSelection copies in
 * after an automatic choice and after a reported change; showFood draws the page from it.
 * strengthen sets a lock and sends the ids; a change of the treasure list during the lock is taken
 * for success and starts the effect, whose end unlocks.
 */
#include "features/equipment/treasure/TreasureStrengthPage.h"

#include "features/equipment/parts/TreasureTexts.h"
#include "features/equipment/treasure/SelectTreasureWin.h"
#include "game/guide/GuideMgr.h"
#include "game/guide/GuidedPart.h"
#include "game/state/goods/GoodsTypes.h"
#include "game/state/goods/rules/TreasureUtil.h"
#include "game/state/goods/treasures/TreasureRequests.h"
#include "game/state/player/UserModel.h"
#include "game/state/rules/QuickGuideUtil.h"
#include "game/widgets/decor/FadeComp.h"
#include "game/widgets/goods/Cells.h"
#include "ui/pictures/FittedImg.h"

namespace features::equipment {

namespace {

// The slots in the skin count from one: index 0 is slot1, index 4 is slot5.
std::string slotName(int index) {
  return "slot" + std::to_string(index + 1);
}

/// A place for food; an empty one pulses.
class TreasureStrengItemBox : public View {
 public:
  void update(const Ref<Treasure>& food) const {
    if (food)
      _skin.image("picture")->setSource(TreasureUtil::getTreasurePathsByBaseId(food->baseId));
    _skin.show("picture", food != nullptr);
    _skin.show("addMC", !food);
    food ? pulseIn(_skin, "addMC")->stopEffect() : pulseIn(_skin, "addMC")->startEffect();
  }

 private:
  const Skin _skin{*this, "Treasure.StrengthItemBox1"};
};

}  // namespace

void TreasureStrengthPage::build() {
  _comp = _skin.widget<StrengComp>("treasure");
  _effect = _skin.widget<OneShotEffect>("effect", EFFECT,
                                        Callback<>{this, &TreasureStrengthPage::unlock});
  _skin.button("strengthBtn", {this, &TreasureStrengthPage::strengthen});
  _skin.button("autoAddBtn", {this, &TreasureStrengthPage::addFood});
  _skin.button("returnBtn", {this, &TreasureStrengthPage::leave});
  for (int i = 0; i < TreasureConstant::MAX_SELECT_ITEM; ++i)
    _skin.widget<TreasureStrengItemBox>(slotName(i))
        ->on(PointerEvent::Click, {this, &TreasureStrengthPage::pick});
  showFood();
  initView();
}

void TreasureStrengthPage::updateData(const Topics& typeStack) {
  if (!isBuilt()) return;
  const bool hasChanged = typeStack.contains(UpdateType::UPDATE_TREASURE_LIST);
  // The lock tells this page's own strengthening from other changes of the list, which redraw
  // without the effect.
  if (hasChanged && _isStrength) _effect->start(1);
  if (hasChanged || typeStack.contains(UpdateType::UPDATE_TREASURE_STRENGTH_SELECT))
    followSelection();
}

void TreasureStrengthPage::followSelection() {
  // From here on a choice exists, though it may be empty, so strengthen answers an empty page with
  // its second message instead of the first.
  _selectItems = sorted(_model->getStrengthTreasure().values(), TreasureUtil::sortForStrength);
  showFood();
}

void TreasureStrengthPage::showFood() const {
  const Treasures chosen = _selectItems.value_or(Treasures{});
  int exp = 0;
  for (int i = 0; i < TreasureConstant::MAX_SELECT_ITEM; ++i) {
    const Ref<Treasure> food = i < std::ssize(chosen) ? chosen[i] : nullptr;
    _skin.part<TreasureStrengItemBox>(slotName(i))->update(food);
    if (food) exp += TreasureTexts::supplyExp(*food);
  }
  _comp->update(_model->getTreasure(_cardId), exp);
  _skin.button("strengthBtn")->setPale(chosen.empty());
  _skin.text("info.expTF")->setText(std::to_string(exp));
  // Turned to double before the product, which could outgrow an int. With 300 experience and a
  // rate of, say, 5 the price would be 1500 silver.
  priceIn(_skin, "info.silver", PlayerAttributeKeys::SILVER,
          static_cast<double>(exp) * constant(ConstantType::TREASURE_STRENGTH_SILVER));
}

void TreasureStrengthPage::pick() {
  const Ref<Treasure> treasure = _model->getTreasure(_cardId);
  if (!treasure) return;
  // Set before closing, since destroy reads it: the picker puts the choice into the model's
  // selection, and clearing that as this page goes could wipe it out.
  _isIntoSelectWin = true;
  Managers::windows().open<SelectTreasureWin>(_cardId, treasure->baseId,
                                              _selectItems.value_or(Treasures{}));
  close();
}

void TreasureStrengthPage::addFood() {
  const Ref<Treasure> treasure = _model->getTreasure(_cardId);
  const std::optional<GearLook> look = GearLook::of(treasure);
  if (!look) return;
  // Replaces the selection instead of adding to it. It is then read back directly, because the
  // test below needs the new choice at once.
  _model->updateStrengthTreasure(TreasureUtil::getStrengthTreasureByBaseId(
      treasure->baseId, TreasureConstant::MAX_SELECT_ITEM, _cardId));
  followSelection();
  if (_selectItems->empty()) {
    const int food = look->mainType == EquipType::MAIN_MOUNT ? TreasureConstant::AMOUNT_BASE
                                                             : TreasureConstant::TREASURE_BASE;
    // With no food found, the sources of one fixed treasure are offered, or those of the equipment
    // type if that view does not open. The guide moves on either way.
    if (!QuickGuideUtil::openLevelQuickGuideView(ItemType::TREASURE, food))
      QuickGuideUtil::openLevelQuickGuideViewByEquipType(look->mainType);
  }
  GuideMgr::instance().nextStep();
}

void TreasureStrengthPage::strengthen() {
  constexpr int NoFoodText = 7005;
  // No choice at all, as when the picker was left by its close button, is told apart from an empty
  // one.
  if (!_selectItems) return TipsView::showTips("请选择消耗的宝物");
  if (_selectItems->empty()) return TipsView::showTips(textOf(NoFoodText));
  if (_isStrength || !_model->hasTreasureById(_cardId)) return;
  Ids foodIds;
  std::ranges::transform(*_selectItems, back_inserter(foodIds), &Treasure::id);
  // Locked before sending, so that updateData finds the lock however soon the answer comes.
  _isStrength = true;
  TreasureRequests::strengthen(_cardId, foodIds, {this, &TreasureStrengthPage::unlock});
  GuideMgr::instance().nextStep();
}

void TreasureStrengthPage::leave() {
  close();
  GuideMgr::instance().nextStep();
}

Ref<Node> TreasureStrengthPage::switchFun(const std::string& key, const std::string&) {
  return guidedPart(_skin, key,
                    {{"V3_2", "autoAddBtn"}, {"V3_3", "strengthBtn"}, {"V3_4", "returnBtn"}});
}

void TreasureStrengthPage::destroy() {
  if (!_isIntoSelectWin) _model->clearStrengthTreasure();
  BackdropWindow::destroy();
}

}  // namespace features::equipment
