#pragma once

#include <vector>

#include "runtime/devices/Application.h"

namespace support {

/// Notes what the program asks of the system, and does none of it.
class ScriptedApplication : public runtime::Application {
 public:
  bool run(const Window&, runtime::Callback<runtime::Stage&>) override { return false; }
  void exit() override { exited = true; }
  void setKeepAwake(bool awake) override { keptAwake = awake; }

  bool exited = false;
  bool keptAwake = false;
  std::vector<std::string> browsed;

 protected:
  bool browse(const std::string& address) override {
    browsed.push_back(address);
    return true;
  }
};

}  // namespace support
