#pragma once

#include "core/models/Controller.h"
#include "core/models/SoleInstances.h"

namespace core {

/// The controllers: `Managers::controllers().getInstance<HeroController>()`.
class ControllerMgr : public SoleInstances<Controller> {};

}  // namespace core
