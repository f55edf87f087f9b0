#pragma once

#include "core/Contracts.h"

namespace core {

/// A callback that travels as a value, as in the data of a scene:
///
///     sceneData.list()->at(0).as<Action>()->call();
struct Action : runtime::Counted {
  explicit Action(Callback<> call) : call(std::move(call)) {}

  const Callback<> call;
};

}  // namespace core
