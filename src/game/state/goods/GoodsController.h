#pragma once

#include <set>

#include "game/state/Answer.h"
#include "game/state/goods/Owned.h"
#include "game/state/goods/rules/Properties.h"

namespace game {

/// What the controllers of heroes and their gear have in common.
///
/// The second answer to a request that was sent again has nothing of what was sent with it. Their
/// handlers then store all that the answer itself tells, and leave the player on whatever screen
/// that is by now.
class GoodsController : public Controller {
 protected:
  /// The same as `Answer::succeeded`; a refusal also gives the screen back to the player.
  template <class Sent>
  static bool succeededElseTell(const Answer& answer) {
    if (answer.succeeded()) return true;
    if (auto sent = answer.sent<Sent>()) sent->refused();
    return false;
  }
  /// Two changes of one slot that were under way together both name the same piece to take off.
  template <class Gear, class SlotOf>
  static void listIfSlotIsShared(const std::vector<Ref<Gear>>& worn, SlotOf slotOf, int listCmd) {
    std::set<int> slots;
    for (const Ref<Gear>& piece : worn) slots.insert(slotOf(*piece));
    if (slots.size() < worn.size()) requestQuietly(listCmd);
  }
  /// The slot of a piece whose table has such rows.
  template <class Row, class Gear>
  static int mainTypeOf(const Gear& piece) {
    const Ref<Row> row = LocalDataMgr::getCfg<Row>(piece.baseId);
    return row ? row->mainType : 0;
  }
  /// A list whose entries are that many whole numbers each.
  template <std::size_t Size>
  static std::vector<std::array<int, Size>> tuplesOf(const Value& field) {
    std::vector<std::vector<int>> entries;
    FieldType<decltype(entries)>::set(entries, field);
    std::vector<std::array<int, Size>> tuples(entries.size());
    for (std::size_t i = 0; i < entries.size(); ++i) {
      std::copy_n(entries[i].begin(), std::min(Size, entries[i].size()), tuples[i].begin());
    }
    return tuples;
  }

  static void setPower(int power);
  static void setSilver(int silver);
  /// Wearers whose totals have changed: no news for the red dots.
  static void storeWearers(const std::vector<Ref<Hero>>& heroes);
  /// The hero who has put something on; the first answer also leaves the screen of the choice.
  static void storeDressed(const Ref<Hero>& hero, bool isFirstAnswer);
  static void floatChange(const AttributeSum& change);
  /// Stores new totals, and tells the analytics what the gold that they lack has bought.
  static void payWith(const std::vector<Ref<AttributeVO>>& totals, const std::string& what);
};

}  // namespace game
