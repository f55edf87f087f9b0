#pragma once

#include <functional>
#include <list>

#include "data/decoders/IGroupDecoder.h"
#include "runtime/devices/Worker.h"

namespace data {

/// Decodes files one after the other, in the order of asking, on a thread of its own.
class BaseAsynDecoder final : public runtime::Counted, public core::IDestroy {
 public:
  using Decoded = IGroupDecoder::Decoded;
  /// What is left to do in the loop's thread: to make the value of what was read.
  using Finish = std::function<Value()>;
  /// Reads a file in the decoder's thread, so it touches no object that others know. Gives nothing
  /// for damaged bytes.
  using Reader = Finish (*)(const std::string& content);

  explicit BaseAsynDecoder(Reader reader) : _reader(reader) {}

  /// Calls back in a later turn of the loop.
  void decode(const std::string& url, const Ref<runtime::Bytes>& bytes, Decoded callback = {});
  /// Withdraws the decodes of that location with that callback, or with any when none is given.
  void stop(const std::string& url, const Decoded& callback = {});
  void stopAll();
  void destroy() override { stopAll(); }

 private:
  struct DecodeData {
    std::string url;
    Ref<runtime::Bytes> bytes;
    Decoded callback;
  };

  void next();
  void complete(const Finish& finish);

  const Reader _reader;
  std::list<DecodeData> _queue;
  int _job = 0;  // decodes the first of the queue
  Ref<runtime::Worker> _worker = core::make<runtime::Worker>();
};

}  // namespace data
