#pragma once

#include <gtest/gtest.h>
#include <string>
#include <vector>

#include "runtime/objects/Report.h"

namespace support {

/// Every error that a dispatch boundary catches fails the test that runs.
inline void failOnErrors() {
  runtime::setErrorReport([](const std::string& message) { ADD_FAILURE() << message; });
}

/// While it exists, caught errors are kept in `messages` instead, for a test that expects them.
struct Errors {
  Errors() {
    runtime::setErrorReport([this](const std::string& message) { messages.push_back(message); });
  }
  ~Errors() { failOnErrors(); }
  Errors(const Errors&) = delete;

  std::vector<std::string> messages;
};

}  // namespace support
