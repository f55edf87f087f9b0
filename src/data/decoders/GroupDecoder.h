#pragma once

#include "data/decoders/BaseAsynDecoder.h"

namespace data {

/// The decoders of all file types. Pictures and symbol libraries wait for each other, .img and .am
/// files only for their own kind.
class GroupDecoder final : public runtime::Counted, public IGroupDecoder {
 public:
  GroupDecoder();

  int getDecodeType(const std::string& fileType) const override;
  Value synDecode(const std::string& fileType, const Ref<runtime::Bytes>& bytes) override;
  void asynDecode(const std::string& fileType, const std::string& url,
                  const Ref<runtime::Bytes>& bytes, Decoded callback) override;
  void asynStop(const std::string& fileType, const std::string& url,
                const Decoded& callback = {}) override;
  void asynStopAll() override;
  void destroy() override;

 private:
  using SynDecoder = Value (*)(runtime::Bytes& bytes);

  runtime::OrderedMap<std::string, SynDecoder> _synDecoders;
  runtime::OrderedMap<std::string, Ref<BaseAsynDecoder>> _asynDecoders;
};

}  // namespace data
