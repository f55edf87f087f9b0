#pragma once

namespace game {

/// Whether a friend's call may come over what shows now. Not before a fight's result is answered,
/// nor over a story, nor while the tower has a bonus to choose: leaving would lose them.
bool mayBeCalledAway();

}  // namespace game
