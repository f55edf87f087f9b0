#pragma once

#include <string>
#include <vector>

#include "core/Access.h"
#include "core/Managers.h"
#include "data/Resource.h"
#include "runtime/symbols/SymbolLibrary.h"

namespace data {

/// The cache of decoded files, by their paths. Who reads a value at once takes it with
/// `getResource(path)`. Who keeps it takes `getResource(path, false)` and gives it back with
/// `restoreResource`. A collection frees what nobody keeps.
class ResourceMgr : public runtime::Counted, public core::IManager {
 public:
  using Resources = runtime::OrderedMap<std::string, Ref<Resource>>;

  /// `symbolDomain` is where loaded symbol libraries go; until then it is the program's own.
  void init(runtime::SymbolLibrary& symbolDomain);
  runtime::SymbolLibrary& symbolDomain() const { return *_symbolDomain; }
  /// A new instance of a symbol: a clip that stands, or pixels of the caller's own. An unknown name
  /// logs a line and gives nothing.
  Ref<runtime::Counted> getSymbolResource(const std::string& linkClass) const;
  template <class T>
  Ref<T> getSymbolResource(const std::string& linkClass) const {
    return getSymbolResource(linkClass).as<T>();
  }

  bool contains(const std::string& key) const { return _resDic.contains(key); }
  /// The decoded value, or none. With `isWeak` false the caller has a reference to give back.
  Value getResource(const std::string& key, bool isWeak = true);
  /// Gives a reference back; with `collect` the entry goes at once when it was the last.
  void restoreResource(const std::string& key, bool collect = false);

  /// Takes the place of an older entry that nobody refers to. One that is referred to stays, and
  /// the new one is dropped: references are counted by path.
  void saveResource(const std::string& key, const Ref<Resource>& resource);
  /// With `isForce` also what is static or referred to.
  void removeResource(const std::string& key, bool isForce = false);

  void setResourceStatic(core::LibInternal, const std::string& key, bool isStatic);
  /// Frees these files, or all, where nothing refers to them.
  void collectMemory(core::LibInternal, const std::vector<std::string>* keys = nullptr);
  const Resources& resDic(core::LibInternal) const { return _resDic; }

  void cleanup() override;

 private:
  void collectResource(const std::string& key, bool force);

  Resources _resDic;
  Ref<runtime::SymbolLibrary> _symbolDomain = &runtime::SymbolLibrary::program();
};

}  // namespace data
