/*
 * Queues decodes and lets the worker read the first one while _job is set; complete then makes the
 * value, calls back and starts the next.
 */
#include "data/decoders/BaseAsynDecoder.h"

#include "runtime/objects/Report.h"

namespace data {

void BaseAsynDecoder::decode(const std::string& url, const Ref<runtime::Bytes>& bytes,
                             Decoded callback) {
  _queue.push_back({url, bytes, std::move(callback)});
  next();
}

void BaseAsynDecoder::next() {
  if (_job || _queue.empty()) return;
  _job = _worker->start(
      [reader = _reader, content = _queue.front().bytes->content()] { return reader(content); },
      [this](const Finish& finish) { complete(finish); });
}

void BaseAsynDecoder::complete(const Finish& finish) {
  // The callback may drop the last reference to this decoder, which next still needs.
  Ref<BaseAsynDecoder> kept(this);
  // The entry leaves the queue before the callback, so a decode asked for there can start at once.
  DecodeData done = std::move(_queue.front());
  _queue.pop_front();
  _job = 0;
  runtime::guard([&] { done.callback(done.url, finish ? finish() : Value()); });
  next();
}

void BaseAsynDecoder::stop(const std::string& url, const Decoded& callback) {
  auto isMeant = [&](const DecodeData& each) {
    return each.url == url && (!callback || each.callback == callback);
  };
  // Cancelled before the removal, while the front is still the entry being decoded.
  if (_job && isMeant(_queue.front())) _worker->cancel(std::exchange(_job, 0));
  _queue.remove_if(isMeant);
  next();
}

void BaseAsynDecoder::stopAll() {
  if (_job) _worker->cancel(std::exchange(_job, 0));
  _queue.clear();
}

}  // namespace data
