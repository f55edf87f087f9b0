#include "game/state/Answer.h"
#include "net/commands/AllianceCmd.h"
#include "support/walking/Samples.h"

namespace {

using namespace game;

// As the main screen's button does: the server tells which page it is.
const walking::Samples allianceSamples{
    {"alliance", [] { request(AllianceCmd::GET_PLAYER_STATE); }}};

}  // namespace
