/*
 * Runs one HTTP transfer for one wish. Once the wish is cleared, late reports of the transfer are
 * dropped.
 */
#include "data/files/RemoteLoader.h"

#include "runtime/devices/Device.h"

namespace data {

void RemoteLoader::start(LoadMand mand) {
  if (_current) return;
  _current = std::move(mand);
  // `url()` reads `_current`, so the wish must be stored before this.
  _transfer = runtime::device<runtime::HttpClient>()->start({.url = url(), .answer = _answer},
                                                            {this, &RemoteLoader::ended},
                                                            {this, &RemoteLoader::progress});
}

void RemoteLoader::stop() {
  // Cleared first, so a report during the transfer's `stop` finds no wish.
  _current.reset();
  if (auto transfer = std::exchange(_transfer, nullptr)) transfer->stop();
}

void RemoteLoader::progress(double loaded, double total) {
  if (_current) _current->progressCall(url(), loaded, total);
}

void RemoteLoader::ended(runtime::HttpAnswer& answer) {
  if (!_current) return;
  // Taken before the exchange, after which `url()` is empty.
  std::string location = url();
  LoadMand done = *std::exchange(_current, std::nullopt);
  _transfer = nullptr;
  if (answer.ok()) {
    done.completeCall(location, core::make<Bytes>(std::move(answer.content)));
  } else {
    done.errorCall(location, answer.error);
  }
}

}  // namespace data
