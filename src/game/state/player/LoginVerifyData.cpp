/*
 * Finds a server by its id, searching from the back so that the last of several equal ids wins. An
 * unknown id gives the first server, an empty list null.
 */
#include "game/state/player/LoginVerifyData.h"

namespace game {

runtime::Ref<ServerInfoData> ServerInfoUtil::getServer(const LoginVerifyData& loginVerifyData,
                                                       const std::string& serverId) {
  const auto& servers = loginVerifyData.serverDataList;
  auto found = std::find_if(servers.rbegin(), servers.rend(),
                            [&](const auto& server) { return server->serverId == serverId; });
  if (found != servers.rend()) return *found;
  return servers.empty() ? nullptr : servers.front();
}

}  // namespace game
