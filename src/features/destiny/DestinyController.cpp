/*
 * Writes the server's answers to the destiny commands into the shared models. Loading sets the
 * whole destiny state, while an activation charges one node's silver and then updates the destiny,
 * the fighting capacity and the heroes. A refused activation leads back to loading.
 */
#include "features/destiny/DestinyController.h"

#include "game/state/destiny/DestinyConfig.h"
#include "game/state/destiny/DestinyModel.h"
#include "game/state/goods/heroes/HeroModel.h"
#include "game/state/player/UserModel.h"
#include "net/commands/DestinyCmd.h"

namespace features::destiny {

void DestinyController::regist() {
  registHandle(DestinyCmd::LOAD_DESTINY_INFO, &DestinyController::LOAD_DESTINY_INFO);
  registHandle(DestinyCmd::ACTIVATE, &DestinyController::ACTIVATE);
  registHandle(DestinyCmd::SELECT_SKILL, &DestinyController::SELECT_SKILL);
}

void DestinyController::LOAD_DESTINY_INFO(const Answer& answer) {
  if (answer.succeeded())
    DestinyModel::instance()->destinyInfo(answer.integer(1), answer.integer(2), answer.integer(3));
}

void DestinyController::ACTIVATE(const Answer& answer) {
  using Keys = PlayerAttributeKeys;
  // A refusal changes nothing here but asks for the full state, so the model is set again from the
  // server.
  if (!answer.succeeded()) return request(DestinyCmd::LOAD_DESTINY_INFO);
  const int nodeId = answer.integer(2);
  // The exchange stores the new id and hands back the former one: a second answer for node 7 finds
  // 7 and leaves before the silver is taken off again.
  if (std::exchange(_paidNode, nodeId) == nodeId) return;

  const Ref<UserModel> user = UserModel::getIns();
  if (const auto node = LocalDataMgr::getCfg<DestinyConfig>(nodeId))  // the answer tells no silver
    user->updateAttributeKeyByValue(Keys::SILVER,
                                    user->getAttributeValue(Keys::SILVER) - node->silver);
  DestinyModel::instance()->activate(answer.integer(1), nodeId);
  user->updateAttributeKeyByValue(Keys::FIGHTING_CAPACITY, answer.integer(3));
  HeroModel::instance()->updateHeroInfos(answer.record<Hero>(4), false);
}

void DestinyController::SELECT_SKILL(const Answer& answer) {
  if (!answer.succeeded()) return;
  // The skill id is read from what was sent with the request; without that record the skill in use
  // stays.
  if (const auto sent = answer.sent<SelectSkill>())
    DestinyModel::instance()->destinySkillId(sent->skillId);
}

}  // namespace features::destiny
