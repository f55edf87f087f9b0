#pragma once

#include <optional>
#include <string>

#include "core/Contracts.h"
#include "runtime/devices/Files.h"

namespace data {

using core::Callback;

/// Replaces files of the program's storage, one at a time, while the program goes on. Until the new
/// content is complete on the disk, and after any failure, the old one stays. It has forgotten a
/// write when it calls back, so the next one may be started right there.
class AsynLocalWriter : public runtime::Counted, public core::IDestroy {
 public:
  /// All receive the file's location first.
  using Complete = Callback<const std::string&>;
  using Error = Callback<const std::string&, const std::string&>;  ///< and what went wrong
  using Progress = Callback<const std::string&, double, double>;   ///< bytes left, and in all

  bool isRunning() const { return _isRunning; }
  /// Where the present write goes; empty when there is none or it was stopped.
  std::string url() const { return _current ? _current->url : ""; }

  /// While a write is running, another one is refused and never calls back.
  void write(const runtime::File& file, std::string fileBytes, Complete completeCall,
             Error errorCall = {}, Progress progressCall = {});
  /// The write goes on, but nobody is called back.
  void stop() { _current.reset(); }
  void destroy() override;

 private:
  struct Write {
    std::string url;
    double size;
    Complete completeCall;
    Error errorCall;
    Progress progressCall;
  };

  void closed(bool written);

  bool _isRunning = false;
  std::optional<Write> _current;
};

}  // namespace data
