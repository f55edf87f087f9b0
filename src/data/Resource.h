#pragma once

#include <cstdint>

#include "core/Contracts.h"

namespace data {

using core::Callback;
using core::Ref;
using core::Value;

/// A decoded file in the cache, with the number of those who keep it.
class Resource : public runtime::Counted, public core::IDestroy {
 public:
  explicit Resource(Value content) : content(std::move(content)) {}

  /// Lets go of the content. Pixels that somebody still shows stay until he lets go, too.
  void destroy() override;

  Value content;
  bool isStatic = false;   ///< survives collections
  std::int32_t quote = 0;  ///< references; given back too often, it falls below 0
};

}  // namespace data
