/*
 * Carries web requests with curl's multi interface, driven by the turns of the loop. `start` puts
 * a transfer on the client's list and registers `poll`, which lets curl move data into the answers
 * and then reports progress, ends what has finished or got stuck, and drops ended transfers. The
 * callers' callbacks run from `poll` after curl has returned, not inside curl's own callbacks, so
 * they may stop a transfer. With the list empty, `poll` unregisters itself.
 */
#include "runtime/devices/Http.h"

#include <algorithm>
#include <curl/curl.h>

#include "runtime/devices/Device.h"
#include "runtime/devices/Loop.h"
#include "runtime/objects/Report.h"

namespace runtime {
namespace {

constexpr std::size_t MostHeaderBytes = 64u << 10;
constexpr std::size_t MostShortBytes = 1u << 20, MostDownloadBytes = 512u << 20;
// After so many milliseconds a short answer must be there, and every time this much more of a
// download.
constexpr double Patience = 30000;
constexpr std::size_t LeastProgress = 64u << 10;

std::string escaped(std::string_view text) {
  char* form = curl_easy_escape(nullptr, text.data(), int(text.size()));
  std::string result = form ? form : "";
  curl_free(form);
  return result;
}

class CurlTransfer : public HttpTransfer {
 public:
  CurlTransfer(CURLM* all, const HttpRequest& request, HttpClient::Done done,
               HttpClient::Progress progress)
      : _all(all),
        _curl(curl_easy_init()),
        _isDownload(request.answer == HttpRequest::Download),
        _done(std::move(done)),
        _progress(std::move(progress)) {
    setAddress(request);
    set(CURLOPT_NOSIGNAL, 1L);
    set(CURLOPT_CONNECTTIMEOUT_MS, long(Patience));
    set(CURLOPT_FAILONERROR, 1L);
    set(CURLOPT_PRIVATE, this);
    set(CURLOPT_WRITEFUNCTION, takeBody);
    set(CURLOPT_WRITEDATA, this);
    set(CURLOPT_HEADERFUNCTION, takeHeader);
    set(CURLOPT_HEADERDATA, this);
    curl_multi_add_handle(_all, _curl);
  }
  ~CurlTransfer() override { stop(); }

  // Also marks the end: `running` is false once `_curl` is null, and a second call does nothing.
  // curl wants a handle removed from the multi handle before its cleanup.
  void stop() override {
    if (!_curl) return;
    curl_multi_remove_handle(_all, _curl);
    curl_easy_cleanup(std::exchange(_curl, nullptr));
    _done = {}, _progress = {};
  }

  bool running() const { return _curl != nullptr; }

  void end(std::string error) {
    _answer.error = std::move(error);
    if (!_answer.ok()) _answer.content.clear();
    // `stop` clears `_done`, hence the copy. It comes before the call so that the callback meets a
    // transfer that has ended.
    HttpClient::Done done = _done;
    stop();
    guard([&] { done(_answer); });
  }

  void tellProgress() {
    std::size_t size = _answer.content.size();
    if (std::exchange(_told, size) == size) return;
    curl_off_t total = 0;
    curl_easy_getinfo(_curl, CURLINFO_CONTENT_LENGTH_DOWNLOAD_T, &total);
    // curl gives -1 for an unknown length, which is told as 0.
    guard([&] { _progress(double(size), double(std::max<curl_off_t>(total, 0))); });
  }

  // A short answer ends at the first check. A download must have grown by `LeastProgress` since
  // the last one: with 100 KB after 30 s it goes on, but with only 150 KB after 60 s it ends, as
  // 164 KB were needed.
  void endWhenStuck() {
    if (processTime() < _checkAt) return;
    std::size_t size = _answer.content.size();
    if (!_isDownload || size < _sizeAtCheck + LeastProgress) return end("no answer in time");
    _checkAt = processTime() + Patience;
    _sizeAtCheck = size;
  }

 private:
  template <class T>
  void set(CURLoption option, T value) {
    curl_easy_setopt(_curl, option, value);
  }

  /// What was asked for safely is never fetched, or sent on, in the clear.
  void setAddress(const HttpRequest& request) {
    // Ignores case. An address without a scheme does not count as open: it gets https and keeps it
    // through redirects.
    bool open = curl_strnequal(request.url.c_str(), "http:", 5);
    set(CURLOPT_DEFAULT_PROTOCOL, "https");
    set(CURLOPT_PROTOCOLS_STR, "http,https");
    set(CURLOPT_REDIR_PROTOCOLS_STR, open ? "http,https" : "https");
    set(CURLOPT_FOLLOWLOCATION, 1L);
    set(CURLOPT_MAXREDIRS, 5L);
    std::string url = request.url;
    if (request.method == "POST") {
      set(CURLOPT_POSTFIELDSIZE_LARGE, curl_off_t(request.body.size()));
      set(CURLOPT_COPYPOSTFIELDS, request.body.c_str());
    } else if (!request.body.empty()) {
      // "page?x=1" with the body "y=2" becomes "page?x=1&y=2".
      url += (url.find('?') == std::string::npos ? '?' : '&') + request.body;
    }
    set(CURLOPT_URL, url.c_str());
  }

  static std::size_t takeBody(char* data, std::size_t, std::size_t size, void* self) {
    auto* transfer = static_cast<CurlTransfer*>(self);
    std::string& content = transfer->_answer.content;
    const std::size_t most = transfer->_isDownload ? MostDownloadBytes : MostShortBytes;
    if (content.size() + size > most) return 0;  // which ends the transfer
    content.append(data, size);
    return size;
  }

  static std::size_t takeHeader(char*, std::size_t, std::size_t size, void* self) {
    // Not reset between responses, so the headers of redirects count together.
    std::size_t& total = static_cast<CurlTransfer*>(self)->_headerBytes;
    total += size;
    return total > MostHeaderBytes ? 0 : size;
  }

  CURLM* _all;
  CURL* _curl;
  const bool _isDownload;
  HttpClient::Done _done;
  HttpClient::Progress _progress;
  HttpAnswer _answer;
  std::size_t _headerBytes = 0;
  std::size_t _told = 0;
  double _checkAt = processTime() + Patience;
  std::size_t _sizeAtCheck = 0;
};

class CurlClient : public HttpClient {
 public:
  CurlClient() {
    curl_global_init(CURL_GLOBAL_DEFAULT);
    _all = curl_multi_init();
  }
  ~CurlClient() override {
    // Callers may still hold transfers; once stopped, these no longer touch `_all`, which is freed
    // next.
    for (const Ref<CurlTransfer>& transfer : _transfers) transfer->stop();
    curl_multi_cleanup(_all);
  }

  Ref<HttpTransfer> start(const HttpRequest& request, Done done, Progress progress) override {
    auto transfer = make<CurlTransfer>(_all, request, std::move(done), std::move(progress));
    _transfers.push_back(transfer);
    Loop::instance().add({this, &CurlClient::poll});
    return transfer;
  }

 private:
  // Progress comes before the endings, so that the last bytes are reported ahead of `done`.
  // Whether the list is empty is asked last, as callbacks may have started new requests.
  void poll() {
    int running = 0;
    curl_multi_perform(_all, &running);
    eachRunning(&CurlTransfer::tellProgress);
    endFinished();
    eachRunning(&CurlTransfer::endWhenStuck);
    std::erase_if(_transfers, [](auto& transfer) { return !transfer->running(); });
    if (_transfers.empty()) {
      Loop::instance().remove({this, &CurlClient::poll});
    } else {
      Loop::instance().hurry();
    }
  }

  void eachRunning(void (CurlTransfer::*step)()) {
    // Walks over a copy, since a callback may call `start` and grow the list; it may also stop a
    // transfer further on, hence the check.
    for (const Ref<CurlTransfer>& transfer : std::vector(_transfers)) {
      if (transfer->running()) (transfer.get()->*step)();
    }
  }

  void endFinished() {
    int left = 0;
    while (CURLMsg* message = curl_multi_info_read(_all, &left)) {
      CurlTransfer* transfer = nullptr;
      curl_easy_getinfo(message->easy_handle, CURLINFO_PRIVATE, &transfer);
      // Read before `end`, whose `stop` removes the handle and so makes `message` invalid.
      CURLcode result = message->data.result;
      transfer->end(result == CURLE_OK ? "" : curl_easy_strerror(result));
    }
  }

  CURLM* _all;
  std::vector<Ref<CurlTransfer>> _transfers;
};

}  // namespace

std::string formText(std::initializer_list<std::pair<std::string_view, Value>> variables) {
  std::string text;
  for (const auto& [name, value] : variables) {
    if (!text.empty()) text += '&';
    // Both parts are escaped, so a `&` or `=` within them is not taken for a separator.
    text += escaped(name) + '=' + escaped(value.text());
  }
  return text;
}

Ref<HttpClient> HttpClient::standard() {
  return make<CurlClient>();
}

}  // namespace runtime
