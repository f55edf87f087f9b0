/*
 * Answers the client's commands about accounts and players: finding or creating them, login,
 * attributes, bags, names, icons, buying back missed energy and viewing a rival. A handler reads
 * its arguments from the Request by place, works on the player there and returns a list;
 * userAnswers() ties the handlers to their commands. Where something is sold, the order is check,
 * pay, then change the player. setUp() gives a player the first values, and newDay() refills the
 * Missed counts that buyBack() spends.
 */
#include "game/state/goods/GoodsTypes.h"
#include "net/commands/UserCmd.h"
#include "server/answers/Answers.h"

namespace server {
namespace user {

constexpr int NameTaken = -201;

/// An account may have players on every server.
std::string accountOf(const Value& account, const Value& platformId, const Value& serverId) {
  // fetchPlayers() and createPlayer() must build the same text for the same account, or a new
  // player would not be found again. Account "ann", platform 3 and server 7 give "ann|3|7".
  return account.text() + "|" + platformId.text() + "|" + serverId.text();
}

// A short entry for the choice of players, shared by fetchPlayers() and createPlayer() so that
// both send the same fields.
Ref<LoginVO> entryOf(const Player& player) {
  auto entry = make<LoginVO>();
  entry->id = player.id;
  entry->name = player.name;
  entry->level = player.level();
  return entry;
}

Ref<List> fetchPlayers(Request& request) {
  // The three parts are arguments 0, 1 and 2 here, but 0, 2 and 3 in createPlayer(), where the
  // name comes second.
  const std::string account = accountOf(request[0], request[1], request[2]);
  // The veteran is made on the first fetch. The test for an empty account keeps later fetches from
  // adding another.
  if (request[0] == Players::VETERAN && request.players.ofAccount(account).empty())
    request.players.create(account, "云中客", 1, true);
  auto entries = make<List>();
  for (const auto& player : request.players.ofAccount(account)) entries->push(entryOf(*player));
  return list(entries);
}

Ref<List> createPlayer(Request& request) {
  // Everything but 2 becomes 1, so -1 gives 1.
  const int sex = request.integer(4) == 2 ? 2 : 1;  // -1 when the player chose none
  const Ref<Player> created =
      request.players.create(accountOf(request[0], request[2], request[3]), request[1].text(), sex);
  // A null from create() is reported as a taken name.
  require(created != nullptr, NameTaken);
  return list(0, entryOf(*created));
}

// Argument 0 is a list of keys. The answer keeps their order, and a key asked for twice is
// answered twice.
std::vector<Ref<AttributeVO>> attributesAskedFor(const Request& request) {
  std::vector<Ref<AttributeVO>> attributes;
  for (const Value& key : request.values(0))
    attributes.push_back(request.player.attribute(key.integer()));
  return attributes;
}

Ref<List> loginBundle(Request& request) {
  Player& player = request.player;
  // The player itself is part of the answer, so these three fields must be filled before the list
  // is built. Energy and naiLi are fields of their own beside the attributes and would otherwise
  // be sent with old values.
  player.attrVOList = attributesAskedFor(request);
  player.energy = player.value(Keys::ENERGY);
  player.naiLi = player.value(Keys::NAI_LI);
  return list(0, &player, player.activity, pairsOf(player.starExchanges), player.icon,
              player.stateBits);
}

Ref<List> recovery(Request& request) {
  const Player& player = request.player;
  return list(0, player.energyRecoverTime, player.naiLiRecoverTime, player.value(Keys::ENERGY),
              player.value(Keys::NAI_LI));
}

Ref<List> saveGuide(Request& request) {
  request.player.attributes[Keys::GUIDE] = request.integer(0);
  return list(0);
}

/// Where the size of a bag is kept, and the constant of its first size.
struct Bag {
  int sizeKey, firstSizeId;
};
// Drives both setUp() and extendBag(): a bag type with a row here gets its first size and can be
// extended.
const std::map<int, Bag> Bags{
    {BagType::EQUIP, {Keys::EQUIP_BAG_SIZE, ConstantType::PLAYER_EQUIP_MAX}},
    {BagType::HERO, {Keys::HERO_BAG_SIZE, ConstantType::PLAYER_ROLE_MAX}},
    {BagType::TREASURE, {Keys::TREASURE_BAG_SIZE, ConstantType::PLAYER_TREASURE_MAX}}};

Ref<List> extendBag(Request& request) {
  // Refuses an unknown type before at() would throw on it.
  require(Bags.contains(request.integer(0)));
  const Bag& bag = Bags.at(request.integer(0));
  // A reference, so that the addition below changes the player's own attribute.
  int& size = request.player.attributes[bag.sizeKey];
  const int step = constant(ConstantType::BAG_EXTENDS_COUNT);
  // The price depends on which extension this is, counted from the first size. With a first size
  // of 20, a step of 5 and a present size of 30, (30 - 20) / 5 + 1 makes it the third. It has to
  // be worked out before the size grows.
  const int gold = request.player.pay(
      Keys::GOLDEN, ExpressionUtil::expression(ExpressionUtil::EXTENDS,
                                               (size - constant(bag.firstSizeId)) / step + 1));
  size += step;
  return list(0, gold);
}

Ref<List> rename(Request& request) {
  // Tested before paying, so that a taken name costs nothing.
  require(!request.players.isTaken(request[0].text()), NameTaken);
  const int gold = request.player.pay(Keys::GOLDEN, constant(ConstantType::CHANGE_NAME));
  request.player.name = request[0].text();
  return list(0, gold);
}

Ref<List> chooseIcon(Request& request) {
  request.player.icon = request.integer(0);
  return list(0);
}

/// Energy, stamina and fruit that the player missed.
struct Missed {
  // Both arrays share one index: 0 is energy, 1 is stamina, 2 is fruit. The first holds what can
  // still be bought back, the second how often it was bought.
  std::array<int, 3> left{}, times{};

  // Appends the three remaining amounts and then the three counts to the list it is given, and
  // returns that same list.
  Ref<List> after(const Ref<List>& fields) const {
    for (int count : left) fields->push(count);
    for (int count : times) fields->push(count);
    return fields;
  }
};

Ref<List> buyBack(Request& request) {
  Player& player = request.player;
  Missed& missed = player.state<Missed>();
  // The client sends 1 to 4. An even kind gives energy and an odd one stamina; kinds 2 and 3 are
  // paid for with fruit. A 4 becomes kind 3: stamina for one fruit.
  const int kind = request.integer(0) - 1;  // energy, stamina, and fruit for either
  require(kind >= 0 && kind < 4);
  const bool isEnergy = kind % 2 == 0, isFruit = kind >= 2;
  const int amount = constant(isEnergy ? ConstantType::BACK_ENERGY_EVERYTIMES
                                       : ConstantType::BACK_NAILI_EVERYTIMES);
  // Both fruit kinds draw on index 2 and so share one stock and one count. A fruit yields the full
  // amount, while the other kinds use up as much as they give.
  const int source = std::min(kind, 2), used = isFruit ? 1 : amount;
  // Nothing is sold in part: if the amount were 25, a stock of 60 would allow two purchases and
  // leave 10 unsold.
  require(missed.left[source] >= used);
  // Each kind has its own formula, which is given the purchases made before this one; the count
  // therefore rises only afterwards.
  player.pay(Keys::GOLDEN,
             ExpressionUtil::expression(formula::FormulaUtil::BACK_RESOURCES_ENERGY + kind,
                                        missed.times[source]));
  player.give({money(isEnergy ? Keys::ENERGY : Keys::NAI_LI, amount)});
  missed.left[source] -= used;
  ++missed.times[source];
  // The balances are read after paying and giving, so the client gets the new ones.
  return missed.after(
      list(0, player.value(Keys::GOLDEN), player.value(Keys::ENERGY), player.value(Keys::NAI_LI)));
}

Ref<List> viewPlayer(Request& request) {
  const Player& rival = request.players.rival();
  // Takes the list by value, so erasing the pieces without a hero leaves the rival's own list
  // whole. It is generic because the three lists hold different types.
  auto worn = [](auto pieces) {
    std::erase_if(pieces, [](const auto& piece) { return piece->heroId == 0; });
    return listOf(pieces);
  };
  // A copy again, for the same reason; heroes with index 0 are left out of the view.
  std::vector<Ref<Hero>> heroes = rival.heroList;
  std::erase_if(heroes, [](const Ref<Hero>& hero) { return hero->index == 0; });
  return list(0, listOf(heroes), worn(rival.userEquipList), worn(rival.treasureList),
              worn(rival.muhonList), "听雨楼");
}

/// Every day a veteran has missed as much.
void newDay(Player& player) {
  // Replacing the whole struct also sets the purchase counts back to 0. Other players keep a stock
  // of 0.
  if (player.isVeteran) player.state<Missed>() = {.left = {60, 30, 2}};
}

void setUp(Player& player) {
  // Must come before the veteran's values, which replace these sizes with 120, 120 and 90.
  // extendBag() still counts a veteran's extensions from the first size.
  for (const auto& [type, bag] : Bags) player.attributes[bag.sizeKey] = constant(bag.firstSizeId);
  if (!player.isVeteran) return;
  constexpr int Level = 60, PastTheGuide = 9999;
  const std::map<int, int> plenty = {
      {Keys::PLAYER_LEVEL, Level},  {Keys::PLAYER_EXP, 500},      {Keys::GUIDE, PastTheGuide},
      {Keys::GOLDEN, 20000},        {Keys::SILVER, 8000000},      {Keys::LING_QI, 300000},
      {Keys::XIAN_HUN, 5000},       {Keys::CONTRIBUTION, 6000},   {Keys::PRESTIGE, 9000},
      {Keys::ESCORT_SCORE, 120},    {Keys::TOWER_SCORE, 3000},    {Keys::ENERGY, 110},
      {Keys::ELEMENTS_GOLDEN, 900}, {Keys::ELEMENTS_WOOD, 900},   {Keys::ELEMENTS_SOIL, 900},
      {Keys::ELEMENTS_WATER, 900},  {Keys::ELEMENTS_FIRE, 900},   {Keys::HERO_BAG_SIZE, 120},
      {Keys::EQUIP_BAG_SIZE, 120},  {Keys::TREASURE_BAG_SIZE, 90}};
  for (const auto& [key, value] : plenty) player.attributes[key] = value;
  // The main card has a level of its own, which must agree with the player's.
  player.mainCard()->level = Level;
  // Fills the stock at once, so a veteran need not wait for the next day.
  newDay(player);
}

/// The client hears of it as if it had asked.
void setAttribute(Request& request) {
  request.player.attributes[request.integer(0)] = request.integer(1);
  // Keeps the main card in step in case the changed attribute was the level.
  request.player.mainCard()->level = request.player.level();
  // A list of one attribute inside a list, the shape in which PLAYER_ATTRIBUTES is answered.
  request.push(UserCmd::PLAYER_ATTRIBUTES,
               list(list(request.player.attribute(request.integer(0)))));
}

void setState(Request& request) {
  // The assignment stores the bits and passes them on to the push.
  request.push(UserCmd::GET_PLAYER_STATE, list(request.player.stateBits = request.integer(0)));
}

}  // namespace user

// Commands with a one-line answer are handled by lambdas here. GET_BACK_RESOURCES sends 0 and the
// six counts, without the balances that buyBack() puts between them.
Feature userAnswers() {
  using namespace user;
  return {.answers =
              {
                  {UserCmd::CREATE_PLAYER, createPlayer},
                  {UserCmd::FETCH_PLAYERS, fetchPlayers},
                  {UserCmd::PLAYER_ATTRIBUTES,
                   [](Request& request) { return list(listOf(attributesAskedFor(request))); }},
                  {UserCmd::EXTEND_BAG, extendBag},
                  {UserCmd::LOAD_ATTRIBUTE_RECOVER_INFO, recovery},
                  {UserCmd::GET_PLAYER_STATE,
                   [](Request& request) { return list(request.player.stateBits); }},
                  {UserCmd::SAVE_GUIDE, saveGuide},
                  {UserCmd::GET_LOGINMGR, loginBundle},
                  {UserCmd::UPDATE_PLAYER_NAME, user::rename},
                  {UserCmd::UPDATE_ICON, chooseIcon},
                  {UserCmd::GET_BACK_RESOURCES,
                   [](Request& request) { return request.player.state<Missed>().after(list(0)); }},
                  {UserCmd::BACK_RESOURCES, buyBack},
                  {UserCmd::VIEW_PLAYER_DETAIL_INFO, viewPlayer},
              },
          .hooks = {{"set-attribute", setAttribute},
                    {"set-state", setState},
                    {"offline",
                     [](Request& request) {
                       request.push(UserCmd::PUSH_OFFLINE, list(request.integer(0)));
                     }}},
          .setUp = setUp,
          .newDay = newDay};
}

}  // namespace server
