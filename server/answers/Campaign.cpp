#include "records/Campaign.h"

#include "server/answers/Answers.h"

namespace server {

Feature campaignAnswers() {
  return {.answers = {
              {DungeonCmd::LOAD_DUNGEON_INFO,
               [](Request&) {
                 auto first = make<DungeonInfo>();
                 first->baseID = 2;  // the first of the campaign that is played
                 return list(0, nullptr, list(first));
               }},
          }};
}

}  // namespace server
