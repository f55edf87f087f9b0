/*
 * Checks sockets from connecting to closing, on the standard network and on the one in memory.
 * Connection pairs a client with a listening server and adds one letter to events for each thing
 * the client is told: c for connected, d for data, f for failed. Comparing that string checks both
 * the order and the number of the calls.
 */
#include "runtime/devices/Socket.h"

#include <gtest/gtest.h>

#include "runtime/devices/Device.h"
#include "support/MemoryNetwork.h"
#include "support/Turns.h"

using namespace runtime;
using support::turnUntil;

namespace {

/// A client and the server's end of its connection, with what happened to the client.
struct Connection : Counted {
  explicit Connection(Network& network) : client(network.socket()), listener(network.listen(0)) {
    client->onConnected({this, &Connection::note, 'c'});
    client->onData({this, &Connection::note, 'd'});
    client->onFailed({this, &Connection::note, 'f'});
    listener->onConnection({this, &Connection::accept});
  }
  void note(char event) { events += event; }
  void accept(const Ref<Socket>& socket) { server = socket; }
  bool open() {
    client->connect("localhost", listener->port());
    // Waits for both ends, since either may be ready first. Before opening again, server must be
    // cleared, or the old one would satisfy the wait.
    return turnUntil([&] { return client->connected() && server; });
  }

  Ref<Socket> client, server;
  Ref<ServerSocket> listener;
  std::string events;
};

// The network that other tests use must behave like the real one.
class Sockets : public testing::TestWithParam<Ref<Network> (*)()> {
 protected:
  // The parameter is a function, so the network is asked for in each test. The reference it
  // returns ends with this statement, and the sockets must work on without it.
  Ref<Connection> connection = make<Connection>(*GetParam()());
  // Both references point into connection, which must therefore be declared before them.
  Socket& client = *connection->client;
  std::string& events = connection->events;
};

INSTANTIATE_TEST_SUITE_P(, Sockets, testing::Values(&Network::standard, [] {
                           return Ref<Network>(make<support::MemoryNetwork>());
                         }));

TEST_P(Sockets, BytesTravelBothWaysUntilThePeerCloses) {
  ASSERT_TRUE(connection->open());
  EXPECT_EQ(events, "c");
  Socket& server = *connection->server;
  std::string large(3'000'000, 'x'), received;  // more than the connection takes at once
  client.write(large);
  // Each read takes what has arrived so far, so the pieces are collected until the length is
  // right.
  ASSERT_TRUE(turnUntil([&] { return (received += server.read()).size() == large.size(); }));
  EXPECT_EQ(received, large);

  server.write("last words");
  server.close();
  ASSERT_TRUE(turnUntil([&] { return !client.connected(); }));
  EXPECT_EQ(events, "cd");
  // Bytes that came before the close can still be read after it, and a close by the peer is not
  // told as a failure.
  EXPECT_EQ(client.read(), "last words");
}

TEST_P(Sockets, ANewConnectionStartsWithoutTheOldOnesBytes) {
  ASSERT_TRUE(connection->open());
  connection->server->write("half a fra");
  // The bytes are left unread on purpose, so that they would show up in front of "whole" if
  // connecting did not drop them.
  ASSERT_TRUE(turnUntil([&] { return events == "cd"; }));
  connection->server = nullptr;
  ASSERT_TRUE(connection->open());
  connection->server->write("whole");
  ASSERT_TRUE(turnUntil([&] { return events == "cdcd"; }));
  EXPECT_EQ(client.read(), "whole");
}

TEST_P(Sockets, AnswersToTheLastWordsOpenANewConnection) {
  ASSERT_TRUE(connection->open());
  // Starts as true, so the test also fails if the handler is never called.
  bool connectedOnData = true;
  // When the last bytes and the close come together, the client must already count as closed here,
  // so that a handler can connect again at once.
  client.onData([&] { connectedOnData = client.connected(); });
  connection->server->write("bye");
  connection->server->close();
  ASSERT_TRUE(turnUntil([&] { return !client.connected(); }));
  EXPECT_FALSE(connectedOnData);
}

TEST_P(Sockets, FailureIsToldOnceAndNeverAfterClosing) {
  int port = connection->listener->port();
  // With the listener gone, nobody answers at this port and connecting fails.
  connection->listener = nullptr;
  client.connect("localhost", port);
  ASSERT_TRUE(turnUntil([&] { return events == "f"; }));
  client.connect("localhost", port);
  client.close();
  // Gives a failure 21 turns in which it could still be told. The result of the wait does not
  // matter.
  turnUntil([turns = 0]() mutable { return ++turns > 20; });
  EXPECT_EQ(events, "f");
}

TEST(TcpSocket, AnUnknownHostFails) {
  auto connection = make<Connection>(*Network::standard());
  // The ending .invalid is reserved and belongs to no real host.
  connection->client->connect("no-such-host.invalid", 80);
  EXPECT_TRUE(turnUntil([&] { return connection->events == "f"; }));
}

TEST(Network, ListsTheLoopbackInterface) {
  auto interfaces = Network::standard()->interfaces();
  ASSERT_TRUE(interfaces);
  auto loopback = std::ranges::find(*interfaces, true, &NetworkInterface::loopback);
  ASSERT_NE(loopback, interfaces->end());
  // An interface can have several addresses but must be listed once.
  EXPECT_EQ(std::ranges::count(*interfaces, loopback->name, &NetworkInterface::name), 1);
}

}  // namespace
