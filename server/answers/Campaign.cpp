#include "net/commands/DungeonCmd.h"
#include "server/answers/Answers.h"

namespace server {

using net::DungeonCmd;

Rows campaignAnswers() {
  return {
      {DungeonCmd::LOAD_DUNGEON_INFO,
       [](Request& request) { return list(0, nullptr, listOf(request.player.dungeons)); }},
  };
}

}  // namespace server
