/*
 * Keeps one `ClassInfo` for each C++ type asked for, made at the first request and not removed
 * while the program runs, so that pointers to it can be held. `classEntry` finds it by type;
 * `describe` also enters it by path, and `findClass` sees only those.
 */
#include "runtime/objects/Classes.h"

#include <cstdlib>
#include <cxxabi.h>
#include <map>
#include <typeindex>
#include <unordered_map>

namespace runtime {
namespace {

struct Registry {
  std::unordered_map<std::type_index, std::unique_ptr<ClassInfo>> byType;
  std::map<std::string, ClassInfo*, std::less<>> byPath;
};

Registry& registry() {
  // Built at the first call, so static initializers elsewhere can describe classes in whatever
  // order they run.
  static Registry classes;
  return classes;
}

/// "features::shop::ShopView" as "features.shop.ShopView".
std::string pathOfType(const std::type_info& type) {
  std::unique_ptr<char, void (*)(void*)> name(
      abi::__cxa_demangle(type.name(), nullptr, nullptr, nullptr), std::free);
  std::string path = name ? name.get() : type.name();
  for (std::size_t at; (at = path.find("::")) != std::string::npos;) path.replace(at, 2, ".");
  return path;
}

}  // namespace

const Field* ClassInfo::field(std::string_view name) const {
  const Field* const* found = _byName.find(name);
  return found ? *found : nullptr;
}

void ClassInfo::describe(std::string newPath) {
  _byName.clear();
  fields.clear();  // described again: the last description holds
  path = std::move(newPath);
  registry().byPath[path] = this;
}

void ClassInfo::add(std::unique_ptr<Field> field) {
  // Indexed before the move, which empties `field`. The key views the name inside the `Field`,
  // whose address stays the same.
  _byName.put(field->name, field.get());
  fields.push_back(std::move(field));
}

bool ClassInfo::isInstance(const Counted& object) const {
  // Without a test from `infoOf`, only the exact class counts, not one derived from it.
  return instanceTest ? instanceTest(object) : &classOf(object) == this;
}

const ClassInfo* findClass(std::string_view path) {
  auto found = registry().byPath.find(path);
  return found == registry().byPath.end() ? nullptr : found->second;
}

const ClassInfo& classOf(const Counted& object) {
  // `typeid` sees the object's actual type, even through a reference to its base.
  return detail::classEntry(typeid(object));
}

namespace detail {

ClassInfo& classEntry(const std::type_info& type) {
  std::unique_ptr<ClassInfo>& entry = registry().byType[type];
  if (!entry) {
    entry = std::make_unique<ClassInfo>();
    entry->path = pathOfType(type);
  }
  return *entry;
}

}  // namespace detail
}  // namespace runtime
