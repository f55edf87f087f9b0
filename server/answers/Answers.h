#pragma once

#include "server/Players.h"

namespace server {

struct Request {
  const Ref<List> data;  ///< the fields of the command's request, in order
  Player& player;        ///< who sent it
  Players& players;
  double delay = 0;  ///< for an answer that is to take its time, in milliseconds

  Value operator[](std::size_t index) const { return data->at(index); }
  int integer(std::size_t index) const { return data->at(index).integer(); }
  /// A field that is a list.
  std::vector<Value> values(std::size_t index) const {
    return data->at(index).list() ? data->at(index).list()->items : std::vector<Value>();
  }
  double now() const { return players.clock.now(); }
  void push(int cmd, Ref<List> fields, double after = 0) {
    players.pushes.push_back({cmd, fields, after});
  }
  void pushTo(const Player& receiver, int cmd, Ref<List> fields) {
    players.pushes.push_back({cmd, fields, 0, receiver.id});
  }
};

/// Gives the fields of the command's answer, in order, or throws a `Refusal`. Those left out are
/// zeros (and result 0), empty texts, empty lists and records with their defaults. What changed is
/// always told as it is now: new totals, whole pieces.
using Answer = std::function<Ref<List>(Request&)>;

/// As the last field: the answer ends before it, in place of the defaults.
struct NothingMore : Counted {};

struct Row {
  int cmd;
  Answer answer;
};

/// What one file of this folder brings. A command without a row is answered by nothing but
/// defaults.
struct Feature {
  std::vector<Row> answers;
  /// What a walk can make happen, by name; the request's fields are the words behind the name.
  std::map<std::string, std::function<void(Request&)>> hooks;
  /// Gives a player who was just made what the feature begins with; a veteran gets plenty.
  void (*setUp)(Player&) = nullptr;
  void (*newDay)(Player&) = nullptr;
  /// Hears of every command that was answered and not refused.
  void (*served)(Request&, int cmd) = nullptr;
};

/// All of them, the player's own and the goods first. Answers.cpp lists them.
const std::vector<Feature>& features();

}  // namespace server
