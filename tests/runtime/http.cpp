/*
 * Runs the HTTP client against a small server in the same process, over loopback connections.
 * Http::start issues a request and stores what the two callbacks tell, and fetch adds the wait for
 * the final answer. The server uses up its prepared answers in order, so a test fills them before
 * it starts a request. Tests of slow answers write further bytes through the server's open
 * connection while they move the time on.
 */
#include "runtime/devices/Http.h"

#include <gmock/gmock.h>
#include <gtest/gtest.h>

#include "runtime/devices/Device.h"
#include "runtime/devices/Socket.h"
#include "support/Steps.h"
#include "support/Turns.h"

using namespace runtime;
using support::turnUntil;

namespace {

/// Gives every connection the next of its answers, then closes it; an answer that ends in "..."
/// leaves it open.
struct Server : Counted {
  Server() { listener->onConnection({this, &Server::accept}); }
  void accept(const Ref<Socket>& socket) {
    connections.push_back(socket);
    requests.emplace_back();
    // The index is bound to the callback, so receive finds both the socket and its collected
    // request. It stays valid when the vectors grow, which a reference to an element would not.
    socket->onData({this, &Server::receive, connections.size() - 1});
  }
  void receive(std::size_t index) {
    // A request may arrive in pieces, so each is appended and the whole is searched again for the
    // blank line that ends the headers.
    std::string& request = requests[index] += connections[index]->read();
    std::size_t head = request.find("\r\n\r\n");
    if (head == std::string::npos || answers.empty()) return;
    // The first bytes after the headers count as the body, so a POST in these tests needs a body
    // that is not empty.
    if (request.starts_with("POST") && request.size() == head + 4) return;  // the body is to come
    std::string answer = answers.front();
    answers.erase(answers.begin());
    connections[index]->write(answer);
    if (!answer.ends_with("...")) connections[index]->close();
  }
  std::string url(const std::string& path) const {
    return "http://127.0.0.1:" + std::to_string(listener->port()) + path;
  }

  // Port 0 lets the system choose a free port, which url() then asks for.
  Ref<ServerSocket> listener = Network::standard()->listen(0);
  std::vector<Ref<Socket>> connections;
  std::vector<std::string> requests;
  std::vector<std::string> answers;
};

std::string ok(const std::string& content) {
  return "HTTP/1.1 200 OK\r\nContent-Length: " + std::to_string(content.size()) + "\r\n\r\n" +
         content;
}
std::string redirect(const std::string& url) {
  return "HTTP/1.1 302 Found\r\nContent-Length: 0\r\nLocation: " + url + "\r\n\r\n";
}

struct Http : testing::Test {
  Ref<HttpTransfer> start(const HttpRequest& request) {
    // Cleared first, so that what an earlier transfer told cannot end the wait for this one.
    answer.reset();
    progress = {};
    return client->start(
        request, [this](HttpAnswer& got) { answer = got; },
        [this](double loaded, double total) { progress = {loaded, total}; });
  }
  HttpAnswer fetch(const HttpRequest& request) {
    // The returned transfer is dropped here, and its answer must come nevertheless.
    start(request);
    EXPECT_FALSE(answer) << "told before the call returned";
    EXPECT_TRUE(turnUntil([&] { return answer.has_value(); }));
    // If the wait ends without an answer, the test gets an error to compare instead of an empty
    // optional.
    return answer.value_or(HttpAnswer{"", "never ended"});
  }

  Ref<HttpClient> client = HttpClient::standard();
  Ref<Server> server = make<Server>();
  std::optional<HttpAnswer> answer;
  std::pair<double, double> progress;
};

TEST_F(Http, GetsBinaryContentWithProgress) {
  // The length is given because the content holds a zero byte, at which a plain literal would end.
  std::string content("a\0b\xff", 4);
  server->answers = {ok(content)};
  HttpAnswer answer = fetch({server->url("/pack?v=1"), "GET", "id=7"});
  EXPECT_EQ(answer.error, "");
  EXPECT_EQ(answer.content, content);
  EXPECT_EQ(progress, std::pair(4., 4.));
  // The address already has a query, so the form is joined to it with "&" instead of "?".
  EXPECT_TRUE(server->requests[0].starts_with("GET /pack?v=1&id=7 HTTP/1.1\r\n"));
}

TEST_F(Http, PostsAForm) {
  server->answers = {ok("1")};
  const std::string form = formText({{"session", "a&b=c 武"}, {"version", 1002003}});
  EXPECT_EQ(fetch({server->url("/login"), "POST", form}).content, "1");
  // Separators within a value are escaped, a space becomes %20, and the Chinese character becomes
  // its three UTF-8 bytes.
  EXPECT_THAT(server->requests[0],
              testing::AllOf(testing::StartsWith("POST /login HTTP/1.1\r\n"),
                             testing::HasSubstr("application/x-www-form-urlencoded"),
                             testing::EndsWith("session=a%26b%3Dc%20%E6%AD%A6&version=1002003")));
}

TEST_F(Http, FollowsRedirectsOnTheWebOnly) {
  server->answers = {redirect("/new"), ok("moved")};
  EXPECT_EQ(fetch({server->url("/old")}).content, "moved");
  server->answers = {redirect("file:///etc/hostname")};
  EXPECT_FALSE(fetch({server->url("/old")}).ok());
}

TEST_F(Http, EveryKindOfFailureEndsWithAnErrorAndNoContent) {
  // The second answer promises 10 bytes but the connection closes after 4, so the part that did
  // arrive must not be handed out as content.
  const std::pair<const char*, std::string> cases[] = {
      {"refused status", "HTTP/1.1 404 Not Found\r\nContent-Length: 4\r\n\r\ngone"},
      {"cut short", "HTTP/1.1 200 OK\r\nContent-Length: 10\r\n\r\nhalf"},
      {"endless headers", "HTTP/1.1 200 OK\r\n" + std::string(100'000, 'x') + ": y\r\n\r\n"},
      {"no http", "220 mail.example.org ESMTP\r\n"},
  };
  for (const auto& [what, served] : cases) {
    server->answers = {served};
    HttpAnswer answer = fetch({server->url("/")});
    EXPECT_FALSE(answer.ok()) << what;
    EXPECT_EQ(answer.content, "") << what;
  }
  EXPECT_FALSE(fetch({"file:///etc/hostname"}).ok());
  EXPECT_FALSE(fetch({"no address"}).ok());
}

TEST_F(Http, AnAnswerThatTakesTooLongIsGivenUp) {
  // The number of simulated seconds after which the loop below stops waiting. Even at 3000 bytes a
  // second only 300,003 of the announced 900,000 bytes have arrived by then, so no case ends by
  // being complete.
  constexpr int Never = 100;
  struct Case {
    HttpRequest::Answer answer;
    std::size_t bytesASecond;
    int givenUpAfter;
  };
  // A Short answer is given up after 30 seconds however steadily it flows. A Download is given up
  // then only if it stalls or trickles, as at 50 bytes a second.
  const Case cases[] = {
      {HttpRequest::Short, 0, 30},          {HttpRequest::Short, 3000, 30},
      {HttpRequest::Download, 0, 30},       {HttpRequest::Download, 50, 30},
      {HttpRequest::Download, 3000, Never},
  };
  for (const Case& each : cases) {
    support::Steps steps;
    // The closing "..." keeps the connection open and is also the first 3 bytes of the content,
    // which the next wait looks for.
    server->answers = {"HTTP/1.1 200 OK\r\nContent-Length: 900000\r\n\r\n..."};
    Ref<HttpTransfer> transfer = start({server->url("/"), "GET", "", each.answer});
    ASSERT_TRUE(turnUntil([&] { return progress.first == 3; }));
    int second = 0;
    for (double sent = 3; second < Never && !answer; ++second) {
      server->connections.back()->write(std::string(each.bytesASecond, 'x'));
      sent += double(each.bytesASecond);
      // The bytes must have reached the client before the time moves on, or they would count for a
      // later second.
      ASSERT_TRUE(turnUntil([&] { return progress.first == sent; }));
      steps.run(1000, 1000);
    }
    EXPECT_NEAR(second, each.givenUpAfter, 1) << each.answer << " " << each.bytesASecond;
    EXPECT_FALSE(answer && answer->ok());
    // The fast download is still running here and would otherwise go on telling its progress into
    // the next case.
    transfer->stop();
  }

  // The transfers given up above must not keep the client from serving another.
  server->answers = {ok("next")};
  EXPECT_EQ(fetch({server->url("/")}).content, "next");
}

TEST_F(Http, AnAnswerThatGrowsTooLargeIsGivenUp) {
  // Exactly 1,048,576 bytes still fit a Short answer and one more does not, while a Download takes
  // that one as well.
  const std::string most(1u << 20, 'x');
  for (auto [answer, rest, fits] : {std::tuple(HttpRequest::Short, "", true),
                                    {HttpRequest::Short, "x", false},
                                    {HttpRequest::Download, "x", true}}) {
    server->answers = {ok(most + rest)};
    EXPECT_EQ(fetch({server->url("/"), "GET", "", answer}).ok(), fits) << answer << rest;
  }
}

TEST_F(Http, AStoppedTransferTellsNothingMore) {
  server->answers = {"HTTP/1.1 200 OK\r\nContent-Length: 50\r\n\r\n..."};
  Ref<HttpTransfer> transfer = start({server->url("/")});
  ASSERT_TRUE(turnUntil([&] { return progress.first == 3; }));
  transfer->stop();
  // Stopping must also close the connection, which shows at the server's end.
  ASSERT_TRUE(turnUntil([&] { return !server->connections[0]->connected(); }));
  EXPECT_FALSE(answer);
}

}  // namespace
