/*
 * Applies the server's answers about equipment to the models and shows the player what changed.
 * `regist` binds a handler to each command; a handler typically checks the answer, reads back its
 * own request with `answer.sent`, works out the change in attributes, stores the new records and
 * sets silver and power. The change has to be worked out from the old state, which fixes the order
 * of steps in several handlers. The request can be absent, and then only what the answer itself
 * carries is applied.
 */
#include "game/state/goods/equipment/EquipController.h"

#include "game/state/device/AnalyticsMgr.h"
#include "game/state/goods/equipment/EquipModel.h"
#include "game/state/goods/equipment/EquipRequests.h"
#include "game/state/goods/heroes/HeroModel.h"
#include "game/state/goods/items/ItemModel.h"
#include "game/state/goods/lineup/BattleModel.h"
#include "game/state/goods/rules/EquipDressUtil.h"
#include "game/state/goods/rules/EquipUtil.h"
#include "game/state/goods/rules/MuhonUtil.h"
#include "game/state/goods/rules/TreasureDressUtil.h"
#include "game/state/goods/rules/TreasureUtil.h"
#include "game/state/goods/souls/MuhonModel.h"
#include "game/state/goods/treasures/TreasureModel.h"
#include "game/state/player/UserModel.h"
#include "game/state/rules/OpenPageUtil.h"
#include "net/commands/EquipCmd.h"
#include "net/commands/MuhonCmd.h"
#include "net/commands/TreasureCmd.h"

namespace game {

namespace {

/// Adds to those of a hero's totals that it has. A piece's hp counts for the hero's maximum.
void addToTotals(Hero& hero, const AttributeSum& change) {
  for (const auto& [key, amount] : change) {
    // Other keys serve as they are. A change of 50 in HP raises the hero's MAX_HP entry by 50 and
    // leaves an HP entry alone. A total without an entry is skipped, not created.
    const int total = key == PlayerAttributeKeys::HP ? PlayerAttributeKeys::MAX_HP : key;
    auto found = std::ranges::find(hero.attrs, total, &AttributeVO::key);
    if (found != hero.attrs.end()) (*found)->value = toInt32((*found)->value + amount);
  }
}

/// Gives the piece, if it is held, for a list of gear.
Equips setWearer(double equipId, double heroId) {
  // The held record is changed in place and then stored again, which sends the update. For an id
  // that is not held the list is empty, so a comparison sees no gear on that side.
  const Ref<UserEquip> equip = EquipModel::getInstance()->getEquip(equipId);
  if (!equip) return {};
  equip->heroId = heroId;
  EquipModel::getInstance()->updateUserEquip(equip);
  return {equip};
}

// Takes off either equipment and treasures or war souls, never both; a wearer of 0 means that
// nobody wears the piece.
void strip(double heroId, int target) {
  if (target == DressType::EQUIP) {
    EquipModel::getInstance()->updateHeroEquip(0, heroId);
    TreasureModel::getInstance()->updateHeroTreasure(0, heroId);
    return;
  }
  // A soul records a position besides its wearer, and both are cleared together.
  for (const Ref<Muhon>& muhon : MuhonModel::instance()->getHeroMuhonById(heroId))
    muhon->heroId = muhon->position = 0;
}

}  // namespace

void EquipController::regist() {
  registHandle(EquipCmd::LIST_USER_EQUIP_BAG, &EquipController::LIST_USER_EQUIP_BAG);
  registHandle(EquipCmd::LIST_EQUIP_CHIP, &EquipController::LIST_EQUIP_CHIP);
  registHandle(EquipCmd::EQUIP_STRENG, &EquipController::EQUIP_STRENG);
  registHandle(EquipCmd::EQUIP_REFINE, &EquipController::EQUIP_REFINE);
  registHandle(EquipCmd::EQUIP_UPLEVEL, &EquipController::EQUIP_UPLEVEL);
  registHandle(EquipCmd::EQUIP_CHIP_COMPOUND, &EquipController::EQUIP_CHIP_COMPOUND);
  registHandle(EquipCmd::USER_DRESS_EQUIP, &EquipController::USER_DRESS_EQUIP);
  registHandle(EquipCmd::USER_DISBOARD_EQUIP, &EquipController::USER_DISBOARD_EQUIP);
  registHandle(EquipCmd::ONE_KEY_EQUIPMENT, &EquipController::ONE_KEY_EQUIPMENT);
}

void EquipController::LIST_USER_EQUIP_BAG(const Answer& answer) {
  if (!answer.fields()) return;
  answer.markAnswered();
  EquipModel::getInstance()->updateUserEquip(answer.records<UserEquip>(0));
  BattleModel::instance()->updateUserEquip();
  // Set after the list is stored: while it is false, `updateUserEquip` marks no piece as new, so
  // the first list does not count as fresh arrivals.
  EquipModel::getInstance()->isCMDReq = true;
}

void EquipController::LIST_EQUIP_CHIP(const Answer& answer) {
  if (!answer.fields()) return;
  EquipModel::getInstance()->updateEquipChip(answer.records<EquipChip>(0));
  answer.markAnswered();
}

// The two records must be separate objects, with `before` still holding the old values. If the
// piece has a wearer that is held, its totals move by the difference; the change is floated either
// way.
void EquipController::followGrowth(const Ref<UserEquip>& before, const Ref<UserEquip>& after) {
  const AttributeSum change = EquipUtil::getEquipsChangeProperty({before}, {after});
  if (const Ref<Hero> wearer = HeroModel::instance()->getHeroById(after->heroId))
    addToTotals(*wearer, change);
  floatChange(change);
}

void EquipController::EQUIP_STRENG(const Answer& answer) {
  if (!succeededElseTell<EquipRequests::Strengthen>(answer)) return;
  const Ref<EquipModel> model = EquipModel::getInstance();
  model->saveEquipResult(answer.values<int>(1));
  setSilver(answer.integer(2));
  if (const Ref<UserEquip> equip = answer.record<UserEquip>(3)) {
    // Must come before the store below, which puts the answer's record in place of the held one.
    // Afterwards the lookup would find the new record and the difference would be nothing.
    if (const Ref<UserEquip> held = model->getEquip(equip->id)) followGrowth(held, equip);
    model->updateUserEquip(equip);
  }
  setPower(answer.integer(4));
  storeWearers(answer.records<Hero>(5));
}

void EquipController::EQUIP_REFINE(const Answer& answer) {
  constexpr int GoldOfOneRefining = 8;  // the constant
  if (!succeededElseTell<EquipRequests::Refine>(answer)) return;
  std::vector<RefineResult> results;
  // Three numbers describe one attempt: 1, 40, 2 becomes a raised piece with progress 40 and a
  // critical grade.
  for (const auto& [raised, progress, grade] : tuplesOf<3>(answer[1]))
    results.push_back({raised > 0, progress, grade});
  EquipModel::getInstance()->saveEquipResult(std::move(results));
  setSilver(answer.integer(2));
  storeTotal(PlayerAttributeKeys::GOLDEN, answer.integer(3));
  ItemModel::instance()->updateGoodsChange(answer.records<GoodsChangeVO>(4));
  setPower(answer.integer(5));
  storeWearers(answer.records<Hero>(6));

  const auto refine = answer.sent<EquipRequests::Refine>();
  // The answer holds no piece, and the screen that would move it on may have been left.
  if (refine && refine->refused.expired()) requestQuietly(EquipCmd::LIST_USER_EQUIP_BAG);
  // Only ADVANCED refining is reported, with the constant multiplied by the number of attempts
  // asked for.
  if (!refine || refine->grade != RefineType::ADVANCED) return;
  AnalyticsMgr::instance().OnUse("装备精炼" + std::to_string(refine->count) + "次",
                                 constant(GoldOfOneRefining) * refine->count);
}

void EquipController::EQUIP_UPLEVEL(const Answer& answer) {
  if (!succeededElseTell<EquipRequests::Upgrade>(answer)) return;
  const Ref<EquipModel> model = EquipModel::getInstance();
  setSilver(answer.integer(1));
  const auto upgrade = answer.sent<EquipRequests::Upgrade>();
  if (const Ref<UserEquip> equip = upgrade ? model->getEquip(upgrade->equipId) : nullptr) {
    // The rank is raised on the held record itself, so the old state needs a copy. A second
    // reference would show the same ranks before and after.
    const Ref<UserEquip> before = make<UserEquip>(*equip);
    ++equip->ranks;
    followGrowth(before, equip);
  }
  // Removes the pieces that the answer lists. This call also sends the equipment update that
  // announces the raised rank, even when the list is empty.
  model->deleteEquip(answer.values<double>(2));
  setPower(answer.integer(3));
  storeWearers(answer.records<Hero>(4));
}

void EquipController::EQUIP_CHIP_COMPOUND(const Answer& answer) {
  if (!answer.succeeded()) return;
  const Ref<EquipModel> model = EquipModel::getInstance();
  if (const Ref<UserEquip> equip = answer.record<UserEquip>(1)) {
    // Stored first, so that the piece is already held when its window opens.
    model->updateUserEquip(equip);
    OpenPageUtil::openEquipInfoWin(equip->id, equip->baseId);
  }
  const auto compound = answer.sent<EquipRequests::Compound>();
  if (!compound) return;
  model->spendChips(compound->chipId, compound->need);
  // Asked after the chips are spent, so that it sees the new counts. The tip stays while another
  // stack can still make a piece.
  if (model->hasCompoundEquip()) return;
  model->equipChipTips = false;
  model->updatePop();
}

void EquipController::USER_DRESS_EQUIP(const Answer& answer) {
  constexpr int PutOn = 10009;
  if (!answer.succeeded()) return;
  const auto dress = answer.sent<EquipRequests::Dress>();
  if (dress) {
    // The replaced piece gives up its wearer before the new one takes it. If `replacedId` names no
    // held piece, the list is empty and the new piece counts as pure gain.
    const Equips replaced = setWearer(dress->replacedId, 0);
    floatChange(
        EquipUtil::getEquipsChangeProperty(replaced, setWearer(dress->equipId, dress->heroId)));
    // Runs once both wearers are set, because it looks at the hero's gear as the models now hold
    // it.
    listIfSlotIsShared(EquipDressUtil::getHeroEquipsByHeroId(dress->heroId),
                       mainTypeOf<EquipConfig, UserEquip>, EquipCmd::LIST_USER_EQUIP_BAG);
  }
  storeDressed(answer.record<Hero>(1), dress.has_value());
  setPower(answer.integer(2));
  TipsView::showTips(textOf(PutOn));
}

void EquipController::USER_DISBOARD_EQUIP(const Answer& answer) {
  constexpr int TakenOff = 10010;
  if (!answer.succeeded()) return;
  HeroModel::instance()->updateHeroAndFates({answer.record<Hero>(1)});
  if (auto takeOff = answer.sent<EquipRequests::TakeOff>()) {
    // The empty second list stands for the bare slot, so what the piece gave is counted as lost.
    floatChange(EquipUtil::getEquipsChangeProperty(setWearer(takeOff->equipId, 0), {}));
    BattleModel::instance()->updateHeroEquipWithoutBack();
  }
  TipsView::showTips(textOf(TakenOff));
  setPower(answer.integer(2));
}

void EquipController::ONE_KEY_EQUIPMENT(const Answer& answer) {
  if (!answer.succeeded() || !answer.record<Hero>(1)) return;
  const Outfit outfit{answer.record<Hero>(1), answer.records<UserEquip>(2),
                      answer.records<Treasure>(5), answer.records<Muhon>(4)};
  const int silver = answer.integer(3);
  // Has to run before any branch stores the outfit, since it compares the answer with the gear
  // that the models still hold for the hero.
  floatOutfit(outfit);
  const auto oneKey = answer.sent<EquipRequests::OneKey>();
  // Without the request the kind of touch is unknown, so the records are stored and no result is
  // announced.
  if (!oneKey) {
    storeOutfit(outfit, silver);
  } else if (oneKey->kind == OneKeyType::ONE_KEY_EQUIP) {
    dressedAll(outfit, oneKey->target, silver);
  } else {
    strengthenedAll(outfit, silver);
  }
  setPower(answer.integer(6));
}

void EquipController::floatOutfit(const Outfit& outfit) {
  const double heroId = outfit.hero->id;
  // An empty list means that the answer brings nothing of this kind. Comparing with it would show
  // the worn pieces as lost.
  if (!outfit.equips.empty()) {
    floatChange(EquipUtil::getEquipsChangeProperty(EquipDressUtil::getHeroEquipsByHeroId(heroId),
                                                   outfit.equips));
  }
  if (!outfit.treasures.empty()) {
    floatChange(TreasureUtil::getTreasuresChangeProperty(
        TreasureDressUtil::getHeroTreasuresByHeroId(heroId), outfit.treasures));
  }
  if (!outfit.muhons.empty()) {
    floatChange(MuhonUtil::getMuhonsChangeProperty(MuhonModel::instance()->getHeroMuhonById(heroId),
                                                   outfit.muhons));
  }
}

void EquipController::storeOutfit(const Outfit& outfit, int silver) {
  // The lists cover one hero's gear only. Passing true would clear the model first and drop the
  // pieces that are not listed.
  constexpr bool IsAll = false;
  EquipModel::getInstance()->updateUserEquip(outfit.equips, IsAll);
  TreasureModel::getInstance()->updateTreasure(outfit.treasures, IsAll);
  MuhonModel::instance()->updateMuhon(outfit.muhons);
  setSilver(silver);
  HeroModel::instance()->updateHeroAndFates({outfit.hero});
  HeroModel::instance()->updateHeros();
}

void EquipController::dressedAll(const Outfit& outfit, int target, int silver) {
  constexpr int NoBetterGear = 4005, NoBetterSouls = 4006, Dressed = 10011;
  const bool isGear = target == DressType::EQUIP;
  // Only the lists of the chosen target count: for MUHON, equipment in the answer would not make
  // this true.
  const bool changed =
      isGear ? !outfit.equips.empty() || !outfit.treasures.empty() : !outfit.muhons.empty();
  // Must precede the store: the pieces taken off are not replaced by it and would go on naming the
  // hero. Stripping afterwards would undress the new gear too. With nothing better found, the hero
  // keeps what it wears.
  if (changed) strip(outfit.hero->id, target);
  storeOutfit(outfit, silver);
  TipsView::showTips(textOf(changed ? Dressed : isGear ? NoBetterGear : NoBetterSouls));
  BattleModel::instance()->updateUserEquip();
  MuhonModel::instance()->updateMuhonList();
}

void EquipController::strengthenedAll(const Outfit& outfit, int silver) {
  std::vector<StrengthenedEquip> pieces;
  // Pairs the old record with the new one while the model still holds the old; the first is null
  // for a piece that is not held.
  for (const Ref<UserEquip>& equip : outfit.equips)
    pieces.emplace_back(EquipModel::getInstance()->getEquip(equip->id), equip);
  storeOutfit(outfit, silver);
  BattleModel::instance()->updateOneKeyStrength(pieces, outfit.hero);
}

}  // namespace game
