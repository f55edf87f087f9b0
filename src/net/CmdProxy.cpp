/*
 * Builds the whole command table once, in the constructor, and afterwards only looks layouts up.
 * Since the map does not change again, the pointers handed out hold as long as the proxy lives.
 */
#include "net/CmdProxy.h"

#include "net/commands/Rows.h"

namespace net {

CmdProxy::CmdProxy() {
  using namespace commands;
  for (auto rows : {playerCommands(), goodsCommands(), campaignCommands(), serviceCommands(),
                    activityCommands(), contestCommands(), allianceCommands(), journeyCommands()}) {
    for (const Row& row : rows) {
      Layouts& layouts = _layouts[row.id];
      // A row without a request leaves `send` as it is, and while that is empty getSendPact gives
      // nullptr.
      if (row.request) layouts.send = readPact(row.request);
      layouts.receive = readPact(row.answer);
    }
  }
}

const Pact* CmdProxy::getSendPact(int cmd) const {
  auto found = _layouts.find(cmd);
  return found == _layouts.end() || !found->second.send ? nullptr : &*found->second.send;
}

const Pact* CmdProxy::getReceivePact(int cmd) const {
  auto found = _layouts.find(cmd);
  return found == _layouts.end() ? nullptr : &found->second.receive;
}

std::vector<int> CmdProxy::commands() const {
  std::vector<int> ids;
  for (const auto& [id, layouts] : _layouts) ids.push_back(id);
  return ids;
}

}  // namespace net
