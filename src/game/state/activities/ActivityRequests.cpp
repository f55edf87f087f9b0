/*
 * Sends the activity commands together with what their answers will need. In each `requestWith`
 * the first argument is that context, the second the command, and the rest are the command's own
 * arguments. Apart from `attackBoss`, which raises a flag in the model, nothing is changed here
 * before the answer.
 */
#include "game/state/activities/ActivityRequests.h"

#include "game/state/Answer.h"
#include "game/state/activities/ActivityModel.h"
#include "net/commands/ActivityCmd.h"

namespace game {

void ActivityRequests::claimContinueLoginGift(int id, Callback<> claimed) {
  requestWith(Gift{id, std::move(claimed)}, ActivityCmd::CONTINUE_LOGIN_REWARD, id);
}

void ActivityRequests::claimKaiFuGift(int id, Callback<> claimed) {
  requestWith(Gift{id, std::move(claimed)}, ActivityCmd::KAIFU_REWARD, id);
}

void ActivityRequests::claimLevelGift(int id, Callback<> claimed) {
  requestWith(Gift{id, std::move(claimed)}, ActivityCmd::LEVE_REWARD, id);
}

void ActivityRequests::claimOnlineGift(Callback<> claimed) {
  // The command takes no id, so the context's `id` stays 0 and the answer cannot learn the gift
  // from it.
  requestWith(Gift{.claimed = std::move(claimed)}, ActivityCmd::RECEIVE_ONLINE_GIFT);
}

void ActivityRequests::claimTier(int activityId, int tier) {
  requestWith(Tier{activityId, tier}, ActivityCmd::RECEIVE_CUSTOM_ACTIVITY_REWARD, activityId,
              tier);
}

void ActivityRequests::buyOffer(const ActivityShopData& offer) {
  // `notePurchase` writes a count of 1 for each purchase, so the two must change together.
  constexpr int Count = 1;
  requestWith(offer, ActivityCmd::ACTIVITY_SWOP_GOODS, offer.actID, offer.itemType, offer.id,
              Count);
}

void ActivityRequests::drawLottery(int activityId, Drawn drawn) {
  constexpr int Draws = 1;
  requestWith(Lottery{activityId, std::move(drawn)}, ActivityCmd::ACTIIVTY_LOTTERY, activityId,
              Draws);
}

void ActivityRequests::recruit(int activityId, bool forGold) {
  requestWith(activityId, ActivityCmd::ACTIVITY_HERO_RECRUIT, activityId, forGold ? 1 : 0);
}

void ActivityRequests::challengeWhiteDemon(int stagesWon) {
  // The number of stages goes only into the context; the command itself has no arguments.
  requestWith(stagesWon, ActivityCmd::CHALLENGE_WHITE_DEMON);
}

void ActivityRequests::enterChallenge(int id, int mode, bool forced) {
  // `forced` is sent but not kept, so the answer knows just the id and the mode.
  requestWith(Challenge{id, mode}, ActivityCmd::ENTER_DAILY_ACTIVITY, id, mode, forced);
}

void ActivityRequests::fightWave(Challenge challenge, int wave) {
  // Only the wave is sent. The challenge travels as context, for the answer to know which one was
  // fought.
  requestWith(challenge, ActivityCmd::CHALLENGE_DAILY_ACTIVITY, wave);
}

void ActivityRequests::loadBossInfo(Callback<> loaded) {
  requestWith(BossInfo{std::move(loaded)}, ActivityCmd::LOAD_BOSS_INFO);
}

void ActivityRequests::attackBoss(int attackType) {
  // Raised before the request goes out, so that `bossHP` is already marked as behind when the
  // answer comes.
  ActivityModel::ins()->bossHpNeedUpdate = true;
  requestWith(attackType, ActivityCmd::ATTACK_BOSS, attackType);
}

void ActivityRequests::inspire(bool forGold) {
  // Both ways of paying share one context type, which does not say which was used.
  requestWith(Inspiration(), forGold ? ActivityCmd::INSPIRE_GOLD : ActivityCmd::INSPIRE_BY_SIVLER);
}

void ActivityRequests::setAutoUseItem(bool wanted) {
  requestWith(wanted, ActivityCmd::UPDATE_AUTO_USE_ITEM, wanted);
}

void ActivityRequests::setAutoAttack(bool wanted) {
  requestWith(wanted, ActivityCmd::UPDATE_AUTO_ATTACK, wanted);
}

}  // namespace game
