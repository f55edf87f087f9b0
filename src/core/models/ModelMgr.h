#pragma once

#include "core/models/Model.h"
#include "core/models/SoleInstances.h"

namespace core {

/// The models. Each has a static accessor of its own that goes through here:
///
///     Ref<HeroModel> HeroModel::getIns() { return Managers::models().getInstance<HeroModel>(); }
class ModelMgr : public SoleInstances<Model> {};

}  // namespace core
