/*
 * Writes the shared texts where the bag's skin has them, and discards the roll after the base is
 * destroyed.
 */
#include "game/widgets/frames/BaseEquipListView.h"

#include "game/widgets/Discard.h"

namespace game {

void BaseEquipListView::write(Skin::Path path, const std::string& html) const {
  if (_bag.find<Node>(path)) _bag.text(path)->setHtmlText(html);
}

void BaseEquipListView::destroy() {
  BaseTabView::destroy();
  discard(_roll);
}

}  // namespace game
