#pragma once

#include "data/tables/Configs.h"
#include "game/Words.h"
#include "game/state/goods/rules/Properties.h"

namespace game {

// What the skins of the hero screens have in common, under the same names.

/// The card's row as `HeroUtil::getRoleConfig` gives it; a blank one where the table has none.
Ref<RoleConfig> shownRow(const Ref<Hero>& hero);
/// "name +3"
std::string withRanks(const std::string& name, int ranks);

void showPotential(const Skin& skin, int potential);
void showElement(const Skin& skin, int job);
/// The full figure; none for a blank row.
void showFigure(const Skin& skin, const RoleConfig& role);
void showStars(const Skin& skin, int starLevel);

/// Into "hpTxt", "attackTxt", "defensTxt" and "spellDefensTxt"; without values they are emptied.
void showProperties(const Skin& skin, const std::optional<Properties>& values);
/// "+12" into the texts of the same names.
void showGains(const Skin& skin, const Properties& from, const Properties& to);

}  // namespace game
