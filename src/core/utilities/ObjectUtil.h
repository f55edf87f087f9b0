#pragma once

#include <functional>
#include <optional>

#include "core/utilities/ClassUtil.h"

namespace core {

/// Objects whose fields are reached by name: described records, and dictionaries, whose fields are
/// their entries.
struct ObjectUtil {
  /// The field's value, or nothing when the object has no such field.
  static std::optional<Value> getProperty(const Value& object, std::string_view name);
  /// Sets a field that the object has; false when it has none of that name.
  static bool setProperty(runtime::Counted& object, std::string_view name, const Value& value);
  static void eachProperty(const Value& object,
                           const std::function<void(const std::string& name, const Value&)>& func);

  /// Copies every field of the source that the target has too, and gives the target back.
  template <class T>
  static Ref<T> alikePropertyAssign(const Value& source, const Ref<T>& target) {
    if (target) assign(source, *target);
    return target;
  }
  /// The same with a new instance of the class; nothing when it takes arguments to make one.
  static Ref<runtime::Counted> alikePropertyAssign(const Value& source, const ClassInfo& target) {
    return alikePropertyAssign(source, target.create());
  }

  /// Whether the object has the field and its value loosely equals this one.
  static bool matchProperty(const Value& object, std::string_view key, const Value& value);

  /// Nothing when no constructor takes these arguments, of which there may be ten.
  static Ref<runtime::Counted> createInstance(const ClassInfo& classInfo,
                                              const std::vector<Value>& param = {}) {
    return classInfo.create(param);
  }

  /// A copy that shares nothing with the source, made by writing and reading it: records must be
  /// described.
  static Value clone(const Value& source);

 private:
  static void assign(const Value& source, runtime::Counted& target);
};

}  // namespace core
