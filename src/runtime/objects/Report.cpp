#include "runtime/objects/Report.h"

#include <iostream>

namespace runtime {
namespace {

std::function<void(const std::string&)>& installed() {
  static std::function<void(const std::string&)> report;
  return report;
}

}  // namespace

void setErrorReport(std::function<void(const std::string&)> report) {
  installed() = std::move(report);
}

void reportError(const std::string& message) {
  if (installed()) {
    installed()(message);
  } else {
    std::cerr << "error in a handler: " << message << '\n';
  }
}

}  // namespace runtime
