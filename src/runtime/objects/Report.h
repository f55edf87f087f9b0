#pragma once

#include <exception>
#include <functional>
#include <string>

namespace runtime {

/// Where caught errors go; by default to the error stream. Tests install one that fails the test.
void setErrorReport(std::function<void(const std::string&)> report);
void reportError(const std::string& message);

/// Something was asked for by name and is not there: a "text", a "picture", a "page". The program
/// goes on without it. By default each is told once on the error stream; in a walk it is a failure.
using MissingReport = std::function<void(const std::string& kind, const std::string& name)>;
/// Gives the one that it replaces.
MissingReport setMissingReport(MissingReport report);
void reportMissing(const std::string& kind, const std::string& name);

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
