#pragma once

namespace features::destiny {

/// Describes the feature's classes and binds its pages.
void registerDestinyScreens();

}  // namespace features::destiny
