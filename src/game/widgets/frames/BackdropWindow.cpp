#include "game/widgets/frames/BackdropWindow.h"

#include "data/types/ResPath.h"
#include "runtime/display/Shape.h"

namespace game {

void BackdropWindow::onMade() {
  Managers::loaders().load(backdropFiles(UI_BG::NOR_UI, _effects), {this, &BackdropWindow::loaded},
                           _loadOptions);
}

void BackdropWindow::loaded() {
  if (isBuilt()) return;
  addChild(_skin.root());
  _skin.background(UI_BG::NOR_UI);
  coverTallScreen();
  build();
}

/// A fight uses the whole of a tall screen, and would show below the background.
void BackdropWindow::coverTallScreen() const {
  constexpr double BackgroundHeight = 960;
  constexpr std::uint32_t Night = 0x0D1526;
  const double top = _skin.root()->y();
  if (Mobile::rootHeight() <= BackgroundHeight) return;
  const auto ground = make<Shape>();
  ground->fillRect({0, 0, Mobile::rootWidth(), Mobile::rootHeight() - top}, Night);
  _skin.root()->addChildAt(ground, 0);
}

}  // namespace game
