/*
 * Turns heroes, equipment or treasures into silver and XIAN_HUN, either consuming them or setting
 * them back to their beginnings for gold. fuelOf reduces each kind to the same few numbers and two
 * callbacks, so useFurnace can treat them alike. It gathers and checks the whole request before it
 * changes a thing, and pays out once at the end.
 */
#include "game/state/Answer.h"
#include "game/state/furnace/BoilerData.h"
#include "game/state/goods/GoodsConfigs.h"
#include "game/state/goods/GoodsTypes.h"
#include "game/state/goods/rules/HeroUtil.h"
#include "game/state/goods/rules/TreasureUtil.h"
#include "net/commands/BoilerCmd.h"
#include "server/answers/Answers.h"
#include "server/answers/Gear.h"

namespace server {
namespace furnace {

/// What the furnace needs to know of a hero or a piece, and can do to it.
struct Fuel {
  int stars;
  int silver;  ///< that its levels have cost
  int refinements;
  bool isInUse;
  // Both hold a Ref to the piece itself, and remove also a reference to the player, so a Fuel must
  // not outlive the request's player.
  std::function<void()> remove, reset;
};

int silverSpentOn(const Treasure& piece) {
  // The exp of a fresh piece is subtracted, since nobody paid for it: 350 now against 50 fresh
  // leaves 300 to multiply by the silver rate.
  const int fed = TreasureUtil::getSupplyExp(piece.baseId, piece.level, piece.exp) -
                  TreasureUtil::getSupplyExp(piece.baseId, 0, 0);
  return fed * constant(ConstantType::TREASURE_STRENGTH_SILVER);
}

Fuel fuelOf(Player& player, int kind, const Value& id) {
  // Kinds other than CARD and EQUIP are looked up as treasures. The values in each return follow
  // the order of Fuel's fields.
  if (kind == RebirthAndRefineType::CARD) {
    const Ref<Hero> hero = player.hero(id);
    return {rowOf<RoleConfig>(hero->base)->starLevel,
            HeroUtil::cardCurLevelExp(hero),
            hero->ranks,
            hero->index != 0,
            [&player, hero] { std::erase(player.heroList, hero); },
            [hero] { hero->level = 1, hero->exp = hero->ranks = 0, hero->wuXing.clear(); }};
  }
  if (kind == RebirthAndRefineType::EQUIP) {
    const Ref<UserEquip> piece = player.equip(id);
    const Ref<EquipConfig> row = rowOf<EquipConfig>(piece->baseId);
    // The refinement count is derived from the damage gained: 30 at 10 per refinement makes 3. The
    // lower bound of 1 prevents a division by zero.
    const int harm = TreasureUtil::getRefineProperties(piece->refineAttrs)[Keys::FINAL_DAMAGE];
    return {row->star,
            gear::silverSpentOn(*piece),
            harm / std::max(row->addHarmLimit, 1),
            piece->heroId != 0,
            [&player, piece] { std::erase(player.userEquipList, piece); },
            [piece] {
              piece->equipLevel = piece->ranks = piece->successRate = 0, piece->refineAttrs.clear();
            }};
  }
  const Ref<Treasure> piece = player.treasure(id);
  return {rowOf<TreasureConfig>(piece->baseId)->star,
          silverSpentOn(*piece),
          TreasureUtil::getRefineTimes(piece->refineAttrs, piece->baseId),
          piece->heroId != 0,
          [&player, piece] { std::erase(player.treasureList, piece); },
          [piece] { piece->level = piece->exp = 0, piece->refineAttrs.clear(); }};
}

Ref<List> useFurnace(Request& request) {
  std::vector<Fuel> fuel;
  for (const Value& id : request.values(2))
    fuel.push_back(fuelOf(request.player, request.integer(1), id));
  // One piece in use rejects the whole request, before anything has been removed or paid.
  require(!fuel.empty() && std::ranges::none_of(fuel, &Fuel::isInUse));
  int silver = 0, spirit = 0;
  for (const Fuel& one : fuel) {
    // With 4 stars, 1200 silver spent and 2 refinements, this adds 2000 + 1200 silver and 10 * 4 *
    // 3 = 120 spirit.
    silver += 500 * one.stars + one.silver;
    spirit += 10 * one.stars * (one.refinements + 1);
    if (request.integer(0) == BoilerType::REFINE) {
      one.remove();
    } else {
      request.player.pay(Keys::GOLDEN, ExpressionUtil::expression(formula::FormulaUtil::SAMSARA,
                                                                  one.stars, one.refinements));
      one.reset();
    }
  }
  return list(0, request.player.give({money(Keys::SILVER, silver), money(Keys::XIAN_HUN, spirit)}));
}

void raiseSpareHeroes(Request& request) {
  for (const Ref<Hero>& hero : request.player.heroList) {
    // Index 0 is also what fuelOf takes as not in use, so these are the heroes that the furnace
    // accepts.
    if (hero->index == 0) hero->level = request.integer(0);
  }
}

}  // namespace furnace

Feature furnaceAnswers() {
  return {.answers = {{BoilerCmd::REFINING_OR_REBIRTH, furnace::useFurnace}},
          .hooks = {{"raise-spare-heroes", furnace::raiseSpareHeroes}}};
}

}  // namespace server
