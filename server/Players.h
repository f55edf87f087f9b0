#pragma once

#include "server/Player.h"

namespace server {

/// Everybody who plays here, and what they share. It is kept in memory only.
class Players {
 public:
  /// The account that has a player with everything open and well stocked. Any other begins anew.
  static constexpr const char* VETERAN = "veteran";
  static constexpr const char* TAKEN_NAME = "剑心";  ///< the rival plays under it

  /// A new player of that account, or nothing when the name is taken.
  Ref<Player> create(const std::string& account, const std::string& name, int sex,
                     bool isVeteran = false);
  std::vector<Ref<Player>> ofAccount(const std::string& account) const;
  /// Those who have an account.
  std::vector<Ref<Player>> all() const;
  /// Whoever is not known, as after the server was started again or without any login, begins anew.
  Player& ofSession(std::uint32_t session);
  bool isTaken(const std::string& name) const;
  /// Another veteran, whom nobody plays: the one to look at and to fight.
  Player& rival();

  /// What a feature keeps for all players together.
  template <class T>
  T& state() {
    return _states.of<T>(*this);
  }

  /// Goes to everybody who is connected, after the answer that is being given.
  struct Push {
    int cmd;
    Ref<List> fields;
    double delay = 0;
    std::optional<double> onlyTo = {};  ///< the id of one player
  };
  std::vector<Push> pushes;

  ServerClock clock;
  std::map<std::string, int> paidBills;  ///< by their ids: the yuan that are not credited yet

 private:
  Ref<Player> enter(std::uint32_t id, const std::string& account, const std::string& name, int sex,
                    bool isVeteran);

  struct Entry {
    std::string account;
    Ref<Player> player;
  };
  static constexpr std::uint32_t RivalId = 100001;
  std::map<std::uint32_t, Entry> _entries;  // by id, which is the session id too
  std::uint32_t _lastId = RivalId;
  States _states;
};

}  // namespace server
