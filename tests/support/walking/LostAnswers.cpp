#include "support/walking/LostAnswers.h"

#include <sstream>

#include "server/GameServer.h"

namespace walking {

namespace {

/// A login has a way of its own, and the faults of a walk come before others.
bool mayLose(const Walker& walker, const std::string& step) {
  constexpr std::array Others{"login", "anew", "fault", "mend"};
  return walker.isLoggedIn() &&
         std::ranges::none_of(Others, [&](const char* verb) { return step.starts_with(verb); });
}

/// Whether the server was asked this during the step.
bool losesAnswer(Walker& walker, const std::string& step, int cmd) {
  server::GameServer& server = walker.server();
  const auto faults = server.faults;
  server.faults[cmd] = {.copies = 0};
  server.asked.clear();
  try {
    walker.play(step);
  } catch (const Failure&) {  // it may wait for that answer
    if (!server.asked.contains(cmd)) throw;
  }
  server.faults = faults;
  return server.asked.contains(cmd);
}

}  // namespace

std::set<int> commandsOf(Walker& walker, const std::string& walk) {
  std::set<int> commands, &asked = walker.server().asked;
  std::istringstream steps(Walker::stepsOf(walk));
  for (std::string step; std::getline(steps, step);) {
    const bool counts = mayLose(walker, step);
    asked.clear();
    walker.play(step);
    if (counts) commands.merge(asked);
  }
  return commands;
}

bool playLosing(Walker& walker, const std::string& walk, int cmd) {
  constexpr double TimeOut = 11000;  // ms
  std::istringstream steps(Walker::stepsOf(walk));
  for (std::string step; std::getline(steps, step);) {
    if (!mayLose(walker, step)) {
      walker.play(step);
    } else if (losesAnswer(walker, step, cmd)) {
      walker.run(TimeOut);
      if (Sight(walker.stage()).find("重发").empty()) continue;
      walker.play("mend \n tap 重发 \n patience 3m \n settle \n leave \n rest 6s \n agree");
      walker.play("open campaignMap \n rest 5s \n anew");  // a chapter's way is lit up only once
      return true;
    }
  }
  return false;
}

}  // namespace walking
