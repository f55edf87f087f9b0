/*
 * Sends campaign commands together with the data their answers will need. DungeonController gets
 * that data back by type through answer.sent, so the first argument of requestWith must have the
 * type its handler names. The arguments after the command are what goes out with it.
 */
#pragma once

#include "game/state/Answer.h"
#include "game/state/campaign/CampaignConfigs.h"
#include "net/commands/DungeonCmd.h"
#include "records/Campaign.h"

namespace features::campaign {

// The chapter must be set before claimStarBox, which reads its id. The handler marks this same
// record.
struct StarBoxClaim {
  Ref<DungeonInfo> chapter;
  int box = 0;
  Callback<> shown;  ///< after the window of the goods
};

// The answer's handler uses the tries to raise the counters, then calls done.
struct Sweep {
  int tries = 0;
  int mode = 0;
  int pointId = 0;
  Callback<> done;
};

/// The commands that the campaign's screens send, each with what its answer needs.
struct DungeonRequests {
  static void claimStarBox(const StarBoxClaim& claim) {
    requestWith(claim, DungeonCmd::RECEIVE_STAR_REWARDS, claim.chapter->baseID, claim.box);
  }
  static void claimExtraReward(int dungeonId) {
    requestWith(dungeonId, DungeonCmd::RECEIVE_DUNGEON_EXTRA_REWARD, dungeonId);
  }
  static void sweep(const Sweep& sweep) {
    requestWith(sweep, DungeonCmd::BATCH_ATTACK_POINT, sweep.pointId, sweep.mode, sweep.tries);
  }
  static void clearCoolTime() { request(DungeonCmd::CLEAR_BATCH_ATTACK_COOLTIME); }
  static void loadReference(int pointId) {
    requestWith(pointId, DungeonCmd::GET_POINT_REFERENCE, list(pointId));
  }
  static void exchangeStars(int offerId) { requestWith(offerId, DungeonCmd::STAR_SWOP, offerId); }
};

}  // namespace features::campaign
