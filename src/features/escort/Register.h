#pragma once

namespace features::escort {

/// Binds the escort's page.
void registerEscort();

}  // namespace features::escort
