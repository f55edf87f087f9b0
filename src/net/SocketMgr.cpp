#include "net/SocketMgr.h"

#include "core/Console.h"
#include "runtime/objects/Numbers.h"
#include "runtime/objects/Report.h"

namespace net {

void SocketMgr::setConnector(Ref<IConnector> connector) {
  _connector = std::move(connector);
  _connector->setReceive({this, &SocketMgr::receive});
}

void SocketMgr::send(int cmd, Ref<List> data, Value clientData, bool showLoading) {
  if (_connector) _connector->send(cmd, std::move(data), std::move(clientData), showLoading);
}

void SocketMgr::updateSessionId(double id) {
  if (_connector) _connector->updateSessionId(runtime::toInt32(id));
}

void SocketMgr::connectAfterBroken() {
  if (_connector) _connector->connectAfterBroken();
}

void SocketMgr::resendTimeouts() {
  if (_connector) _connector->resendTimeouts();
}

void SocketMgr::setSilentState(bool state) {
  if (_connector) _connector->setSilentState(state);
}

void SocketMgr::setCloseState(bool state) {
  if (_connector) _connector->setCloseState(state);
}

void SocketMgr::registHandle(core::LibInternal, int cmd, Handle handle) {
  _handles.put(cmd, std::move(handle));
}

void SocketMgr::cleanup() {
  _handles.clear();
  if (Ref<IConnector> connector = std::exchange(_connector, nullptr)) connector->destroy();
}

void SocketMgr::receive(int cmd, const Message& msg) {
  Handle handle = _handles.getValue(cmd);
  if (!handle) return core::Console::print("未注册的指令回调：", cmd);
  runtime::guard([&] { handle(msg); });
}

}  // namespace net

net::SocketMgr& core::Managers::sockets() {
  return getInstance<net::SocketMgr>();
}
