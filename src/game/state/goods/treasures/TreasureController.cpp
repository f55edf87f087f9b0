/*
 * Takes the server's answers about treasures and writes them into the models of treasures, heroes,
 * items and plunder. `regist` binds each command to a handler, which first turns away an answer
 * that is empty or failed and then reads the values by their position. What the answer leaves out,
 * such as the food's ids or the replaced treasure, comes from the record that the request
 * attached, fetched with `answer.sent`. Steps that need this record are skipped when there is
 * none.
 */
#include "game/state/goods/treasures/TreasureController.h"

#include "game/state/goods/heroes/HeroModel.h"
#include "game/state/goods/items/ItemModel.h"
#include "game/state/goods/rules/TreasureDressUtil.h"
#include "game/state/goods/rules/TreasureUtil.h"
#include "game/state/goods/treasures/TreasureModel.h"
#include "game/state/goods/treasures/TreasureRequests.h"
#include "game/state/player/UserModel.h"
#include "game/state/plunder/RobModel.h"
#include "net/commands/TreasureCmd.h"

namespace game {

namespace {

/// Gives the treasure, if it is held, for a list of gear.
Treasures setOwner(double treasureId, double heroId) {
  const Ref<Treasure> treasure = TreasureModel::getInstance()->getTreasure(treasureId);
  // An id that is not held gives an empty list and not a null entry, so the handlers can pass on
  // `replacedId` unchecked.
  if (!treasure) return {};
  treasure->heroId = heroId;
  TreasureModel::getInstance()->updateTreasure(treasure);
  return {treasure};
}

}  // namespace

void TreasureController::regist() {
  registHandle(TreasureCmd::LIST_TREASURE, &TreasureController::LIST_TREASURE);
  registHandle(TreasureCmd::LIST_TREASURECHIP, &TreasureController::LIST_TREASURECHIP);
  registHandle(TreasureCmd::TREASURE_STRENG, &TreasureController::TREASURE_STRENG);
  registHandle(TreasureCmd::TREASURE_REFINE, &TreasureController::TREASURE_REFINE);
  registHandle(TreasureCmd::USER_DRESS_TREASURE, &TreasureController::USER_DRESS_TREASURE);
  registHandle(TreasureCmd::USER_DISBOARD_TREASURE, &TreasureController::USER_DISBOARD_TREASURE);
  registHandle(TreasureCmd::TREASURE_CHIP_COMPOUND, &TreasureController::TREASURE_CHIP_COMPOUND);
}

void TreasureController::LIST_TREASURE(const Answer& answer) {
  if (!answer.fields()) return;
  answer.markAnswered();
  TreasureModel::getInstance()->updateTreasure(answer.records<Treasure>(0));
  // Set only after the list is stored: once it is true, the model takes unknown ids for new
  // arrivals, and the whole first list would count as new.
  TreasureModel::getInstance()->isCMDReq = true;
}

void TreasureController::LIST_TREASURECHIP(const Answer& answer) {
  if (!answer.fields()) return;
  TreasureModel::getInstance()->updateTreasureChip(answer.records<TreasureChip>(0));
  answer.markAnswered();
  // A request from `listChipsAndRob` carries this page. The chips are stored above, so the scene
  // opens on fresh amounts; a refresh is forced only if the caller chose a tab.
  if (auto rob = answer.sent<TreasureRequests::OpenRobPage>()) {
    pages::plunder.visit(rob->sceneData, {.forceRefresh = rob->sceneData.tab.has_value()});
    pages::plunderTargets.close();
  }
}

void TreasureController::TREASURE_STRENG(const Answer& answer) {
  if (!succeededElseTell<TreasureRequests::Strengthen>(answer)) return;
  const Ref<TreasureModel> model = TreasureModel::getInstance();
  if (const Ref<Treasure> treasure = answer.record<Treasure>(1)) {
    // Compares the treasure as it is held with the one in the answer, so this must come before
    // `updateTreasure` replaces the held one.
    floatChange(TreasureUtil::getTreasuresChangeProperty(
        TreasureUtil::treasuresByIds({treasure->id}), {treasure}));
    model->updateTreasure(treasure);
  }
  storeTotals(answer.records<AttributeVO>(2));
  model->clearStrengthTreasure(true);
  if (auto fed = answer.sent<TreasureRequests::Strengthen>()) model->deleteTreasure(fed->foodIds);
  storeWearers(answer.records<Hero>(3));
}

void TreasureController::TREASURE_REFINE(const Answer& answer) {
  if (!succeededElseTell<TreasureRequests::Refine>(answer)) return;
  setSilver(answer.integer(1));
  ItemModel::instance()->updateGoodsChange(answer.records<GoodsChangeVO>(2));
  ItemModel::instance()->updateUserItem(answer.records<UserItem>(3));
  setPower(answer.integer(4));
  storeWearers(answer.records<Hero>(5));
  // The answer holds no treasure: the screen that asked moves it on by one step.
  const auto refine = answer.sent<TreasureRequests::Refine>();
  if (!refine) return;
  // With the callback expired, no screen is left to move the treasure on, so the whole list is
  // fetched to bring in its new state.
  if (refine->refused.expired()) return requestQuietly(TreasureCmd::LIST_TREASURE);  // it was left
  TreasureModel::getInstance()->saveRefineSult(answer.cmd(), 1);
}

void TreasureController::USER_DRESS_TREASURE(const Answer& answer) {
  if (!answer.succeeded()) return;
  const auto dress = answer.sent<TreasureRequests::Dress>();
  if (dress) {
    // The old treasure loses its owner before the new one gets the hero, so the hero's treasures
    // that are read below include the new one and not the old.
    const Treasures replaced = setOwner(dress->replacedId, 0);
    floatChange(TreasureUtil::getTreasuresChangeProperty(
        replaced, setOwner(dress->treasureId, dress->heroId)));
    listIfSlotIsShared(TreasureDressUtil::getHeroTreasuresByHeroId(dress->heroId),
                       mainTypeOf<TreasureConfig, Treasure>, TreasureCmd::LIST_TREASURE);
  }
  storeDressed(answer.record<Hero>(1), dress.has_value());
  setPower(answer.integer(2));
}

void TreasureController::USER_DISBOARD_TREASURE(const Answer& answer) {
  constexpr int TakenOff = 7006;
  if (!answer.succeeded()) return;
  HeroModel::instance()->updateHeroAndFates({answer.record<Hero>(1)});
  setPower(answer.integer(2));
  const auto takeOff = answer.sent<TreasureRequests::TakeOff>();
  if (!takeOff) return;
  TipsView::showTips(textOf(TakenOff));
  // The treasure stands on the old side and nothing on the new, so the change shown is the loss of
  // its properties.
  floatChange(TreasureUtil::getTreasuresChangeProperty(setOwner(takeOff->treasureId, 0), {}));
}

void TreasureController::TREASURE_CHIP_COMPOUND(const Answer& answer) {
  if (!answer.succeeded()) return;
  const Ref<TreasureModel> model = TreasureModel::getInstance();
  if (auto compound = answer.sent<TreasureRequests::Compound>()) {
    RobModel::instance()->updateConfig = compound->config;
    model->updateChipCompound(compound->config->id);
  }
  model->updateTreasure(answer.record<Treasure>(1));
  // Comes last because `updateChipCompound` raises no topic itself: whoever listens finds both the
  // spent chips and the new treasure in place.
  model->updateCompoundChip();
}

}  // namespace game
