#pragma once

#include <gtest/gtest.h>
#include <string>
#include <vector>

#include "core/Console.h"
#include "core/Links.h"
#include "core/time/EnterFrameMgr.h"
#include "support/Steps.h"
#include "support/TestKeys.h"

namespace support {

/// Base of all tests of what stands on the managers. Frames run as the test lets time pass, printed
/// lines are kept, and in the end every manager is emptied and every link is as it was.
class ManagedTest : public testing::Test {
 protected:
  ManagedTest() {
    core::Console::console(
        core::TestKeys::data(),
        std::make_shared<core::LineConsole>([this](auto& line) { _lines.push_back(line); }));
    core::Managers::enterframes().init();
  }
  /// Comes before the test's own members are destroyed.
  void TearDown() override {
    core::Managers::dispose();
    core::links() = _links;
  }

  /// What was printed, the values of each line joined by spaces.
  const std::vector<std::string>& printed() const { return _lines; }

  Steps steps;

 private:
  std::vector<std::string> _lines;
  core::Links _links = core::links();
};

}  // namespace support
