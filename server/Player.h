#pragma once

#include <map>
#include <set>

#include "records/Campaign.h"
#include "records/Login.h"

namespace server {

using runtime::Ref;

/// The attributes that the server itself works with, by their keys.
enum Attribute : int {
  Golden = 1,
  Silver = 2,
  Energy = 4,
  NaiLi = 5,
  LingQi = 6,
  MaxEnergy = 16,
  MaxNaiLi = 17,
  GuideStep = 26,
  PlayerLevel = 50,
  EquipBagSize = 52,
  TreasureBagSize = 53,
  HeroBagSize = 54,
  FightingCapacity = 80,
};

/// All that the server knows of one player. The login bundle, which it extends, holds the goods
/// with their ids, the lineup and most of the progress; what has no place there stands here.
struct Player : records::LoginMsg {
  /// One who has just begun, with the main card of that sex (1 or 2).
  Player(double id, std::string name, int sex);

  Ref<records::AttributeVO> attribute(int key) const;
  /// An id for another piece of goods, unlike any that another player has.
  double newId() { return ++_lastId; }

  const double id;
  const std::string name;
  std::map<int, int> attributes;  ///< by key
  std::vector<Ref<records::DungeonInfo>> dungeons;

 private:
  double _lastId;
};

/// Everybody who plays here, kept in memory.
class Players {
 public:
  Players();

  /// A new player of that account, or nothing when the name is taken.
  Ref<Player> create(const std::string& account, const std::string& name, int sex);
  std::vector<Ref<Player>> ofAccount(const std::string& account) const;
  /// Whoever is not known, as after the server was started again or without any login, begins anew.
  Player& ofSession(std::uint32_t session);

  std::set<std::string> paidBills;  ///< by their ids

  static constexpr const char* TAKEN_NAME = "剑心";  ///< somebody plays under it from the start

 private:
  struct Entry {
    std::string account;
    Ref<Player> player;
  };
  std::map<std::uint32_t, Entry> _entries;  // by id, which is the session id too
  std::uint32_t _lastId = 100000;
};

}  // namespace server
