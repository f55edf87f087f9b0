/*
 * Cuts a step's text into words from either end and turns single words into numbers, times and
 * command ids. The constructor trims the text, and each take stores a freshly trimmed remainder,
 * so the next word starts at the first character. Input that cannot be read throws a `Failure`.
 */
#include "support/walking/Words.h"

namespace walking {

namespace {

constexpr std::pair<std::string_view, int> Commands[] = {
#include "CommandNames.inc"
};

}  // namespace

Words::Words(std::string text) : _text(std::move(text)) {
  // A text of blanks alone ends up empty: npos + 1 is 0, so everything is erased.
  _text.erase(_text.find_last_not_of(" \t\r") + 1);
  _text.erase(0, _text.find_first_not_of(" \t"));
}

std::string Words::take() {
  if (empty()) throw Failure("the step needs more words");
  const std::string word = _text.substr(0, _text.find(' '));
  *this = Words(_text.substr(word.size()));
  return word;
}

std::string Words::takeLast() {
  if (empty()) throw Failure("the step needs more words");
  const std::string word = _text.substr(_text.rfind(' ') + 1);
  *this = Words(_text.substr(0, _text.size() - word.size()));
  return word;
}

double Words::number(const std::string& word) {
  const double value = textToNumber(word);
  if (word.empty() || !std::isfinite(value)) throw Failure("no number: " + word);
  return value;
}

double Words::duration(const std::string& word) {
  constexpr std::pair<std::string_view, double> Units[] = {
      {"ms", 1}, {"s", 1000}, {"m", 60000}, {"h", 3600000}, {"d", 86400000}};
  // ms is tried before s, or 500ms would be cut to 500m instead of 500.
  for (auto [unit, ms] : Units) {
    if (word.ends_with(unit)) return number(word.substr(0, word.size() - unit.size())) * ms;
  }
  return number(word);
}

int Words::command(const std::string& word) {
  // Ids are collected, not names, so two names for one id are not ambiguous.
  std::set<int> found;
  for (auto [name, id] : Commands) {
    if (name == word || name.ends_with("::" + word) || std::to_string(id) == word) found.insert(id);
  }
  if (found.empty()) throw Failure("there is no command " + word);
  if (found.size() > 1) throw Failure("several groups have a " + word + ": write Group::" + word);
  return *found.begin();
}

std::string Words::nameOf(int command) {
  const auto* found =
      std::ranges::find(Commands, command, [](const auto& row) { return row.second; });
  return found == std::end(Commands) ? std::to_string(command) : std::string(found->first);
}

}  // namespace walking
