#pragma once

#include "data/Resource.h"
#include "runtime/formats/Bytes.h"

/// The decoders that are done at once. Damaged bytes give none. All but sounds are zlib streams,
/// which are inflated in their own buffer.
namespace data {

/// Any value, written as AMF3.
struct KBFDecoder {
  static Value decode(runtime::Bytes& bytes);
};

/// A `runtime::SoundData`.
struct SoundDecoder {
  static Value decode(runtime::Bytes& bytes);
};

/// An `AntDataMap`.
struct AntDataDecoder {
  static Value decode(runtime::Bytes& bytes);
};

/// An `FADataMap`.
struct FadDecoder {
  static Value decode(runtime::Bytes& bytes);
};

}  // namespace data
