#include "server/Goods.h"

#include "core/utilities/Split.h"

namespace server {

Bundle bundleOf(const std::string& goods, int times) {
  Bundle bundle;
  for (const auto& entry : splitEntries(goods, 3))
    bundle.push_back({entry[0], entry[1], entry[2] * times});
  return bundle;
}

Ref<AttributeVO> attributeOf(int key, int value) {
  auto attribute = make<AttributeVO>();
  attribute->key = key;
  attribute->value = value;
  return attribute;
}

}  // namespace server
