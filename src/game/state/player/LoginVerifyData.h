#pragma once

#include "records/Record.h"

namespace game {

/// One game server.
struct ServerInfoData : runtime::Counted {
  std::string serverId;
  std::string serverName;
  std::string serverHost;
  std::string serverPort;
  int isOpen = 0;  ///< 0 while closed for maintenance
  double openTime = 0;
};

/// What the operator's web service told when it verified a login.
struct LoginVerifyData : runtime::Counted {
  std::string platformAcc;
  std::string platformUid;
  std::string platformId;  ///< the operator's id of the channel
  std::string defaultsid;  ///< the server to be chosen at first
  double createTime = 0;
  std::string md5Key;
  std::vector<runtime::Ref<ServerInfoData>> serverDataList;  ///< the newest first, never empty
  std::string payCallBackUrl;
  std::string userAcc;  ///< the game account, filled in by the channel
};

struct ServerInfoUtil {
  /// The last server of that id, else the first of the list.
  static runtime::Ref<ServerInfoData> getServer(const LoginVerifyData& loginVerifyData,
                                                const std::string& serverId);
};

}  // namespace game
