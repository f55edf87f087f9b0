#pragma once

#include "core/Managers.h"
#include "runtime/objects/Report.h"

namespace core {

/// One object of each class that was asked for, all derived from `Base`, until the next restart.
template <class Base>
class SoleInstances : public runtime::Counted, public IManager {
 public:
  /// The one object of the class, made on first use.
  template <class T>
  Ref<T> getInstance() {
    if (const Ref<Base>* known = _instances.find(key<T>())) return static_cast<T*>(known->get());
    Ref<T> made = make<T>();
    _instances.put(key<T>(), made);
    return made;
  }

  /// Forgets and destroys it.
  template <class T>
  void remove() {
    const Ref<Base>* known = _instances.find(key<T>());
    if (!known) return;
    Ref<Base> removed = *known;
    _instances.remove(key<T>());
    removed->destroy();
  }

  void cleanup() override {
    for (const Ref<Base>& instance : _instances.values()) {
      runtime::guard([&] { instance->destroy(); });
    }
    _instances.clear();
  }

 private:
  template <class T>
  static const void* key() {
    static char address;
    return &address;
  }

  runtime::OrderedMap<const void*, Ref<Base>> _instances;
};

}  // namespace core
