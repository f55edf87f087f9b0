/*
 * Writes the name, description and count of goods into a row and shows them in its cell. The cell
 * is given no count, as `numTxt` tells it.
 */
#include "game/widgets/vip/VipLibaoInfoRender.h"

#include "game/state/goods/items/AllItemUtil.h"
#include "game/widgets/goods/Cells.h"

namespace game {

void VipLibaoInfoRender::show(const RewardVO& goods) {
  const auto words = AllItemUtil::getItemNameDesc(goods.type, goods.id, goods.num);
  skin().text("nameTxt")->setHtmlText(words.name);
  skin().text("descTxt")->setHtmlText(words.desc);
  skin().text("numTxt")->setText(std::to_string(goods.num));
  goodsIn(skin(), "cell", {goods.type, goods.id});
}

}  // namespace game
