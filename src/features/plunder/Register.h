#pragma once

namespace features::plunder {

/// Binds the plunder's pages.
void registerPlunder();

}  // namespace features::plunder
