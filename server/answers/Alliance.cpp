#include "net/commands/AllianceCmd.h"
#include "server/answers/Answers.h"

namespace server {

using net::AllianceCmd;

namespace {

constexpr int NoAlliance = -301;

}  // namespace

Rows allianceAnswers() {
  return {
      {AllianceCmd::ALLIANCE_MAIN_INTERFACE,
       [](Request& request) {
         request.delay = 100;
         return list(NoAlliance);
       }},
  };
}

}  // namespace server
