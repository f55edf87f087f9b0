#pragma once

#include "server/Goods.h"
#include "server/ServerClock.h"
#include "server/States.h"

namespace server {

/// All that the server knows of one player. The login bundle, which it extends, holds the goods
/// with their ids, the lineup and most of the progress; a feature keeps the rest in its `state`.
struct Player : LoginMsg {
  /// One who has just begun, with the main card of that sex (1 or 2).
  Player(double id, std::string name, int sex, const ServerClock& clock);

  template <class T>
  T& state() {
    return _states.of<T>(*this);
  }

  Ref<AttributeVO> attribute(int key) const { return attributeOf(key, value(key)); }
  /// Several, as a field of an answer.
  Ref<List> totals(std::initializer_list<int> keys) const;
  int value(int key) const;
  int level() const { return value(Keys::PLAYER_LEVEL); }
  /// An id for another piece of goods, unlike any that another player has.
  double newId() { return ++_lastId; }

  // Gaining and paying. Both tell what changed as it is now, to be sent as it is
  /// Experience raises the level, which is then told too.
  Ref<RewardsVO> give(const Bundle& gift);
  /// Attributes, items, chips, and spare heroes and pieces. All of it, or it throws the refusal.
  /// The hero or piece of id `kept` is not a spare one.
  Ref<ChangeVO> pay(const Bundle& price, double kept = 0);
  /// Gives the new total.
  int pay(int key, int amount) { return pay({money(key, amount)}), value(key); }
  int count(int type, int baseId, double kept = 0) const;

  // By their own ids; a request that names none of the player's is refused
  Ref<Hero> hero(const Value& id) const;
  Ref<UserEquip> equip(const Value& id) const;
  Ref<Treasure> treasure(const Value& id) const;
  Ref<Muhon> muhon(const Value& id) const;

  Ref<Hero> mainCard() const { return heroList.front(); }
  /// Those who fight, by their places on the grid.
  std::vector<Ref<Hero>> lineup() const;
  /// Works every hero's totals out anew, after anything has grown or moved. Gives the power.
  int recount();

  /// What happened since the last request: energy and stamina recover, a new day begins.
  void catchUp();

  const double id;
  std::string name;
  const ServerClock& clock;
  bool isVeteran = false;
  std::map<int, int> attributes;  ///< by key
  int icon = 0;                   ///< the hero who stands for the player; 0 for the main card
  int stateBits = 0;              ///< what waits for the player, as `StateType`
  /// More of the login's answer: the gifts that were claimed, and how often stars were exchanged.
  Ref<PlayerActivity> activity = make<PlayerActivity>();
  std::map<int, int> starExchanges;

 private:
  void giveOne(const Goods& goods, RewardsVO& told);
  void giveAttribute(int key, int amount, RewardsVO& told);
  void take(const Goods& goods, double kept, ChangeVO& told);
  void recover(int key, int maxKey, int interval, double& periodStart);

  States _states;
  double _lastId;
  int _day;
};

/// Rows of two numbers, as a field of an answer.
Ref<List> pairsOf(const std::map<int, int>& map);

}  // namespace server
