#pragma once

#include "core/Contracts.h"
#include "core/models/ICareData.h"

namespace core {

/// Base of the models, which hold what the server told about one feature.
class Model : public runtime::Counted, public IDestroy {
 public:
  void destroy() override {}

 protected:
  /// Tells the views on the stage, at the start of the next frame, what changed.
  void updateData(const Topics& typeStack);
};

}  // namespace core
