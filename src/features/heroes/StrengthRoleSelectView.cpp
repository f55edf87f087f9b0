/*
 * Lists the candidates handed over at opening, with the number chosen and their total worth below.
 * Both figures are read from Food, so they include cards ticked before this window opened.
 */
#include "features/heroes/StrengthRoleSelectView.h"

#include "features/heroes/HeroStrengthView.h"
#include "features/heroes/SelectPartnerRender.h"
#include "game/state/Answer.h"
#include "game/widgets/lists/Lists.h"

namespace features::heroes {

void StrengthRoleSelectView::build() {
  _skin.button("backBtn", {this, &StrengthRoleSelectView::leave});
  // Does the same as going back, since the ticks already count.
  _skin.button("bottomMC.sureBtn", {this, &StrengthRoleSelectView::leave});
  showChoice();
}

void StrengthRoleSelectView::updateData(const Topics& typeStack) {
  if (isBuilt() && typeStack.contains(UpdateType::UPDATE_HERO_STRENGTH_ROLE_SELECT)) showChoice();
}

void StrengthRoleSelectView::showChoice() {
  // The candidates stay the same; the rows are given again so that their ticks and veils are
  // redrawn.
  tilesIn<SelectPartnerRender>(_skin, "list", 2, 2, 0)->updateData(listOf(_candidates));
  _skin.text("bottomMC.countTxt")->setText(std::to_string(Food::chosen().size()));
  _skin.text("bottomMC.expTxt")->setText(std::to_string(Food::total()));
}

void StrengthRoleSelectView::leave() {
  Managers::windows().open<HeroStrengthView>(_hero);
  close();
  // Told last, after the strength window has been opened.
  HeroModel::instance()->updateStrengthRoleSelect();
}

}  // namespace features::heroes
