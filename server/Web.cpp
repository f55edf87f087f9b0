/*
 * Answers the client's web requests for login, version check, choice of server and payment, and
 * serves files from a resource folder. `answer` cuts the address down to path and query, picks the
 * service by path, and hands it the variables decoded from the body or the query. The services
 * reply in JSON, except that a payment calls `paid` and returns a plain "ok". `reportServer` and
 * `verifyLogin` share the map of chosen servers: what the one stores, the other gives back as the
 * default at the next login.
 */
#include "server/Web.h"

#include <charconv>
#include <nlohmann/json.hpp>

#include "runtime/formats/Md5.h"
#include "runtime/objects/Numbers.h"
#include "server/Players.h"

namespace server {

using nlohmann::json;
using runtime::File;
using runtime::HttpAnswer;
using runtime::HttpRequest;
using runtime::make;

namespace {

// The trailing slash belongs to the prefix, so that what remains after it is cut off is a relative
// path.
constexpr std::string_view ResourceHost = "/ovlak/trevaneCard/";
constexpr const char *OpenServer = "1", *ClosedServer = "2";
constexpr const char* PlatformId = "4";
enum ErrorCode { Success = 0, Refused = 1, WrongParameters = 2, UpdateDemanded = 3 };

/// The path and query of an address.
std::string_view targetOf(std::string_view url) {
  std::size_t scheme = url.find("://");
  if (scheme == url.npos) return url;
  return url.substr(std::min(url.find('/', scheme + 3), url.size()));
}

/// What stands in a form for this text.
std::string plain(std::string_view formed) {
  // Decodes '+' to a space and a '%' with two hex digits to one byte, so "a%2Bb+c" becomes "a+b
  // c". A '%' that no hex digit follows stays as it is.
  std::string text;
  for (std::size_t i = 0; i < formed.size(); ++i) {
    // Unsigned, because `from_chars` must be able to store values up to 255, such as the 228 of
    // "%E4".
    unsigned char code = formed[i] == '+' ? ' ' : static_cast<unsigned char>(formed[i]);
    if (formed[i] == '%' && i + 2 < formed.size()) {
      const char* digits = formed.data() + i + 1;
      if (std::from_chars(digits, digits + 2, code, 16).ptr == digits + 2) i += 2;
    }
    text += static_cast<char>(code);
  }
  return text;
}

// Splits at '&' and then at the first '='. "a=1&b" gives a = "1" and b = "", and of a repeated
// name the last value stays. Only values are decoded, not names.
std::map<std::string, std::string> variablesOf(std::string_view text) {
  std::map<std::string, std::string> variables;
  while (!text.empty()) {
    std::string_view pair = text.substr(0, text.find('&'));
    // The last pair has no '&' after it, so the extra character to remove is capped at what is
    // left.
    text.remove_prefix(std::min(pair.size() + 1, text.size()));
    std::string_view name = pair.substr(0, pair.find('='));
    variables[std::string(name)] = plain(pair.substr(std::min(name.size() + 1, pair.size())));
  }
  return variables;
}

// A missing variable and an empty one look the same here; a caller that must tell them apart asks
// `contains` first, as `verifyLogin` does.
std::string valueOf(const std::map<std::string, std::string>& variables, const char* name) {
  auto found = variables.find(name);
  return found == variables.end() ? "" : found->second;
}

}  // namespace

Web::Web(int gamePort, const std::string& resources) : _gamePort(gamePort) {
  if (!resources.empty()) _resources = make<runtime::Files>(resources, "");
}

HttpAnswer Web::answer(const HttpRequest& request) {
  std::string_view target = targetOf(request.url);
  std::string_view path = target.substr(0, target.find('?'));
  std::string_view query = target.substr(std::min(path.size() + 1, target.size()));
  if (path == "/ovlak/zk/android/loginVerify") return {verifyLogin(variablesOf(request.body)), ""};
  if (path == "/ovlak/api/client_api/gameUpdateVerify.php") {
    return {verifyVersion(variablesOf(query)), ""};
  }
  if (path == "/ovlak/api/client_api/defaultSid.php") return {reportServer(variablesOf(query)), ""};
  if (path == "/channel/pay") {
    const Variables sent = variablesOf(request.body);
    paid(valueOf(sent, "bill"), runtime::toInt32(runtime::textToNumber(valueOf(sent, "price"))));
    return {"ok", ""};
  }
  // `_resources` is null when the constructor got an empty folder name, and then such a path ends
  // as "not found".
  if (_resources && path.starts_with(ResourceHost)) {
    path.remove_prefix(ResourceHost.size());
    if (auto content = _resources->read(File::application() / path))
      return {content->content(), ""};
  }
  return {"", "not found"};
}

std::string Web::verifyLogin(const Variables& sent) const {
  // A missing variable is a wrong parameter, while a `sid` that is sent but empty is refused
  // below. Of `version` only the presence counts.
  if (!sent.contains("sid") || !sent.contains("version")) {
    return json{{"error_code", WrongParameters}}.dump();
  }
  const std::string account = valueOf(sent, "sid");  // the stand-in channel's is the typed name
  if (account.empty()) return json{{"error_code", Refused}}.dump();

  auto chosen = _chosenServers.find(account);
  auto server = [&](const char* id, const char* name, int isOpen, double opened) {
    return json{{"uid", id},        {"sname", name},         {"ip", "127.0.0.1"},
                {"isopen", isOpen}, {"update_time", opened}, {"port", std::to_string(_gamePort)}};
  };
  return json{{"error_code", Success},
              {"data",
               {{"acc", account},
                {"uid", account},
                {"opname", PlatformId},
                {"defaultsid", chosen == _chosenServers.end() ? OpenServer : chosen->second},
                {"create_time", 1394000000}}},
              {"serv_mes",
               {server(OpenServer, "云隐山", 1, 1394000000),
                server(ClosedServer, "听雨楼", 0, 1393000000)}},
              {"key", ""},
              {"pay_callback_url", ""}}
      .dump();
}

std::string Web::verifyVersion(const Variables& sent) const {
  // The least build itself still passes; only lower numbers are told to update.
  if (runtime::textToNumber(valueOf(sent, "app_build")) >= leastBuild) {
    return json{{"error_code", Success}}.dump();
  }
  return json{{"error_code", UpdateDemanded},
              {"apkUrl", {{"url", "https://game.example/download"}}},
              {"tips", "请更新到最新版本"}}
      .dump();
}

std::string Web::reportServer(const Variables& sent) {
  std::string account = valueOf(sent, "acc"), server = valueOf(sent, "sid");
  bool known = server == OpenServer || server == ClosedServer;
  // The signature is the MD5 of account, server and `opname` joined without separators: for "bob",
  // "1" and "4" it is that of "bob14".
  bool isSigned = valueOf(sent, "sign") == runtime::md5(account + server + valueOf(sent, "opname"));
  // The closed server can be chosen too. A failed report leaves the earlier choice in place.
  if (known && isSigned) _chosenServers[account] = server;
  return json{{"error_code", known && isSigned ? Success : WrongParameters}}.dump();
}

}  // namespace server
