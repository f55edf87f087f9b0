/*
 * Gives out the model registry and passes the models' change topics on to the GUI manager.
 */
#include "core/models/Model.h"

#include "core/models/ModelMgr.h"
#include "core/views/GuiMgr.h"

namespace core {

ModelMgr& Managers::models() {
  return getInstance<ModelMgr>();
}

void Model::updateData(const Topics& typeStack) {
  Managers::guis().guisUpdateData({}, typeStack);
}

}  // namespace core
