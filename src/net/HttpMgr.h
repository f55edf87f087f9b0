#pragma once

#include <deque>

#include "core/Managers.h"
#include "runtime/devices/Http.h"

namespace net {

/// Requests to the operator's web services, one at a time in the order they were made. An address
/// with a secret in it must be https. Content is downloaded elsewhere.
class HttpMgr : public runtime::Counted, public core::IManager {
 public:
  /// Receives the answer, "" after a failure.
  using Response = core::Callback<const std::string&>;

  /// `sendData` is the body; `runtime::formText` makes one of form variables.
  void request(std::string url, Response response = {}, std::string mathod = "GET",
               std::string sendData = "");
  /// Ends the running transfer; its response is not called.
  void stop();

  void cleanup() override;

 private:
  struct Request {
    runtime::HttpRequest content;
    Response response;
  };

  void startNext();
  void end(runtime::HttpAnswer& answer);

  std::deque<Request> _requests;
  Response _response;  // of the running transfer
  core::Ref<runtime::HttpTransfer> _transfer;
};

}  // namespace net
