/*
 * Answers both the heartbeat and the request for the server's time with request.now().
 */
#include "net/commands/SystemCmd.h"
#include "server/answers/Answers.h"

namespace server {

Feature systemAnswers() {
  Answer time = [](Request& request) { return list(request.now()); };
  return {.answers = {{SystemCmd::HEART_BEAT, time}, {SystemCmd::GET_SERVER_TIME, time}}};
}

}  // namespace server
