/*
 * Lights the destiny nodes in order and lets the player choose among the skills of lit nodes.
 * `maxActivateId` is the last lit node, and every node up to it counts as lit. Stars are a
 * threshold that is compared but not spent; only silver is paid.
 */
#include "game/state/destiny/DestinyConfig.h"
#include "net/commands/DestinyCmd.h"
#include "server/answers/Answers.h"

namespace server {
namespace destiny {

Ref<List> info(Request& request) {
  const Player& player = request.player;
  return list(0, player.stars, player.maxActivateId, player.destinySkillId);
}

Ref<List> activate(Request& request) {
  Player& player = request.player;
  // Always the node after the last lit one, so none can be skipped.
  const Ref<DestinyConfig> node = rowOf<DestinyConfig>(player.maxActivateId + 1);
  require(player.stars >= node->star);
  player.pay(Keys::SILVER, node->silver);
  player.maxActivateId = node->id;
  return list(0, player.stars, node->id, player.recount(), player.mainCard());
}

Ref<List> selectSkill(Request& request) {
  Player& player = request.player;
  const int skillId = request.integer(0);
  auto unlocks = [&](const Ref<DestinyConfig>& node) {
    // Which of the two skill columns applies depends on the main card.
    const int skill = player.mainCard()->base == 1 ? node->skillID : node->skillID1;
    return node->id <= player.maxActivateId && skill == skillId;
  };
  // Skill 0 clears the choice and needs no node.
  require(skillId == 0 || std::ranges::any_of(allRows<DestinyConfig>(), unlocks));
  player.destinySkillId = skillId;
  return list(0);
}

/// set-destiny STARS LAST_LIT_NODE
void set(Request& request) {
  request.player.stars = request.integer(0);
  request.player.maxActivateId = request.integer(1);
  // The new last node may lie before the one that unlocked the chosen skill.
  request.player.destinySkillId = 0;
}

/// The veteran's next node unlocks a skill.
void setUp(Player& player) {
  if (player.isVeteran) player.maxActivateId = 7;
}

}  // namespace destiny

Feature destinyAnswers() {
  return {.answers = {{DestinyCmd::LOAD_DESTINY_INFO, destiny::info},
                      {DestinyCmd::ACTIVATE, destiny::activate},
                      {DestinyCmd::SELECT_SKILL, destiny::selectSkill}},
          .hooks = {{"set-destiny", destiny::set}},
          .setUp = destiny::setUp};
}

}  // namespace server
