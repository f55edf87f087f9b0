#include "server/Player.h"

#include "runtime/devices/Device.h"

namespace server {

using runtime::make;

namespace {

constexpr double IdsPerPlayer = 1000000;

const std::map<int, int> FirstAttributes = {
    {Golden, 10000},    {Silver, 1000000}, {Energy, 120},         {NaiLi, 30},
    {LingQi, 10000},    {MaxEnergy, 120},  {MaxNaiLi, 30},        {PlayerLevel, 50},
    {EquipBagSize, 60}, {HeroBagSize, 60}, {TreasureBagSize, 60}, {FightingCapacity, 5000},
};

Ref<records::AttributeVO> attributeOf(int key, int value) {
  auto attribute = make<records::AttributeVO>();
  attribute->key = key;
  attribute->value = value;
  return attribute;
}

Ref<records::Hero> mainCard(double id, int sex) {
  auto hero = make<records::Hero>();
  hero->id = id;
  hero->base = sex;
  hero->level = FirstAttributes.at(PlayerLevel);
  hero->position = hero->index = 1;
  // Health, attack and the two defences.
  hero->attrs = {attributeOf(101, 6000), attributeOf(102, 900), attributeOf(103, 400),
                 attributeOf(104, 400)};
  return hero;
}

}  // namespace

Player::Player(double id, std::string name, int sex)
    : id(id), name(std::move(name)), attributes(FirstAttributes), _lastId(id * IdsPerPlayer) {
  heroList = {mainCard(newId(), sex)};
  energyRecoverTime = naiLiRecoverTime = runtime::device<runtime::Clock>()->date();
  conDays = loginDays = 1;
  auto first = make<records::DungeonInfo>();
  first->baseID = 2;  // the first of the campaign that is played
  dungeons = {first};
}

Ref<records::AttributeVO> Player::attribute(int key) const {
  auto found = attributes.find(key);
  return attributeOf(key, found == attributes.end() ? 0 : found->second);
}

Players::Players() {
  create("", TAKEN_NAME, 1);
}

Ref<Player> Players::create(const std::string& account, const std::string& name, int sex) {
  for (const auto& [id, entry] : _entries) {
    if (entry.player->name == name) return nullptr;
  }
  std::uint32_t id = ++_lastId;
  auto player = make<Player>(id, name, sex);
  _entries[id] = {account, player};
  return player;
}

std::vector<Ref<Player>> Players::ofAccount(const std::string& account) const {
  std::vector<Ref<Player>> players;
  for (const auto& [id, entry] : _entries) {
    if (entry.account == account) players.push_back(entry.player);
  }
  return players;
}

Player& Players::ofSession(std::uint32_t session) {
  Ref<Player>& player = _entries[session].player;
  if (!player) player = make<Player>(session, "", 1);
  return *player;
}

}  // namespace server
