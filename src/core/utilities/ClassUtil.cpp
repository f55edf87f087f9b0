/*
 * Looks a class up by its path and turns a failed lookup into an exception.
 */
#include "core/utilities/ClassUtil.h"

#include <stdexcept>

namespace core {

const ClassInfo& ClassUtil::getClass(std::string_view classPath) {
  if (const ClassInfo* found = runtime::findClass(classPath)) return *found;
  throw std::out_of_range("there is no class " + std::string(classPath));
}

}  // namespace core
