/*
 * Turns server answers about heroes into changes of the models and tells the screens about them.
 * `regist` ties each command code to its handler, and a handler gives up on a failed answer before
 * it reads any field; after a refused feeding or combining it asks for the full list instead. What
 * the player asked for comes from `answer.sent`, which `HeroRequests` filled when sending. That
 * may be empty, so each use of it is guarded.
 */
#include "game/state/goods/heroes/HeroController.h"

#include "game/state/Pages.h"
#include "game/state/device/AnalyticsMgr.h"
#include "game/state/goods/equipment/EquipModel.h"
#include "game/state/goods/heroes/HeroModel.h"
#include "game/state/goods/heroes/HeroRequests.h"
#include "game/state/goods/items/ItemModel.h"
#include "game/state/goods/lineup/BattleModel.h"
#include "game/state/goods/rewards/ChangeVOUtil.h"
#include "game/state/goods/rules/ElementsUtil.h"
#include "game/state/goods/rules/PropertyChangeUtil.h"
#include "game/state/goods/souls/MuhonModel.h"
#include "game/state/goods/treasures/TreasureModel.h"
#include "game/state/player/UserModel.h"
#include "game/state/rules/OpenLevelUtil.h"
#include "game/state/shop/RecruitModel.h"
#include "net/commands/EquipCmd.h"
#include "net/commands/HeroCmd.h"
#include "net/commands/MuhonCmd.h"
#include "net/commands/TreasureCmd.h"

namespace game {

namespace {

void reportHeroGrowth(const char* what) {
  AnalyticsMgr::instance().OnUse(what, 1);
}

/// The newcomer of a slot gets all that its last hero wore.
void takeOverSlot(const HeroRequests::ChangeFightHero& change) {
  const Ref<BattleModel> lineup = BattleModel::instance();
  // Slots count from 1 and the table from 0, so slot 3 is read at index 2. The old hero has to be
  // read before the next line overwrites the entry, or nobody would know whose gear to hand over.
  const double previous = lineup->heroIdInSlot(change.slot - 1);
  lineup->setHeroIdInSlot(change.slot - 1, change.heroId);
  // 0 marks a slot that was empty, so there is no gear to move.
  if (previous == 0) return;
  EquipModel::getInstance()->updateHeroEquip(change.heroId, previous);
  TreasureModel::getInstance()->updateHeroTreasure(change.heroId, previous);
  MuhonModel::instance()->updateHeroMohon(change.heroId, previous);
}

// Stores the six places and writes each hero's position, which is its index plus 1: the hero at
// index 0 gets 1. An id of 0 or of a card not held is skipped but keeps its entry, so the later
// heroes don't move up.
void placeOnGrid(const Ids& heroIds) {
  const Ref<HeroModel> heroes = HeroModel::instance();
  BattleModel::instance()->battleHeroIds = heroIds;
  std::vector<Ref<Hero>> placed;
  for (int place = 0; place < std::ssize(heroIds); ++place) {
    const Ref<Hero> hero = heroes->getHeroById(heroIds[place]);
    if (!hero) continue;
    hero->position = place + 1;
    placed.push_back(hero);
  }
  // Runs after the positions are written, because storing a card enters it in the lineup again
  // from its own fields.
  heroes->updateHeroInfos(placed);
}

void sendChangedFormation(const std::vector<int>& chosen) {
  if (!OpenLevelUtil::isOpened(ConstantType::ELEMENTS_OPEN_LEVEL, false)) return;
  const std::vector<int> placed = HeroModel::instance()->elementsIds();
  // `mismatch` stops at the first column that differs or where the shorter list ends. With {1,2,0}
  // placed and {1,3,0} chosen it stops at index 1 and the command goes out; equal lists reach the
  // end and send nothing. Nothing goes out either while `placed` is still empty.
  if (std::ranges::mismatch(placed, chosen).in1 != placed.end())
    HeroRequests::setFormationCards(chosen);
}

}  // namespace

void HeroController::regist() {
  registHandle(HeroCmd::LIST_HEROS, &HeroController::LIST_HEROS);
  registHandle(HeroCmd::LIST_HEROCLIPS, &HeroController::LIST_HEROCLIPS);
  registHandle(HeroCmd::HERO_STRENGTH_1, &HeroController::HERO_STRENGTH_1);
  registHandle(HeroCmd::HERO_STRENGTH_2, &HeroController::HERO_STRENGTH_2);
  registHandle(HeroCmd::HERO_PHASE, &HeroController::HERO_PHASE);
  registHandle(HeroCmd::HERO_WUXING_STRENG, &HeroController::HERO_WUXING_STRENG);
  registHandle(HeroCmd::HERO_COMBINE, &HeroController::HERO_COMBINE);
  registHandle(HeroCmd::CHANGE_FIGHT_HERO, &HeroController::CHANGE_FIGHT_HERO);
  registHandle(HeroCmd::CHANGE_POSITON, &HeroController::CHANGE_POSITON);
  registHandle(HeroCmd::LOAD_ZHENFA_INFO, &HeroController::LOAD_ZHENFA_INFO);
  registHandle(HeroCmd::ZHENFA_CARD_OPEN, &HeroController::ZHENFA_CARD_OPEN);
  registHandle(HeroCmd::ZHENFA_CARD_SETTING, &HeroController::ZHENFA_CARD_SETTING);
  registHandle(HeroCmd::LOAD_RECRUIT_INFO, &HeroController::LOAD_RECRUIT_INFO);
  registHandle(HeroCmd::HERO_RECRUIT, &HeroController::HERO_RECRUIT);
}

void HeroController::LIST_HEROS(const Answer& answer) {
  if (!answer.succeeded()) return;
  answer.markAnswered();
  const Ref<HeroModel> heroes = HeroModel::instance();
  const std::vector<Ref<Hero>> listed = answer.records<Hero>(1);
  // A push is merged into the held cards. The answer to a request counts as the whole list, so
  // cards missing from it are gone afterwards.
  answer.isPush() ? heroes->updateHeroInfos(listed) : heroes->setListHeros(listed);
  heroes->updateHeros();
  BattleModel::instance()->updateFormationTip();
  UserModel::getIns()->updatePlayerSex();
}

void HeroController::LIST_HEROCLIPS(const Answer& answer) {
  if (!answer.succeeded()) return;
  answer.markAnswered();
  const Ref<HeroModel> heroes = HeroModel::instance();
  const std::vector<Ref<HeroChip>> listed = answer.records<HeroChip>(1);
  // Both ways end in `updateHeroChips`; the full list only empties the stacks first.
  answer.isPush() ? heroes->updateHeroChips(listed) : heroes->setListHeroClips(listed);
  heroes->updateHeroClips();
}

void HeroController::HERO_STRENGTH_1(const Answer& answer) {
  if (!answer.succeeded()) return request(HeroCmd::LIST_HEROS);
  const Ref<HeroModel> heroes = HeroModel::instance();
  setSilver(answer.integer(2));
  // The eaten cards are known from the request only; of the answer just the fed card, silver and
  // power are read. Removing them first keeps them out of any sorting that the next line sets off.
  if (auto feed = answer.sent<HeroRequests::Feed>()) heroes->removeHero(feed->foodIds);
  heroes->updateHeroInfos(answer.record<Hero>(1));
  heroes->updateStrengthRoleResp();
  setPower(answer.integer(3));
  reportHeroGrowth("伙伴吞卡强化");
}

void HeroController::HERO_STRENGTH_2(const Answer& answer) {
  if (!answer.succeeded()) return;
  // Silver and spirit are stored as new totals, not subtracted as amounts spent.
  setSilver(answer.integer(2));
  storeTotal(PlayerAttributeKeys::LING_QI, answer.integer(3));
  HeroModel::instance()->updateHeroInfos(answer.record<Hero>(1));
  HeroModel::instance()->updateStrengthWakanResp();
  setPower(answer.integer(4));
  reportHeroGrowth("伙伴灵气强化");
}

void HeroController::HERO_PHASE(const Answer& answer) {
  if (!answer.succeeded()) return;
  // The changes of field 2 reach the models before the screens hear of the new rank, so a screen
  // that redraws then finds them in place.
  ChangeVOUtil::updateRewardsVoToModels(answer.record<ChangeVO>(2));
  HeroModel::instance()->updateHeroInfos(answer.record<Hero>(1));
  HeroModel::instance()->updateHeroPhaseResp();
  setPower(answer.integer(3));
  reportHeroGrowth("伙伴进阶");
}

void HeroController::HERO_WUXING_STRENG(const Answer& answer) {
  if (!answer.succeeded()) return;
  const Ref<HeroModel> heroes = HeroModel::instance();
  const Ref<Hero> returned = answer.record<Hero>(4);
  // The id comes from the returned card, else from the request. With neither it stays 0, no held
  // card is found and the element step below is skipped.
  const double heroId =
      returned
          ? returned->id
          : answer.sent<HeroRequests::TrainElement>().value_or(HeroRequests::TrainElement()).heroId;
  storeTotals(answer.records<AttributeVO>(1));
  // Written into the held card itself, since the notice below goes out before the returned card
  // replaces it.
  if (const Ref<Hero> held = heroes->getHeroById(heroId))
    held->wuXing = answer.records<WuXingInfo>(2);
  heroes->updateDataHeroElementsStrength();
  setPower(answer.integer(3));
  // `returned` may be null here; the merge skips null cards.
  heroes->updateHeroInfos(returned);
  reportHeroGrowth("伙伴五行修炼");
}

void HeroController::HERO_COMBINE(const Answer& answer) {
  if (!answer.succeeded()) return request(HeroCmd::LIST_HEROCLIPS);
  const Ref<HeroModel> heroes = HeroModel::instance();
  if (auto combine = answer.sent<HeroRequests::Combine>()) {
    // Takes the chips for one card off the stack and keeps the rest.
    heroes->removeHeroChip(Ids{combine->chipId});
  }
  if (const Ref<Hero> hero = answer.record<Hero>(1)) {
    // The `false` holds back the tip about new cards, because `heroCombine` presents this one
    // itself. The card has to be stored before it is shown.
    heroes->updateHeroInfos(hero, false);
    heroes->heroCombine(hero);
  }
  reportHeroGrowth("伙伴合成");
}

void HeroController::CHANGE_FIGHT_HERO(const Answer& answer) {
  if (!answer.succeeded() || answer.isPush()) return;
  const auto change = answer.sent<HeroRequests::ChangeFightHero>();
  // Has to come before the cards of field 1 are merged: merging rewrites the slot table, and the
  // hero who leaves could no longer be read from it.
  if (change) takeOverSlot(*change);
  HeroModel::instance()->updateHeroAndFates(answer.records<Hero>(1));
  // The player may have left the picker while the answer was on its way, so going back depends on
  // it still being shown.
  if (change && pages::heroPicker.shown()) SceneMgr::instance().back();
  setPower(answer.integer(2));
  BattleModel::instance()->updateBattleHero();
  BattleModel::instance()->updateFormationTip();
}

void HeroController::CHANGE_POSITON(const Answer& answer) {
  if (!answer.succeeded()) return;
  const auto change = answer.sent<HeroRequests::ChangePosition>();
  if (change) placeOnGrid(change->heroIds);
  BattleModel::instance()->battleHeroChange();
  setPower(answer.integer(1));
  // The formation is a second command, sent only once the places were accepted. Its cards waited
  // in the kept request and were not part of the first command.
  if (change) sendChangedFormation(change->elementsIds);
}

void HeroController::LOAD_ZHENFA_INFO(const Answer& answer) {
  if (!answer.succeeded()) return;
  answer.markAnswered();
  const Ref<HeroModel> heroes = HeroModel::instance();
  // Opened cards are added to those known, while the cards on the columns are replaced.
  heroes->addOpenElements(answer.values<int>(2));
  heroes->setElementsIds(answer.values<int>(1));
  heroes->updateDataElementsInfo();
}

void HeroController::ZHENFA_CARD_OPEN(const Answer& answer) {
  if (!answer.succeeded()) return;
  payWith(answer.records<AttributeVO>(1), "五行阵法开启");
  const auto open = answer.sent<HeroRequests::OpenCard>();
  HeroModel::instance()->updateDataElementsOpen();
  // Without the kept request the opened card is unknown; the payment and the notice have happened
  // all the same.
  if (!open) return;
  HeroModel::instance()->addOpenElements({open->cardId});
  ElementsUtil::setElementsSelected(open->cardId);
}

void HeroController::ZHENFA_CARD_SETTING(const Answer& answer) {
  if (!answer.succeeded()) return;
  if (auto set = answer.sent<HeroRequests::SetCards>()) {
    // Read before the new cards are stored, because `heroElementsUp` takes the damage from before
    // and after the change.
    const int before = ElementsUtil::joinAttackDamage();
    HeroModel::instance()->setElementsIds(set->cardIds);
    PropertyChangeUtil::heroElementsUp(before, ElementsUtil::joinAttackDamage());
  }
  HeroModel::instance()->updateDataElementsSetting();
  setPower(answer.integer(1));
}

void HeroController::LOAD_RECRUIT_INFO(const Answer& answer) {
  if (!answer.succeeded()) return;
  // Set only after a successful answer; a failed one leaves the flag as it was.
  RecruitModel::instance()->isRecuritInfoSend = true;
  RecruitModel::instance()->updateRecruitInfo(answer.records<RecruitInfo>(1));
}

void HeroController::HERO_RECRUIT(const Answer& answer) {
  if (!answer.succeeded()) return;
  const Ref<RecruitModel> recruiting = RecruitModel::instance();
  recruiting->recruitHero = answer.records<Hero>(1);
  HeroModel::instance()->updateHeroInfos(recruiting->recruitHero);
  payWith({makeAttribute(PlayerAttributeKeys::GOLDEN, answer.integer(2))}, "求仙");
  ItemModel::instance()->updateGoodsChange(answer.records<GoodsChangeVO>(3));

  if (const Ref<RecruitInfo> info = answer.record<RecruitInfo>(4)) {
    recruiting->curResultType = info->type;
    recruiting->updateRecruitInfo(info);
  }
  // The kind that was asked for wins over the type in field 4: with type 2 in the answer and kind
  // 1 requested, the result is 1. The answer's type stands only if no request is found.
  if (auto recruit = answer.sent<HeroRequests::Recruit>())
    recruiting->curResultType = recruit->kind;
  // Comes last, so that the result finds the heroes, the goods and the result type already stored.
  recruiting->updateResult();
}

}  // namespace game
