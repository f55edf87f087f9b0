#pragma once

#include <string>

#include "runtime/objects/Callback.h"
#include "runtime/objects/Value.h"

namespace runtime {

struct HttpRequest {
  std::string url;  ///< http or https
  std::string method = "GET";
  /// Sent with a POST as a form-encoded text; with a GET it joins the address's query.
  std::string body;
  /// A short answer has 1 MB and half a minute in all. A download may be large, and take as long as
  /// it goes on with at least 64 KB every half minute.
  enum Answer { Short, Download } answer = Short;
};

struct HttpAnswer {
  std::string content;
  std::string error;  ///< what went wrong; empty when the whole answer has arrived

  bool ok() const { return error.empty(); }
};

/// One request under way.
class HttpTransfer : public Counted {
 public:
  /// Ends it at once; none of its callbacks is called any more.
  virtual void stop() = 0;
};

/// Sends requests over the web. A transfer lives until it has ended, also when nobody holds it.
class HttpClient : public Counted {
 public:
  /// Checks certificates, follows redirects, and gives up on an answer that grows too large or
  /// takes too long. Any status other than a success is a failure.
  static Ref<HttpClient> standard();

  using Done = Callback<HttpAnswer&>;
  using Progress = Callback<double, double>;  ///< bytes so far, and in all (0 when not known)

  /// Calls `done` once, later than this call, whatever happens.
  virtual Ref<HttpTransfer> start(const HttpRequest& request, Done done,
                                  Progress progress = {}) = 0;
};

/// Names and values as a form-encoded text.
std::string formText(std::initializer_list<std::pair<std::string_view, Value>> variables);

}  // namespace runtime
