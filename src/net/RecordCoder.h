#pragma once

#include <string_view>

#include "runtime/formats/Bytes.h"
#include "runtime/objects/Classes.h"

namespace net {

/// Reads one record from a payload.
class ICustomDecoder {
 public:
  virtual ~ICustomDecoder() = default;
  virtual runtime::Value decode(runtime::Bytes& bytes) const = 0;
};

/// Writes one record into a payload.
class ICustomEncoder {
 public:
  virtual ~ICustomEncoder() = default;
  virtual void encode(const runtime::Value& data, runtime::Bytes& bytes) const = 0;
};

/// Both ways between one record class and its bytes, following the class's description. The
/// protocol names coders as `HeroVOD` (decoders) and `AttributeVOE` (encoders); the stand-in server
/// runs them the other way round.
class RecordCoder : public ICustomDecoder, public ICustomEncoder {
 public:
  /// The coder of that name, or nothing.
  static const RecordCoder* find(std::string_view name);
};

/// One value in the byte form of a basic type; any other wire type reads none and writes nothing.
runtime::Value readValue(runtime::Bytes& bytes, runtime::Wire wire);
void writeValue(runtime::Bytes& bytes, runtime::Wire wire, const runtime::Value& value);

/// A counted list of what `readElement` gives. It may announce more than it brings, and ends with
/// the first element that finds none of its bytes.
template <class ReadElement>
runtime::Ref<runtime::List> readList(runtime::Bytes& bytes, ReadElement readElement) {
  auto values = runtime::make<runtime::List>();
  for (int left = bytes.readShort(); left > 0; --left) {
    const std::size_t start = bytes.position();
    runtime::Value element = readElement();
    if (bytes.position() == start) break;
    values->push(std::move(element));
  }
  return values;
}

}  // namespace net
