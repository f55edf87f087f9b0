#include <gtest/gtest.h>
#include <nlohmann/json.hpp>

#include "net/HttpMgr.h"
#include "runtime/formats/Md5.h"
#include "server/HttpServer.h"
#include "support/Folders.h"
#include "support/ManagedTest.h"
#include "support/StandIn.h"
#include "support/Turns.h"

namespace server {
namespace {

using nlohmann::json;
using runtime::make;

/// The web services behind a real connection, asked by the client's own web requests.
struct Services : testing::Test {
  runtime::HttpAnswer fetch(const std::string& path, const std::string& body = "") {
    std::optional<runtime::HttpAnswer> answer;
    std::string url = "http://127.0.0.1:" + std::to_string(pages->port()) + path;
    constexpr auto Any = runtime::HttpRequest::Download;
    auto transfer = client->start({url, body.empty() ? "GET" : "POST", body, Any},
                                  [&](runtime::HttpAnswer& got) { answer = got; });
    EXPECT_TRUE(support::turnUntil([&] { return answer.has_value(); })) << path;
    // Without an answer the wait has already failed the test, and the caller still gets a value to
    // go on with.
    return answer.value_or(runtime::HttpAnswer{"", "never ended"});
  }
  json login(const std::string& body) {
    return json::parse(fetch("/ovlak/zk/android/loginVerify", body).content);
  }

  // The order of these fields matters: `web` takes its folder from `folders`, and `pages` hands
  // its requests to `web`. Destruction runs the other way, so the server goes before what it uses.
  support::Folders folders;
  const Ref<Web> web = make<Web>(7001, (folders.path / "application").string());
  const Ref<HttpServer> pages = make<HttpServer>(
      runtime::Network::standard()->listen(0),
      [this](const runtime::HttpRequest& request) { return web->answer(request); });
  const Ref<runtime::HttpClient> client = runtime::HttpClient::standard();
};

TEST_F(Services, VerifyALogin) {
  EXPECT_EQ(login("version=1000000")["error_code"], 2);
  EXPECT_EQ(login("sid=&version=1000000")["error_code"], 1);
  json answer = login("sid=one&version=1000000");
  EXPECT_EQ(answer["error_code"], 0);
  ASSERT_EQ(answer["serv_mes"].size(), 2u);
  EXPECT_EQ(answer["serv_mes"][0]["uid"], answer["data"]["defaultsid"]);
  EXPECT_EQ(answer["serv_mes"][0]["port"], "7001");
  // The name holds characters with a meaning of their own in a form. Left undecoded or unescaped,
  // the & would end the value at "a+b" and the + could turn into a blank.
  const auto typed = runtime::formText({{"sid", "a+b&c 武%"}, {"version", 1}});
  for (const char* name : {"uid", "acc"}) EXPECT_EQ(login(typed)["data"][name], "a+b&c 武%");
}

TEST_F(Services, RememberTheChosenServer) {
  std::string account = login("sid=s&version=1")["data"]["uid"];
  std::string report = "/ovlak/api/client_api/defaultSid.php?acc=" + account + "&sid=2&opname=4";
  fetch(report + "&sign=" + runtime::md5("unsigned"));
  EXPECT_EQ(login("sid=s&version=1")["data"]["defaultsid"], "1");
  // The signature covers account, `sid` and `opname` in a row, here the account followed by "2"
  // and "4". The report before it, signed otherwise, had to leave the default at "1".
  fetch(report + "&sign=" + runtime::md5(account + "24"));
  EXPECT_EQ(login("sid=s&version=1")["data"]["defaultsid"], "2");
}

TEST_F(Services, DemandAnUpdateOfOldBuilds) {
  std::string check = "/ovlak/api/client_api/gameUpdateVerify.php?os=android&opId=4&app_build=";
  EXPECT_EQ(json::parse(fetch(check + "1000000").content)["error_code"], 0);
  web->leastBuild = 1000001;
  json demanded = json::parse(fetch(check + "1000000").content);
  EXPECT_EQ(demanded["error_code"], 3);
  EXPECT_TRUE(demanded["apkUrl"]["url"].is_string());
}

TEST_F(Services, ServeTheResourceFolderAndNothingElse) {
  // Several megabytes with a zero byte in the middle show up a body that is cut short or treated
  // as a C string.
  std::string package;
  package.resize(9'000'000, '\x7f');
  package[4'000'000] = '\0';
  folders.put("application/package/pkg_V7.res", package);
  folders.put("storage/private", "x");
  EXPECT_EQ(fetch("/ovlak/trevaneCard/package/pkg_V7.res").content, package);
  for (const char* path : {"/ovlak/trevaneCard/vsn/res.vsn", "/ovlak/trevaneCard/",
                           "/ovlak/trevaneCard/../storage/private", "/private", "/"}) {
    // Asked directly, so that no client can tidy the ".." away first. The file in `storage` does
    // exist, so its refusal is not for want of a file.
    EXPECT_FALSE(web->answer({path}).ok()) << path;
  }
}

struct InMemory : support::ManagedTest {
  support::StandIn world;
};

TEST_F(InMemory, TheServicesAnswerWithoutASocket) {
  std::vector<std::string> answers;
  auto note = [&](const std::string& answer) { answers.push_back(answer); };
  core::Managers::https().request("https://web.example/ovlak/zk/android/loginVerify", note, "POST",
                                  "sid=s&version=1");
  core::Managers::https().request("https://web.example/unknown", note);
  steps.run(50);
  ASSERT_EQ(answers.size(), 2u);
  EXPECT_EQ(json::parse(answers[0])["serv_mes"][0]["port"], std::to_string(world.game->port()));
  EXPECT_EQ(answers[1], "");
}

}  // namespace
}  // namespace server
