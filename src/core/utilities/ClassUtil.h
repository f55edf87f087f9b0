#pragma once

#include "core/Contracts.h"
#include "runtime/objects/Classes.h"

namespace core {

using runtime::ClassInfo;

/// Classes by their path, which is package and name joined by dots: "com.dat.lo.KeyConfig".
struct ClassUtil {
  static std::string getClassPath(const ClassInfo& classInfo) { return classInfo.path; }
  static std::string getClassPath(const runtime::Counted& object) {
    return runtime::classOf(object).path;
  }
  /// The last segment of the path: "KeyConfig".
  static std::string getClassName(const ClassInfo& classInfo) {
    return std::string(classInfo.name());
  }
  static std::string getClassName(const runtime::Counted& object) {
    return getClassName(runtime::classOf(object));
  }

  /// Throws for a path that nobody described; `runtime::findClass` asks without.
  static const ClassInfo& getClass(std::string_view classPath);
  /// The class itself, the one of that path, or that of the object.
  // NOLINTNEXTLINE(bugprone-return-const-ref-from-parameter): classes live for good
  static const ClassInfo& getObjClass(const ClassInfo& classInfo) { return classInfo; }
  static const ClassInfo& getObjClass(std::string_view classPath) { return getClass(classPath); }
  static const ClassInfo& getObjClass(const runtime::Counted& object) {
    return runtime::classOf(object);
  }
  static bool hasClass(std::string_view classPath) { return runtime::findClass(classPath); }
};

}  // namespace core
