/*
 * Makes players and finds them by account, session or name. They all come from `enter`, which
 * stores the player and lets the features set it up. A session nobody knows gets a player on the
 * spot, and so does the rival when first asked for.
 */
#include "server/Players.h"

#include "server/answers/Answers.h"

namespace server {

Ref<Player> Players::create(const std::string& account, const std::string& name, int sex,
                            bool isVeteran) {
  return isTaken(name) ? nullptr : enter(++_lastId, account, name, sex, isVeteran);
}

Ref<Player> Players::enter(std::uint32_t id, const std::string& account, const std::string& name,
                           int sex, bool isVeteran) {
  auto player = make<Player>(id, name, sex, clock);
  // Set before the features' `setUp`, which can then tell a veteran from a beginner.
  player->isVeteran = isVeteran;
  _entries[id] = {account, player};
  for (const Feature& feature : features()) {
    if (feature.setUp) feature.setUp(*player);
  }
  // Comes last, to count what the features have given.
  player->recount();
  return player;
}

bool Players::isTaken(const std::string& name) const {
  auto named = [&](const auto& entry) { return entry.second.player->name == name; };
  return name == TAKEN_NAME || std::ranges::any_of(_entries, named);
}

std::vector<Ref<Player>> Players::ofAccount(const std::string& account) const {
  std::vector<Ref<Player>> players;
  for (const auto& [id, entry] : _entries) {
    if (entry.account == account) players.push_back(entry.player);
  }
  return players;
}

std::vector<Ref<Player>> Players::all() const {
  std::vector<Ref<Player>> players;
  for (const auto& [id, entry] : _entries) {
    // Leaves out the rival and those who came without a login.
    if (!entry.account.empty()) players.push_back(entry.player);
  }
  return players;
}

Player& Players::ofSession(std::uint32_t session) {
  auto found = _entries.find(session);
  // The map holds on to the new player, so the reference stays valid.
  return found != _entries.end() ? *found->second.player : *enter(session, "", "", 1, false);
}

Player& Players::rival() {
  return _entries.contains(RivalId) ? ofSession(RivalId) : *enter(RivalId, "", TAKEN_NAME, 2, true);
}

}  // namespace server
