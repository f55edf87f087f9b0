/*
 * Fills the placeholders of a skin with goods cells, reward strips and attribute icons with their
 * amounts. Widgets are looked up by path before they are made, so a screen can call these
 * functions again with new values.
 */
#include "game/widgets/goods/Cells.h"

#include "game/state/Texts.h"
#include "game/state/player/PlayerAttributeKeys.h"
#include "game/state/player/UserModel.h"
#include "ui/pictures/ImageResPathUtil.h"

namespace game {

Ref<GridDigital> goodsIn(const Skin& skin, Skin::Path path, const RewardVO& goods) {
  auto cell = cellIn<GridDigital>(skin, path, GridDigital::TYPE_DIGITAL, Align::RIGHT_BOTTOM);
  cell->setImgSource(goods.type, goods.id);
  cell->setText(goods.num == 0 ? "" : std::to_string(goods.num));
  cell->clickToOpenView();
  return cell;
}

Ref<RewardStrip> rewardsIn(const Skin& skin, Skin::Path path, RewardStripLook look) {
  // `look` and the placeholder's size matter only on the first call; later ones return the strip
  // as it was made.
  if (Ref<RewardStrip> made = skin.find<RewardStrip>(path)) return made;
  const Rect place = skin.area(path);
  return skin.widget<RewardStrip>(path, place.width, place.height, look);
}

void gainIn(const Skin& skin, Skin::Path path, int key, double amount) {
  const Skin gain = skin.in(path);
  gain.image("icon")->setSource(ImageResPathUtil::getAttributeSImageByBaseID(key));
  gain.text("amount")->setText(numberToText(amount));
}

void priceIn(const Skin& skin, Skin::Path path, int key, double amount) {
  gainIn(skin, path, key, amount);
  // Replaces the plain amount that `gainIn` has just written to the same text.
  skin.in(path).text("amount")->setHtmlText(priceText(key, amount));
}

void showGoldIcon(const Skin& skin, Skin::Path path) {
  skin.image(path)->setSource(
      ImageResPathUtil::getAttributeSImageByBaseID(PlayerAttributeKeys::GOLDEN));
}

}  // namespace game
