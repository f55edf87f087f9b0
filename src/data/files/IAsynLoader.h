#pragma once

#include "data/files/LoadMand.h"

namespace data {

/// Reads files, one at a time, while the program goes on. It has forgotten a read when it calls
/// back, so the next one may be started right there.
class IAsynLoader : public core::IDestroy {
 public:
  virtual bool isLoading() const = 0;
  /// Where the present read reads from; empty when there is none or it was stopped.
  virtual std::string url() const = 0;

  /// Refused while a read is under way: `start({file, {this, &HabitMgr::loaded}})`.
  virtual void start(LoadMand mand) = 0;
  /// Nobody is called back any more.
  virtual void stop() = 0;
};

}  // namespace data
