#pragma once

#include "net/Message.h"

namespace net {

/// One request, from the connector's queue to its answer or to being sent again.
class SendPacket : public runtime::Counted, public core::IDestroy {
 public:
  using TimeoutCall = Callback<const Ref<SendPacket>&>;

  SendPacket(int sn, int cmd, Ref<List> data, Value clientData, bool showLoading)
      : _sn(sn),
        _cmd(cmd),
        _data(std::move(data)),
        _clientData(std::move(clientData)),
        _showLoading(showLoading) {}

  int sn() const { return _sn; }
  int cmd() const { return _cmd; }
  const Ref<List>& data() const { return _data; }
  const Value& clientData() const { return _clientData; }
  bool showLoading() const { return _showLoading; }

  /// Calls once, unless the packet is destroyed before its time has passed.
  void wait(TimeoutCall timeoutCall);
  void destroy() override;

  static constexpr double TIMEOUT = 10000;  ///< in milliseconds

 private:
  void timeout() { std::exchange(_timeoutCall, nullptr)(this); }

  int _sn, _cmd;
  Ref<List> _data;
  Value _clientData;
  bool _showLoading;
  TimeoutCall _timeoutCall;
};

}  // namespace net
