/*
 * Builds purchase ids and reports the chosen server to the web service.
 */
#include "app/channel/SDKUtil.h"

#include "core/time/MaintimeMgr.h"
#include "game/state/player/UserModel.h"
#include "net/HttpMgr.h"
#include "runtime/formats/Md5.h"
#include "runtime/objects/Numbers.h"

namespace app {

using core::Managers;

// Time 1700000000.8, server 12, player 345, pay type 1 and platform id 4 give
// "1700000000_12_345_1_4". Before a server is chosen its place stays empty, which leaves two
// underscores in a row.
std::string SDKUtil::getBillId(int payType) {
  const core::Ref<game::UserModel> user = game::UserModel::getIns();
  double now = std::floor(Managers::maintimes().time());
  std::string serverId = user->serverInfo() ? user->serverInfo()->serverId : "";
  return runtime::numberToText(now) + "_" + serverId + "_" + runtime::numberToText(user->playerId) +
         "_" + std::to_string(payType) + "_" + user->platformId();
}

void SDKUtil::reportLoginServerInfo(const std::string& url, const std::string& pid,
                                    const std::string& uid, const std::string& serverId) {
  // The signature covers user, server and channel in that order, without separators. No callback
  // is passed, so the outcome is not looked at.
  Managers::https().request(url + "?" +
                            runtime::formText({{"acc", uid},
                                               {"sid", serverId},
                                               {"opname", pid},
                                               {"sign", runtime::md5(uid + serverId + pid)}}));
}

}  // namespace app
