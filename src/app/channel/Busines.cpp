/*
 * Verifies a login with the operator's web service and turns the answer into one login event.
 * loginVerify posts the form and shows a loading notice; loginVerifyReponse takes the notice away,
 * checks the answer step by step and leaves at the first failure with its code. An answer that
 * passes becomes a record with the account and its servers, built by recordOf, and goes to
 * launchAccLoginSuccess, which a channel may override to complete it.
 */
#include "app/channel/Busines.h"

#include "app/Json.h"
#include "core/utilities/Sort.h"
#include "data/LoadingMgr.h"
#include "game/widgets/LoadingStyles.h"
#include "net/HttpMgr.h"

namespace app {

using core::Dictionary;
using core::List;
using core::Managers;
using core::Ref;
using core::Value;
using game::LoginVerifyData;
using game::NetLoadStyle;
using game::ServerInfoData;

namespace {

/// Names in the web service's answer.
struct LoginInfoKey {
  static constexpr const char* KEY_ERROR_CODE = "error_code";
  static constexpr const char* KEY_PODATA = "data";
  static constexpr const char* KEY_SERV_MES = "serv_mes";
  static constexpr const char* KEY_PAY_CALLBACK_URL = "pay_callback_url";
  static constexpr const char* KEY_KEY = "key";

  // Of the account
  static constexpr const char* KEY_ACC = "acc";
  // The same word means two things in the answer: the user's id in the account, and the server's
  // id in a server entry, where it is read as KEY_SID.
  static constexpr const char* KEY_UID = "uid";
  static constexpr const char* KEY_OPNAME = "opname";
  static constexpr const char* KEY_DEFAULTSID = "defaultsid";
  static constexpr const char* KEY_CREATE_TIME = "create_time";

  // Of each server
  static constexpr const char* KEY_SID = "uid";
  static constexpr const char* KEY_SNAME = "sname";
  static constexpr const char* KEY_SHOST = "ip";
  static constexpr const char* KEY_SPORT = "port";
  static constexpr const char* KEY_ISOPEN = "isopen";
  static constexpr const char* KEY_UPDATE_TIME = "update_time";
};

// A missing key gives "", so the records hold an empty text and not the text form of an absent
// value.
std::string textOf(const Dictionary& from, const char* key) {
  Value value = from.at(key);
  return value.isNone() ? "" : value.text();
}

Ref<ServerInfoData> serverOf(const Dictionary& entry) {
  auto server = core::make<ServerInfoData>();
  server->serverId = textOf(entry, LoginInfoKey::KEY_SID);
  server->serverName = textOf(entry, LoginInfoKey::KEY_SNAME);
  server->serverHost = textOf(entry, LoginInfoKey::KEY_SHOST);
  server->serverPort = textOf(entry, LoginInfoKey::KEY_SPORT);
  server->isOpen = entry.at(LoginInfoKey::KEY_ISOPEN).integer();
  server->openTime = entry.at(LoginInfoKey::KEY_UPDATE_TIME).number();
  // NaN compares false with everything, which would break the ordering that the sort in recordOf
  // relies on. As 0 it counts as the oldest time.
  if (std::isnan(server->openTime)) server->openTime = 0;
  return server;
}

Ref<LoginVerifyData> recordOf(const Dictionary& answer, const Dictionary& account,
                              const List& servers) {
  auto record = core::make<LoginVerifyData>();
  record->platformAcc = textOf(account, LoginInfoKey::KEY_ACC);
  record->platformUid = textOf(account, LoginInfoKey::KEY_UID);
  record->platformId = textOf(account, LoginInfoKey::KEY_OPNAME);
  record->defaultsid = textOf(account, LoginInfoKey::KEY_DEFAULTSID);
  record->createTime = account.at(LoginInfoKey::KEY_CREATE_TIME).number();
  record->md5Key = textOf(answer, LoginInfoKey::KEY_KEY);
  record->payCallBackUrl = textOf(answer, LoginInfoKey::KEY_PAY_CALLBACK_URL);
  for (const Value& server : servers.items) {
    // Items that are not objects are skipped, so the record may hold fewer servers than the answer
    // listed.
    if (auto entry = server.dictionary()) record->serverDataList.push_back(serverOf(*entry));
  }
  // Newest first: times of 100, NaN and 300 end up as 300, 100 and 0.
  core::sortBy(record->serverDataList, core::descending(&ServerInfoData::openTime));
  return record;
}

}  // namespace

void Busines::loginVerify(const std::string& url, const std::string& verifyData) {
  NetLoadStyle::netMatters = "正在验证登录数据，请稍等...";
  Managers::loadings().add(core::classOf<NetLoadStyle>());
  Managers::https().request(url, {this, &Busines::loginVerifyReponse}, "POST", verifyData);
}

void Busines::loginVerifyReponse(const std::string& data) {
  // Done before the checks, so that the notice is gone whichever return is taken.
  Managers::loadings().remove(core::classOf<NetLoadStyle>());
  if (data.empty()) return launchAccLoginFail(LoginErrorCode::ERROR_CODE_NODATA);
  Ref<Dictionary> answer = readJson(data).dictionary();
  if (!answer) return launchAccLoginFail(LoginErrorCode::ERROR_CODE_ABNORMAL);
  int code = answer->at(LoginInfoKey::KEY_ERROR_CODE).integer();
  // The service's own code is passed on unchanged. This comes before the look at the data, so a
  // refusal without account or servers is reported with its own code and not as ABNORMAL.
  if (code != LoginErrorCode::ERROR_CODE_SUCCESS) return launchAccLoginFail(code);

  Ref<Dictionary> account = answer->at(LoginInfoKey::KEY_PODATA).dictionary();
  Ref<List> servers = answer->at(LoginInfoKey::KEY_SERV_MES).list();
  if (!account || !servers) return launchAccLoginFail(LoginErrorCode::ERROR_CODE_ABNORMAL);
  auto record = recordOf(*answer, *account, *servers);
  // Tested on the finished record, so a list with no usable entry counts as having no servers,
  // just like an empty one.
  if (record->serverDataList.empty()) return launchAccLoginFail(LoginErrorCode::ERROR_CODE_NO_SERS);
  launchAccLoginSuccess(record);
}

}  // namespace app
