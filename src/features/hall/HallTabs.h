#pragma once

#include "features/hall/HallPage.h"
#include "game/state/Pages.h"

namespace features::hall {

using pages::HallTab;

/// The fixed tabs, and then one for each live activity.
std::vector<HallTab> hallTabs();
/// What a visit opens: the first tab in place of one that has no page.
HallTab openingTab(const Value& sceneData);
/// Of the same activity, or the same fixed tab.
bool isSameTab(const HallTab& one, const HallTab& other);

/// Nothing for the plain wheel, which has no page.
Ref<HallPage> makePage(const HallTab& tab);
int skinNumberOf(const HallTab& tab);
bool hasRedDot(const HallTab& tab);

}  // namespace features::hall
