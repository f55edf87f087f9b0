/*
 * Sends the blood war's requests, attaching the stage or chest to each so that BloodWarController
 * can read it back with the answer.
 */
#pragma once

#include "game/state/Answer.h"
#include "game/state/bloodwar/BloodWarModel.h"
#include "net/commands/BloodWarCmd.h"

namespace features::bloodwar {

inline void challengeStage(int stage) {
  requestWith(stage, BloodWarCmd::CHALLENGE_MONSTER, stage);
}

inline void claimChest(int chest) {
  requestWith(chest, BloodWarCmd::GET_BLOODWAR_REWARD, BloodWarModel::ins()->rank, chest);
}

}  // namespace features::bloodwar
