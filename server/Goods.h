#pragma once

#include "server/Words.h"

namespace server {

/// So many of one kind: a price or a gift.
struct Goods {
  int type = 0;  ///< of `ItemType`
  int id = 0;    ///< the base id, or the key of an attribute
  int num = 1;
};
using Bundle = std::vector<Goods>;

inline Goods money(int key, int amount) {
  return {ItemType::PROPERTY, key, amount};
}
inline Goods item(int baseId, int count = 1) {
  return {ItemType::ITEM, baseId, count};
}

/// From "kind_id_count|kind_id_count", so many times.
Bundle bundleOf(const std::string& goods, int times = 1);

/// A stage gives one with a new star only.
bool isPack(const Goods& goods);

Ref<AttributeVO> attributeOf(int key, int value);

}  // namespace server
