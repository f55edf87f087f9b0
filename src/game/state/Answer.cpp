/*
 * Reads the result code and the rows of pairs out of a server answer. A result passes through
 * `ErrorCodeUtil`, which decides whether it is success.
 */
#include "game/state/Answer.h"

#include "game/state/rules/ErrorCodeUtil.h"

namespace game {

int Answer::result() const {
  constexpr int NoAnswer = -1;  // "the server did not answer as expected"
  // An empty list counts like a missing one: both give -1 instead of a read of field 0.
  return fields() && fields()->size() > 0 ? integer(0) : NoAnswer;
}

bool Answer::succeededQuietly() const {
  return ErrorCodeUtil::isSuccessCode(result());
}

bool Answer::succeeded() const {
  if (succeededQuietly()) return true;
  ErrorCodeUtil::handlerErrorCode(_cmd, fields());
  return false;
}

void Answer::reportForeignData() const {
  reportError("what was sent with command " + std::to_string(_cmd) +
              " is not what its handler reads");
}

std::vector<std::pair<int, int>> Answer::pairs(std::size_t index) const {
  std::vector<std::pair<int, int>> pairs;
  const Ref<List> rows = (*this)[index].list();
  if (!rows) return pairs;
  for (const Value& row : rows->items) {
    const Ref<List> pair = row.list();
    // Rows with fewer than two fields are dropped, so a pair's place can differ from its row's.
    if (pair && pair->size() >= 2) pairs.emplace_back(pair->at(0).integer(), pair->at(1).integer());
  }
  return pairs;
}

}  // namespace game
