#pragma once

#include <tuple>
#include <type_traits>
#include <utility>

#include "runtime/objects/Ref.h"

namespace runtime {

/// Calls `function` with as many of the leading arguments as it takes.
template <class F, class... Args>
void callWithLeading(F&& function, Args&&... args) {
  if constexpr (std::is_invocable_v<F, Args...>) {
    std::forward<F>(function)(std::forward<Args>(args)...);
  } else {
    static_assert(sizeof...(Args) > 0, "the function does not take these arguments");
    auto all = std::forward_as_tuple(std::forward<Args>(args)...);
    [&]<std::size_t... I>(std::index_sequence<I...>) {
      callWithLeading(std::forward<F>(function), std::get<I>(std::forward<decltype(all)>(all))...);
    }(std::make_index_sequence<sizeof...(Args) - 1>());
  }
}

/// The class that declares a method, so that the method of a base is the same one however the
/// object at hand is typed.
template <class M>
struct OwnerOf;
template <class T, class F>
struct OwnerOf<F T::*> {
  using Type = T;
};

/// A function that can be found again. Made from an object and one of its methods, it equals every
/// other callback made from the same two, holds the object weakly, does nothing once the object is
/// gone, and keeps it alive while it runs. The method may take fewer arguments than the callback
/// passes. Values given after the method, as in `{this, &ShopView::buy, goods}`, are passed first
/// and do not count when callbacks are compared. A lambda works too, but equals only copies of the
/// same callback.
template <class... Args>
class Callback {
 public:
  Callback() = default;
  Callback(std::nullptr_t) {}

  template <class T, class M, class... Bound>
    requires std::is_member_function_pointer_v<M>
  Callback(T* object, M method, Bound... bound)
      : Callback(Made(), new BoundMethod<typename OwnerOf<M>::Type, M, Bound...>(
                             object, method, std::move(bound)...)) {}
  template <class T, class M, class... Bound>
    requires std::is_member_function_pointer_v<M>
  Callback(const Ref<T>& object, M method, Bound... bound)
      : Callback(object.get(), method, std::move(bound)...) {}

  template <class F>
    requires(!std::is_same_v<std::decay_t<F>, Callback> &&
             !std::is_same_v<std::decay_t<F>, std::nullptr_t> && std::is_class_v<std::decay_t<F>>)
  Callback(F&& function)
      : Callback(Made(), new Function<std::decay_t<F>>(std::forward<F>(function))) {}

  template <class... P>
  Callback(void (*function)(P...)) : Callback(Made(), new Plain<P...>(function)) {}

  void operator()(Args... args) const {
    if (auto target = _target) target->call(args...);
  }

  explicit operator bool() const { return _target.get() != nullptr; }
  /// The object whose method this is; nothing for plain functions and for an object that is gone.
  const Counted* object() const { return _target ? _target->object() : nullptr; }

  /// Whether its object is gone, so that calling it does nothing for good.
  bool expired() const { return _target && _target->expired(); }

  friend bool operator==(const Callback& a, const Callback& b) {
    return a._target == b._target || (a._target && b._target && a._target->same(*b._target));
  }

 private:
  struct Target : Counted {
    virtual void call(Args... args) = 0;
    virtual bool same(const Target&) const { return false; }
    virtual const Counted* object() const { return nullptr; }
    virtual bool expired() const { return false; }
  };

  struct Made {};
  Callback(Made, Target* made) : _target(made) { made->dropRef(); }

  template <class T, class M>
  struct Method : Target {
    Method(T* object, M method) : _object(object), _weak(object), _method(method) {}
    template <class... P>
    void callMethod(P&&... values) {
      if (Ref<T> kept = _weak.lock()) {
        callWithLeading([&]<class... A>(A&&... a)
                          requires std::is_invocable_v<M, T*, A...>
                        { (kept.get()->*_method)(std::forward<A>(a)...); },
                        std::forward<P>(values)...);
      }
    }
    bool same(const Target& other) const override {
      auto* twin = dynamic_cast<const Method*>(&other);
      return twin && twin->_object == _object && twin->_method == _method &&
             _weak.alive() == twin->_weak.alive();
    }
    const Counted* object() const override {
      const T* object = _weak.get();
      return object ? countedOf(object) : nullptr;
    }
    bool expired() const override { return !_weak.alive(); }

   private:
    T* _object;
    Weak<T> _weak;
    M _method;
  };

  template <class T, class M, class... Bound>
  struct BoundMethod final : Method<T, M> {
    BoundMethod(T* object, M method, Bound... bound)
        : Method<T, M>(object, method), _bound(std::move(bound)...) {}
    void call(Args... args) override {
      std::apply(
          [&](const Bound&... bound) { this->callMethod(bound..., std::forward<Args>(args)...); },
          _bound);
    }
    const std::tuple<Bound...> _bound;
  };

  template <class F>
  struct Function final : Target {
    explicit Function(F function) : _function(std::move(function)) {}
    void call(Args... args) override { callWithLeading(_function, std::forward<Args>(args)...); }
    F _function;
  };

  template <class... P>
  struct Plain final : Target {
    explicit Plain(void (*function)(P...)) : _function(function) {}
    void call(Args... args) override { callWithLeading(_function, std::forward<Args>(args)...); }
    bool same(const Target& other) const override {
      auto* twin = dynamic_cast<const Plain*>(&other);
      return twin && twin->_function == _function;
    }
    void (*_function)(P...);
  };

  Ref<Target> _target;
};

}  // namespace runtime
