#pragma once

#include "game/Words.h"
#include "records/Goods.h"

namespace features::shop {

/// So many of an item, for the window of received goods. It is no stack of the bag.
inline Ref<UserItem> shownItem(int baseId, int count) {
  auto item = make<UserItem>();
  item->baseID = baseId;
  item->num = count;
  return item;
}

}  // namespace features::shop
