/*
 * Reads an object's class data and fields into a snapshot, and copies objects by writing such a
 * snapshot's fields to the target.
 */
#include "core/utilities/ObjectProxy.h"

namespace core {

Ref<ObjectProxy> ObjectProxy::decodeDescribe(const runtime::Counted& object) {
  auto proxy = make<ObjectProxy>();
  const ClassInfo& info = runtime::classOf(object);
  proxy->name = info.path;
  if (info.base) proxy->base = info.base->path;
  proxy->setIsDynamic(dynamic_cast<const Dictionary*>(&object) ? "true" : "false");
  // Comes after the class paths are set, so that an object's own name or base field replaces them.
  ObjectUtil::eachProperty(Ref(&object), [&](const std::string& name, const Value& value) {
    if (name == "name") {
      proxy->name = value.text();
    } else if (name == "base") {
      proxy->base = value.text();
    } else if (name == "extendsClass") {
      proxy->extendsClass = value.text();
    } else {
      proxy->fields.put(name, value);
    }
  });
  return proxy;
}

void ObjectProxy::clone(const runtime::Counted& sourceObject, runtime::Counted& targetObject) {
  // All values are read before the first is written.
  Ref<ObjectProxy> snapshot = decodeDescribe(sourceObject);
  for (const auto& [name, value] : snapshot->fields) {
    if (!value.isNone()) ObjectUtil::setProperty(targetObject, name, value);
  }
}

}  // namespace core
