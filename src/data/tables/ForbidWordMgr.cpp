#include "data/tables/ForbidWordMgr.h"

#include <algorithm>

#include "data/tables/Configs.h"
#include "data/tables/LocalDataMgr.h"

namespace data {

void ForbidWordMgr::init() {
  cleanup();
  std::vector<core::Ref<ForbidWordConfig>> rows =
      LocalDataMgr::getAllCfgsByName<ForbidWordConfig>();
  LocalDataMgr::deleteAllCfgs<ForbidWordConfig>();
  if (rows.empty()) return;
  _listed = "_";
  for (const core::Ref<ForbidWordConfig>& row : rows) _listed += row->word + "_";
  std::string_view all = rows.front()->word;
  while (!all.empty()) {
    std::size_t end = std::min(all.find_first_of("_|"), all.size());
    add(all.substr(0, end));
    all.remove_prefix(std::min(end + 1, all.size()));
  }
  dropLonger();
}

void ForbidWordMgr::add(std::string_view word) {
  bool atStart = word.starts_with('^'), atEnd = word.ends_with('$');
  word.remove_prefix(std::min(word.find_first_not_of('^'), word.size()));
  word = word.substr(0, word.find_last_not_of('$') + 1);
  if (word.empty()) return;                           // it would forbid every text
  if (word.find_first_of("^$") != word.npos) return;  // no text has its beginning or end inside
  if (atStart || atEnd) {
    _bound.push_back({std::string(word), atStart, atEnd});
  } else {
    _words.emplace_back(word);
  }
}

/// A word that begins with another one forbids nothing more.
void ForbidWordMgr::dropLonger() {
  std::ranges::sort(_words);
  std::vector<std::string> kept;
  for (std::string& word : _words) {
    if (kept.empty() || !word.starts_with(kept.back())) kept.push_back(std::move(word));
  }
  _words = std::move(kept);
}

bool ForbidWordMgr::hasForbid(std::string_view text) const {
  for (std::size_t at = 0; at < text.size(); ++at) {
    // A word that begins here sorts last among those that are not behind the rest of the text.
    std::string_view rest = text.substr(at);
    auto behind = std::ranges::upper_bound(_words, rest, std::less<>());
    if (behind != _words.begin() && rest.starts_with(*std::prev(behind))) return true;
  }
  return std::ranges::any_of(_bound, [&](const Bound& bound) {
    if (bound.atStart && bound.atEnd) return text == bound.word;
    return bound.atStart ? text.starts_with(bound.word) : text.ends_with(bound.word);
  });
}

void ForbidWordMgr::cleanup() {
  _listed.clear();
  _words.clear();
  _bound.clear();
}

}  // namespace data
