/*
 * Reads and writes values in AMF3 through two classes that mirror each other. A marker byte picks
 * the kind; strings, shared content and class traits each have a table, and a later occurrence is
 * written as its number there. Reader and Writer must enter things in the same order, outer
 * content before what it holds, or the numbers point to the wrong entries. Nesting limits the
 * depth for both and refuses cycles. The reader records failure in a flag that stops its loops and
 * is checked at the end, while the writer throws.
 */
#include "runtime/formats/Amf3.h"

#include <algorithm>
#include <deque>
#include <stdexcept>
#include <unordered_map>

#include "runtime/objects/Classes.h"

namespace runtime {
namespace {

enum Marker : std::uint8_t {
  Undefined = 0x00,
  Null = 0x01,
  False = 0x02,
  True = 0x03,
  Integer = 0x04,
  Double = 0x05,
  String = 0x06,
  Date = 0x08,
  Array = 0x09,
  Object = 0x0A,
  ByteArray = 0x0C,
  VectorInt = 0x0D,
  VectorUint = 0x0E,
  VectorDouble = 0x0F,
  VectorObject = 0x10,
  Map = 0x11
};

// The range of a signed 29-bit number, -268435456 to 268435455; the upper end also bounds lengths,
// which share their 29 bits with a mark.
constexpr std::int32_t LeastInteger = -(1 << 28), GreatestInteger = (1 << 28) - 1;

/// Keeps contents from nesting deeper than they could be read or freed again. Since content can be
/// referred to from elsewhere, its height counts, which is how deep its own contents go.
class Nesting {
 public:
  /// Runs `fill` for content inside the present one; gives its height, or 0 when that is too deep.
  template <class Fill>
  int enter(Fill fill) {
    if (_depth == Most) return 0;
    ++_depth;
    // What was found beside this content is set aside, so that its height comes from its own
    // contents alone: an empty list gets 1, a list holding it 2.
    int highestBeside = std::exchange(_highest, 0);
    fill();
    int height = _highest + 1;
    _highest = std::max(highestBeside, height);
    --_depth;
    return height;
  }
  /// Whether content of that height may be referred to here; 0 stands for content not yet complete.
  bool refer(int height) {
    _highest = std::max(_highest, height);
    // Directly inside the outermost content, where the depth is 1, a height of 99 still fits and
    // 100 does not.
    return height > 0 && _depth + height <= Most;
  }

 private:
  static constexpr int Most = 100;
  int _depth = 0;    // of the present content
  int _highest = 0;  // among what the present content holds so far
};

class Reader {
 public:
  explicit Reader(Bytes& bytes) : _bytes(bytes) { _bytes.setPosition(_bytes.position()); }

  std::optional<Value> read() {
    Value value = readValue();
    return broken() ? std::nullopt : std::optional(std::move(value));
  }

 private:
  // The shape of an object: its sealed names in the order in which their values follow, and
  // whether further named members come after them. `described` is null when the object is to
  // become a dictionary.
  struct Traits {
    const ClassInfo* described;
    bool dynamic;
    std::vector<Value> names;
  };
  struct Shared {
    Value value;
    int height;  // 0 until it was read to its end
    // What reading the contents added to the total, charged again for each reference.
    std::size_t weight = 0;
  };

  /// Counts what the content becomes once every element is a record and every reference a copy, so
  /// that a small file cannot take the memory.
  Value weighed(Value value, std::size_t weight) {
    constexpr std::size_t Most = 128 << 20;
    // At 256 for an element, 524288 elements that weigh nothing else just reach the limit.
    return (_weight += weight) <= Most ? std::move(value) : fail();
  }
  static constexpr std::size_t ElementWeight = 256, MemberWeight = 16;

  bool broken() const { return _broken || _bytes.ranShort(); }
  Value fail() {
    _broken = true;
    return {};
  }

  // Takes seven bits from each of the first three bytes, stopping at one whose top bit is clear,
  // and all eight of a fourth: 0x82 0x2C gives 2 << 7 | 44 = 300.
  std::uint32_t readU29() {
    std::uint32_t value = 0;
    for (int i = 0; i < 3; ++i) {
      std::uint32_t byte = _bytes.readUnsignedByte();
      value = value << 7 | (byte & 0x7F);
      if (byte < 0x80) return value;
    }
    return value << 8 | _bytes.readUnsignedByte();
  }

  Value readValue() {
    switch (_bytes.readUnsignedByte()) {
      case Undefined:
      case Null:
        return {};
      case False:
        return false;
      case True:
        return true;
      case Integer:
        // Moves bit 28 up to the sign bit and back, so that 0x1FFFFFFF becomes -1.
        return static_cast<std::int32_t>(readU29() << 3) >> 3;
      case Double:
        return _bytes.readDouble();
      case String:
        return readString();
      case Date:
        // The width is zero, as the number in front of a date counts nothing.
        return readShared(0, [&](std::uint32_t) { return share(_bytes.readDouble()); });
      case Array:
        return readShared(1, [&](std::uint32_t count) { return readArray(count); });
      case Object:
        return readShared(0, [&](std::uint32_t traits) { return readObject(traits); });
      case ByteArray:
        return readShared(1, [&](std::uint32_t count) {
          return share(make<Bytes>(std::string(_bytes.readBytes(count))));
        });
      case VectorInt:
        return readVector(4, [&] { return Value(_bytes.readInt()); });
      case VectorUint:
        return readVector(4, [&] { return Value(_bytes.readUnsignedInt()); });
      case VectorDouble:
        return readVector(8, [&] { return Value(_bytes.readDouble()); });
      case VectorObject:
        return readShared(1, [&](std::uint32_t count) { return readTypedVector(count); });
      case Map:
        // An entry takes at least two bytes, one marker each for key and value.
        return readShared(2, [&](std::uint32_t count) { return readMap(count); });
      default:
        return fail();
    }
  }

  Value readString() {
    std::uint32_t mark = readU29(), number = mark >> 1;
    if (!(mark & 1))
      return number < _strings.size()
                 ? weighed(_strings[number], _strings[number].heldText().size())
                 : fail();
    Value text(_bytes.readBytes(number));
    // An empty string takes no number; the writer leaves it out of its table too.
    if (number) _strings.push_back(text);
    return weighed(text, number);
  }

  /// Content that was read before, or what `readNew` makes of the number in front of it. A count
  /// that the remaining bytes cannot hold fails at once, at `width` bytes for each at the least.
  template <class ReadNew>
  Value readShared(std::size_t width, ReadNew readNew) {
    std::uint32_t mark = readU29(), number = mark >> 1;
    // The number is below 2^28, so even at a width of 8 the product stays within 2^31 and cannot
    // overflow.
    if (mark & 1) return number * width <= _bytes.bytesAvailable() ? readNew(number) : fail();
    if (number >= _shared.size()) return fail();
    const Shared& known = _shared[number];
    return _nesting.refer(known.height) ? weighed(known.value, known.weight) : fail();
  }

  /// Enters new content for later references, then reads what is in it.
  template <class Fill>
  Value share(Value value, Fill fill) {
    // The index is kept instead of a reference, since reading the contents can grow the vector and
    // move its entries.
    std::size_t index = _shared.size();
    // Entered with height 0 before its contents are read: it gets its number ahead of them, and a
    // reference to it from inside is refused.
    _shared.push_back({value, 0});
    const std::size_t before = _weight;
    int height = _nesting.enter(fill);
    _shared[index].height = height;
    _shared[index].weight = _weight - before;
    return height ? value : fail();
  }
  Value share(Value value) {
    return share(std::move(value), [] {});
  }

  template <class ReadElement>
  Value readElements(std::uint32_t count, ReadElement readElement) {
    auto list = make<List>();
    return share(list, [&] {
      // Lists nested in each other can each claim the same remaining bytes as their count, so a
      // claim alone reserves no more than 1024 places.
      list->items.reserve(std::min(count, 1024u));
      for (std::uint32_t i = 0; i < count && !broken(); ++i)
        list->push(weighed(readElement(), ElementWeight));
    });
  }

  template <class ReadElement>
  Value readVector(std::size_t width, ReadElement readElement) {
    return readShared(width, [&](std::uint32_t count) {
      _bytes.readByte();  // whether its length is fixed
      return readElements(count, readElement);
    });
  }
  Value readTypedVector(std::uint32_t count) {
    _bytes.readByte();
    readString();  // the elements' class
    return readElements(count, [&] { return readValue(); });
  }

  /// Named elements come before the counted ones; an array that has any becomes a dictionary.
  Value readArray(std::uint32_t count) {
    Value name = readString();
    if (!name.flag()) return readElements(count, [&] { return readValue(); });
    auto elements = make<Dictionary>();
    return share(elements, [&] {
      for (; name.flag() && !broken(); name = readString())
        elements->put(name, weighed(readValue(), ElementWeight));
      for (std::uint32_t i = 0; i < count && !broken(); ++i)
        elements->put(i, weighed(readValue(), ElementWeight));
    });
  }

  Value readMap(std::uint32_t count) {
    _bytes.readByte();  // whether its keys are weak
    auto map = make<Dictionary>();
    return share(map, [&] {
      for (std::uint32_t i = 0; i < count && !broken(); ++i) {
        // Read in a statement of its own, since C++ leaves open which argument of a call is
        // evaluated first.
        Value key = readValue();
        map->put(key, weighed(readValue(), ElementWeight));
      }
    });
  }

  Value readObject(std::uint32_t mark) {
    // Stays valid while nested objects add traits, as a deque does not move its elements when one
    // is added at the end.
    const Traits* traits = readTraits(mark);
    if (!traits) return fail();
    if (Ref<Counted> record = traits->described ? traits->described->create() : nullptr) {
      return share(record, [&] {
        readMembers(*traits, [&](const Value& name, const Value& value) {
          const Field* field = traits->described->field(name.heldText());
          // A name that the class does not know still has its value read, which keeps the reading
          // in step.
          if (field) field->set(*record, value);
        });
      });
    }
    auto record = make<Dictionary>(Dictionary::Form::Record);
    return share(record, [&] {
      readMembers(*traits,
                  [&](const Value& name, Value value) { record->put(name, std::move(value)); });
    });
  }

  template <class Store>
  void readMembers(const Traits& traits, Store store) {
    for (const Value& name : traits.names) {
      if (broken()) return;
      store(name, weighed(readValue(), MemberWeight));
    }
    if (!traits.dynamic) return;
    for (Value name = readString(); name.flag() && !broken(); name = readString()) {
      store(name, weighed(readValue(), MemberWeight));
    }
  }

  /// The mark tells from its lowest bit on: given here, of its own format, dynamic, and how many
  /// sealed names.
  const Traits* readTraits(std::uint32_t mark) {
    // readShared() has already removed the lowest bit: 0x0B arrives as 5, which means given here,
    // dynamic and no sealed names.
    if (!(mark & 1)) return mark >> 1 < _traits.size() ? &_traits[mark >> 1] : nullptr;
    std::uint32_t count = mark >> 3;
    // A name takes at least one byte, so the remaining bytes bound the count.
    if (mark & 2 || count > _bytes.bytesAvailable()) return nullptr;
    Traits traits{findClass(readString().heldText()), (mark & 4) != 0, {}};
    // A class without described fields is treated as unknown, so its objects become dictionaries.
    bool isRecord = traits.described && !traits.described->fields.empty();
    if (!isRecord) traits.described = nullptr;  // data opens no windows
    while (traits.names.size() < count && !broken())
      traits.names.push_back(weighed(readString(), MemberWeight));
    return &_traits.emplace_back(std::move(traits));
  }

  Bytes& _bytes;
  std::vector<Value> _strings;
  std::vector<Shared> _shared;
  std::deque<Traits> _traits;
  Nesting _nesting;
  std::size_t _weight = 0;
  bool _broken = false;
};

class Writer {
 public:
  std::string write(const Value& value) {
    writeValue(value);
    return _bytes.content();
  }

 private:
  void writeU29(std::uint32_t value) {
    // From 2^21 on four bytes are needed, the last carrying eight bits, hence shifts of 22, 15 and
    // 8 instead of multiples of seven.
    if (value >= 1 << 21) {
      for (int shift : {22, 15, 8}) _bytes.writeByte(value >> shift | 0x80);
      _bytes.writeByte(value);
      return;
    }
    for (int shift : {14, 7}) {
      // Tests all higher bits, not just the seven to be written: 16384 has a zero middle group and
      // needs 0x81 0x80 0x00.
      if (value >> shift) _bytes.writeByte(value >> shift | 0x80);
    }
    _bytes.writeByte(value & 0x7F);
  }

  void writeValue(const Value& value) {
    switch (value.kind()) {
      case Value::Kind::None:
        return _bytes.writeByte(Null);
      case Value::Kind::Flag:
        return _bytes.writeByte(value.flag() ? True : False);
      case Value::Kind::Integer:
        return writeInteger(value.integer());
      case Value::Kind::Real:
        return writeDouble(value.number());
      case Value::Kind::Text:
        _bytes.writeByte(String);
        return writeString(value.heldText());
      default:
        return writeObject(value);
    }
  }

  void writeInteger(std::int32_t value) {
    if (value < LeastInteger || value > GreatestInteger) return writeDouble(value);
    _bytes.writeByte(Integer);
    // Keeps the low 29 bits, so -1 becomes 0x1FFFFFFF, which the reader extends again.
    writeU29(value & 0x1FFFFFFF);
  }

  void writeDouble(double value) {
    _bytes.writeByte(Double);
    _bytes.writeDouble(value);
  }

  void writeString(const std::string& text) {
    if (!text.empty()) {  // which never enters the table
      // The size is taken before the insertion, so the first string gets number 0.
      auto [known, isNew] = _strings.emplace(text, _strings.size());
      if (!isNew) return writeU29(known->second << 1);
    }
    writeLength(text.size());
    _bytes.writeBytes(text);
  }

  void writeLength(std::size_t length) {
    if (length > GreatestInteger) throw std::length_error("content too long for its format");
    writeU29(static_cast<std::uint32_t>(length) << 1 | 1);
  }

  void writeObject(const Value& value) {
    Ref<Counted> object = value.object();
    // The marker precedes a reference as well, since the reader chooses by it before it sees the
    // number.
    _bytes.writeByte(markerOf(value));
    if (const Shared* known = _shared.find(object)) {
      if (!_nesting.refer(known->height)) throw std::invalid_argument(TooDeep);
      return writeU29(known->number << 1);
    }
    // Numbered before its contents, as in the reader, and with height 0, so that meeting itself
    // inside throws.
    _shared.put(object, {static_cast<std::uint32_t>(_shared.size()), 0});
    int height = _nesting.enter([&] { writeContent(value); });
    if (!height) throw std::invalid_argument(TooDeep);
    // Looked up anew, since the contents may have added entries of their own.
    _shared.find(object)->height = height;
  }

  // Has to tell the kinds apart as writeContent() does, or the marker would announce another
  // layout than the one that follows.
  static Marker markerOf(const Value& value) {
    if (value.kind() == Value::Kind::List) return Array;
    if (value.as<Bytes>()) return ByteArray;
    Ref<Dictionary> dictionary = value.dictionary();
    return dictionary && dictionary->form == Dictionary::Form::Map ? Map : Object;
  }

  void writeContent(const Value& value) {
    if (Ref<List> list = value.list()) {
      writeLength(list->size());
      writeString("");  // no named elements
      for (const Value& item : list->items) writeValue(item);
    } else if (Ref<Bytes> bytes = value.as<Bytes>()) {
      writeLength(bytes->length());
      _bytes.writeBytes(bytes->content());
    } else if (Ref<Dictionary> dictionary = value.dictionary()) {
      dictionary->form == Dictionary::Form::Map ? writeMap(*dictionary) : writeNames(*dictionary);
    } else {
      writeRecord(*value.object());
    }
  }

  void writeMap(const Dictionary& map) {
    writeLength(map.items.size());
    _bytes.writeByte(0);  // its keys are not weak
    for (const auto& [key, value] : map.items) {
      writeValue(key);
      writeValue(value);
    }
  }

  void writeNames(const Dictionary& record) {
    writeTraits(nullptr);
    for (const auto& [key, value] : record.items) {
      std::string name = key.value().text();
      // An empty name is what ends the members, so one in the middle would cut the object short.
      if (name.empty()) throw std::invalid_argument("a member without a name");
      writeString(name);
      writeValue(value);
    }
    writeString("");
  }

  void writeRecord(const Counted& record) {
    const ClassInfo& info = classOf(record);
    if (info.fields.empty()) throw std::invalid_argument("no fields are described of " + info.path);
    writeTraits(&info);
    // The values go out without names, so their order has to be that in which writeTraits() lists
    // the fields.
    for (const auto& field : info.fields) writeValue(field->get(record));
  }

  /// The names that every object of the class has; without a class, a mark that names will follow.
  void writeTraits(const ClassInfo* info) {
    constexpr std::uint32_t Sealed = 0x03, Dynamic = 0x0B;
    auto known = std::ranges::find(_traits, info);
    if (known != _traits.end()) {
      // Bit 0 says that the object is given here, the clear bit 1 that its traits are not: the
      // second entry gives 1 << 2 | 1 = 5.
      return writeU29(static_cast<std::uint32_t>(known - _traits.begin()) << 2 | 1);
    }
    // Null is entered like a class, so later dictionaries refer back to it too.
    _traits.push_back(info);
    if (!info) {
      writeU29(Dynamic);
      return writeString("");
    }
    // Two fields give 2 << 4 | 3 = 35; the reader strips the lowest bit and finds 17 >> 3 = 2.
    writeU29(static_cast<std::uint32_t>(info->fields.size()) << 4 | Sealed);
    writeString(info->path);
    for (const auto& field : info->fields) writeString(field->name);
  }

  struct Shared {
    std::uint32_t number;
    int height;  // 0 until it was written to its end
  };
  static constexpr const char* TooDeep = "content that nests too deeply or contains itself";

  Bytes _bytes;
  std::unordered_map<std::string, std::uint32_t> _strings;
  OrderedMap<Ref<Counted>, Shared> _shared;  // keeps what fields give only for the moment
  std::vector<const ClassInfo*> _traits;
  Nesting _nesting;
};

}  // namespace

std::optional<Value> readAmf3(Bytes& bytes) {
  return Reader(bytes).read();
}

std::string writeAmf3(const Value& value) {
  // Each call has a new writer, so the tables start empty and the result can be read by itself.
  return Writer().write(value);
}

}  // namespace runtime
