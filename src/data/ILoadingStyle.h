#pragma once

#include "core/Contracts.h"

namespace data {

/// A view that covers the screen while files load.
class ILoadingStyle : public core::IDisplayObject, public core::IDestroy {
 public:
  virtual void progress(double ratio) = 0;
};

}  // namespace data
