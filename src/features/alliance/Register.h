#pragma once

namespace features::alliance {

/// Describes the feature's classes and binds its pages.
void registerAlliance();

}  // namespace features::alliance
