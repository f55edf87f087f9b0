#pragma once

#include <memory>
#include <string>
#include <string_view>
#include <type_traits>
#include <typeinfo>
#include <vector>

#include "runtime/objects/Value.h"

namespace runtime {

class ClassInfo;

/// How a field, or each element of a list, travels in binary data (big-endian). `Record` is for
/// fields that hold described records; `None` marks a field that never travels.
enum class Wire { None, Boolean, Byte, Short, Int, Long, Float, Double, String, Record };

/// One field of a described class, read and written by name.
class Field {
 public:
  Field(std::string name, Wire wire) : name(std::move(name)), wire(wire) {}
  virtual ~Field() = default;

  virtual Value get(const Counted& object) const = 0;
  virtual void set(Counted& object, const Value& value) const = 0;
  virtual bool isList() const = 0;
  /// The class of the record, or of each element of the list, that the field holds; else nothing.
  virtual const ClassInfo* record() const = 0;

  const std::string name;
  const Wire wire;
};

/// What the program knows of one of its classes at run time: its path (as "com.dat.lo.KeyConfig"),
/// how to make an instance, and the fields of a record in their order. Windows and scenes are
/// opened by it, tables and binary records are filled by it.
class ClassInfo {
 public:
  /// The last segment of the path, as "KeyConfig".
  std::string_view name() const { return std::string_view(path).substr(path.rfind('.') + 1); }
  const Field* field(std::string_view name) const;
  /// Whether the object is of this class or of one derived from it.
  bool isInstance(const Counted& object) const;
  /// An instance made with these constructor arguments, or nothing when no constructor takes them.
  Ref<Counted> create(const std::vector<Value>& args = {}) const {
    return factory ? factory(args) : nullptr;
  }

  /// Gives it a path under which it is found, and no fields yet.
  void describe(std::string path);
  void add(std::unique_ptr<Field> field);

  std::string path;
  const ClassInfo* base = nullptr;  ///< the class it derives from, where its description tells
  std::vector<std::unique_ptr<Field>> fields;
  bool (*instanceTest)(const Counted&) = nullptr;
  Ref<Counted> (*factory)(const std::vector<Value>&) = nullptr;

 private:
  OrderedMap<std::string_view, const Field*> _byName;
};

/// The class registered under a path, or nothing.
const ClassInfo* findClass(std::string_view path);
/// The class of an object; a class that was never described is known by its C++ name.
const ClassInfo& classOf(const Counted& object);

namespace detail {

ClassInfo& classEntry(const std::type_info& type);

template <class T, std::size_t... I>
Ref<Counted> createFrom(const std::vector<Value>& args, std::index_sequence<I...>) {
  if constexpr (std::is_constructible_v<T, decltype(args[I])...>) {
    return make<T>(args[I]...);
  } else {
    return nullptr;
  }
}

template <class T, std::size_t N = 0>
Ref<Counted> createWith(const std::vector<Value>& args) {
  constexpr std::size_t MostArguments = 10;
  if constexpr (std::is_abstract_v<T> || N > MostArguments) {
    return nullptr;
  } else {
    if (args.size() == N) return createFrom<T>(args, std::make_index_sequence<N>());
    return createWith<T, N + 1>(args);
  }
}

template <class T>
ClassInfo& infoOf() {
  static ClassInfo& info = [&]() -> ClassInfo& {
    ClassInfo& entry = classEntry(typeid(T));
    entry.instanceTest = [](const Counted& object) {
      return dynamic_cast<const T*>(&object) != nullptr;
    };
    entry.factory = createWith<T>;
    return entry;
  }();
  return info;
}

}  // namespace detail

template <class T>
const ClassInfo& classOf() {
  return detail::infoOf<T>();
}

/// How a C++ type stands in a `Value`, both ways.
template <class M>
struct FieldType {
  static Value get(const M& member) { return member; }
  static void set(M& member, const Value& value) {
    if constexpr (std::is_same_v<M, Value>) {
      member = value;
    } else if constexpr (std::is_same_v<M, bool>) {
      member = value.flag();
    } else if constexpr (std::is_integral_v<M>) {
      static_assert(sizeof(M) <= 4, "64-bit numbers are held as reals");
      member = static_cast<M>(value.integer());
    } else if constexpr (std::is_floating_point_v<M>) {
      member = value.number();
    } else {
      static_assert(std::is_same_v<M, std::string>, "no field can hold this type");
      member = value.isNone() ? std::string() : value.text();
    }
  }
  static constexpr bool IsList = false;
  static const ClassInfo* record() { return nullptr; }
};

template <class T>
struct FieldType<Ref<T>> {
  static Value get(const Ref<T>& member) { return member; }
  static void set(Ref<T>& member, const Value& value) { member = value.as<T>(); }
  static constexpr bool IsList = false;
  static const ClassInfo* record() { return &classOf<T>(); }
};

template <class T>
struct FieldType<std::vector<T>> {
  static Value get(const std::vector<T>& member) {
    auto values = make<List>();
    for (const T& element : member) values->push(FieldType<T>::get(element));
    return values;
  }
  static void set(std::vector<T>& member, const Value& value) {
    member.clear();
    Ref<List> values = value.list();
    if (!values) return;
    member.resize(values->size());
    for (std::size_t i = 0; i < member.size(); ++i) FieldType<T>::set(member[i], values->items[i]);
  }
  static constexpr bool IsList = true;
  static const ClassInfo* record() { return FieldType<T>::record(); }
};

/// Names a class and lists its fields, once, where the class is defined:
///
///     describe<AttributeVO>("com.dat.vo.AttributeVO")
///         .field("key", &AttributeVO::key, Wire::Byte)
///         .field("value", &AttributeVO::value, Wire::Int);
///
/// The order of the fields is their order on the wire. A member of type `Ref<T>` holds a record, a
/// vector a counted list.
template <class T>
class Description {
 public:
  explicit Description(std::string path) : _info(detail::infoOf<T>()) {
    _info.describe(std::move(path));
  }

  template <class Base>
  Description& extends() {
    static_assert(std::is_base_of_v<Base, T>);
    _info.base = &detail::infoOf<Base>();
    return *this;
  }

  /// `Owner` is the class itself, or a base whose fields it inherits.
  template <class M, class Owner>
  Description& field(std::string name, M Owner::* member, Wire wire = Wire::None) {
    static_assert(std::is_base_of_v<Owner, T>);
    _info.add(std::make_unique<Member<M, Owner>>(std::move(name), member, wire));
    return *this;
  }

 private:
  template <class M, class Owner>
  struct Member final : Field {
    Member(std::string name, M Owner::* member, Wire wire)
        : Field(std::move(name), wire), _member(member) {}
    Value get(const Counted& object) const override {
      return FieldType<M>::get(static_cast<const T&>(object).*_member);
    }
    void set(Counted& object, const Value& value) const override {
      FieldType<M>::set(static_cast<T&>(object).*_member, value);
    }
    bool isList() const override { return FieldType<M>::IsList; }
    const ClassInfo* record() const override { return FieldType<M>::record(); }
    M Owner::* _member;
  };

  ClassInfo& _info;
};

template <class T>
Description<T> describe(std::string path) {
  return Description<T>(std::move(path));
}

}  // namespace runtime
