#pragma once

namespace features::recharge {

/// Describes the feature's classes.
void registerRecharge();

}  // namespace features::recharge
