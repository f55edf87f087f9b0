#pragma once

#include <string>

#include "data/Resource.h"
#include "runtime/formats/Bytes.h"

namespace data {

/// Turns the bytes of files into what the cache keeps, by the type of the file (".img"). A decoder
/// may use up the bytes. None is the value of what cannot be decoded: damaged bytes, an unknown
/// type.
class IGroupDecoder : public core::IDestroy {
 public:
  /// Receives the location that was asked for, and the value.
  using Decoded = Callback<const std::string&, const Value&>;

  /// 0 for types that `synDecode` takes, 1 for all others, which `asynDecode` takes.
  virtual int getDecodeType(const std::string& fileType) const = 0;
  virtual Value synDecode(const std::string& fileType, const Ref<runtime::Bytes>& bytes) = 0;

  /// Calls back once, at once or later.
  virtual void asynDecode(const std::string& fileType, const std::string& url,
                          const Ref<runtime::Bytes>& bytes, Decoded callback) = 0;
  /// Withdraws the decodes of that location with that callback, or with any when none is given.
  virtual void asynStop(const std::string& fileType, const std::string& url,
                        const Decoded& callback = {}) = 0;
  virtual void asynStopAll() = 0;
};

}  // namespace data
