#pragma once

#include <exception>
#include <functional>
#include <string>

namespace runtime {

/// Where caught errors go; by default to the error stream. Tests install one that fails the test.
void setErrorReport(std::function<void(const std::string&)> report);
void reportError(const std::string& message);

/// Runs one handler at a dispatch boundary: what it throws is reported and goes no further.
template <class F>
void guard(F&& handler) {
  try {
    handler();
  } catch (const std::exception& error) {
    reportError(error.what());
  }
}

}  // namespace runtime
