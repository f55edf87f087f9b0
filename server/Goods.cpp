#include "server/Goods.h"

#include <sstream>

namespace server {

Bundle bundleOf(const std::string& goods, int times) {
  Bundle bundle;
  std::istringstream entries(goods);
  for (std::string entry; std::getline(entries, entry, '|');) {
    Goods read;
    char mark = 0;
    if (!(std::istringstream(entry) >> read.type >> mark >> read.id >> mark >> read.num)) continue;
    read.num *= times;
    bundle.push_back(read);
  }
  return bundle;
}

Ref<AttributeVO> attributeOf(int key, int value) {
  auto attribute = make<AttributeVO>();
  attribute->key = key;
  attribute->value = value;
  return attribute;
}

}  // namespace server
