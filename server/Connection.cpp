/*
 * Turns the bytes of one client's socket into packets and packets into frames. Incoming data
 * gathers in `_received` until a frame is whole; it is then checked and handed to the receiver,
 * and anything malformed ends the connection. Outgoing frames pass through `_held`, which lets one
 * be sent in two pieces without the bytes of a later frame getting between them.
 */
#include "server/Connection.h"

#include "net/Encrypt.h"
#include "net/NetDataHub.h"
#include "runtime/devices/Loop.h"
#include "runtime/formats/Compress.h"
#include "runtime/objects/Report.h"

namespace server {

using net::NetDataHub;
using runtime::Bytes;

namespace {

constexpr std::size_t CompressedFrom = 1024;  // bytes of payload
constexpr int CompressedFlag = 16;
// The length of a body travels as 16 bits.
constexpr std::size_t MostBodyBytes = 65535;
constexpr double CutTime = 100;  // ms between the two pieces of a frame

}  // namespace

Connection::Connection(Ref<runtime::Socket> socket, Receive receive)
    : _socket(std::move(socket)), _receive(std::move(receive)) {
  _socket->onData({this, &Connection::take});
}

void Connection::take() {
  _received.writeBytes(_socket->read());
  while (_received.bytesAvailable() >= NetDataHub::HEAD_SIZE) {
    std::size_t start = _received.position();
    if (_received.readBytes(NetDataHub::HEAD_MARK.size()) != NetDataHub::HEAD_MARK) {
      return refuse("no head mark where a frame begins");
    }
    std::size_t length = _received.readUnsignedShort();
    if (_received.bytesAvailable() < length) {
      // The rest of the frame has yet to arrive, so the next call starts at its head mark again.
      _received.setPosition(start);
      break;
    }
    // If takeFrame refuses the frame, `_received` is emptied, which also ends this loop.
    takeFrame(Bytes(std::string(_received.readBytes(length))));
  }
  _received.dropRead();
}

void Connection::takeFrame(Bytes frame) {
  Packet packet;
  packet.sn = frame.readShort();
  frame.readByte();
  int code = frame.readInt();
  packet.cmd = frame.readShort();
  // The check code covers what follows the command, the session included, so this is taken before
  // the session is read.
  std::string_view checked = std::string_view(frame.content()).substr(frame.position());
  bool right = code == net::Encrypt::sendAuthCode(packet.cmd, checked);
  packet.session = _session = frame.readUnsignedInt();
  packet.payload = frame.readBytes(frame.bytesAvailable());
  // Reads past the end are found here together, before the packet reaches the receiver.
  if (frame.ranShort() || !right) return refuse("a frame that is short or has a wrong check code");
  _receive(*this, packet);
}

void Connection::refuse(const std::string& reason) {
  runtime::reportError("the server has received " + reason);
  _received.clear();
  close();
}

void Connection::send(const Packet& packet, bool cut) {
  bool compressed = packet.payload.size() >= CompressedFrom;
  Bytes body;
  body.writeShort(packet.sn);
  body.writeByte(compressed ? CompressedFlag : 0);
  body.writeShort(packet.cmd);
  body.writeBytes(compressed ? runtime::deflated(packet.payload) : packet.payload);
  // Measured after compression, so a longer payload may still fit. A frame given up here does not
  // count as sent.
  if (body.length() > MostBodyBytes) {
    return runtime::reportError("too long for a frame: " + std::to_string(packet.cmd));
  }
  Bytes head;
  head.writeBytes(NetDataHub::HEAD_MARK);
  head.writeShort(static_cast<int>(body.length()));

  ++_sent;
  // Joins whatever is left of a cut frame, so that its second half goes out ahead of this one.
  _held += head.content() + body.content();
  if (!cut) return sendHeld();
  // Holds back half of the body, rounded down: of 101 bytes, the last 50 wait.
  std::size_t now = _held.size() - body.length() / 2;
  _socket->write(_held.substr(0, now));
  _held.erase(0, now);
  // A later send may write the rest sooner; the timer then finds `_held` empty.
  runtime::Loop::instance().after(CutTime, {this, &Connection::sendHeld});
}

void Connection::sendHeld() {
  _socket->write(std::exchange(_held, {}));
}

}  // namespace server
