#include "game/state/Answer.h"

#include "game/state/rules/ErrorCodeUtil.h"

namespace game {

int Answer::result() const {
  constexpr int NoAnswer = -1;  // "the server did not answer as expected"
  return fields() && fields()->size() > 0 ? integer(0) : NoAnswer;
}

bool Answer::succeeded() const {
  if (ErrorCodeUtil::isSuccessCode(result())) return true;
  ErrorCodeUtil::handlerErrorCode(_cmd, fields());
  return false;
}

}  // namespace game
