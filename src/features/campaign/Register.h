#pragma once

namespace features::campaign {

/// Describes the feature's classes and binds its pages.
void registerCampaign();

}  // namespace features::campaign
