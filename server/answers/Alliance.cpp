#include "server/answers/Answers.h"

namespace server {

namespace {

constexpr int NoAlliance = -301;

}  // namespace

Feature allianceAnswers() {
  return {.answers = {
              {AllianceCmd::ALLIANCE_MAIN_INTERFACE,
               [](Request& request) {
                 request.delay = 100;
                 return list(NoAlliance);
               }},
          }};
}

}  // namespace server
