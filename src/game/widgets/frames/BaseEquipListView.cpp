#include "game/widgets/frames/BaseEquipListView.h"

namespace game {

void BaseEquipListView::write(Skin::Path path, const std::string& html) const {
  if (_bag.find<Node>(path)) _bag.text(path)->setHtmlText(html);
}

void BaseEquipListView::destroy() {
  BaseTabView::destroy();
  if (const Ref<VRollTile> roll = std::exchange(_roll, nullptr)) {
    roll->destroy();
    roll->removeFromParent();
  }
}

}  // namespace game
