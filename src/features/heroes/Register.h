#pragma once

namespace features::heroes {

/// Describes the feature's classes and binds its pages.
void registerHeroes();

}  // namespace features::heroes
