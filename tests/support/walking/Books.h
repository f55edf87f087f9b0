#pragma once

#include <string>
#include <vector>

namespace server {
struct Player;
}

namespace walking {

/// Where the client's gold, silver, bags, heroes and lineup are not the server's, a line each.
std::vector<std::string> differencesFrom(const server::Player& player);

}  // namespace walking
