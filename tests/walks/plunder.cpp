/*
 * Offers one opener, for the plunder targets of id 5516.
 */
#include "game/state/Pages.h"
#include "support/walking/Samples.h"

namespace {

const walking::Samples plunderSamples{
    {"plunderTargets", [] { game::pages::plunderTargets.open(5516); }},
};

}  // namespace
