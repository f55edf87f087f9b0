#include <cstdlib>

#include "runtime/devices/Device.h"
#include "runtime/devices/Sound.h"
#include "support/Errors.h"

int main(int argc, char** argv) {
  ::setenv("no_proxy", "127.0.0.1", 1);  // tests speak to servers of their own
  testing::InitGoogleTest(&argc, argv);
  support::failOnErrors();
  runtime::setMissingReport({});  // a small fixture lacks most things; walks lack nothing
  runtime::device<runtime::SoundOutput>() = runtime::make<runtime::SoundOutput>();  // silent
  return RUN_ALL_TESTS();
}
