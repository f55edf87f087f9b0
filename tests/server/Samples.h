/*
 * Makes data for a command's layout and writes data as text, so that what was sent can be compared
 * with what arrived. The layout is followed down through lists and records to plain values, which
 * one running counter supplies.
 */
#pragma once

#include "net/Pact.h"

namespace server {

using runtime::Counted;
using runtime::List;
using runtime::list;
using runtime::Ref;
using runtime::Value;
using runtime::Wire;

/// Makes fields for any layout: no two neighbours are alike, and every list has two elements.
class Samples {
 public:
  Ref<List> fields(const net::Pact& pact) {
    auto values = runtime::make<List>();
    for (const net::PactItem& item : pact) values->push(one(item));
    return values;
  }

 private:
  Value one(const net::PactItem& item) {
    if (item.list) return list(element(*item.list), element(*item.list));
    if (!item.coder) return plain(item.wire);
    runtime::Bytes nothing;
    // Decoding no bytes gives a blank value of the coder's type, which is then filled if it is an
    // object.
    Value value = item.coder->decode(nothing);
    if (Ref<Counted> record = value.object()) fill(*record);
    return value;
  }
  Value element(const net::Pact& pact) {
    // A list of one-field elements holds the bare values, not lists of one.
    if (pact.size() == 1) return one(pact[0]);
    return fields(pact);
  }

  void fill(Counted& record) {
    for (const auto& field : runtime::classOf(record).fields) {
      if (field->wire == Wire::None) continue;
      field->set(record, field->isList() ? list(member(*field), member(*field)) : member(*field));
    }
  }
  Value member(const runtime::Field& field) {
    if (field.wire != Wire::Record) return plain(field.wire);
    // Goes down without a limit, so a record may not contain its own type.
    Ref<Counted> record = field.record()->create();
    fill(*record);
    return record;
  }

  Value plain(Wire wire) {
    _last = _last % 100 + 1;
    if (wire == Wire::None) return {};
    if (wire == Wire::Boolean) return _last % 2 == 1;
    // Needs more than 32 bits: 2 gives 8589934599.
    if (wire == Wire::Long) return _last * 4294967296.0 + 7;
    if (wire == Wire::String) return "名" + std::to_string(_last);
    return _last;
  }

  int _last = 0;
};

/// All that travels of a value, as text.
inline std::string textOf(const Value& value) {
  std::string text;
  if (Ref<List> values = value.list()) {
    for (const Value& each : values->items) text += textOf(each) + ",";
    return "[" + text + "]";
  }
  Ref<Counted> record = value.object();
  if (!record) return value.text();
  for (const auto& field : runtime::classOf(*record).fields) {
    // Fields that do not travel are left out, since they would differ after the journey.
    if (field->wire != Wire::None) text += field->name + "=" + textOf(field->get(*record)) + ",";
  }
  return "{" + text + "}";
}

}  // namespace server
