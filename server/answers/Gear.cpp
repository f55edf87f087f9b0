// Equipment, treasures and war souls: how they grow, and who wears them.

#include "server/answers/Gear.h"

#include <set>

#include "game/state/goods/GoodsConfigs.h"
#include "game/state/goods/GoodsTypes.h"
#include "game/state/goods/rules/EquipUtil.h"
#include "game/state/goods/rules/MuhonUtil.h"
#include "game/state/goods/rules/TreasureUtil.h"
#include "net/commands/EquipCmd.h"
#include "net/commands/HeroCmd.h"
#include "net/commands/MuhonCmd.h"
#include "net/commands/TreasureCmd.h"
#include "server/answers/Answers.h"

namespace server {
namespace gear {

/// The list of changed heroes that the answers end with: the wearer, with its new totals.
Ref<List> wearerOf(Player& player, double heroId) {
  // A heroId of 0 means that nobody wears the piece, and the list stays empty.
  return heroId == 0 ? list() : list(player.hero(heroId));
}

// Equipment

/// What one strengthening gains; some are lucky.
int levelsFrom(int level) {
  // Luck depends on the level alone: 3 gains 2 levels, 10 gains 3, 17 gains 4, 24 gains 5, and 31
  // gains 2 again. silverSpentOn needs this to be repeatable.
  return level % 7 == 3 ? 2 + level / 7 % 4 : 1;
}

// Replays the strengthenings on a scratch piece from level 0 and adds up their costs. A piece at
// level 5 went through 0, 1, 2 and 3, where a lucky step led to 5, so four costs are summed.
int silverSpentOn(const UserEquip& piece) {
  const auto past = make<UserEquip>();
  past->baseId = piece.baseId;
  int silver = 0;
  for (; past->equipLevel < piece.equipLevel; past->equipLevel += levelsFrom(past->equipLevel))
    silver += EquipUtil::getEquipStrengthCost(past);
  return silver;
}

/// The levels that each strengthening gained. Throws when not even one can be had.
std::vector<int> strengthenPiece(Player& player, UserEquip& piece, bool asFarAsItGoes) {
  // A piece can reach twice the player's level and no more.
  const int cap = player.level() * 2;
  require(piece.equipLevel < cap);
  std::vector<int> steps;
  // The first round leaves it to pay to deal with a lack of silver. Further rounds check the
  // silver beforehand, so going as far as possible ends quietly when the money runs out.
  do {
    player.pay(Keys::SILVER, EquipUtil::getEquipStrengthCost(&piece));
    // Stores the gain and adds it in one go, cut off at the cap: from level 10 with a cap of 12, a
    // lucky 3 becomes 2.
    piece.equipLevel +=
        steps.emplace_back(std::min(levelsFrom(piece.equipLevel), cap - piece.equipLevel));
  } while (asFarAsItGoes && piece.equipLevel < cap &&
           player.value(Keys::SILVER) >= EquipUtil::getEquipStrengthCost(&piece));
  return steps;
}

Ref<List> strengthenEquip(Request& request) {
  Player& player = request.player;
  const Ref<UserEquip> piece = player.equip(request[0]);
  const std::vector<int> steps =
      strengthenPiece(player, *piece, request.integer(1) == StrengType::AUTO_STRENG);
  return list(0, listOf(steps), player.value(Keys::SILVER), piece, player.recount(),
              wearerOf(player, piece->heroId));
}

// The count is not stored but read back from the attributes: a FINAL_DAMAGE of 30 at 10 per
// refinement makes 3. Rows without a damage step are counted by their damage reduction. A missing
// attribute reads as 0.
int refinementsOf(const UserEquip& piece, const EquipConfig& row) {
  std::map<int, int> refined = TreasureUtil::getRefineProperties(piece.refineAttrs);
  if (row.addHarmLimit > 0) return refined[Keys::FINAL_DAMAGE] / row.addHarmLimit;
  return refined[Keys::FINAL_REDUCE_DAMAGE] / std::max(1, row.addImmuneLimit);
}

// Writes the totals for the given count, not an increase, each held at its row's limit. With 10
// per refinement and a limit of 50, a count of 3 gives 30 and a count of 6 still gives 50.
// Progress towards the next refinement starts again at 0.
void setRefinements(UserEquip& piece, const EquipConfig& row, int count) {
  piece.successRate = 0;
  piece.refineAttrs = StringUtil::replaceWidthPoundSign(
      "115_#1|114_#2", std::min(count * row.addHarmLimit, row.harmLimit),
      std::min(count * row.addImmuneLimit, row.immuneLimit));
}

Bundle refinePrice(const RefineRateConfig& rate, int mode, int times) {
  // Modes 1 to 3 choose the column, and at() throws for others. In mode 2, with 4 stones in that
  // column and times 6, the price is 24 stones.
  auto of = [&](int ordinary, int medium, int advanced) {
    return std::array{ordinary, medium, advanced}.at(mode - 1) * times;
  };
  return {money(Keys::GOLDEN, of(rate.refineGold1, rate.refineGold2, rate.refineGold3)),
          money(Keys::SILVER, of(rate.refineSilver1, rate.refineSilver2, rate.refineSilver3)),
          item(constant(ConstantType::EQUIP_REFINE_ITEM_ID),
               of(rate.refineStone1, rate.refineStone2, rate.refineStone3))};
}

/// One entry of the answer: whether the piece rose, its progress, and how lucky the attempt was.
Ref<List> attemptRefinement(UserEquip& piece, const EquipConfig& row, int need, int mode,
                            int attempt) {
  // Luck follows the attempt's place in the request: from 0 on, the grades are 1, 1, 2, 1, 1, 2,
  // 3. Where both rules match, as at 20, grade 3 wins.
  const int grade = attempt % 7 == 6 ? 3 : attempt % 3 == 2 ? 2 : 1;
  // A need of 100 in mode 2 at grade 3 adds 60. The minimum of 1 keeps a small need from rounding
  // down to no progress at all.
  piece.successRate += std::max(1, need * mode * grade / 10);
  // This has to be remembered, because setRefinements clears successRate; an attempt that succeeds
  // therefore reports progress 0.
  const bool rose = piece.successRate >= need;
  if (rose) setRefinements(piece, row, refinementsOf(piece, row) + 1);
  return list(rose ? 1 : 0, piece.successRate, grade);
}

Ref<List> refineEquip(Request& request) {
  Player& player = request.player;
  const Ref<UserEquip> piece = player.equip(request[0]);
  const Ref<EquipConfig> row = rowOf<EquipConfig>(piece->baseId);
  const Ref<RefineRateConfig> rate = EquipUtil::getRefineRateCfg(row);
  const int mode = request.integer(1), count = request.integer(2);
  // Reads the piece anew on each call, so the loop below notices when an attempt has brought it to
  // its limit.
  auto canRise = [&] { return refinementsOf(*piece, *row) < EquipUtil::getRefineLimit(row); };
  require(rate && canRise() && mode >= RefineType::ORDINARY && mode <= RefineType::ADVANCED &&
          count > 0);
  // The price is settled before the first attempt, from the refinements the piece has then: 5
  // attempts on a piece with 2 cost 5 * 3 = 15 times the rate.
  const Ref<ChangeVO> paid =
      player.pay(refinePrice(*rate, mode, count * (refinementsOf(*piece, *row) + 1)));
  auto entries = make<List>();
  for (int i = 0; i < count && canRise(); ++i)
    entries->push(attemptRefinement(*piece, *row, rate->exp, mode, i));
  return list(0, entries, player.value(Keys::SILVER), player.value(Keys::GOLDEN),
              listOf(paid->userItemList), player.recount(), wearerOf(player, piece->heroId));
}

Ref<List> upgradeEquip(Request& request) {
  Player& player = request.player;
  const Ref<UserEquip> piece = player.equip(request[0]);
  const Ref<EquipConfig> row = rowOf<EquipConfig>(piece->baseId);
  require(piece->ranks < row->updateRankLimit);
  // Both costs go by the rank before the increase, so they have to be worked out before ranks
  // changes.
  const int spares = ExpressionUtil::expression(ExpressionUtil::EQUIP_UPGRADE, piece->ranks,
                                                row->baseAmount, row->addRankAmount);
  const int silver =
      ExpressionUtil::expression(ExpressionUtil::UPGRADE_COST, piece->ranks, row->star);
  // The price includes pieces of the very row that this one belongs to, which is why pay is also
  // told this piece's id.
  const Ref<ChangeVO> paid =
      player.pay({{ItemType::EQUIP, row->id, spares}, money(Keys::SILVER, silver)}, piece->id);
  ++piece->ranks;
  return list(0, player.value(Keys::SILVER), listOf(paid->userEquipList), player.recount(),
              wearerOf(player, piece->heroId));
}

Ref<List> compoundEquip(Request& request) {
  Player& player = request.player;
  auto stack = std::ranges::find(player.equipChipList, request[0].number(), &EquipChip::id);
  // Only pieces that nobody wears take up room in the bag: with a size of 50, 49 unworn ones still
  // leave space for the new piece.
  require(stack != player.equipChipList.end() &&
          std::ranges::count(player.userEquipList, 0, &UserEquip::heroId) <
              player.value(Keys::EQUIP_BAG_SIZE));
  // Reads the row through the stack before pay takes the chips; the iterator is not used after
  // that.
  const Ref<EquipConfig> row = rowOf<EquipConfig>((*stack)->baseId);
  player.pay({{ItemType::EQUIP_CHIP, row->id, row->chips}});
  return list(0, player.give({{ItemType::EQUIP, row->id}})->equips.at(0));
}

// Treasures and war souls

/// What a request names as food for a piece: others of the player's that nobody wears.
template <class T>
std::vector<Ref<T>> foodOf(const Request& request, const Ref<T>& eater,
                           Ref<T> (Player::*find)(const Value&) const) {
  // The finder is passed in so that treasures and war souls share these checks. The whole list is
  // checked before the caller consumes any of it.
  std::vector<Ref<T>> food;
  for (const Value& id : request.values(1)) {
    food.push_back((request.player.*find)(id));
    require(food.back() != eater && food.back()->heroId == 0);
  }
  require(!food.empty());
  return food;
}

Ref<List> strengthenTreasure(Request& request) {
  Player& player = request.player;
  const Ref<Treasure> piece = player.treasure(request[0]);
  const Treasures food = foodOf(request, piece, &Player::treasure);
  int exp = 0;
  for (const Ref<Treasure>& each : food)
    exp += TreasureUtil::getSupplyExp(each->baseId, each->level, each->exp);
  // Paying comes before the food is erased, so a payment that throws costs the player no
  // treasures.
  player.pay(Keys::SILVER, exp * constant(ConstantType::TREASURE_STRENGTH_SILVER));
  for (const Ref<Treasure>& each : food) std::erase(player.treasureList, each);
  piece->exp += exp;
  // The need is fetched again for each level, and what is left over stays on the piece. With 250
  // exp and needs of 100 and then 120, it rises twice and keeps 30. A need of 0 or less ends the
  // growth.
  for (int need;
       (need = TreasureUtil::getNeedExp(piece->baseId, piece->level)) > 0 && piece->exp >= need;
       ++piece->level)
    piece->exp -= need;
  // The totals in the answer include the fighting capacity, so the recount has to be finished
  // before they are read.
  player.recount();
  return list(0, piece, player.totals({Keys::SILVER, Keys::FIGHTING_CAPACITY}),
              wearerOf(player, piece->heroId));
}

Ref<List> refineTreasure(Request& request) {
  Player& player = request.player;
  const Ref<Treasure> piece = player.treasure(request[0]);
  require(!TreasureUtil::isRefineLimit(piece));
  const int done = TreasureUtil::getRefineTimes(piece->refineAttrs, piece->baseId),
            star = rowOf<TreasureConfig>(piece->baseId)->star;
  // The item cost goes by the refinements already done, the silver by the one being made: after 2
  // refinements these are 2 and 3.
  const Ref<ChangeVO> paid = player.pay(
      {item(constant(ConstantType::TREASURE_REFINE_ITEM_ID),
            ExpressionUtil::expression(ExpressionUtil::TREASURE_REFINE_COST, done, star)),
       money(Keys::SILVER,
             ExpressionUtil::expression(ExpressionUtil::TREASURE_REFINE, done + 1, star))});
  // Whatever the function's name suggests, its result becomes the piece's new attributes.
  piece->refineAttrs = TreasureUtil::getPrevRefineProperties(piece->refineAttrs, piece->baseId);
  return list(0, player.value(Keys::SILVER), listOf(paid->userItemList), list(), player.recount(),
              wearerOf(player, piece->heroId));
}

Ref<List> compoundTreasure(Request& request) {
  Bundle chips;
  // One chip of each sort is needed. A treasure without chips is refused below, as it would
  // otherwise cost nothing.
  for (const auto& chip : TreasureUtil::getTreasureChipList(request.integer(0)))
    chips.push_back({ItemType::TREASURE_CHIP, chip->id});
  require(!chips.empty());
  request.player.pay(chips);
  return list(0, request.player.give({{ItemType::TREASURE, request.integer(0)}})->treasures.at(0));
}

Ref<List> strengthenSoul(Request& request) {
  Player& player = request.player;
  const Ref<Muhon> soul = player.muhon(request[0]);
  // foodOf returns a list of its own, so erasing from muhonList does not disturb this loop.
  for (const Ref<Muhon>& each : foodOf(request, soul, &Player::muhon)) {
    soul->exp += MuhonUtil::muhonProviderExp(each);
    std::erase(player.muhonList, each);
  }
  const int top = rowOf<MuhonConfig>(soul->baseId)->maxLevel;
  // The top level is tested first, so no need is looked up for a soul that is already there.
  // Surplus exp stays on the soul.
  for (int need; soul->level < top && soul->exp >= (need = MuhonUtil::muhonNextLevelExp(soul));
       ++soul->level)
    soul->exp -= need;
  return list(0, soul, player.recount(), wearerOf(player, soul->heroId));
}

// Wearing. A hero wears one piece of each kind; 0 is no kind that can be worn

int kindOf(const UserEquip& piece) {
  return rowOf<EquipConfig>(piece.baseId)->mainType;
}
int kindOf(const Treasure& piece) {
  const Ref<TreasureConfig> row = rowOf<TreasureConfig>(piece.baseId);
  // Treasures that serve only as exp count as kind 0, so wear refuses them and wearBest passes
  // them over.
  return row->expTreasure ? 0 : row->mainType;
}
int kindOf(const Muhon& soul) {
  const Ref<MuhonConfig> row = rowOf<MuhonConfig>(soul.baseId);
  return row->expMuhon ? 0 : row->attr;
}

int worthOf(const UserEquip& piece) {
  // Quality outweighs level as long as levels stay below 1000: quality 4 at level 20 makes 4020
  // and beats quality 3 at level 900 with 3900.
  return rowOf<EquipConfig>(piece.baseId)->quality * 1000 + piece.equipLevel;
}
int worthOf(const Treasure& piece) {
  return rowOf<TreasureConfig>(piece.baseId)->quality * 1000 + piece.level;
}
int worthOf(const Muhon& soul) {
  return rowOf<MuhonConfig>(soul.baseId)->potential * 1000 + soul.level;
}

/// Whoever wore it before is told by a push, since his totals change too.
template <class T>
void wear(Request& request, const std::vector<Ref<T>>& all, T& piece, const Hero& hero) {
  require(kindOf(piece) != 0);
  // This also takes the piece itself off if the hero already wears it. The former wearer then
  // reads as 0, and no push is sent.
  for (const Ref<T>& other : all) {
    if (other->heroId == hero.id && kindOf(*other) == kindOf(piece)) other->heroId = 0;
  }
  const double former = std::exchange(piece.heroId, hero.id);
  // The recount has to come before the push, which would otherwise carry the former wearer's old
  // totals.
  request.player.recount();
  if (former != 0) request.push(HeroCmd::LIST_HEROS, list(0, wearerOf(request.player, former)));
}

template <class T>
Ref<List> dress(Request& request, const std::vector<Ref<T>>& all, const Ref<T>& piece) {
  const Ref<Hero> hero = request.player.hero(request[0]);
  wear(request, all, *piece, *hero);
  return list(0, hero, request.player.recount());
}

template <class T>
Ref<List> undress(Player& player, const Ref<T>& piece) {
  // The hero has to be found before heroId is cleared, because afterwards the piece no longer
  // tells who wore it.
  const Ref<Hero> hero = player.hero(piece->heroId);
  piece->heroId = 0;
  return list(0, hero, player.recount());
}

Ref<List> wearSoul(Request& request) {
  Player& player = request.player;
  const Ref<Hero> hero = player.hero(request[0]);
  const Ref<Muhon> soul = player.muhon(request[1]);
  wear(request, player.muhonList, *soul, *hero);
  // wear has cleared souls of the same kind; this loop also clears the one at the wanted position.
  // Each soul that ends up unworn gets position 0, whichever of the two took it off.
  for (const Ref<Muhon>& other : player.muhonList) {
    if (other != soul && other->heroId == hero->id && other->position == request.integer(3))
      other->heroId = 0;
    if (other->heroId == 0) other->position = 0;
  }
  soul->position = request.integer(3);
  return list(0, player.recount(), list(hero));
}

// Filters a copy of the list, so the player's own stays whole. The Refs still point to the same
// pieces, and changes made through them count.
template <class T>
std::vector<Ref<T>> wornBy(std::vector<Ref<T>> all, const Hero& hero) {
  std::erase_if(all, [&](const Ref<T>& piece) { return piece->heroId != hero.id; });
  return all;
}

/// Of each kind the best that nobody else wears. Tells whether anything changed.
template <class T>
bool wearBest(std::vector<Ref<T>> all, const Hero& hero, std::size_t most) {
  // Doubling the worth leaves room for a tie-break: of two pieces worth 4020, the one already worn
  // scores 8041 against 8040 and stays on. One worth 4021 scores 8042 and replaces it.
  std::ranges::stable_sort(all, std::greater(), [&](const Ref<T>& piece) {
    return worthOf(*piece) * 2 + (piece->heroId == hero.id);
  });
  std::set<int> kinds;
  bool changed = false;
  for (const Ref<T>& piece : all) {
    // Pieces on other heroes are left alone, so whoever is dressed first gets the better ones.
    if (piece->heroId != 0 && piece->heroId != hero.id) continue;
    // The order of the conditions matters: a kind is entered only while there is room and the kind
    // can be worn. The insertion fails if a better piece has already taken that kind.
    const bool chosen =
        kinds.size() < most && kindOf(*piece) != 0 && kinds.insert(kindOf(*piece)).second;
    changed |= std::exchange(piece->heroId, chosen ? hero.id : 0) != piece->heroId;
    // The best chosen soul gets position 1, the next one 2, and so on.
    if constexpr (std::is_same_v<T, Muhon>)
      piece->position = chosen ? static_cast<int>(kinds.size()) : 0;
  }
  return changed;
}

std::size_t soulSlots(const Player& player) {
  std::size_t open = 0;
  // The opening levels are constants with consecutive ids, one per slot. With levels of 10, 20 and
  // 30, a player at 25 has 2 slots open.
  for (int slot = 0; slot < MuhonUtil::MUHON_GRID_COUNT; ++slot)
    open += player.level() >= constant(ConstantType::MUHON_GRID_OPEN_LEVEL + slot);
  return open;
}

bool wearBestGear(Player& player, const Hero& hero) {
  // Kept in a variable so that both lists are always handled. With this call on the left of the
  // ||, new equipment would keep the treasures from being looked at.
  const bool newEquipment = wearBest(player.userEquipList, hero, 4);
  return wearBest(player.treasureList, hero, 2) || newEquipment;
}

void strengthenAll(Player& player, const Equips& pieces) {
  for (const Ref<UserEquip>& piece : pieces) {
    // These are the conditions on which strengthenPiece depends. Testing them here skips a
    // finished or too costly piece instead of failing the whole request. Earlier pieces spend
    // first, which may leave later ones without silver.
    const bool can = piece->equipLevel < player.level() * 2 &&
                     player.value(Keys::SILVER) >= EquipUtil::getEquipStrengthCost(piece);
    if (can) strengthenPiece(player, *piece, true);
  }
}

Ref<List> oneKey(Request& request) {
  Player& player = request.player;
  const Ref<Hero> hero = player.hero(request[0]);
  Equips equips;
  Treasures treasures;
  Muhons souls;
  if (request.integer(1) == OneKeyType::ONE_KEY_STRENG) {
    // Lists everything the hero wears, whether it rose or not, while the dressing branches list
    // pieces only if something changed.
    strengthenAll(player, equips = wornBy(player.userEquipList, *hero));
  } else if (request.integer(2) == DressType::MUHON) {
    if (wearBest(player.muhonList, *hero, soulSlots(player)))
      souls = wornBy(player.muhonList, *hero);
  } else if (wearBestGear(player, *hero)) {
    equips = wornBy(player.userEquipList, *hero);
    treasures = wornBy(player.treasureList, *hero);
  }
  return list(0, hero, listOf(equips), player.value(Keys::SILVER), listOf(souls), listOf(treasures),
              player.recount());
}

// What a veteran has: some of everything, and four heroes dressed

void giveEquipment(Player& player) {
  int count = 0;
  for (const Ref<EquipConfig>& row : allRows<EquipConfig>()) {
    player.give({{ItemType::EQUIP, row->id, row->star >= 4 ? 3 : 1}});
    // Every third row also gets chips, in turn half as many again as needed and half of them. With
    // 20 needed, row 3 brings 30 and row 6 brings 10, so one can be compounded and the other
    // cannot.
    if (++count % 3 == 0)
      player.give({{ItemType::EQUIP_CHIP, row->id, row->chips * (count % 2 ? 3 : 1) / 2}});
  }
}

/// Of every other treasure one chip is missing, and of those that nobody can rob all are.
void giveTreasures(Player& player) {
  int count = 0;
  for (const Ref<TreasureConfig>& row : allRows<TreasureConfig>()) {
    player.give({{ItemType::TREASURE, row->id, row->expTreasure ? 5 : 2}});
    auto chips = TreasureUtil::getTreasureChipList(row->id);
    // The count comes first in the condition so that it rises for each row, including those
    // without chips.
    if (++count % 2 == 0 && !chips.empty()) chips.pop_back();
    if (row->show == 0) chips.clear();
    for (const auto& chip : chips) player.give({{ItemType::TREASURE_CHIP, chip->id}});
  }
}

void setUp(Player& player) {
  if (!player.isVeteran) return;
  giveEquipment(player);
  giveTreasures(player);
  for (const Ref<MuhonConfig>& row : allRows<MuhonConfig>())
    player.give({{ItemType::MUHON, row->id, row->expMuhon ? 3 : 1}});
  // Everything has been handed out by now, and heroes choose in the order of the lineup, each from
  // what those before have left.
  for (const Ref<Hero>& hero : player.lineup()) {
    if (hero->index > 4) continue;
    wearBestGear(player, *hero);
    // Hero 1 may wear up to 4 souls and hero 4 just one.
    wearBest(player.muhonList, *hero, 5 - hero->index);
    for (const Ref<UserEquip>& piece : wornBy(player.userEquipList, *hero))
      piece->equipLevel = hero->level - 10;
    // Levels are set after the dressing, so they play no part in this hero's choice. Treasures get
    // level 5 for hero 1, down to 2 for hero 4.
    for (const Ref<Treasure>& piece : wornBy(player.treasureList, *hero))
      piece->level = 6 - hero->index;
  }
}

// The lists are inherited, so a pointer such as &Player::muhonList has the type of the base that
// declares it, and the parameter has to name LoginMsg. These answers hold just the list, without
// the leading 0 that the others send.
template <class T>
Answer listing(std::vector<Ref<T>> LoginMsg::* all) {
  return [all](Request& request) { return list(listOf(request.player.*all)); };
}

}  // namespace gear

// The two commands for taking off carry the piece's id in different places: equipment in the first
// value, treasures in the second.
Feature gearAnswers() {
  using namespace gear;
  return {
      .answers =
          {
              {EquipCmd::LIST_USER_EQUIP_BAG, listing(&Player::userEquipList)},
              {EquipCmd::LIST_EQUIP_CHIP, listing(&Player::equipChipList)},
              {EquipCmd::EQUIP_STRENG, strengthenEquip},
              {EquipCmd::EQUIP_REFINE, refineEquip},
              {EquipCmd::EQUIP_UPLEVEL, upgradeEquip},
              {EquipCmd::EQUIP_CHIP_COMPOUND, compoundEquip},
              {EquipCmd::USER_DRESS_EQUIP,
               [](Request& r) { return dress(r, r.player.userEquipList, r.player.equip(r[1])); }},
              {EquipCmd::USER_DISBOARD_EQUIP,
               [](Request& r) { return undress(r.player, r.player.equip(r[0])); }},
              {EquipCmd::ONE_KEY_EQUIPMENT, oneKey},

              {TreasureCmd::LIST_TREASURE, listing(&Player::treasureList)},
              {TreasureCmd::LIST_TREASURECHIP, listing(&Player::treasureChipList)},
              {TreasureCmd::TREASURE_STRENG, strengthenTreasure},
              {TreasureCmd::TREASURE_REFINE, refineTreasure},
              {TreasureCmd::TREASURE_CHIP_COMPOUND, compoundTreasure},
              {TreasureCmd::USER_DRESS_TREASURE,
               [](Request& r) { return dress(r, r.player.treasureList, r.player.treasure(r[1])); }},
              {TreasureCmd::USER_DISBOARD_TREASURE,
               [](Request& r) { return undress(r.player, r.player.treasure(r[1])); }},

              {MuhonCmd::LIST_MUHON, listing(&Player::muhonList)},
              {MuhonCmd::STRENG_MUHON, strengthenSoul},
              {MuhonCmd::EQUIP_MUHON, wearSoul},
          },
      .setUp = setUp};
}

}  // namespace server
