#include "server/answers/Answers.h"

namespace server {

Feature systemAnswers() {
  Answer time = [](Request& request) { return list(request.now()); };
  Answer isPaid = [](Request& request) {
    return list(request.players.paidBills.contains(request[0].text()) ? 0 : 1);
  };
  return {.answers = {{SystemCmd::HEART_BEAT, time},
                      {SystemCmd::GET_SERVER_TIME, time},
                      {RechargeCmd::GET_RECHARGE_INFO, isPaid}}};
}

}  // namespace server
