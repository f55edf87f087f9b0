#pragma once

#include <optional>

#include "runtime/objects/Value.h"

namespace runtime {

/// A plain struct where a `Value` is wanted: what a request carries along, a scene's data, a row of
/// a list.
template <class T>
struct Boxed final : Counted {
  explicit Boxed(T content) : content(std::move(content)) {}
  const T content;
};

/// Anything as a value: what a value can hold by itself as it is, the rest in a box.
template <class T>
Value box(T content) {
  if constexpr (std::is_convertible_v<T, Value>) {
    return content;
  } else {
    return make<Boxed<T>>(std::move(content));
  }
}

/// What `box` was given; nothing when the value is none or holds something else.
template <class T>
std::optional<T> unbox(const Value& value) {
  if (value.isNone()) return std::nullopt;
  if constexpr (std::is_same_v<T, Value>) {
    return value;
  } else if constexpr (std::is_same_v<T, bool>) {
    return value.flag();
  } else if constexpr (std::is_convertible_v<T, Value> && std::is_scalar_v<T>) {
    if (!value.isNumber()) return std::nullopt;
    return std::is_floating_point_v<T> ? T(value.number()) : T(value.integer());
  } else if constexpr (std::is_same_v<T, std::string>) {
    return value.isText() ? std::optional(value.text()) : std::nullopt;
  } else if constexpr (std::is_convertible_v<T, Value>) {
    T object = value.as<std::remove_pointer_t<decltype(T().get())>>();
    return object ? std::optional(object) : std::nullopt;
  } else {
    Ref<Boxed<T>> boxed = value.as<Boxed<T>>();
    return boxed ? std::optional(boxed->content) : std::nullopt;
  }
}

}  // namespace runtime
