#pragma once

namespace features::challenges {

/// Describes the feature's classes.
void registerChallenges();

}  // namespace features::challenges
