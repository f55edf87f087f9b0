#pragma once

#include <optional>

#include "data/files/IAsynLoader.h"

namespace data {

/// Reads files of the program's folders. A stopped read goes on to its end, and the reader is busy
/// until then.
class AsynLocalLoader : public runtime::Counted, public IAsynLoader {
 public:
  /// `resetStateNotify` is called when a stopped read has ended.
  explicit AsynLocalLoader(Callback<> resetStateNotify = {})
      : _resetStateNotify(std::move(resetStateNotify)) {}

  bool isLoading() const override { return _isLoading; }
  std::string url() const override { return _current ? getURL(_current->filePoints) : ""; }
  void start(LoadMand mand) override;
  void stop() override { _current.reset(); }
  void destroy() override;

 private:
  void closed(const Ref<Bytes>& bytes);

  Callback<> _resetStateNotify;
  bool _isLoading = false;
  std::optional<LoadMand> _current;
};

}  // namespace data
