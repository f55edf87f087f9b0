/*
 * Declares a loader whose wish alone says whether it is busy, so it can start again as soon as it
 * is stopped.
 */
#pragma once

#include <optional>

#include "data/files/IAsynLoader.h"
#include "runtime/devices/Http.h"

namespace data {

/// Downloads files from web addresses. Whatever goes wrong is reported as an error.
class RemoteLoader : public runtime::Counted, public IAsynLoader {
 public:
  using Answer = runtime::HttpRequest::Answer;

  explicit RemoteLoader(Answer answer = Answer::Download) : _answer(answer) {}
  // The transfer holds callbacks to this object, so it has to be stopped before the object goes.
  ~RemoteLoader() override { stop(); }

  bool isLoading() const override { return _current.has_value(); }
  std::string url() const override { return _current ? getURL(_current->filePoints) : ""; }
  void start(LoadMand mand) override;
  void stop() override;
  void destroy() override { stop(); }

 private:
  void progress(double loaded, double total);
  void ended(runtime::HttpAnswer& answer);

  const Answer _answer;
  std::optional<LoadMand> _current;
  // Kept so that `stop` can end the transfer; cleared there and when it has ended.
  Ref<runtime::HttpTransfer> _transfer;
};

}  // namespace data
