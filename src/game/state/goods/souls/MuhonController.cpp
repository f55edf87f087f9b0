/*
 * Turns server answers about souls into changes of MuhonModel. After regist has bound the
 * commands, a handler checks its answer, reads the fields by position, stores souls and counters
 * in the model and then tells the views. What the answer does not repeat, such as the kind of
 * hunt, the souls fed or the slot dressed, is taken from the request that was sent. Strengthening
 * and dressing also store the new power and the heroes concerned.
 */
#include "game/state/goods/souls/MuhonController.h"

#include "game/state/Pages.h"
#include "game/state/goods/rules/MuhonUtil.h"
#include "game/state/goods/souls/MuhonModel.h"
#include "game/state/goods/souls/MuhonRequests.h"
#include "net/commands/MuhonCmd.h"

namespace game {

namespace {

/// Gives the soul, if it is held, for a list of gear.
Muhons setBearer(double muhonId, double heroId, int position) {
  const Ref<Muhon> muhon = MuhonModel::instance()->getMuhonById(muhonId);
  if (!muhon) return {};
  muhon->heroId = heroId;
  muhon->position = position;
  // Storing the soul again re-sorts the model's list, where being worn ranks first. Hero 0 and
  // position 0 take a soul off.
  MuhonModel::instance()->updateMuhon({muhon});
  return {muhon};
}

}  // namespace

void MuhonController::regist() {
  registHandle(MuhonCmd::LIST_MUHON, &MuhonController::LIST_MUHON);
  registHandle(MuhonCmd::LIST_HERO_MUHON, &MuhonController::LIST_HERO_MUHON);
  registHandle(MuhonCmd::GET_MUHON_INFO, &MuhonController::GET_MUHON_INFO);
  registHandle(MuhonCmd::CATCH_MUHON, &MuhonController::CATCH_MUHON);
  registHandle(MuhonCmd::EXCHANGE_MUHON, &MuhonController::EXCHANGE_MUHON);
  registHandle(MuhonCmd::STRENG_MUHON, &MuhonController::STRENG_MUHON);
  registHandle(MuhonCmd::EQUIP_MUHON, &MuhonController::EQUIP_MUHON);
}

void MuhonController::LIST_MUHON(const Answer& answer) {
  if (!answer.fields()) return;
  answer.markAnswered();
  const Ref<MuhonModel> model = MuhonModel::instance();
  const Muhons listed = answer.records<Muhon>(0);
  // A push is merged into the souls already held, whereas the answer to a request replaces them
  // all, so souls missing from it disappear.
  answer.isPush() ? model->updateMuhon(listed) : model->setMuhonList(listed);
  model->updateMuhonList();
}

/// Both answers about the hunt end with the two calls' flags, the chips and the counts by realm.
void MuhonController::storeHuntState(const Answer& answer, int realm, std::size_t firstFlag) {
  const Ref<MuhonModel> model = MuhonModel::instance();
  model->muhonQuility = realm;
  // The used times sit at field 2 in both answers; the rest shifts with firstFlag. From 4, the
  // flags are fields 4 and 5, the chips 6 and the counts 7; from 5, each lies one further.
  model->vipUsedTimes = answer.integer(2);
  model->canCallOrangeMuhon = answer.integer(firstFlag) != 0;
  model->canCallPurpleMuhon = answer.integer(firstFlag + 1) != 0;
  model->setMuhonChipCount(answer.integer(firstFlag + 2));
  for (const auto& [countedRealm, count] : tuplesOf<2>(answer[firstFlag + 3]))
    model->muhonStarCount.put(countedRealm, count);
}

void MuhonController::GET_MUHON_INFO(const Answer& answer) {
  if (!answer.succeeded()) return;
  storeHuntState(answer, answer.integer(1), 4);
  MuhonModel::instance()->updateMuhonInfo();
}

void MuhonController::CATCH_MUHON(const Answer& answer) {
  if (!answer.succeeded()) return;
  const Ref<MuhonModel> model = MuhonModel::instance();
  payWith(answer.records<AttributeVO>(1), "猎魂");
  storeHuntState(answer, answer.integer(4), 5);
  model->oneMuhonMove = true;
  model->muhonHuntResult = answer.records<Muhon>(3);
  // The kind and the result must be set before updateHuntView, which reads both to decide whether
  // to open the page for a hunt of ten. An unknown request falls back to a default Hunt.
  model->muhonHuntType = answer.sent<MuhonRequests::Hunt>().value_or(MuhonRequests::Hunt()).kind;
  if (!model->muhonHuntResult.empty()) {
    model->updateMuhon(model->muhonHuntResult);
    model->updateMuhonList();
  }
  model->updateHuntView();
}

void MuhonController::EXCHANGE_MUHON(const Answer& answer) {
  if (!answer.succeeded()) return;
  const Ref<MuhonModel> model = MuhonModel::instance();
  model->setMuhonChipCount(answer.integer(1));
  // A record that comes back null does no harm, since updateMuhon skips null entries.
  model->updateMuhon({answer.record<Muhon>(2)});
  model->updateMuhonList();
}

void MuhonController::STRENG_MUHON(const Answer& answer) {
  if (!answer.succeeded()) return;
  const Ref<MuhonModel> model = MuhonModel::instance();
  if (const Ref<Muhon> muhon = answer.record<Muhon>(1)) {
    model->updateMuhon({muhon});
    model->strengthMuhon = muhon;
  }
  // The food is removed locally by the ids in the request, and before updateMuhonList, so the
  // views are not told while eaten souls are still listed.
  if (auto fed = answer.sent<MuhonRequests::Strengthen>()) model->removeMuhonByIds(fed->foodIds);
  model->updateMuhonList();
  setPower(answer.integer(2));
  storeWearers(answer.records<Hero>(3));
}

void MuhonController::EQUIP_MUHON(const Answer& answer) {
  if (!answer.succeeded()) return;
  if (auto dress = answer.sent<MuhonRequests::Dress>()) {
    // The old soul comes off before the new one goes on, and the slot check follows both; checked
    // with only the new one set, the two would seem to share a position. Either list may be empty,
    // and the change shown at the end is worked out from the pair.
    const Muhons replaced = setBearer(dress->replacedId, 0, 0);
    const Muhons worn = setBearer(dress->muhonId, dress->heroId, dress->position);
    listIfSlotIsShared(MuhonModel::instance()->getHeroMuhonById(dress->heroId),
                       std::mem_fn(&Muhon::position), MuhonCmd::LIST_MUHON);
    MuhonModel::instance()->updateMuhonList();
    if (pages::changeSoul.shown()) SceneMgr::instance().back();
    floatChange(MuhonUtil::getMuhonsChangeProperty(replaced, worn));
  }
  setPower(answer.integer(1));
  storeWearers(answer.records<Hero>(2));
}

}  // namespace game
