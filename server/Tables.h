#pragma once

#include "server/Words.h"

namespace server {

/// The tables in the packed files of the game; none when they cannot be read.
LocalDataMgr::Tables readTables(const std::string& gameFolder);

/// While one lives, `LocalDataMgr` has the server's tables, whatever a client in the same process
/// has.
class OwnTables {
 public:
  explicit OwnTables(LocalDataMgr::Tables& tables);
  OwnTables(const OwnTables&) = delete;
  ~OwnTables();

 private:
  LocalDataMgr::Tables& _tables;
  const bool _outermost;
};

}  // namespace server
