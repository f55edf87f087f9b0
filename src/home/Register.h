#pragma once

namespace home {

/// Binds the home screen's pages, and lets everything below jump to any feature.
void registerHome();

}  // namespace home
