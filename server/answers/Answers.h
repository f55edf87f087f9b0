#pragma once

#include <functional>
#include <span>

#include "server/Player.h"

namespace server {

using runtime::List;
using runtime::list;

struct Request {
  const Ref<List> data;  ///< the fields of the command's request, in order
  Player& player;        ///< who sent it
  Players& players;
  double delay = 0;  ///< for an answer that is to take its time, in milliseconds
};

/// Gives the fields of the command's answer, in order. Those left out are zeros (and result 0),
/// empty texts, empty lists and records with their defaults. A result below 0 travels alone. What
/// changed is always told as it is now: new totals, whole pieces.
using Answer = std::function<Ref<List>(Request&)>;

struct Row {
  int cmd;
  Answer answer;
};
using Rows = std::vector<Row>;

/// One for each file of this folder; `answers()` joins them. A command without a row is answered by
/// nothing but defaults.
Rows allianceAnswers();
Rows campaignAnswers();
Rows systemAnswers();
Rows userAnswers();

std::map<int, Answer> answers();

/// Goods, or whatever the player has a list of, as a field of an answer.
template <class T>
Ref<List> listOf(const std::vector<T>& values) {
  return runtime::FieldType<std::vector<T>>::get(values).list();
}

}  // namespace server
