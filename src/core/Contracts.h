#pragma once

#include "runtime/display/Node.h"
#include "runtime/objects/Value.h"

namespace core {

using runtime::Callback;
using runtime::Dictionary;
using runtime::List;
using runtime::make;
using runtime::Ref;
using runtime::Value;
using runtime::Weak;

/// A long-lived service. `cleanup()` drops everything it gathered, so that a restart finds it
/// empty; it stays usable. What was initialised once for the process remains.
class IManager {
 public:
  virtual ~IManager() = default;
  virtual void cleanup() = 0;
};

/// Whatever holds listeners, children, timers or buffers. `destroy()` lets go of them; the object
/// is not used afterwards. Calling it twice does no harm.
class IDestroy {
 public:
  virtual ~IDestroy() = default;
  virtual void destroy() = 0;
};

/// Demanded by interfaces whose implementations must be nodes of the display.
class IDisplayObject {
 public:
  virtual ~IDisplayObject() = default;
  runtime::Node& node() { return dynamic_cast<runtime::Node&>(*this); }
};

}  // namespace core
