/*
 * Reaches fields by name through two routes: a dictionary's entries, or the field descriptions of
 * a record's class. Matching and assigning build on these lookups, so they also work between the
 * two kinds, as from a dictionary to a record. Cloning goes through AMF3 bytes instead.
 */
#include "core/utilities/ObjectUtil.h"

#include "runtime/formats/Amf3.h"

namespace core {

using runtime::Counted;

std::optional<Value> ObjectUtil::getProperty(const Value& object, std::string_view name) {
  if (Ref<Dictionary> dictionary = object.dictionary()) {
    const Value* found = dictionary->items.find(Value(name));
    // An empty optional means that there is no such entry, while an entry holding none comes back
    // as a value.
    return found ? std::optional(*found) : std::nullopt;
  }
  Ref<Counted> record = object.object();
  const runtime::Field* field = record ? runtime::classOf(*record).field(name) : nullptr;
  return field ? std::optional(field->get(*record)) : std::nullopt;
}

bool ObjectUtil::setProperty(Counted& object, std::string_view name, const Value& value) {
  if (auto* dictionary = dynamic_cast<Dictionary*>(&object)) {
    Value* found = dictionary->items.find(Value(name));
    // Overwrites only; a missing key is not added.
    if (found) *found = value;
    return found;
  }
  const runtime::Field* field = runtime::classOf(object).field(name);
  if (field) field->set(object, value);
  return field;
}

void ObjectUtil::eachProperty(
    const Value& object, const std::function<void(const std::string& name, const Value&)>& func) {
  if (Ref<Dictionary> dictionary = object.dictionary()) {
    for (const auto& [key, value] : dictionary->items) func(key.value().text(), value);
  } else if (Ref<Counted> record = object.object()) {
    for (const auto& field : runtime::classOf(*record).fields)
      func(field->name, field->get(*record));
  }
}

bool ObjectUtil::matchProperty(const Value& object, std::string_view key, const Value& value) {
  std::optional<Value> property = getProperty(object, key);
  // A missing field matches nothing, not even none.
  return property && runtime::looselyEqual(*property, value);
}

void ObjectUtil::assign(const Value& source, Counted& target) {
  eachProperty(source, [&](const std::string& name, const Value& value) {
    // Fields that the target lacks are dropped; a none is copied like other values.
    setProperty(target, name, value);
  });
}

Value ObjectUtil::clone(const Value& source) {
  runtime::Bytes written(runtime::writeAmf3(source));
  // Bytes that cannot be read back give none.
  return runtime::readAmf3(written).value_or(Value());
}

}  // namespace core
