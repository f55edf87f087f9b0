/*
 * Lists the treasures that can be fed to one treasure and lets the player tick up to five. Opening
 * writes the handed-over choice into the model's selection; from then on a tile changes only that
 * selection, and the window draws itself again when the change is reported. Both buttons open the
 * strength page with a result and close this window, whose destruction empties the selection.
 */
#include "features/equipment/treasure/SelectTreasureWin.h"

#include "features/equipment/parts/TreasureTexts.h"
#include "features/equipment/treasure/TreasureStrengthPage.h"
#include "game/state/goods/rules/TreasureUtil.h"
#include "game/widgets/cards/StarComp.h"
#include "game/widgets/lists/ListRow.h"
#include "game/widgets/lists/Lists.h"

namespace features::equipment {

/// A candidate. While five others are ticked it is veiled.
class TreasureSelcetComp : public ListRow<Ref<Treasure>> {
 public:
  TreasureSelcetComp() : ListRow("Treasure.SelectComp") {}

 private:
  void build() override { on(PointerEvent::Click, {this, &TreasureSelcetComp::toggle}); }

  void show(const Ref<Treasure>& treasure) override {
    if (const std::optional<GearLook> look = GearLook::of(treasure)) {
      look->showIn(skin());
      skin().text("starTF")->setText(std::to_string(look->star));
    }
    skin().text("levelTF")->setText(levelText(treasure->level));
    skin().text("expTF")->setText(std::to_string(TreasureTexts::supplyExp(*treasure)));
    skin().show("selectMark", isTicked());
    skin().show("veil", !isTicked() && isFull());
  }

  // Unticking is tried first, so it still works when full: with five ticked, a click on one of
  // them takes it out, while a click on a sixth does nothing.
  void toggle() {
    if (isTicked()) return _model->deleteStrengthTreasure({row()});
    if (!isFull()) _model->updateStrengthTreasure(row());
  }

  bool isTicked() const { return _model->hasStrengthTreasure(row()->id); }
  bool isFull() const {
    return _model->getStrengthTreasure().length() >= TreasureConstant::MAX_SELECT_ITEM;
  }

  const Ref<TreasureModel> _model = TreasureModel::getInstance();
};

void SelectTreasureWin::build() {
  _skin.button("closeBtn", {this, &SelectTreasureWin::leaveWith, std::optional<Treasures>{}});
  _skin.button("okBtn", {this, &SelectTreasureWin::confirm});
  _model->updateStrengthTreasure(_handedOver);
  showChoice();
}

void SelectTreasureWin::updateData(const Topics& typeStack) {
  if (!isBuilt()) return;
  if (typeStack.containsAny(
          {UpdateType::UPDATE_TREASURE_LIST, UpdateType::UPDATE_TREASURE_STRENGTH_SELECT}))
    showChoice();
}

void SelectTreasureWin::showChoice() const {
  constexpr int Columns = 2, All = 0;
  const Treasures candidates = TreasureUtil::getStrengthTreasureByBaseId(_baseId, All, _treasureId);
  const ById<Treasure>& chosen = _model->getStrengthTreasure();
  tilesIn<TreasureSelcetComp>(_skin, "list", Columns)->updateData(listOf(candidates));
  _skin.show("empty", candidates.empty());
  _skin.text("countTF")->setText(std::to_string(chosen.length()));
  _skin.text("expTF")->setText(std::to_string(sumOver(chosen, TreasureTexts::supplyExp)));
}

// With nothing ticked this hands over an empty list, whereas the close button hands over no choice
// at all; the strength page words the two cases differently.
void SelectTreasureWin::confirm() {
  leaveWith(sorted(_model->getStrengthTreasure().values(), TreasureUtil::sortForStrength));
}

void SelectTreasureWin::leaveWith(const std::optional<Treasures>& choice) {
  // The choice travels with the new page, so it outlives the clearing of the selection in destroy.
  Managers::windows().open<TreasureStrengthPage>(_treasureId, choice);
  close();
}

void SelectTreasureWin::destroy() {
  _model->clearStrengthTreasure();
  BackdropWindow::destroy();
}

}  // namespace features::equipment
