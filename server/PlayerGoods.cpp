// How a player gains and pays.

#include "server/Player.h"
#include "server/answers/Hall.h"

namespace server {
namespace {

/// The stacks of items and chips name their three fields differently.
template <class T>
struct Stacks {
  // The player's own list, so adding and taking change it directly.
  std::vector<Ref<T>>& all;
  // Pointers to members, filled in by `itemsOf` and its siblings below, so that one set of methods
  // serves all four kinds.
  double T::* id;
  int T::*base, T::*num;

  int count(int baseId) const {
    int sum = 0;
    for (const Ref<T>& stack : all) sum += (*stack).*base == baseId ? (*stack).*num : 0;
    return sum;
  }
  void add(const Goods& goods, Player& player, std::vector<Ref<T>>& told) const {
    // What goes beyond this is lost: 32700 and 100 more make 32767.
    constexpr int MostOnTheWire = 32767;
    const Ref<T> stack = find(goods.id, player);
    (*stack).*num = std::min((*stack).*num + goods.num, MostOnTheWire);
    // A stack that the gift names twice is told once, with its latest number.
    std::erase(told, stack);
    told.push_back(stack);
  }
  void take(Goods goods, std::vector<Ref<GoodsChangeVO>>& told) const {
    // Walks over a copy, because emptied stacks are erased from the list on the way.
    for (const Ref<T>& stack : std::vector(all)) {
      if ((*stack).*base != goods.id || goods.num == 0) continue;
      const int taken = std::min(goods.num, (*stack).*num);
      goods.num -= taken;
      told.push_back(make<GoodsChangeVO>());
      told.back()->id = (*stack).*id;
      // Tells what is left, not what was taken. Taking 3 from stacks of 2 and 5 tells 0 and 4, and
      // the first stack disappears.
      told.back()->num = (*stack).*num -= taken;
      if ((*stack).*num == 0) std::erase(all, stack);
    }
  }
  Ref<T> find(int baseId, Player& player) const {
    for (const Ref<T>& stack : all) {
      if ((*stack).*base == baseId) return stack;
    }
    // The first goods of a kind open a new stack, which `add` then fills.
    T& stack = *all.emplace_back(make<T>());
    stack.*id = player.newId();
    stack.*base = baseId;
    // Only items have this field, so the line must not be compiled for chips.
    if constexpr (std::is_same_v<T, UserItem>) stack.expirateTime = 0;
    return &stack;
  }
};

Stacks<UserItem> itemsOf(Player& player) {
  return {player.userItemList, &UserItem::itemID, &UserItem::baseID, &UserItem::num};
}
Stacks<HeroChip> heroChipsOf(Player& player) {
  return {player.heroChipList, &HeroChip::id, &HeroChip::baseID, &HeroChip::num};
}
Stacks<EquipChip> equipChipsOf(Player& player) {
  return {player.equipChipList, &EquipChip::id, &EquipChip::baseId, &EquipChip::amount};
}
Stacks<TreasureChip> treasureChipsOf(Player& player) {
  return {player.treasureChipList, &TreasureChip::id, &TreasureChip::baseId, &TreasureChip::amount};
}

template <class T>
void addPieces(const Goods& goods, Player& player, std::vector<Ref<T>>& all,
               std::vector<Ref<T>>& told) {
  // Pieces do not stack: each gets an object and an id of its own, as it can be worn and grow by
  // itself.
  for (int left = goods.num; left > 0; --left) {
    T& piece = *all.emplace_back(make<T>());
    piece.id = player.newId();
    if constexpr (std::is_same_v<T, Hero>) {
      piece.base = goods.id;
      piece.level = 1;
    } else {
      piece.baseId = goods.id;
      // 0 means that no hero wears it, which `isSpare` and `gearOf` rely on.
      piece.heroId = 0;
    }
    told.push_back(&piece);
  }
}

// Spare ones are those that nobody uses, and only untouched equipment
bool isSpare(const Hero& hero, int baseId) {
  // Index 0 is a hero outside the slots.
  return hero.base == baseId && hero.index == 0;
}
bool isSpare(const UserEquip& piece, int baseId) {
  return piece.baseId == baseId && piece.heroId == 0 && piece.equipLevel == 0 && piece.ranks == 0 &&
         piece.refineAttrs.empty();
}
bool isSpare(const Treasure& piece, int baseId) {
  return piece.baseId == baseId && piece.heroId == 0;
}

template <class T>
int countSpare(const std::vector<Ref<T>>& all, int baseId, double kept) {
  // Uses the same conditions as `takeSpare`, so that what `pay` has counted can also be taken.
  return static_cast<int>(std::ranges::count_if(
      all, [&](const Ref<T>& each) { return each->id != kept && isSpare(*each, baseId); }));
}

auto growthOf(const Hero& hero) {
  // Tuples compare from the left: a hero of rank 1 and level 1 counts as more grown than one of
  // rank 0 and level 50.
  return std::tuple(hero.ranks, hero.level, hero.exp);
}
auto growthOf(const UserEquip& piece) {
  return piece.equipLevel;
}
auto growthOf(const Treasure& piece) {
  return std::tuple(piece.level, piece.exp);
}

/// The least grown first, and of these the newest.
template <class T>
void takeSpare(const Goods& goods, double kept, std::vector<Ref<T>>& all,
               std::vector<double>& told) {
  // New pieces are appended to the list, so the reversed copy has the newest first, and the stable
  // sort keeps that order among equally grown ones.
  std::vector<Ref<T>> spare(all.rbegin(), all.rend());
  std::erase_if(spare, [&](auto& each) { return each->id == kept || !isSpare(*each, goods.id); });
  std::ranges::stable_sort(spare, {}, [](auto& each) { return growthOf(*each); });
  // Relies on the check in `pay`. With fewer spare ones this would add null entries, which the
  // loop then reads.
  spare.resize(goods.num);
  for (const Ref<T>& piece : spare) {
    told.push_back(piece->id);
    std::erase(all, piece);
  }
}

void tell(std::vector<Ref<AttributeVO>>& told, const Ref<AttributeVO>& now) {
  // Replaces what was told before under this key, so that an attribute is told once, as it is at
  // the end.
  std::erase_if(told, [&](const Ref<AttributeVO>& each) { return each->key == now->key; });
  told.push_back(now);
}

int shortageOf(const Goods& goods) {
  static const std::map<int, int> Codes = {{Keys::GOLDEN, Refusal::Gold},
                                           {Keys::SILVER, Refusal::Silver},
                                           {Keys::ENERGY, Refusal::Energy},
                                           {Keys::NAI_LI, Refusal::Stamina},
                                           {Keys::LING_QI, -35},
                                           {Keys::XIAN_HUN, -36},
                                           {Keys::CONTRIBUTION, -37},
                                           {Keys::PRESTIGE, -38}};
  constexpr int Items = -24;
  // Everything but attributes shares one code; an attribute without a code of its own gives
  // `Impossible`.
  if (goods.type != ItemType::PROPERTY) return Items;
  return Codes.contains(goods.id) ? Codes.at(goods.id) : Refusal::Impossible;
}

}  // namespace

Ref<RewardsVO> Player::give(const Bundle& gift) {
  auto told = make<RewardsVO>();
  for (const Goods& goods : gift) {
    // Entries of zero or less are passed over, so a gift cannot take anything away.
    if (goods.num > 0) giveOne(goods, *told);
  }
  // New heroes need their totals. `told` has the same objects as the player's list, so they are
  // sent with the values worked out here.
  if (!told->heros.empty()) recount();
  return told;
}

void Player::giveOne(const Goods& goods, RewardsVO& told) {
  switch (goods.type) {
    case ItemType::PROPERTY:
      return giveAttribute(goods.id, goods.num, told);
    case ItemType::ITEM:
    case ItemType::BOX:
      return itemsOf(*this).add(goods, *this, told.items);
    case ItemType::CARD_CHIP:
      return heroChipsOf(*this).add(goods, *this, told.heroChips);
    case ItemType::EQUIP_CHIP:
      return equipChipsOf(*this).add(goods, *this, told.equipChips);
    case ItemType::TREASURE_CHIP:
      return treasureChipsOf(*this).add(goods, *this, told.treasureChips);
    case ItemType::CARD:
      return addPieces(goods, *this, heroList, told.heros);
    case ItemType::EQUIP:
      return addPieces(goods, *this, userEquipList, told.equips);
    case ItemType::TREASURE:
      return addPieces(goods, *this, treasureList, told.treasures);
    case ItemType::MUHON:
      return addPieces(goods, *this, muhonList, told.muhons);
  }
}

void Player::giveAttribute(int key, int amount, RewardsVO& told) {
  attributes[key] += amount;
  // One gift may raise several levels. If level 1 needs 100 and level 2 needs 120, 250 experience
  // leads to level 3 with 30 left. Without a row for the next level, experience just adds up.
  while (key == Keys::PLAYER_EXP && LocalDataMgr::getCfg<ExpConfig>(level() + 1)) {
    const int need = rowOf<ExpConfig>(level())->exp;
    // A need of 0 ends the loop too, or levels would rise without costing anything.
    if (need <= 0 || value(key) < need) break;
    attributes[key] -= need;
    // The main card's level follows the player's.
    mainCard()->level = ++attributes[Keys::PLAYER_LEVEL];
    // Has to come before the power is told, as it writes `FIGHTING_CAPACITY`.
    recount();
    tell(told.attrs, attribute(Keys::PLAYER_LEVEL));
    tell(told.attrs, attribute(Keys::FIGHTING_CAPACITY));
    // The nested call has another key and so skips the loop. Nothing holds it to the maximum, and
    // `recover` leaves a surplus alone.
    if (level() >= constant(ConstantType::ENERGY_LV))
      giveAttribute(Keys::ENERGY, constant(ConstantType::LEVEL_UP_ENERGY), told);
    if (level() >= constant(ConstantType::ENDURANCE_LV))
      giveAttribute(Keys::NAI_LI, constant(ConstantType::LEVEL_UP_ENDURANCE), told);
  }
  // Told after the loop, so that experience appears as what the new levels left of it.
  tell(told.attrs, attribute(key));
}

int Player::count(int type, int baseId, double kept) const {
  Player& self = const_cast<Player&>(*this);  // the stacks are only counted
  switch (type) {
    case ItemType::PROPERTY:
      return value(baseId);
    case ItemType::ITEM:
    case ItemType::BOX:
      return itemsOf(self).count(baseId);
    case ItemType::CARD_CHIP:
      return heroChipsOf(self).count(baseId);
    case ItemType::EQUIP_CHIP:
      return equipChipsOf(self).count(baseId);
    case ItemType::TREASURE_CHIP:
      return treasureChipsOf(self).count(baseId);
    case ItemType::CARD:
      return countSpare(heroList, baseId, kept);
    case ItemType::EQUIP:
      return countSpare(userEquipList, baseId, kept);
    case ItemType::TREASURE:
      return countSpare(treasureList, baseId, kept);
    default:
      // A kind without a case, such as `MUHON`, counts as none, so `pay` refuses any price above 0
      // in it.
      return 0;
  }
}

Ref<ChangeVO> Player::pay(const Bundle& price, double kept) {
  // Summed by kind, because a price may name one twice: with 100 gold, 60 and 60 pass one by one
  // but fail at 120. As doubles the sums cannot overflow an int.
  std::map<std::pair<int, int>, double> sums;
  for (const Goods& goods : price) {
    // A negative number would give goods instead of taking them.
    require(goods.num >= 0);
    require((sums[{goods.type, goods.id}] += goods.num) <= count(goods.type, goods.id, kept),
            shortageOf(goods));
  }
  auto told = make<ChangeVO>();
  // Begins only when the whole price has passed, so that a refusal above leaves the player
  // unchanged.
  for (const Goods& goods : price) take(goods, kept, *told);
  return told;
}

void Player::take(const Goods& goods, double kept, ChangeVO& told) {
  switch (goods.type) {
    case ItemType::PROPERTY:
      attributes[goods.id] -= goods.num;
      // Spent gold is also reported to the hall, whichever feature asked for it.
      if (goods.id == Keys::GOLDEN) hall::countSpending(*this, goods.num);
      return tell(told.attrVOList, attribute(goods.id));
    case ItemType::ITEM:
    case ItemType::BOX:
      return itemsOf(*this).take(goods, told.userItemList);
    case ItemType::CARD_CHIP:
      return heroChipsOf(*this).take(goods, told.heroChipList);
    case ItemType::EQUIP_CHIP:
      return equipChipsOf(*this).take(goods, told.equipChipList);
    case ItemType::TREASURE_CHIP:
      return treasureChipsOf(*this).take(goods, told.treasureChipList);
    case ItemType::CARD:
      // Single pieces are told by the ids that are gone, stacks by what remains in them.
      return takeSpare(goods, kept, heroList, told.heroList);
    case ItemType::EQUIP:
      return takeSpare(goods, kept, userEquipList, told.userEquipList);
    case ItemType::TREASURE:
      return takeSpare(goods, kept, treasureList, told.treasureList);
  }
}

}  // namespace server
