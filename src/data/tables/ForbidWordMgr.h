#pragma once

#include "core/Managers.h"

namespace data {

/// Tells whether a text that a player writes holds a forbidden word. Words are compared to the
/// letter, upper and lower case apart.
class ForbidWordMgr : public runtime::Counted, public core::IManager {
 public:
  static ForbidWordMgr& instance() { return core::Managers::getInstance<ForbidWordMgr>(); }

  /// Takes the words out of the configuration tables. "^" binds a word to the beginning of the
  /// text, "$" to its end, and "|" separates two words.
  void init();
  bool hasForbid(std::string_view text) const;
  /// The words of all rows as they were listed, each between two "_"; "" without a row.
  const std::string& listed() const { return _listed; }

  void cleanup() override;

 private:
  struct Bound {
    std::string word;
    bool atStart, atEnd;
  };

  void add(std::string_view word);
  void dropLonger();

  std::vector<std::string> _words;  // sorted, none the beginning of another
  std::vector<Bound> _bound;
  std::string _listed;
};

}  // namespace data
