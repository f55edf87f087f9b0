#pragma once

namespace data {

/// Connects the core to the resources and describes the classes of this module.
void registerData();

}  // namespace data
