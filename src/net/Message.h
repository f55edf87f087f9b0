#pragma once

#include "core/Contracts.h"

namespace net {

using core::Callback;
using core::List;
using core::make;
using core::Ref;
using core::Value;

/// How a message came; 0 marks one that the client replays to itself.
struct MessageType {
  static constexpr int PUSH = 1;
  static constexpr int RECIEVE = 2;  ///< the answer to a request
};

/// What the handler of a command receives.
class Message {
 public:
  Message(int type, Ref<List> serverData, Value clientData = {})
      : _type(type), _serverData(std::move(serverData)), _clientData(std::move(clientData)) {}

  int type() const { return _type; }
  /// The fields in the order of the command's layout; nothing when the server sent none.
  const Ref<List>& serverData() const { return _serverData; }
  /// What the sender gave along with the request. A second answer to one that was sent again has
  /// none.
  const Value& clientData() const { return _clientData; }

 private:
  int _type;
  Ref<List> _serverData;
  Value _clientData;
};

}  // namespace net
