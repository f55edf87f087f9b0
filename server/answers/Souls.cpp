/*
 * Lets a player hunt souls for silver or gold on a ladder of realms, and trade chips for a soul of
 * choice. A silver hunt pays the realm's price, gets the quality from nextQuality and hands it to
 * catchSoul, which gives the soul and moves the hunter; a gold hunt sets the quality or the realm
 * itself. Hunt keeps realm, chips and counters between requests.
 */
#include "game/state/Answer.h"
#include "game/state/goods/GoodsConfigs.h"
#include "game/state/goods/GoodsTypes.h"
#include "game/state/shop/ShopConfigs.h"
#include "net/commands/MuhonCmd.h"
#include "server/answers/Answers.h"

namespace server {
namespace souls {

// The hunt

struct Hunt {
  Hunt(Player& player) : chips(player.isVeteran ? 45 : 0) {}
  // blueUsed is cleared by newDay, while `hunts` runs on and picks the kind in catchSoul.
  int chips, realm = MuhonRealmType::TYPE_GRAY, blueUsed = 0, hunts = 0;
  std::map<int, int> inRealm;  // hunts since the last that was certain to bring a better soul
};

/// Of the realm; in the blue and the purple one, the hunt that the screen counts down to brings one
/// of the next.
int nextQuality(Hunt& hunt) {
  // Call it before catchSoul, which changes the realm. If the constant were 10, ten hunts would
  // raise the count from 0 to 10, and the eleventh would bring the better soul and set it back to
  // 0. The count outlasts a fall from the realm.
  if (hunt.realm < MuhonRealmType::TYPE_BLUE) return hunt.realm;
  int& count = hunt.inRealm[hunt.realm];
  const bool isCertain = count >= constant(ConstantType::MUHON_BLUE_PURPLE_ID);
  count = isCertain ? 0 : count + 1;
  return hunt.realm + isCertain;
}

/// The ladder is climbed with a chance of two in three; else the hunter falls to its foot.
Ref<Muhon> catchSoul(Player& player, int quality) {
  Hunt& hunt = player.state<Hunt>();
  std::vector<Ref<MuhonConfig>> kinds = LocalDataMgr::getAllCfgsByName<MuhonConfig>();
  std::erase_if(kinds, [&](const Ref<MuhonConfig>& row) { return row->quality != quality; });
  // Takes the kinds in turn: with three of them, hunts 1, 2 and 3 pick positions 1, 2 and 0. At
  // least one kind must have the quality, as the remainder needs a size above 0.
  const int caught = kinds.at(++hunt.hunts % kinds.size())->id;
  // Comes before the move, so the chip depends on the realm hunted in.
  hunt.chips += hunt.realm >= MuhonRealmType::TYPE_GREEN;
  hunt.realm = randomNumber() < 2.0 / 3 && hunt.realm < MuhonRealmType::TYPE_PURPLE
                   ? hunt.realm + 1
                   : MuhonRealmType::TYPE_GRAY;
  return player.give({{ItemType::MUHON, caught}})->muhons.at(0);
}

/// Of ten hunts, as many as the silver allows.
Ref<List> huntForSilver(Player& player, int times) {
  // Asked anew for each hunt, because catchSoul changes the realm and thereby the price.
  const auto price = [&] {
    return rowOf<MuhonRealmConfig>(player.state<Hunt>().realm)->costSilver;
  };
  auto caught = make<List>();
  do {
    player.pay(Keys::SILVER, price());
    caught->push(catchSoul(player, nextQuality(player.state<Hunt>())));
  } while (--times > 0 && player.value(Keys::SILVER) >= price());
  return caught;
}

Ref<List> huntForGold(Player& player, int kind) {
  // Purple catches a soul at once. The other kind catches none: it puts the hunter into the blue
  // realm, as often a day as the VIP level allows.
  Hunt& hunt = player.state<Hunt>();
  require(kind == HuntType::PURPLE ||
          hunt.blueUsed < rowOf<VIPConfig>(player.value(Keys::VIP_LEVEL))->huntTimes);
  player.pay(Keys::GOLDEN, rowOf<MuhonRealmConfig>(kind)->costGolden);
  if (kind == HuntType::PURPLE) return list(catchSoul(player, MuhonRealmType::TYPE_PURPLE));
  ++hunt.blueUsed;
  hunt.realm = MuhonRealmType::TYPE_BLUE;
  return make<List>();
}

Ref<List> catchSouls(Request& request) {
  Player& player = request.player;
  const int kind = request.integer(0);
  const Ref<List> caught = kind >= HuntType::PURPLE
                               ? huntForGold(player, kind)
                               : huntForSilver(player, kind == HuntType::TENCATCH ? 10 : 1);
  const Hunt& hunt = player.state<Hunt>();
  return list(0, player.totals({Keys::GOLDEN, Keys::SILVER}), hunt.blueUsed, caught, hunt.realm,
              false, true, hunt.chips, pairsOf(hunt.inRealm));
}

// Sends the realm before blueUsed, unlike catchSouls, which sends it after the catch.
Ref<List> huntInfo(Request& request) {
  const Hunt& hunt = request.player.state<Hunt>();
  return list(0, hunt.realm, hunt.blueUsed, make<List>(), false, true, hunt.chips,
              pairsOf(hunt.inRealm));
}

Ref<List> exchange(Request& request) {
  Hunt& hunt = request.player.state<Hunt>();
  const Ref<MuhonConfig> offer = rowOf<MuhonConfig>(request[0]);
  require(offer->slotting && hunt.chips >= offer->chips &&
          request.player.level() >= offer->exchangeLevel);
  // Chips go down once all conditions hold; the realm is not touched.
  hunt.chips -= offer->chips;
  return list(0, hunt.chips, request.player.give({{ItemType::MUHON, offer->id}})->muhons.at(0));
}

}  // namespace souls

Feature soulAnswers() {
  using namespace souls;
  return {.answers =
              {
                  {MuhonCmd::GET_MUHON_INFO, huntInfo},
                  {MuhonCmd::CATCH_MUHON, catchSouls},
                  {MuhonCmd::EXCHANGE_MUHON, souls::exchange},
              },
          .newDay = [](Player& player) { player.state<Hunt>().blueUsed = 0; }};
}

}  // namespace server
