#pragma once

#include <typeindex>

#include "server/Words.h"

namespace server {

/// What the features keep, each in a struct of its own that stands beside its answers.
class States {
 public:
  /// Made on first use, from the owner where the struct takes it.
  template <class T, class Owner>
  T& of(Owner& owner) {
    std::shared_ptr<void>& kept = _states[typeid(T)];
    if (!kept) {
      if constexpr (std::is_constructible_v<T, Owner&> && !std::is_aggregate_v<T>) {
        kept.reset(new T(owner));
      } else {
        kept.reset(new T());
      }
    }
    return *static_cast<T*>(kept.get());
  }

 private:
  std::map<std::type_index, std::shared_ptr<void>> _states;
};

}  // namespace server
