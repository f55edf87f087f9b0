#pragma once

#include "core/Controller.h"
#include "core/SoleInstances.h"

namespace core {

/// The controllers: `Managers::controllers().getInstance<HeroController>()`.
class ControllerMgr : public SoleInstances<Controller> {};

}  // namespace core
