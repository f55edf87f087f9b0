#include "net/commands/SystemCmd.h"
#include "runtime/Device.h"
#include "server/answers/Answers.h"

namespace server {

using net::SystemCmd;

Rows systemAnswers() {
  Answer time = [](Request&) { return list(runtime::device<runtime::Clock>()->date()); };
  return {{SystemCmd::HEART_BEAT, time}, {SystemCmd::GET_SERVER_TIME, time}};
}

}  // namespace server
