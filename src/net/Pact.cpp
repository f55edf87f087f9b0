/*
 * Parses layout texts into trees of items and walks those trees to write or read a payload. Names
 * are resolved while parsing, so an unknown one fails there and not at a later message. Encoding
 * and decoding recurse through encodeItem() and decodeItem(), sharing one Bytes whose position
 * moves along. Since the bytes carry no tags, both sides must go through the items in the same
 * order.
 */
#include "net/Pact.h"

#include <map>
#include <stdexcept>

#include "net/ByteArrayUtil.h"

namespace net {

using runtime::Bytes;
using runtime::List;
using runtime::make;
using runtime::Ref;
using runtime::Value;
using runtime::Wire;

namespace {

Wire wireNamed(std::string_view name) {
  static const std::map<std::string_view, Wire> names = {
      {"BOOLEAN", Wire::Boolean}, {"BYTE", Wire::Byte},    {"SHORT", Wire::Short},
      {"INT", Wire::Int},         {"LONG", Wire::Long},    {"FLOAT", Wire::Float},
      {"DOUBLE", Wire::Double},   {"STRING", Wire::String}};
  auto found = names.find(name);
  return found == names.end() ? Wire::None : found->second;
}

// Basic types win over coders of the same name.
PactItem itemNamed(std::string_view name) {
  PactItem item{wireNamed(name), nullptr, nullptr};
  if (item.wire != Wire::None || name == "-") return item;
  item.coder = RecordCoder::find(name);
  if (!item.coder) throw std::logic_error("no coder named " + std::string(name));
  return item;
}

/// Takes items from the text up to its end or to the end of the list that they are in.
Pact takePact(std::string_view& text) {
  // The view is shared with the caller, so a nested call also moves the caller forward. "SHORT
  // [LONG SHORT]" gives two items: a short, and a list whose own layout has two. The inner call
  // takes the closing bracket along, and the outer one goes on behind it.
  Pact pact;
  while (!text.empty()) {
    char first = text.front();
    if (first == ' ' || first == '[' || first == ']') text.remove_prefix(1);
    if (first == ']') break;
    if (first == '[') {
      pact.push_back({Wire::None, nullptr, std::make_shared<const Pact>(takePact(text))});
    } else if (first != ' ') {
      // The last name has no delimiter after it; substr() then takes everything up to the end.
      std::string_view name = text.substr(0, text.find_first_of(" []"));
      pact.push_back(itemNamed(name));
      text.remove_prefix(name.size());
    }
  }
  return pact;
}

void encodeItem(Bytes& bytes, const Value& value, const PactItem& item);

void encodeRow(Bytes& bytes, const List& row, const Pact& pact) {
  // The layout sets the number of fields written, so surplus values in the row are ignored.
  for (std::size_t i = 0; i < pact.size(); ++i) encodeItem(bytes, row.at(i), pact[i]);
}

void encodeList(Bytes& bytes, const Value& value, const Pact& element) {
  Ref<List> values = value.list();
  // No list is written as a count of 0, so the reader still finds a count in its place.
  ByteArrayUtil::writeShort(bytes, values ? static_cast<int>(values->size()) : 0);
  if (!values || element.empty()) return;
  for (const Value& each : values->items) {
    if (element.size() == 1) {
      encodeItem(bytes, each, element[0]);
    } else if (Ref<List> row = each.list()) {
      encodeRow(bytes, *row, element);
    } else {
      // A value that is no row still takes the place of one, because the count already written
      // includes it.
      encodeRow(bytes, List(), element);
    }
  }
}

void encodeItem(Bytes& bytes, const Value& value, const PactItem& item) {
  if (item.list) return encodeList(bytes, value, *item.list);
  if (item.coder) return item.coder->encode(value, bytes);
  writeValue(bytes, item.wire, value);
}

Value decodeItem(Bytes& bytes, const PactItem& item);

Value decodeElement(Bytes& bytes, const Pact& element) {
  // A single item yields the bare value, several yield a list; encodeList() makes the same
  // distinction.
  if (element.size() == 1) return decodeItem(bytes, element[0]);
  auto row = make<List>();
  for (const PactItem& item : element) row->push(decodeItem(bytes, item));
  return row;
}

/// As long as announced. After an element that took no byte the rest can only be like it; they are
/// one and the same, and none where that would be a record, which its reader may keep and change.
Ref<List> decodeList(Bytes& bytes, const Pact& element) {
  auto values = make<List>();
  const int announced = ByteArrayUtil::readShort(bytes);
  if (element.empty()) return values;
  for (int left = announced; left > 0; --left) {
    const std::size_t start = bytes.position();
    values->push(decodeElement(bytes, element));
    if (bytes.position() > start) continue;
    const Value last = values->items.back();
    // With 5 announced and the third element taking no byte, the list holds 3 values here and
    // grows to 5. The fourth and fifth repeat the third, or are none if the third is a record.
    // This also spares a long announced count its remaining rounds.
    values->items.resize(std::size_t(announced),
                         last.kind() == Value::Kind::Object ? Value() : last);
    break;
  }
  return values;
}

Value decodeItem(Bytes& bytes, const PactItem& item) {
  // At the end of the bytes no coder runs, so a record that is absent comes out as none and not as
  // an empty instance.
  if (bytes.bytesAvailable() == 0) return {};
  if (item.coder) return item.coder->decode(bytes);
  return item.list ? decodeList(bytes, *item.list) : readValue(bytes, item.wire);
}

}  // namespace

Pact readPact(std::string_view text) {
  return takePact(text);
}

void PactEncoder::encode(Bytes& questBytes, const Ref<List>& data, const Pact& pact) const {
  if (data) encodeRow(questBytes, *data, pact);
}

Ref<List> PactDecoder::decode(Bytes& msg, const Pact& pact) const {
  if (msg.bytesAvailable() == 0) return nullptr;
  auto values = make<List>();
  for (const PactItem& item : pact) {
    // Only the top level gets shorter when bytes run out; a row of several items keeps its width,
    // with none for the missing ones.
    if (msg.bytesAvailable() == 0) break;
    values->push(decodeItem(msg, item));
  }
  return values;
}

}  // namespace net
