#include "game/widgets/frames/BackdropWindow.h"

#include "data/types/ResPath.h"

namespace game {

void BackdropWindow::onMade() {
  Managers::loaders().load(backdropFiles(UI_BG::NOR_UI, _effects), {this, &BackdropWindow::loaded},
                           _loadOptions);
}

void BackdropWindow::loaded() {
  if (isBuilt()) return;
  addChild(_skin.root());
  _skin.background(UI_BG::NOR_UI);
  build();
}

}  // namespace game
