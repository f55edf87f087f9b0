#pragma once

#include "core/utilities/ObjectUtil.h"

namespace core {

/// A snapshot of an object's fields.
class ObjectProxy : public runtime::Counted {
 public:
  static constexpr const char* VARIABLE = "variable";
  static constexpr const char* ACCESSOR = "accessor";

  static Ref<ObjectProxy> decodeDescribe(const runtime::Counted& object);
  /// Copies every field that is not null to the target, where it has one of that name. Fields named
  /// `name`, `base` and `extendsClass` are never copied.
  static void clone(const runtime::Counted& sourceObject, runtime::Counted& targetObject);

  std::string name;  ///< path of the object's class, or the object's own field of this name
  std::string base;  ///< path of the class that it derives from
  std::string extendsClass;
  runtime::OrderedMap<std::string, Value> fields;  ///< all others

  bool Dynamic() const { return _dynamic; }
  bool Final() const { return _final; }
  bool Static() const { return _static; }
  /// False for "false", true for any other text.
  void setIsDynamic(std::string_view text) { _dynamic = text != "false"; }
  void setIsFinal(std::string_view text) { _final = text != "false"; }
  void setIsStatic(std::string_view text) { _static = text != "false"; }

 private:
  bool _dynamic = false, _final = false, _static = false;
};

}  // namespace core
