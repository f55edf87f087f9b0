/*
 * Gives access to the model registry and passes models' changed topics to the GUIs.
 */
#include "core/Model.h"

#include "core/GuiMgr.h"
#include "core/ModelMgr.h"

namespace core {

ModelMgr& Managers::models() {
  return getInstance<ModelMgr>();
}

void Model::updateData(const Topics& typeStack) {
  Managers::guis().guisUpdateData({}, typeStack);
}

}  // namespace core
