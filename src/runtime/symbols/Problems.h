#pragma once

#include <string>
#include <vector>

namespace runtime::symbols {

/// What is wrong with a source of symbols. Reading goes on after a mistake, so that one look finds
/// several of them.
class Problems {
 public:
  /// `place` tells what they are about, as a symbol's name.
  explicit Problems(std::string place = "") : _place(std::move(place)) {}

  void add(const std::string& what) {
    if (!full()) _found.push_back(_place.empty() ? what : _place + ": " + what);
  }
  void add(const Problems& others) {
    for (const std::string& each : others._found) add(each);
  }

  bool empty() const { return _found.empty(); }
  bool full() const { return _found.size() >= Most; }
  std::string text() const {
    std::string all;
    for (const std::string& each : _found) all += (all.empty() ? "" : "\n") + each;
    return all;
  }

 private:
  static constexpr std::size_t Most = 20;
  std::string _place;
  std::vector<std::string> _found;
};

}  // namespace runtime::symbols
