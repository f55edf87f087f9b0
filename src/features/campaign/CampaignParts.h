#pragma once

#include "game/Words.h"
#include "game/widgets/Discard.h"
#include "game/widgets/decor/LoopingEffect.h"
#include "ui/players/EAnt.h"

namespace features::campaign {

// Small pieces that several of the campaign's screens show.

/// Animations of the space "ui".
struct CampaignEffect {
  enum : int {
    BOX_GLOW = 6,
    EXTRA_WAITING = 40,
    EXTRA_READY = 41,
    FIGHT_MARKER = 49,
    FOG = 50,
    FOG_FILES = 51,
    CIRCLE = 102,
    CHAPTER_PASSED = 110,
    BOX_DUE = 111,
    STARS_MISSING = 112,
  };
};

/// Of "x_y".
Point placeOf(const std::string& position);
/// The parts "lvMc", "expProBar" and "expTxt".
void showPlayerLevel(const Skin& skin);
/// The attacks left in "comp1", or with none left the tickets in "comp2".
void showEliteAttacks(const Skin& skin);
void showEliteTickets(const Skin& skin);

}  // namespace features::campaign
