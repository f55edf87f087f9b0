#include "net/commands/RechargeCmd.h"
#include "net/commands/SystemCmd.h"
#include "runtime/devices/Device.h"
#include "server/answers/Answers.h"

namespace server {

using net::SystemCmd;

Rows systemAnswers() {
  Answer time = [](Request&) { return list(runtime::device<runtime::Clock>()->date()); };
  Answer isPaid = [](Request& request) {
    return list(request.players.paidBills.contains(request.data->at(0).text()) ? 0 : 1);
  };
  return {{SystemCmd::HEART_BEAT, time},
          {SystemCmd::GET_SERVER_TIME, time},
          {net::RechargeCmd::GET_RECHARGE_INFO, isPaid}};
}

}  // namespace server
