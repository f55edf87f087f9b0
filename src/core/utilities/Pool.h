#pragma once

#include "core/Console.h"
#include "runtime/objects/Classes.h"

namespace core {

/// What can be pooled. `revert()` puts it back into its initial, idle state; `destroy()` frees it
/// for good.
class IReuseInstance : public IDestroy {
 public:
  virtual void revert() = 0;
};

template <class T>
class IPool : public IDestroy {
 public:
  virtual void init(int insMax, bool autoCreate = true) = 0;
  virtual void inject(const Ref<T>& instance) = 0;
  virtual Ref<T> getIns() = 0;
  virtual void clear() = 0;
};

/// Keeps idle objects of one class for reuse. What it has handed out belongs to the caller.
template <class T>
class Pool : public IPool<T> {
 public:
  /// Makes the `insMax` objects that it keeps at most. With `autoCreate` an empty pool makes more.
  void init(int insMax, bool autoCreate = true) override {
    _insMax = insMax;
    _autoCreate = autoCreate;
    _whitelist.clear();
    while (idle() < insMax) _whitelist.push_back(make<T>());
  }

  /// The object that came back last, a new one, or nothing.
  Ref<T> getIns() override {
    if (_whitelist.empty()) return _autoCreate ? create() : nullptr;
    Ref<T> instance = std::move(_whitelist.back());
    _whitelist.pop_back();
    return instance;
  }

  /// Takes an object back; one too many is destroyed.
  void inject(const Ref<T>& instance) override {
    if (!instance || std::ranges::find(_whitelist, instance) != _whitelist.end()) return;
    if (idle() >= _insMax) return instance->destroy();
    instance->revert();
    _whitelist.push_back(instance);
  }

  void clear() override {
    for (const Ref<T>& instance : std::exchange(_whitelist, {})) instance->destroy();
  }
  /// Empties the pool; it takes and gives nothing any more.
  void destroy() override {
    _insMax = 0;
    _autoCreate = false;
    clear();
  }

 private:
  int idle() const { return static_cast<int>(_whitelist.size()); }
  static Ref<T> create() {
    Console::print("==》对象池新建：", runtime::classOf<T>().path);
    return make<T>();
  }

  int _insMax = 0;
  bool _autoCreate = false;
  std::vector<Ref<T>> _whitelist;  // a stack
};

}  // namespace core
