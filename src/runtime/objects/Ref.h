#pragma once

#include <atomic>
#include <functional>
#include <type_traits>
#include <utility>

namespace runtime {

/// Base of everything that is shared: it carries its own count, so a plain pointer can become a
/// `Ref` again at any time, also inside a constructor. Make instances with `make<T>(…)`.
class Counted {
 public:
  Counted() noexcept { ++_living; }
  Counted(const Counted&) noexcept : Counted() {}
  Counted& operator=(const Counted&) noexcept { return *this; }
  virtual ~Counted();

  /// How many there are in all: for who looks for what is never let go.
  static int living() { return _living; }

  void addRef() const noexcept { ++_count; }
  void dropRef() const noexcept;

  /// Shared by all weak handles of one object; outlives the object while a handle exists.
  struct Life {
    int watchers = 1;
    bool alive = true;
  };
  Life* watch() const;
  static void unwatch(Life* life) noexcept;

 protected:
  /// For all weak handles so far the object is gone, and so for every callback made from it: no
  /// listener, timer, tween or load calls it any more.
  void dropWatchers();

 private:
  static inline std::atomic<int> _living = 0;  // decoders make theirs on another thread
  mutable int _count = 1;                      // the maker's own, taken over by make()
  mutable Life* _life = nullptr;
};

/// The counted object behind any pointer; interfaces, which are not counted themselves, are
/// looked up through the object that implements them.
template <class T>
const Counted* countedOf(const T* object) {
  if constexpr (std::is_base_of_v<Counted, T>) {
    return object;
  } else {
    return dynamic_cast<const Counted*>(object);
  }
}

/// A strong reference. Works for counted classes and for the interfaces that they implement.
template <class T>
class Ref {
 public:
  Ref() = default;
  Ref(std::nullptr_t) {}
  Ref(T* object) : _object(object) {
    if (object) countedOf(object)->addRef();
  }
  Ref(const Ref& other) : Ref(other._object) {}
  Ref(Ref&& other) noexcept : _object(other._object) { other._object = nullptr; }
  template <class U>
    requires std::is_convertible_v<U*, T*>
  Ref(const Ref<U>& other) : Ref(static_cast<T*>(other.get())) {}
  ~Ref() {
    T* object = _object;
    _object = nullptr;
    if (object) countedOf(object)->dropRef();
  }

  Ref& operator=(Ref other) noexcept {
    std::swap(_object, other._object);
    return *this;
  }

  T* get() const { return _object; }
  T* operator->() const { return _object; }
  T& operator*() const { return *_object; }
  explicit operator bool() const { return _object != nullptr; }

  /// The same object as another class, or nothing when it is no instance of it.
  template <class U>
  Ref<U> as() const {
    return Ref<U>(dynamic_cast<U*>(_object));
  }

  friend bool operator==(const Ref& a, const Ref& b) { return a._object == b._object; }
  friend bool operator==(const Ref& a, const T* b) { return a._object == b; }
  friend bool operator==(const Ref& a, std::nullptr_t) { return a._object == nullptr; }

 private:
  T* _object = nullptr;
};

/// Knows an object without keeping it alive.
template <class T>
class Weak {
 public:
  Weak() = default;
  Weak(T* object) : _object(object), _life(object ? countedOf(object)->watch() : nullptr) {}
  Weak(const Ref<T>& object) : Weak(object.get()) {}
  Weak(const Weak& other) : _object(other._object), _life(other._life) {
    if (_life) ++_life->watchers;
  }
  Weak(Weak&& other) noexcept
      : _object(std::exchange(other._object, nullptr)),
        _life(std::exchange(other._life, nullptr)) {}
  ~Weak() { Counted::unwatch(_life); }

  Weak& operator=(Weak other) noexcept {
    std::swap(_object, other._object);
    std::swap(_life, other._life);
    return *this;
  }

  /// The object, or nothing once it is gone.
  Ref<T> lock() const { return alive() ? Ref<T>(_object) : Ref<T>(); }
  T* get() const { return alive() ? _object : nullptr; }
  bool alive() const { return _life && _life->alive; }

 private:
  T* _object = nullptr;
  Counted::Life* _life = nullptr;
};

/// Constructs an object and then calls its `onMade()`, when it has one: the place for set-up that
/// calls steps of a subclass, which a constructor cannot reach.
template <class T, class... Args>
Ref<T> make(Args&&... args) {
  Ref<T> made(new T(std::forward<Args>(args)...));
  made->dropRef();  // the maker's count now belongs to the reference
  if constexpr (requires { made->onMade(); }) made->onMade();
  return made;
}

}  // namespace runtime

/// References are map keys by identity.
template <class T>
struct std::hash<runtime::Ref<T>> {
  std::size_t operator()(const runtime::Ref<T>& key) const { return std::hash<T*>()(key.get()); }
};
