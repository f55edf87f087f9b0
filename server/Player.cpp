/*
 * Sets up a new player, finds the player's goods by id and brings the player up to date with the
 * clock. The goods lie in the lists of the login bundle, and the numbers in `attributes`, where a
 * missing key counts as 0. `catchUp` first refills energy and stamina, then lets the features
 * begin a new day.
 */
#include "server/Player.h"

#include "server/answers/Answers.h"

namespace server {
namespace {

// Keeps the ids of different players' goods apart: player 100002 starts with 100002000001, and has
// room for a million before the next player's range.
constexpr double IdsPerPlayer = 1000000;

const std::map<int, int> FirstAttributes = {
    {Keys::GOLDEN, 200},  {Keys::SILVER, 20000},   {Keys::ENERGY, 120},    {Keys::NAI_LI, 30},
    {Keys::LING_QI, 500}, {Keys::MAX_ENERGY, 120}, {Keys::MAX_NAI_LI, 30}, {Keys::PLAYER_LEVEL, 1},
};

template <class T>
Ref<T> owned(const std::vector<Ref<T>>& all, const Value& id) {
  for (const Ref<T>& each : all) {
    if (each->id == id.number()) return each;
  }
  throw Refusal();
}

}  // namespace

Player::Player(double id, std::string name, int sex, const ServerClock& clock)
    : id(id),
      name(std::move(name)),
      clock(clock),
      attributes(FirstAttributes),
      _lastId(id * IdsPerPlayer),
      _day(clock.today()) {
  // The sex is the base id of the main card. It has to be the first hero given, since `mainCard`
  // takes the front of the list.
  give({{ItemType::CARD, sex}});
  mainCard()->position = mainCard()->index = 1;
  energyRecoverTime = naiLiRecoverTime = clock.now();
  activity->eatDate = 0;
  conDays = loginDays = 1;
}

int Player::value(int key) const {
  auto found = attributes.find(key);
  return found == attributes.end() ? 0 : found->second;
}

Ref<List> Player::totals(std::initializer_list<int> keys) const {
  auto told = make<List>();
  for (int key : keys) told->push(attribute(key));
  return told;
}

Ref<Hero> Player::hero(const Value& id) const {
  return owned(heroList, id);
}

Ref<UserEquip> Player::equip(const Value& id) const {
  return owned(userEquipList, id);
}

Ref<Treasure> Player::treasure(const Value& id) const {
  return owned(treasureList, id);
}

Ref<Muhon> Player::muhon(const Value& id) const {
  return owned(muhonList, id);
}

std::vector<Ref<Hero>> Player::lineup() const {
  std::vector<Ref<Hero>> placed;
  // Going by position first gives the order of the grid, not that of the list; heroes at position
  // 0 are left out.
  for (int position = 1; position <= 6; ++position) {
    for (const Ref<Hero>& hero : heroList) {
      if (hero->position == position) placed.push_back(hero);
    }
  }
  return placed;
}

void Player::catchUp() {
  recover(Keys::ENERGY, Keys::MAX_ENERGY, ConstantType::ENERGY_RECOVER_TIME, energyRecoverTime);
  recover(Keys::NAI_LI, Keys::MAX_NAI_LI, ConstantType::NAILI_RECOVER_TIME, naiLiRecoverTime);
  // The exchange stores the new day while comparing the old one, so this passes once a day.
  // Several days away count as one new day.
  if (std::exchange(_day, clock.today()) == clock.today()) return;
  ++conDays, ++loginDays;
  for (const Feature& feature : features()) {
    if (feature.newDay) feature.newDay(*this);
  }
}

void Player::recover(int key, int maxKey, int interval, double& periodStart) {
  const double period = std::max(1, constant(interval)) * Second;
  // A clock that was set back gives no periods instead of negative ones.
  const int periods = static_cast<int>(std::max(0.0, clock.now() - periodStart) / period);
  // Never goes beyond the maximum, but a value already above it stays as it is.
  attributes[key] += std::clamp(value(maxKey) - value(key), 0, periods);
  // Keeps the started period: with 5 minutes each and 12 gone, two are paid out and 2 minutes
  // remain. At the maximum the start follows the clock, so no periods pile up.
  periodStart = value(key) < value(maxKey) ? periodStart + periods * period : clock.now();
}

Ref<List> pairsOf(const std::map<int, int>& map) {
  auto pairs = make<List>();
  for (const auto& [key, value] : map) pairs->push(list(key, value));
  return pairs;
}

}  // namespace server
