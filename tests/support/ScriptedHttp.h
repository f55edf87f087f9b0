#pragma once

#include "runtime/devices/Http.h"

namespace support {

/// Takes requests and lets the test answer them.
class ScriptedHttp : public runtime::HttpClient {
 public:
  struct Transfer : runtime::HttpTransfer {
    void stop() override { stopped = true; }
    void answer(std::string content) { end({std::move(content), ""}); }
    void fail() { end({"", "failed"}); }
    void tellProgress(double loaded, double total) {
      if (!stopped) progress(loaded, total);
    }

    runtime::HttpRequest request;
    Progress progress;
    bool stopped = false;  ///< by the program, or because it has ended

   private:
    friend class ScriptedHttp;
    void end(runtime::HttpAnswer answer) {
      if (!std::exchange(stopped, true)) done(answer);
    }
    Done done;
  };

  runtime::Ref<runtime::HttpTransfer> start(const runtime::HttpRequest& request, Done done,
                                            Progress progress) override {
    auto transfer = runtime::make<Transfer>();
    transfer->request = request;
    transfer->done = std::move(done);
    transfer->progress = std::move(progress);
    transfers.push_back(transfer);
    return transfer;
  }

  std::vector<runtime::Ref<Transfer>> transfers;  ///< all so far, the oldest first
};

}  // namespace support
