/*
 * Picks a decoder by file type from two tables, one for functions that return the value directly
 * and one for decoders that work through a queue and call back. getDecodeType tells which way a
 * type goes. An unknown type counts as asynchronous, and asynDecode answers it with none.
 */
#include "data/decoders/GroupDecoder.h"

#include "data/decoders/AsynDecoders.h"
#include "data/decoders/SynDecoders.h"
#include "data/files/FileType.h"

namespace data {

GroupDecoder::GroupDecoder() {
  _synDecoders.put(FileType::KBF, KBFDecoder::decode);
  _synDecoders.put(FileType::AD, AntDataDecoder::decode);
  _synDecoders.put(FileType::FAD, FadDecoder::decode);
  _synDecoders.put(FileType::MP3, SoundDecoder::decode);

  // One decoder serves three types, so their files share a single queue.
  auto pictures = core::make<BaseAsynDecoder>(PictureDecoder::read);
  for (const char* type : {FileType::SYMBOLS, FileType::JPG, FileType::PNG}) {
    _asynDecoders.put(type, pictures);
  }
  _asynDecoders.put(FileType::AM, core::make<BaseAsynDecoder>(AntMaterialDecoder::read));
  _asynDecoders.put(FileType::IMG, core::make<BaseAsynDecoder>(ImgDecoder::read));
}

int GroupDecoder::getDecodeType(const std::string& fileType) const {
  return _synDecoders.contains(fileType) ? 0 : 1;
}

Value GroupDecoder::synDecode(const std::string& fileType, const Ref<runtime::Bytes>& bytes) {
  const SynDecoder* decoder = _synDecoders.find(fileType);
  return decoder ? (*decoder)(*bytes) : Value();
}

void GroupDecoder::asynDecode(const std::string& fileType, const std::string& url,
                              const Ref<runtime::Bytes>& bytes, Decoded callback) {
  if (const Ref<BaseAsynDecoder>* decoder = _asynDecoders.find(fileType)) {
    (*decoder)->decode(url, bytes, std::move(callback));
  } else {
    // Called before this method returns, so the caller must be ready for it by then.
    callback(url, Value());
  }
}

void GroupDecoder::asynStop(const std::string& fileType, const std::string& url,
                            const Decoded& callback) {
  if (const Ref<BaseAsynDecoder>* decoder = _asynDecoders.find(fileType)) {
    (*decoder)->stop(url, callback);
  }
}

void GroupDecoder::asynStopAll() {
  // The shared picture decoder comes up three times; the later calls find its queue already empty.
  for (const Ref<BaseAsynDecoder>& decoder : _asynDecoders.values()) decoder->stopAll();
}

void GroupDecoder::destroy() {
  // Running jobs are stopped while the table still leads to their decoders.
  asynStopAll();
  _synDecoders.clear();
  _asynDecoders.clear();
}

}  // namespace data
