/*
 * Keeps track of requests from just before they are written until an answer or a timeout, and
 * paces the attempts to connect. A tracked packet sits in _waiting under its serial number; its
 * timer moves it to _timeouts, where a late answer or a resend can still pick it up.
 * respondRequest() looks in both places and compares the number with _newestAnswered and _repeated
 * to tell late or repeated answers. The loading indicator is shared by requests and connecting, so
 * it goes only when neither is pending.
 */
#include "net/NetResponder.h"

#include "core/Console.h"
#include "core/time/SimpleTimer.h"
#include "net/Links.h"
#include "net/NetDataHub.h"
#include "net/NetworkMgr.h"

namespace net {

using core::Managers;

void NetResponder::startConnect(double delay) {
  if (_connecting || !_connector) return;
  // Set before the delay begins, so that further calls during the wait change nothing and cannot
  // shorten it.
  _connecting = true;
  if (delay <= 0) return connect();
  links().showNetLoading("等待客户端发起连接。。。", true);
  Managers::timers().add({this, &NetResponder::connect}, delay, 1);
}

void NetResponder::connect() {
  links().showNetLoading("正在连接服务器。。。", false);
  if (_connector) _connector->connect();
}

void NetResponder::stopConnect() {
  if (!_connecting) return;
  Managers::timers().remove({this, &NetResponder::connect});
  _connecting = false;
  hideLoading();
}

void NetResponder::waitRespond(const Ref<SendPacket>& sendPkt) {
  // Without the indicator a request is not kept here: it gets no timer, and its answer finds no
  // client data.
  if (!sendPkt->showLoading()) {
    return core::Console::print("不用等待响应的CMD：", sendPkt->cmd());
  }
  // A packet pushed out by the same number is destroyed, which stops its timer; otherwise that
  // timer would later remove the new packet from _waiting.
  if (Ref<SendPacket> replaced = _waiting.put(sendPkt->sn(), sendPkt)) replaced->destroy();
  sendPkt->wait({this, &NetResponder::timeout});
  links().showNetLoading("等待服务器响应。。。", false);
}

void NetResponder::timeout(const Ref<SendPacket>& sendPkt) {
  // Must come before hideLoading(), which looks at whether _waiting is empty.
  _waiting.remove(sendPkt->sn());
  _timeouts.push_back(sendPkt);
  hideLoading();
  // Holds the connector through the calls below, even if a listener has destroy() clear
  // _connector.
  Ref<IConnector> connector = _connector;
  if (!connector) return;
  if (Managers::netwroks().isOpenNet()) {
    Value request = runtime::list(sendPkt->cmd(), sendPkt->sn(), sendPkt->data());
    connector->dispatch(make<SocketEvent>(SocketEvent::REQUEST_TIMEOUT, request));
  } else {
    connector->disconnect();
    alertOffline({this, &NetResponder::resendTimeouts});
  }
}

Value NetResponder::respondRequest(int cmd, int sn) {
  Ref<SendPacket> answered = _waiting.remove(sn);
  if (!answered) answered = takeTimeout(sn);
  Value clientData;
  if (answered) {
    clientData = answered->clientData();
    answered->destroy();
  }
  // Both are judged before the next two lines record this number, or a first answer would count as
  // its own repetition.
  const bool isOutdated = mayBeOutdated(sn), wasSentAgain = _repeated.contains(sn);
  if (answered) _repeated.insert(sn);
  if (answered && !isOutdated) _newestAnswered = sn;
  if (isOutdated || wasSentAgain) links().answerOutdated(cmd, wasSentAgain);
  hideLoading();
  return clientData;
}

// With 50 as the newest, 48 is 2 behind and outdated, and so is a second 50; 51 is newer. After
// 29990, number 1 is 29989 behind, which is beyond Recent and so counts as new. A push, numbered
// below 1, is not outdated.
bool NetResponder::mayBeOutdated(int sn) const {
  constexpr int Recent = 1000;  // the numbers begin anew one day
  const int behind = _newestAnswered - sn;
  return sn >= NetDataHub::MIN_REQUEST_SN && behind >= 0 && behind < Recent;
}

Ref<SendPacket> NetResponder::takeTimeout(int sn) {
  const auto found = std::ranges::find(_timeouts, sn, &SendPacket::sn);
  if (found == _timeouts.end()) return nullptr;
  Ref<SendPacket> late = *found;
  _timeouts.erase(found);
  return late;
}

void NetResponder::resendTimeouts() {
  // The list is emptied first, so packets that time out while this loop sends are kept for the
  // next round. Each old number is passed on, so an answer to either sending matches.
  for (const Ref<SendPacket>& sendPkt : std::exchange(_timeouts, {})) {
    if (!_connector) return;
    _repeated.insert(sendPkt->sn());
    _connector->send(sendPkt->cmd(), sendPkt->data(), sendPkt->clientData(), sendPkt->showLoading(),
                     sendPkt->sn());
  }
}

void NetResponder::hideLoading() {
  if (_waiting.isEmpty() && !_connecting) links().removeNetLoading();
}

void NetResponder::alertOffline(Callback<> sure) {
  links().alert("当前网络不可用，请检查您的网络设置！", std::move(sure));
}

void NetResponder::destroy() {
  // A delayed connect() would otherwise still show the indicator, although no connector is left to
  // call.
  Managers::timers().remove({this, &NetResponder::connect});
  _connecting = false;
  _connector = nullptr;
  for (const Ref<SendPacket>& sendPkt : _waiting.values()) sendPkt->destroy();
  _waiting.clear();
  _timeouts.clear();
  _repeated.clear();
  links().removeNetLoading();
}

}  // namespace net
