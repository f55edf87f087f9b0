#include "game/widgets/frames/BackdropWindow.h"

#include "data/types/ResPath.h"
#include "game/state/Links.h"

namespace game {

void BackdropWindow::onMade() {
  Managers::loaders().load(backdropFiles(UI_BG::NOR_UI, _effects), {this, &BackdropWindow::loaded},
                           _loadOptions);
}

void BackdropWindow::loaded() {
  if (isBuilt()) return;
  addChild(_skin.root());
  coverScreen();
  build();
}

/// In a fight, which uses the whole of a tall screen, and in the tower the scene would show around
/// the window, for no news run above it; over another window that one would, and take touches.
void BackdropWindow::coverScreen() const {
  constexpr double BackgroundHeight = 960;
  const Ref<SimpleImg> ground = _skin.background(UI_BG::NOR_UI);
  if (links().newsRun() && !Managers::windows().currentModal()) return;
  ground->setY(-_skin.root()->y());
  ground->setScaleY(Mobile::rootHeight() / BackgroundHeight);
}

}  // namespace game
