#pragma once

#include "game/formula/FunctionBase.h"

namespace game::formula {

/// All functions that the language brings with it, for a new interpreter.
std::vector<Ref<IFunction>> systemFunctions(MainCompiler& compiler);

/// A function that needs nothing but its arguments. None fails: what cannot be computed is no value
/// or not-a-number.
struct SystemFunction {
  const char* name;
  Value (*compute)(const Arguments&);
};

std::span<const SystemFunction> numberFunctions();
std::span<const SystemFunction> conversionFunctions();
std::span<const SystemFunction> textFunctions();
std::span<const SystemFunction> arrayFunctions();

/// Where a position lies in a text or an array: negative ones count from the end.
std::size_t positionIn(std::size_t size, double position);

}  // namespace game::formula
