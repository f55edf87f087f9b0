#pragma once

#include "core/Access.h"
#include "core/Managers.h"
#include "core/utilities/HashMap.h"
#include "net/IConnector.h"

namespace net {

/// The one door to the game server: sends commands, and hands every answer and push to the one
/// handler of its command. Without a connector, what is sent is lost.
class SocketMgr : public runtime::Counted, public core::IManager {
 public:
  using Handle = Callback<const Message&>;

  /// Installs the connector for the chosen server.
  void setConnector(Ref<IConnector> connector);

  /// `data` has one value for each field of the command's request; `clientData` comes back with the
  /// answer. Without the waiting indicator a request neither times out nor keeps its `clientData`.
  void send(int cmd, Ref<List> data = nullptr, Value clientData = {}, bool showLoading = true);
  /// Of a player id only the low 32 bits travel.
  void updateSessionId(double id);

  void connectAfterBroken();
  void resendTimeouts();
  void setSilentState(bool state);
  void setCloseState(bool state);

  void registHandle(core::LibInternal, int cmd, Handle handle);
  void removeHandle(core::LibInternal, int cmd) { _handles.remove(cmd); }
  Handle getHandle(core::LibInternal, int cmd) const { return _handles.getValue(cmd); }

  void cleanup() override;

 private:
  void receive(int cmd, const Message& msg);

  core::HashMap<int, Handle> _handles;
  Ref<IConnector> _connector;
};

}  // namespace net
