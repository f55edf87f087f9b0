#pragma once

#include "net/CmdProxy.h"
#include "net/SendPacket.h"
#include "runtime/devices/Socket.h"

namespace net {

/// Turns requests into frames, and cuts what arrives back into frames and their fields.
///
///     both      head mark, 16-bit length of the rest, 16-bit serial number, 8-bit flag, …
///     request   … check code, 16-bit command id, session id, payload
///     answer    … 16-bit command id, payload (a zlib stream where the flag says so)
class NetDataHub : public core::IDestroy {
 public:
  /// Receives command id, serial number (below 1 for a push) and fields of a frame.
  using DistributeCall = Callback<int, int, const Ref<List>&>;

  /// The serial number for the next request.
  int getSendSn();

  int sessionId() const { return _sessionId; }
  void setSessionId(int id) { _sessionId = id; }

  /// Writes nothing for a command that has no layout, or whose arguments exceed a frame.
  void send(runtime::Socket& socket, const SendPacket& sendPacket);
  /// Takes what has arrived, and calls once for every complete frame. True when it stopped early,
  /// to let the screen go on: it wants to be called again soon, also when nothing more arrives.
  bool update(runtime::Socket& socket, const DistributeCall& distributeCall);
  /// Before a new connection: keeps every whole frame of the old one, and forgets an incomplete
  /// one.
  void endStream(runtime::Socket& socket);

  void destroy() override { _received.clear(); }

  static constexpr int MIN_REQUEST_SN = 1;
  static constexpr int MAX_REQUEST_SN = 30000;
  static constexpr std::size_t HEAD_SIZE = 4;  ///< mark and length
  static constexpr std::string_view HEAD_MARK = "\xCA\xFE";

 private:
  bool receive(runtime::Socket& socket);
  std::optional<std::string_view> takeBody();
  bool reachHead();
  void readBody(std::string content, const DistributeCall& distributeCall);
  Ref<List> decode(int cmd, std::string payload) const;

  int _sendSn = MIN_REQUEST_SN;
  int _sessionId = 0;
  runtime::Bytes _received;
  PactEncoder _encoder;
  PactDecoder _decoder;
  CmdProxy _pacts;
};

}  // namespace net
