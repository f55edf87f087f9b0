/*
 * Queues requests, writes them while the socket is connected, and passes arriving frames to the
 * receiver. A send on a closed socket starts a connection, and connected() then empties the queue.
 * After a failure the attempts repeat with growing delays until the limit, where _brokenLink stops
 * sends from starting new ones. NetResponder holds the connecting state, so each attempt has to be
 * ended there before the next can begin.
 */
#include "net/ShortlinkSocket.h"

#include <cmath>

#include "core/Console.h"
#include "net/NetworkMgr.h"
#include "runtime/devices/Device.h"
#include "runtime/devices/Loop.h"

namespace net {

using core::Console;
using core::Managers;
using runtime::Loop;

namespace {

constexpr double ReconnectInterval = 1000;  // ms, doubled before every attempt

}  // namespace

ShortlinkSocket::ShortlinkSocket(std::string serverHost, int serverPort, int maxReconnect)
    : _serverHost(std::move(serverHost)),
      _serverPort(serverPort),
      _maxReconnect(maxReconnect),
      _responder(make<NetResponder>(this)),
      _socket(runtime::device<runtime::Network>()->socket()) {
  _socket->onConnected({this, &ShortlinkSocket::connected});
  _socket->onData({this, &ShortlinkSocket::update});
  _socket->onFailed({this, &ShortlinkSocket::failed});
}

void ShortlinkSocket::connect() {
  Console::print("连接服务器 ", _serverHost, ":", _serverPort);
  _netDataHub.endStream(*_socket);
  _socket->connect(_serverHost, _serverPort);
}

void ShortlinkSocket::disconnect() {
  if (_socket->connected()) _socket->close();
}

void ShortlinkSocket::send(int cmd, Ref<List> data, Value clientData, bool showLoading, int sn) {
  // In these states a request is dropped, not queued for later.
  if (_silentState || _closeState) return;
  // Zero asks for a new number, which must lose any mark left from its earlier use. A resend
  // brings its old number and keeps the mark.
  if (sn == 0) _responder->forget(sn = _netDataHub.getSendSn());
  _sendQueue.push_back(
      make<SendPacket>(sn, cmd, std::move(data), std::move(clientData), showLoading));
  sendQueue();
}

void ShortlinkSocket::sendQueue() {
  while (!_sendQueue.empty() && !_silentState && !_closeState) {
    if (!_socket->connected()) {
      // The request stays queued either way. If an attempt is already under way or waiting for its
      // delay, this call changes nothing.
      if (!_brokenLink) _responder->startConnect();
      return;
    }
    Ref<SendPacket> sendPkt = _sendQueue.front();
    // Taken off before anything is called, so that a nested sendQueue() cannot write the same
    // packet twice.
    _sendQueue.pop_front();
    _responder->waitRespond(sendPkt);
    _netDataHub.send(*_socket, *sendPkt);
  }
}

void ShortlinkSocket::connected() {
  _responder->stopConnect();
  _brokenLink = false;
  _reconnectCount = 0;
  sendQueue();
}

void ShortlinkSocket::failed() {
  // Has to come before reconnect(), as startConnect() returns at once while an attempt counts as
  // running.
  _responder->stopConnect();
  disconnect();
  if (Managers::netwroks().isOpenNet()) {
    reconnect();
  } else {
    NetResponder::alertOffline({this, &ShortlinkSocket::connectAfterBroken});
  }
}

void ShortlinkSocket::reconnect() {
  if (_reconnectCount < _maxReconnect) {
    // Counted first, so the delays are 1000 * 2 = 2000 ms, then 4000, then 8000.
    ++_reconnectCount;
    return _responder->startConnect(std::ldexp(ReconnectInterval, _reconnectCount));
  }
  Console::print(this, "，server [", _serverHost, ":", _serverPort, "] brokenlink...");
  _brokenLink = true;
  dispatch(make<SocketEvent>(SocketEvent::BROKEN_LINK));
}

void ShortlinkSocket::connectAfterBroken() {
  _brokenLink = false;
  // The count starts from zero again, which gives the player a full new series of attempts.
  _reconnectCount = 0;
  // A request sent meanwhile may have connected already; answers are on their way.
  if (!_socket->connected()) _responder->startConnect();
}

void ShortlinkSocket::update() {
  const Callback<> again{this, &ShortlinkSocket::update};
  Loop& loop = Loop::instance();
  // While frames are left over, this method keeps itself in the loop; once the hub is done it
  // takes itself out, and the next data from the socket calls it again.
  if (!_netDataHub.update(*_socket, {this, &ShortlinkSocket::distribute}))
    return loop.remove(again);
  loop.add(again);
  loop.hurry();
}

void ShortlinkSocket::distribute(int cmd, int sn, const Ref<List>& data) {
  int type = sn < NetDataHub::MIN_REQUEST_SN ? MessageType::PUSH : MessageType::RECIEVE;
  // The responder is finished before the receiver runs, so a handler that sends at once finds the
  // answered request already gone. A push, say number 0, goes the same way.
  _receive(cmd, Message(type, data, _responder->respondRequest(cmd, sn)));
}

void ShortlinkSocket::destroy() {
  // Set first, so that nothing called during the teardown can queue or write a request.
  _silentState = _closeState = true;
  // Unhooked before the close, so that closing cannot lead to failed() and a new attempt.
  _socket->onConnected(nullptr);
  _socket->onData(nullptr);
  _socket->onFailed(nullptr);
  _socket->close();
  _socket->read();  // nobody hears what is left
  _sendQueue.clear();
  _netDataHub.destroy();
  _responder->destroy();
  _receive = nullptr;
}

}  // namespace net
