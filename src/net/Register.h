#pragma once

namespace net {

/// Connects the core to the network.
void registerNet();

}  // namespace net
