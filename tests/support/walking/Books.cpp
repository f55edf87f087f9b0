/*
 * Compares what the client believes the player owns with what the server has on record. Both sides
 * are flattened into a book of named numbers through the same entry methods, so equal goods get
 * equal names whichever side they come from. The books are then compared name by name, and a name
 * that one side lacks counts as 0 there. A kind of goods must be entered in both books, or all of
 * it shows up as a difference.
 */
#include "support/walking/Books.h"

#include "game/state/goods/equipment/EquipModel.h"
#include "game/state/goods/heroes/HeroModel.h"
#include "game/state/goods/items/ItemModel.h"
#include "game/state/goods/souls/MuhonModel.h"
#include "game/state/goods/treasures/TreasureModel.h"
#include "game/state/player/UserModel.h"
#include "server/Player.h"

namespace walking {

namespace {

using namespace game;

/// Numbers by what they tell, as "hero 100012 #7 level". What is not entered is 0.
class Book {
 public:
  // Adds instead of replacing, so a piece listed twice on one side counts as 2.
  void enter(const std::string& what, double number) { _numbers[what] += number; }

  template <class T>
  void enterAll(const std::vector<Ref<T>>& records) {
    // The record's type picks the overload below; entries must not be null.
    for (const Ref<T>& record : records) enter(*record);
  }

  double at(const std::string& what) const {
    return _numbers.contains(what) ? _numbers.at(what) : 0;
  }
  const std::map<std::string, double>& numbers() const { return _numbers; }

 private:
  using Fields = std::initializer_list<std::pair<const char*, double>>;

  void enter(const UserItem& stack) { enterStack("item", stack.baseID, stack.num); }
  void enter(const HeroChip& stack) { enterStack("hero chip", stack.baseID, stack.num); }
  void enter(const EquipChip& stack) { enterStack("equipment chip", stack.baseId, stack.amount); }
  void enter(const TreasureChip& stack) { enterStack("treasure chip", stack.baseId, stack.amount); }
  void enter(const Hero& hero) {
    enterPiece("hero", hero.base, hero.id,
               {{"level", hero.level},
                {"ranks", hero.ranks},
                {"position", hero.position},
                {"index", hero.index}});
  }
  void enter(const UserEquip& piece) {
    enterPiece("equipment", piece.baseId, piece.id,
               {{"level", piece.equipLevel}, {"ranks", piece.ranks}, {"wearer", piece.heroId}});
  }
  void enter(const Treasure& piece) {
    enterPiece("treasure", piece.baseId, piece.id,
               {{"level", piece.level}, {"wearer", piece.heroId}});
  }
  void enter(const Muhon& soul) {
    enterPiece("war soul", soul.baseId, soul.id, {{"level", soul.level}, {"wearer", soul.heroId}});
  }

  // The name holds no id of a single stack, so stacks of one base add up: 30 and 12 of item 5 give
  // 42 under "item 5".
  void enterStack(const std::string& kind, int baseId, int count) {
    enter(kind + " " + std::to_string(baseId), count);
  }
  void enterPiece(const std::string& kind, int baseId, double id, Fields fields) {
    // The id is a double, which std::to_string would write as 7.000000, so Value makes the text.
    const std::string name = kind + " " + std::to_string(baseId) + " #" + Value(id).text();
    // Marks that the piece exists, so one missing on a side differs as 1 against 0 even if its
    // fields are all 0.
    enter(name, 1);
    for (const auto& [field, number] : fields) enter(name + " " + field, number);
  }

  std::map<std::string, double> _numbers;
};

constexpr std::pair<const char*, int> Currencies[] = {{"gold", PlayerAttributeKeys::GOLDEN},
                                                      {"silver", PlayerAttributeKeys::SILVER}};

Book clientsBook() {
  Book book;
  for (const auto& [name, key] : Currencies)
    book.enter(name, UserModel::getIns()->getAttributeValue(key));
  const Ref<HeroModel> heroes = HeroModel::instance();
  book.enterAll(heroes->heroHash().values());
  // Chips are reached through their ids here. The type is spelled out because it can't be deduced
  // from a braced list.
  for (double id : heroes->listHeroClips()) book.enterAll<HeroChip>({heroes->getHeroChipById(id)});
  book.enterAll(ItemModel::instance()->itemHash().values());
  book.enterAll(EquipModel::getInstance()->equipHash().values());
  book.enterAll(EquipModel::getInstance()->equipChipHash().values());
  book.enterAll(TreasureModel::getInstance()->treasureHash().values());
  book.enterAll(TreasureModel::getInstance()->treasureChipHash().values());
  book.enterAll(MuhonModel::instance()->muhonHash().values());
  return book;
}

Book serversBook(const server::Player& player) {
  Book book;
  for (const auto& [name, key] : Currencies) book.enter(name, player.value(key));
  book.enterAll(player.heroList);
  book.enterAll(player.heroChipList);
  book.enterAll(player.userItemList);
  book.enterAll(player.userEquipList);
  book.enterAll(player.equipChipList);
  book.enterAll(player.treasureList);
  book.enterAll(player.treasureChipList);
  book.enterAll(player.muhonList);
  return book;
}

}  // namespace

std::vector<std::string> differencesFrom(const server::Player& player) {
  const Book client = clientsBook(), server = serversBook(player);
  std::map<std::string, double> entries = client.numbers();
  // Insert leaves names that are already there alone, which makes this the union of both books;
  // only its names are used below.
  entries.insert(server.numbers().begin(), server.numbers().end());
  std::vector<std::string> differences;
  for (const auto& [what, number] : entries) {
    // If hero 100012 with id 7 has level 5 in one book and 6 in the other, only "hero 100012 #7
    // level" gets a line.
    if (client.at(what) == server.at(what)) continue;
    differences.push_back(what + ": the client has " + Value(client.at(what)).text() +
                          ", the server " + Value(server.at(what)).text());
  }
  return differences;
}

}  // namespace walking
