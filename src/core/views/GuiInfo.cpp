/*
 * Finds a view class by its path and makes views of it.
 */
#include "core/views/GuiInfo.h"

#include "core/Console.h"

namespace core {

GuiInfo::GuiInfo(std::string_view path) : _type(runtime::findClass(path)) {
  if (!_type) Console::print("no view is registered as", path);
}

Ref<Gui> GuiInfo::create(const std::vector<Value>& params) const {
  // The info must name a class here. An object that is no `Gui` counts as a failure too.
  Ref<Gui> made = _type->create(params).as<Gui>();
  if (!made)
    Console::print("no view can be made of", _type->path, "with so many arguments:", params.size());
  return made;
}

}  // namespace core
