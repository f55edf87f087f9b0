#pragma once

#include "runtime/devices/Files.h"
#include "runtime/devices/Http.h"

namespace server {

using runtime::Ref;

/// The web services that the client asks besides the game server: login verification, version check
/// and report of the chosen server, and the resource host, which serves the files of a folder. Any
/// session id of the channel is an account of its own.
class Web : public runtime::Counted {
 public:
  /// An empty folder name stands for a resource host without files.
  Web(int gamePort, const std::string& resources);

  /// Of the address, only what follows the host counts.
  runtime::HttpAnswer answer(const runtime::HttpRequest& request);

  int leastBuild = 0;  ///< older builds of the program are told to update
  /// Called with the id and the yuan of each bill that the distribution channel reports as paid.
  runtime::Callback<const std::string&, int> paid;

 private:
  using Variables = std::map<std::string, std::string>;

  std::string verifyLogin(const Variables& sent) const;
  std::string verifyVersion(const Variables& sent) const;
  std::string reportServer(const Variables& sent);

  const int _gamePort;
  Ref<runtime::Files> _resources;
  std::map<std::string, std::string> _chosenServers;  // by account
};

}  // namespace server
