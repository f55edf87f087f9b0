/*
 * Translates single values and whole records to and from bytes. readValue() and writeValue() cover
 * the basic types; DescribedCoder walks the field list of a class and calls itself for nested
 * records, while NumberCoder wraps one basic type. Reading and writing pass over the same fields
 * in the same order, which is all that keeps the two sides aligned. RecordCoder::find() builds the
 * table of coders by name on its first call, and layouts keep the pointers it returns.
 */
#include "net/RecordCoder.h"

#include <cmath>
#include <limits>
#include <map>
#include <stdexcept>

#include "net/ByteArrayUtil.h"
#include "net/Coders.h"
#include "runtime/objects/Report.h"

namespace net {

using runtime::Bytes;
using runtime::ClassInfo;
using runtime::Counted;
using runtime::Field;
using runtime::Ref;
using runtime::Value;
using runtime::Wire;

Value readValue(Bytes& bytes, Wire wire) {
  switch (wire) {
    case Wire::Boolean:
      return ByteArrayUtil::readBoolean(bytes);
    case Wire::Byte:
      return ByteArrayUtil::readByte(bytes);
    case Wire::Short:
      return ByteArrayUtil::readShort(bytes);
    case Wire::Int:
      return ByteArrayUtil::readInt(bytes);
    case Wire::Long:
      return ByteArrayUtil::readLong(bytes);
    case Wire::Float:
      return ByteArrayUtil::readFloat(bytes);
    case Wire::Double:
      return ByteArrayUtil::readDouble(bytes);
    case Wire::String:
      return ByteArrayUtil::readUTF_8(bytes);
    default:
      return {};
  }
}

namespace {

/// The server's id comes as text from the web, and is one.
void reportWords(Wire wire, const Value& value) {
  // Only text bound for a numeric type is examined. Text such as "42" passes; empty text, or text
  // whose number is NaN or infinite, is reported.
  if (wire == Wire::None || wire == Wire::Boolean || wire == Wire::String || !value.isText())
    return;
  if (value.text().empty() || !std::isfinite(value.number()))
    runtime::reportMissing("number in a request", value.text());
}

}  // namespace

void writeValue(Bytes& bytes, Wire wire, const Value& value) {
  reportWords(wire, value);
  // A missing floating-point value travels as NaN, so that the receiver can tell it from a real 0.
  // The integer types have no such mark.
  auto real = [&] {
    return value.isNone() ? std::numeric_limits<double>::quiet_NaN() : value.number();
  };
  switch (wire) {
    case Wire::Boolean:
      return ByteArrayUtil::writeBoolean(bytes, value.flag());
    case Wire::Byte:
      return ByteArrayUtil::writeByte(bytes, value.integer());
    case Wire::Short:
      return ByteArrayUtil::writeShort(bytes, value.integer());
    case Wire::Int:
      return ByteArrayUtil::writeInt(bytes, value.integer());
    case Wire::Long:
      return ByteArrayUtil::writeLong(bytes, value.number());
    case Wire::Float:
      return ByteArrayUtil::writeFloat(bytes, real());
    case Wire::Double:
      return ByteArrayUtil::writeDouble(bytes, real());
    case Wire::String:
      // None is written as an empty string, so the field still takes its place.
      return ByteArrayUtil::writeUTF_8(bytes, value.isNone() ? "" : value.text());
    default:
      return;
  }
}

namespace {

/// The fields of a described class in their order, nested records in their own layout.
class DescribedCoder final : public RecordCoder {
 public:
  // A class without fields would read and write nothing without a sign, shifting whatever follows
  // it. As the table is built in one go, the exception comes out of find(), whichever name was
  // asked for. The description is held by reference and must outlive the coder.
  explicit DescribedCoder(const ClassInfo& info) : _info(info) {
    if (info.fields.empty()) throw std::logic_error(info.path + " was never described");
  }

  Value decode(Bytes& bytes) const override { return read(_info, bytes); }
  void encode(const Value& data, Bytes& bytes) const override {
    writeRecord(_info, data.object(), bytes);
  }

 private:
  static Value readOne(const Field& field, Bytes& bytes) {
    return field.wire == Wire::Record ? read(*field.record(), bytes) : readValue(bytes, field.wire);
  }
  static Value read(const ClassInfo& info, Bytes& bytes) {
    // Each read makes a new instance, so records in a list are independent of each other. Fields
    // skipped for having no wire type keep what create() gave them.
    Ref<Counted> record = info.create();
    for (const auto& field : info.fields) {
      if (field->wire == Wire::None) continue;
      auto readNext = [&] { return readOne(*field, bytes); };
      // A list field ends at the first element that takes no byte, and may be shorter than
      // announced; decodeList() in the layouts fills up to the announced count instead.
      field->set(*record, field->isList() ? Value(readList(bytes, readNext)) : readNext());
    }
    return record;
  }

  static void writeOne(const Field& field, const Value& value, Bytes& bytes) {
    if (field.wire != Wire::Record) return writeValue(bytes, field.wire, value);
    writeRecord(*field.record(), value.object(), bytes);
  }
  /// A missing record travels as an empty one, so that what follows it keeps its place.
  static void writeRecord(const ClassInfo& info, Ref<Counted> record, Bytes& bytes) {
    // An instance of another class is replaced as well, because the getters in write() belong to
    // the fields of this one.
    if (!record || !info.isInstance(*record)) record = info.create();
    write(info, *record, bytes);
  }
  static void write(const ClassInfo& info, const Counted& record, Bytes& bytes) {
    for (const auto& field : info.fields) {
      if (field->wire == Wire::None) continue;
      Value value = field->get(record);
      if (!field->isList()) {
        writeOne(*field, value, bytes);
        continue;
      }
      // The 16-bit count goes first, then the elements without separators: three shorts take 2 + 3
      // * 2 = 8 bytes.
      ByteArrayUtil::writeShort(bytes, static_cast<int>(value.list()->size()));
      for (const Value& element : value.list()->items) writeOne(*field, element, bytes);
    }
  }

  const ClassInfo& _info;
};

/// Stands in a list whose elements are plain numbers, or (with no wire type) carry nothing.
class NumberCoder final : public RecordCoder {
 public:
  // With Wire::None a decode takes no byte. A layout list of such elements announcing 3 therefore
  // stops after its first element and is filled up to 3 empty values.
  explicit NumberCoder(Wire wire) : _wire(wire) {}
  Value decode(Bytes& bytes) const override { return readValue(bytes, _wire); }
  void encode(const Value& data, Bytes& bytes) const override { writeValue(bytes, _wire, data); }

 private:
  Wire _wire;
};

}  // namespace

const RecordCoder* RecordCoder::find(std::string_view name) {
  // Built once and never freed, so the coder pointers held by layouts stay valid until the process
  // ends. The transparent std::less<> lets a string_view be looked up without making a string.
  static const auto* coders = [] {
    auto* made = new std::map<std::string, std::unique_ptr<RecordCoder>, std::less<>>;
    for (const RecordCoderRow& row : recordCoders()) {
      (*made)[row.name] = std::make_unique<DescribedCoder>(*row.record);
    }
    (*made)["byteVOD"] = std::make_unique<NumberCoder>(Wire::Byte);
    (*made)["shortVOD"] = std::make_unique<NumberCoder>(Wire::Short);
    // These names must exist although they carry nothing, since a layout that mentions an unknown
    // name throws.
    for (const char* empty : {"PlayerStateVOD", "PlayerInfoVOD", "BattleInfoVOD", "UserBattleVOD",
                              "GloryVOD", "MountainInfoVOD"}) {
      (*made)[empty] = std::make_unique<NumberCoder>(Wire::None);
    }
    return made;
  }();
  auto found = coders->find(name);
  // Null for an unknown name; itemNamed() turns that into an exception.
  return found == coders->end() ? nullptr : found->second.get();
}

}  // namespace net
