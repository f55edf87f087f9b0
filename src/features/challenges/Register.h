#pragma once

namespace features::challenges {

/// Describes the feature's classes and binds its pages.
void registerChallenges();

}  // namespace features::challenges
