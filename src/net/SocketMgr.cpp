/*
 * Passes outgoing commands to the installed connector and routes each incoming message, by its
 * command number, to the handler registered for it. setConnector() joins the two directions by
 * giving the connector receive() as its callback. Until then, and again after cleanup(), the
 * forwarding methods quietly do nothing, so a state set that early is not kept for a later
 * connector.
 */
#include "net/SocketMgr.h"

#include <cstdlib>

#include "core/Console.h"
#include "net/Cmd.h"
#include "runtime/objects/Numbers.h"
#include "runtime/objects/Report.h"

namespace net {

namespace {

/// What the server may tell though the client has no use for it.
bool isOfNoUse(int cmd) {
  constexpr int Commands[]{BagCmd::PUSH_GOODS_CHANGE,
                           SystemCmd::DYNAMIC_CMD,
                           EquipCmd::VIEW_EQUIP,
                           EquipCmd::LIST_HERO_EQUIPS,
                           TreasureCmd::VIEW_TREASURE,
                           TreasureCmd::LIST_HERO_TREASURE,
                           DongfuCmd::REFUSE_RESCUES_PLAYER,
                           ActivityCmd::LOAD_CUSTOM_ACTIVITY,
                           ActivityCmd::ACTIVITY_COMMON_SWOP,
                           TowerCmd::SHOW_LINEUP};
  constexpr int BattlesForMountains = 24;  // their hundred
  // Pushes have negative numbers, so the sign is dropped before the division: -2405 becomes 2405,
  // and 2405 / 100 is 24.
  return std::abs(cmd) / 100 == BattlesForMountains || std::ranges::count(Commands, cmd);
}

}  // namespace

// The connector must not be null, since it is used at once.
void SocketMgr::setConnector(Ref<IConnector> connector) {
  _connector = std::move(connector);
  _connector->setReceive({this, &SocketMgr::receive});
}

void SocketMgr::send(int cmd, Ref<List> data, Value clientData, bool showLoading) {
  if (_connector) _connector->send(cmd, std::move(data), std::move(clientData), showLoading);
}

// An id of 4294967301, which is 2^32 + 5, goes out as 5.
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
  // The member is emptied before destroy() runs, so a call back into this object during teardown
  // finds no connector.
  if (Ref<IConnector> connector = std::exchange(_connector, nullptr)) connector->destroy();
}

void SocketMgr::receive(int cmd, const Message& msg) {
  Handle handle = _handles.getValue(cmd);
  if (!handle) {
    core::Console::print("未注册的指令回调：", cmd);
    // Every command without a handler is printed, but those the client has no use for are not
    // reported.
    if (!isOfNoUse(cmd)) runtime::reportMissing("handler", "command " + std::to_string(cmd));
    return;
  }
  runtime::guard([&] { handle(msg); });
}

}  // namespace net

net::SocketMgr& core::Managers::sockets() {
  return getInstance<net::SocketMgr>();
}
