#include "net/NetDataHub.h"

#include <limits>

#include "core/Console.h"
#include "net/Encrypt.h"
#include "net/commands/HeroCmd.h"
#include "runtime/devices/Device.h"
#include "runtime/formats/Compress.h"
#include "runtime/objects/Report.h"

namespace net {

using core::Console;
using runtime::Bytes;
using runtime::Socket;

namespace {

constexpr std::size_t MostBodyBytes = std::numeric_limits<std::uint16_t>::max();
constexpr std::size_t MostPayloadBytes = 512u << 10;  // inflated; no answer comes near
constexpr int RequestFlag = 2;
constexpr double LongestUpdate = 8;  // ms, a quarter of a frame

}  // namespace

int NetDataHub::getSendSn() {
  if (_sendSn > MAX_REQUEST_SN) _sendSn = MIN_REQUEST_SN;
  return _sendSn++;
}

void NetDataHub::send(Socket& socket, const SendPacket& sendPacket) {
  int cmd = sendPacket.cmd();
  const Pact* pact = _pacts.getSendPact(cmd);
  if (!pact) {
    runtime::reportMissing("row in net/commands", "command " + std::to_string(cmd));
    return Console::print("[指令号:", cmd, "] 未定义编码协议！");
  }
  const std::size_t given = sendPacket.data() ? sendPacket.data()->size() : 0;
  const bool asksForAll = cmd == HeroCmd::LIST_HEROS && given == 0;  // its list of ids is optional
  if (given != pact->size() && !asksForAll) {
    runtime::reportMissing("request values", "command " + std::to_string(cmd) + " takes " +
                                                 std::to_string(pact->size()) + ", not " +
                                                 std::to_string(given));
  }

  Bytes data;
  data.writeInt(_sessionId);
  _encoder.encode(data, sendPacket.data(), *pact);

  Bytes body;
  body.writeShort(sendPacket.sn());
  body.writeByte(RequestFlag);
  body.writeInt(Encrypt::sendAuthCode(cmd, data.content()));
  body.writeShort(cmd);
  body.writeBytes(data.content());
  if (body.length() > MostBodyBytes) return Console::print("request too long to be sent:", cmd);

  Bytes frame;
  frame.writeBytes(HEAD_MARK);
  frame.writeShort(static_cast<int>(body.length()));
  frame.writeBytes(body.content());
  socket.write(frame.content());
}

bool NetDataHub::update(Socket& socket, const DistributeCall& distributeCall) {
  const double end = runtime::processTime() + LongestUpdate;
  do {
    std::optional<std::string_view> body = takeBody();
    // Only now: until all is told, the socket keeps what comes, and whoever sends too much waits.
    if (!body && receive(socket)) body = takeBody();
    if (!body) return false;
    readBody(std::string(*body), distributeCall);  // which may destroy this; then nothing is left
  } while (runtime::processTime() < end);
  return true;
}

void NetDataHub::endStream(Socket& socket) {
  receive(socket);
  while (takeBody()) continue;
  _received.setContent(_received.content().substr(0, _received.position()));
}

/// False when nothing new has come.
bool NetDataHub::receive(Socket& socket) {
  const std::string arrived = socket.read();
  _received.dropRead();
  _received.writeBytes(arrived);
  if (_received.content().starts_with("<?xml")) {
    Console::print("server安全域检测策略字符串：", _received.content());
    _received.clear();
  }
  return !arrived.empty();
}

/// The next frame without its head, to be used before anything else arrives; nothing before the
/// whole of it is there.
std::optional<std::string_view> NetDataHub::takeBody() {
  if (!reachHead()) return std::nullopt;
  std::size_t head = _received.position();
  _received.setPosition(head + HEAD_MARK.size());
  std::size_t length = _received.readUnsignedShort();
  if (_received.bytesAvailable() < length) {
    Console::print("包的长度不够！", _received.bytesAvailable(), "读取到的长度：", length);
    _received.setPosition(head);
    return std::nullopt;
  }
  return _received.readBytes(length);
}

/// Goes to the next head mark, past whatever stands in its place; false when no head is there.
bool NetDataHub::reachHead() {
  if (_received.bytesAvailable() < HEAD_SIZE) return false;
  std::size_t head = _received.content().find(HEAD_MARK, _received.position());
  if (head != _received.position()) {
    Console::print("读取不到数据头!");
    // The last byte may be the first half of a mark.
    _received.setPosition(head == std::string::npos ? _received.length() - 1 : head);
  }
  return _received.bytesAvailable() >= HEAD_SIZE;
}

void NetDataHub::readBody(std::string content, const DistributeCall& distributeCall) {
  Bytes body(std::move(content));
  int sn = body.readShort();
  bool compressed = body.readByte() >> 4 >= 1;
  int cmd = body.readShort();
  if (body.ranShort()) return Console::print("a frame without a command is skipped");
  std::string payload(body.readBytes(body.bytesAvailable()));
  if (compressed && !payload.empty()) {
    std::optional<std::string> inflated = runtime::inflated(payload, MostPayloadBytes);
    if (!inflated) return Console::print("a damaged frame is skipped:", cmd);
    payload = std::move(*inflated);
  }
  distributeCall(cmd, sn, payload.empty() ? nullptr : decode(cmd, std::move(payload)));
}

Ref<List> NetDataHub::decode(int cmd, std::string payload) const {
  if (const Pact* pact = _pacts.getReceivePact(cmd)) {
    Bytes bytes(std::move(payload));
    return _decoder.decode(bytes, *pact);
  }
  Console::print("[指令号:", cmd, "] 未定义解码协议！");
  return nullptr;
}

}  // namespace net
