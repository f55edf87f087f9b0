#pragma once

#include <string>

namespace app {

struct SDKUtil {
  /// An id for a purchase that begins now: server time, server, player, pay type and channel.
  static std::string getBillId(int payType);
  /// Tells the operator's web service which server the account has chosen.
  static void reportLoginServerInfo(const std::string& url, const std::string& pid,
                                    const std::string& uid, const std::string& serverId);
};

}  // namespace app
