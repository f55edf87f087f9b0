#pragma once

#include <string>
#include <vector>

namespace runtime::symbols {

/// The work that one source may ask for, in bytes of text or what takes as long.
struct Budget {
  static constexpr double Element = 50, Symbol = 5000, Pixel = 0.01, BlurredPixel = 0.1;
  double left = 3e8;  ///< the game's own skins need a small part of it
};

/// What is wrong with a source of symbols. Reading goes on after a mistake, so that one look finds
/// several of them.
class Problems {
 public:
  /// `place` tells what they are about, as a symbol's name.
  explicit Problems(std::string place = "", Budget* budget = nullptr)
      : _place(std::move(place)), _budget(budget) {}

  /// Counts work against the source's budget. Beyond it, reading stops as after too many mistakes.
  void spend(double work) {
    if (!_budget) return;
    _budget->left -= work;
    if (_budget->left >= 0) return;
    add("the source asks for too much work");
    _stopped = true;
  }

  void add(const std::string& what) {
    if (!full()) _found.push_back(_place.empty() ? what : _place + ": " + what);
  }
  void add(const Problems& others) {
    for (const std::string& each : others._found) add(each);
  }

  bool empty() const { return _found.empty(); }
  bool full() const { return _stopped || _found.size() >= Most; }
  std::string text() const {
    std::string all;
    for (const std::string& each : _found) all += (all.empty() ? "" : "\n") + each;
    return all;
  }

 private:
  static constexpr std::size_t Most = 20;
  std::string _place;
  Budget* _budget;
  std::vector<std::string> _found;
  bool _stopped = false;
};

}  // namespace runtime::symbols
