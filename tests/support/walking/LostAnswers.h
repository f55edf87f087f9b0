#pragma once

#include "support/walking/Walker.h"

namespace walking {

/// Plays a walk, and tells the commands that the client sent after a login.
std::set<int> commandsOf(Walker& walker, const std::string& walk);

/// Plays a walk until the answer that the player waits for after this command is lost. He sends it
/// again, and then the client must have what the server and a new login have. False when the walk
/// came to its end, because nobody waits for that answer.
bool playLosing(Walker& walker, const std::string& walk, int cmd);

}  // namespace walking
