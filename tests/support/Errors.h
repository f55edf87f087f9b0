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

/// While it exists, what is asked for and not there is kept, as "page shop".
struct Missing {
  Missing() {
    _before = runtime::setMissingReport([this](const std::string& kind, const std::string& name) {
      things.push_back(kind + " " + name);
    });
  }
  ~Missing() { runtime::setMissingReport(_before); }
  Missing(const Missing&) = delete;

  std::vector<std::string> things;

 private:
  runtime::MissingReport _before;
};

}  // namespace support
