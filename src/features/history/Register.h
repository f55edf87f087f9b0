#pragma once

namespace features::history {

/// Describes the feature's classes.
void registerHistory();

}  // namespace features::history
