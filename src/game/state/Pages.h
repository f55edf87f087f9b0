#pragma once

#include "game/Words.h"

/// Every screen that is opened from outside its own folder, with what it is given.
namespace game::pages {

// Login
inline ScenePage<> roleCreation{"roleCreation"};

}  // namespace game::pages
