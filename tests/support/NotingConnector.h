#pragma once

#include "net/IConnector.h"

namespace support {

/// Notes what is sent, as "command first argument", and hands over answers that the test makes.
struct NotingConnector : net::IConnector {
  void setCloseState(bool state) override { closed = state; }
  void setSilentState(bool) override {}
  void connect() override {}
  void disconnect() override {}
  void send(int cmd, net::Ref<net::List> data, net::Value client, bool showLoading, int) override {
    sent.push_back(std::to_string(cmd) + (data && data->size() ? " " + data->at(0).text() : "") +
                   (showLoading ? " waits" : ""));
    lastData = data;
    lastClientData = client;
  }
  void setReceive(Receive callback) override { receive = callback; }
  void updateSessionId(int id) override { sessionId = id; }
  void connectAfterBroken() override {}
  void resendTimeouts() override {}
  void destroy() override {}

  /// An answer with these fields.
  void answer(int cmd, const net::Ref<net::List>& fields, const net::Value& clientData = {}) {
    receive(cmd, net::Message(net::MessageType::RECIEVE, fields, clientData));
  }

  std::vector<std::string> sent;
  net::Ref<net::List> lastData;
  net::Value lastClientData;
  bool closed = false;
  int sessionId = 0;
  Receive receive;
};

}  // namespace support
