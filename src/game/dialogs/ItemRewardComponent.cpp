/*
 * Fills a row from any record of goods. Type, id and count are first brought into one form, from
 * which the texts and the glow are taken, while the icon receives the record itself.
 */
#include "game/dialogs/ItemRewardComponent.h"

#include "game/state/goods/items/AllItemUtil.h"
#include "game/state/goods/items/ItemModel.h"
#include "game/state/goods/items/ItemUtil.h"
#include "game/widgets/icons/RewardItemBox.h"

namespace game {

namespace {

/// The change of a stack names no goods: they are those of the bag's stack, while that exists.
std::optional<GoodsRecord> gainOf(const Ref<Counted>& record) {
  const auto change = record.as<GoodsChangeVO>();
  if (!change) return GoodsRecord::of(record);
  const Ref<UserItem> stack = ItemModel::instance()->getItem(change->id);
  // The number is that of the change, not of the whole stack. With the stack gone, the base id is
  // 0.
  return GoodsRecord{change->id, ItemType::ITEM, stack ? stack->baseID : 0, change->num};
}

}  // namespace

void ItemRewardComponent::build() {
  skin().widget<icons::RewardItemBox>("icon")->clickToOpenView();
}

void ItemRewardComponent::show(const Ref<Counted>& record) {
  const std::optional<GoodsRecord> gain = gainOf(record);
  // A record that yields no goods leaves the texts and the count empty.
  const auto goods = gain ? AllItemUtil::getItemNameDesc(gain->type, gain->baseID, gain->num)
                          : AllItemUtil::NameDesc();
  skin().text("nameTF")->setHtmlText(goods.name);
  skin().text("descTF")->setHtmlText(goods.desc);
  skin().text("countTF")->setText(gain ? std::to_string(gain->num) : "");
  // Frames count from 1, so a quality of 0 shows the first.
  skin().part("glow")->gotoAndStop(std::max(goods.quality, 1));

  const auto icon = skin().part<icons::RewardItemBox>("icon");
  icon->clear();
  icon->update(record);
}

}  // namespace game
