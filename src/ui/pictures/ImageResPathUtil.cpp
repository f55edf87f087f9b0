/*
 * Builds an attribute's picture path from the icon number in its table row, not from the id
 * itself.
 */
#include "ui/pictures/ImageResPathUtil.h"

#include "data/tables/Configs.h"
#include "data/tables/LocalDataMgr.h"

namespace ui {

std::string ImageResPathUtil::attribute(int id, const char* ending) {
  auto config = data::LocalDataMgr::getCfg<data::AttributeConfig>(id);
  return config ? "resource/img/attribute/" + std::to_string(config->icon) + ending : "";
}

}  // namespace ui
