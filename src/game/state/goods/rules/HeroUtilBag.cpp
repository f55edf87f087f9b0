/*
 * Decides what may happen to the cards in the hero bag: which serve as food, whether the bag is
 * full, and whether the main role can rise in rank. The answers are worked out afresh from
 * `HeroModel`, the player's attributes and the config rows at each call, so nothing here has to be
 * refreshed. Only the bag extension sends a command, and it does so after the player has agreed
 * and the price has been checked again.
 */
#include "core/utilities/Split.h"
#include "data/RolePathUtil.h"
#include "game/formula/ExpressionUtil.h"
#include "game/state/Answer.h"
#include "game/state/Pages.h"
#include "game/state/goods/heroes/GearBag.h"
#include "game/state/goods/items/AllItemUtil.h"
#include "game/state/goods/rules/BagExtension.h"
#include "game/state/goods/rules/HeroUtil.h"
#include "game/state/goods/rules/Lookups.h"
#include "game/state/rules/ErrorCodeUtil.h"
#include "net/commands/UserCmd.h"

namespace game {

using namespace lookups;
using formula::ExpressionUtil;

namespace {

/// The goods of a rank, and the spare cards of the hero's own kind.
bool hasGoodsFor(const PhaseConfig& step, const Hero& hero) {
  // The first two numbers of an entry name the goods and the third is the amount needed: an entry
  // of 2, 15, 4 passes when `getItemCount(2, 15, false)` gives 4 or more. A cost without entries
  // passes too.
  auto owned = [](const std::vector<int>& goods) {
    return AllItemUtil::getItemCount(goods[0], goods[1], false) >= goods[2];
  };
  return std::ranges::all_of(splitEntries(step.cost, 3), owned) &&
         HeroModel::instance()->heroCountByBaseId(hero.base, false, {hero.id}) >= step.selfNum;
}

}  // namespace

// An experience card passes whatever its stars or place. Other cards need three stars or fewer and
// must be neither in the lineup nor a partner. A null hero has no row, so it is refused before its
// id is read.
bool HeroUtil::strengthRoleSelect(const Ref<Hero>& hero) {
  constexpr int MostStarsOfFood = 3;
  const Ref<RoleConfig> role = rowOf(hero);
  if (!role) return false;
  const Ref<HeroModel> model = HeroModel::instance();
  return role->expCard || (role->starLevel <= MostStarsOfFood &&
                           !model->cardIdInArrange(hero->id) && !model->cardIdInPartner(hero->id));
}

bool HeroUtil::hasSwallowHero() {
  const Ref<HeroModel> model = HeroModel::instance();
  return std::ranges::any_of(model->listHeros(),
                             [&](double id) { return strengthRoleSelect(model->getHeroById(id)); });
}

std::string HeroUtil::heroImageSource(int baseId) {
  const Ref<RoleConfig> role = row<RoleConfig>(baseId);
  return role ? heroImageSourceByImg(role->img) : "";
}

std::string HeroUtil::heroImageSourceByImg(int img) {
  return RolePathUtil::roleCard2URL(img);
}

int HeroUtil::maxRoleOrinigalCount() {
  return constant(ConstantType::PLAYER_ROLE_MAX);
}

int HeroUtil::maxRoleCount() {
  return playerHas(PlayerAttributeKeys::HERO_BAG_SIZE);
}

void HeroUtil::extendRole() {
  constexpr int Size = PlayerAttributeKeys::HERO_BAG_SIZE, First = ConstantType::PLAYER_ROLE_MAX;
  constexpr int OfferText = 1000;
  // Runs when the player answers. The request goes out only after SURE and only if the resource
  // check returns true.
  auto answered = [](int flag) {
    if (flag != AFlagType::SURE) return;
    const int cost = BagExtension::cost(Size, First);  // the bag may have grown since the offer
    if (!ErrorCodeUtil::handlerResourceError(PlayerAttributeKeys::GOLDEN, cost)) return;
    requestWith(int{BagType::HERO}, UserCmd::EXTEND_BAG, int{BagType::HERO});
  };
  BagExtension::offer(Size, First, OfferText, answered, {.modalAble = true});
}

bool HeroUtil::isRoleBagFull(bool tipViewShow) {
  const GearBag bag{.sizeKey = PlayerAttributeKeys::HERO_BAG_SIZE, .fullText = 1001, .enter = [] {
                      HeroModel::instance()->showHeroViw(pages::HeroTab::PARTNER, true);
                    }};
  return bag.isFull(HeroModel::instance()->listHeros().size(), tipViewShow);
}

// `phaseValue` is a ceiling: with 5, a hero of rank 4 may pass and one of rank 5 may not.
bool HeroUtil::heroMainRolePhase(int phaseValue) {
  const Ref<Hero> hero = HeroModel::instance()->getMainRoleCard();
  const Ref<PhaseConfig> next = getPhaseConfig(hero);
  if (!next || hero->ranks >= phaseValue || hero->level < next->levelLimit) return false;
  const int silver =
      ExpressionUtil::expression(ExpressionUtil::UPGRADE_COST, hero->ranks, rowOf(hero)->starLevel);
  // Silver is compared first, so the cost text is split and the bag counted only when there is
  // enough of it.
  return playerHas(PlayerAttributeKeys::SILVER) >= silver && hasGoodsFor(*next, *hero);
}

// The copy is a record of its own: setting its level or ranks, say for a preview, leaves the
// original as it was.
Ref<Hero> HeroUtil::heroClone(const Ref<Hero>& hero) {
  return hero ? make<Hero>(*hero) : nullptr;
}

bool HeroUtil::partnerChipTip() {
  return !HeroModel::instance()->listCombineClips().empty();
}

}  // namespace game
