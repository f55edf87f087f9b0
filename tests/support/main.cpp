#include <gtest/gtest.h>

#include "runtime/Report.h"

/// Every error that a dispatch boundary catches fails the test that runs, unless the test installs a
/// report of its own.
int main(int argc, char** argv) {
  testing::InitGoogleTest(&argc, argv);
  runtime::setErrorReport([](const std::string& message) { ADD_FAILURE() << message; });
  return RUN_ALL_TESTS();
}
