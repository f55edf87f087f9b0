#pragma once

#include "support/walking/Session.h"

namespace walking {

/// What follows a step's verb, taken word by word. Whatever cannot be read is a `Failure`.
class Words {
 public:
  explicit Words(std::string text);

  bool empty() const { return _text.empty(); }
  const std::string& rest() const { return _text; }
  std::string take();
  std::string takeLast();

  static double number(const std::string& word);
  /// "500" (milliseconds), "3s", "10m", "2h", "1d".
  static double duration(const std::string& word);
  /// "UserCmd::SAVE_GUIDE", "SAVE_GUIDE" where only one group has it, or "208".
  static int command(const std::string& word);
  static std::string nameOf(int command);

 private:
  std::string _text;
};

}  // namespace walking
