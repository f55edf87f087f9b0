/*
 * Queues requests and runs one transfer at a time: request and end both call startNext, which does
 * nothing while a transfer runs.
 */
#include "net/HttpMgr.h"

#include "runtime/devices/Device.h"
#include "runtime/objects/Report.h"

namespace net {

void HttpMgr::request(std::string url, Response response, std::string mathod,
                      std::string sendData) {
  _requests.push_back(
      {{std::move(url), std::move(mathod), std::move(sendData)}, std::move(response)});
  startNext();
}

void HttpMgr::startNext() {
  if (_transfer || _requests.empty()) return;
  Request next = std::move(_requests.front());
  _requests.pop_front();
  _response = std::move(next.response);
  _transfer = runtime::device<runtime::HttpClient>()->start(next.content, {this, &HttpMgr::end});
}

void HttpMgr::end(runtime::HttpAnswer& answer) {
  // Both fields are emptied before the response is called, because it may make a request itself.
  // That request must find no running transfer, and it may fill both fields anew.
  _transfer = nullptr;
  Response response = std::exchange(_response, nullptr);
  if (!answer.ok()) answer.content.clear();
  runtime::guard([&] { response(answer.content); });
  startNext();
}

void HttpMgr::stop() {
  if (_transfer) std::exchange(_transfer, nullptr)->stop();
  _response = nullptr;
}

void HttpMgr::cleanup() {
  stop();
  _requests.clear();
}

}  // namespace net

net::HttpMgr& core::Managers::https() {
  return getInstance<net::HttpMgr>();
}
