/*
 * Hides the rim and puts another ground at child index 0, beneath the skin's other parts.
 */
#include "game/widgets/goods/MuhonIconItemBox.h"

namespace game {

void MuhonIconItemBox::initBackground() {
  constexpr double Lowered = 3;
  Grid::initBackground();
  _border->setVisible(false);
  skin().root()->addChildAt(Skin("muhon.muhonIconItem").root(), 0);
  setOffsetY(Lowered);
}

}  // namespace game
