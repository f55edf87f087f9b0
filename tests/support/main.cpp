#include <cstdlib>
#include <iostream>

#include "runtime/devices/Device.h"
#include "runtime/devices/Sound.h"
#include "support/Errors.h"

int main(int argc, char** argv) {
  ::setenv("no_proxy", "127.0.0.1", 1);  // tests speak to servers of their own
  testing::InitGoogleTest(&argc, argv);
  support::failOnErrors();
  runtime::setMissingReport({});  // a small fixture lacks most things; walks lack nothing
  runtime::device<runtime::SoundOutput>() = runtime::make<runtime::SoundOutput>();  // silent
  const int failed = RUN_ALL_TESTS();
  if (testing::UnitTest::GetInstance()->test_to_run_count() > 0) return failed;
  std::cerr
      << "This program has no such test: each folder of the ground has its own, as net_tests\n";
  return EXIT_FAILURE;
}
