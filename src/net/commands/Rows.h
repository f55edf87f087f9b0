#pragma once

#include <span>

namespace net::commands {

/// One command: its id and its layouts in the notation of `readPact`. No request layout (nullptr)
/// means that the client cannot send it.
struct Row {
  int id;
  const char* request;
  const char* answer;
};

std::span<const Row> playerCommands();    ///< system, player, bag
std::span<const Row> goodsCommands();     ///< equipment, treasures, heroes, war souls
std::span<const Row> campaignCommands();  ///< campaign, destiny, estate
std::span<const Row> serviceCommands();   ///< shop, furnace, recharge, chat, mail, rankings, tasks
std::span<const Row> activityCommands();
std::span<const Row> contestCommands();  ///< plunder, friends, arena
std::span<const Row> allianceCommands();
std::span<const Row> journeyCommands();  ///< tower, escort, blood war

}  // namespace net::commands
