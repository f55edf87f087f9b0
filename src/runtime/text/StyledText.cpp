/*
 * Stores the formats as runs that know only their end; each begins where the one before it ends.
 * An edit within the text splits the runs at its two edges, changes the whole runs between them
 * and joins neighbours that became equal, so that no run is empty and neighbours differ. Only
 * `formatAt` checks its index against the text; the edits expect places inside it.
 */
#include "runtime/text/StyledText.h"

#include <algorithm>

#include "runtime/objects/Numbers.h"

namespace runtime {

namespace {

/// Drawn as nothing, or turns the direction.
bool isHidden(char16_t unit) {
  // Both ends of a range belong to it. 0x9 to 0xD, with tab and line ends, are left out and so
  // stay in the text.
  constexpr std::pair<char16_t, char16_t> Hidden[] = {
      {0, 0x8},         {0xE, 0x1F},      {0x7F, 0x9F},     {0xAD, 0xAD},     {0x34F, 0x34F},
      {0x61C, 0x61C},   {0x17B4, 0x17B5}, {0x180B, 0x180F}, {0x200B, 0x200F}, {0x202A, 0x202E},
      {0x2060, 0x206F}, {0xFE00, 0xFE0F}, {0xFEFF, 0xFEFF}, {0xFFF0, 0xFFF8}};
  return std::ranges::any_of(
      Hidden, [unit](const auto& range) { return unit >= range.first && unit <= range.second; });
}

}  // namespace

std::u16string shownUnits(std::string_view text) {
  constexpr char16_t Tag = 0xDB40;  // the first half of hidden ones
  std::u16string shown;
  const std::u16string units = toUtf16(text);
  for (std::size_t i = 0; i < units.size(); ++i) {
    if (units[i] == Tag)
      ++i;
    else if (!isHidden(units[i]))
      shown += units[i];
  }
  return shown;
}

std::size_t StyledText::runAt(int index) const {
  // With ends 3 and 5, index 2 gives run 0, 3 gives 1, and 5 gives 2, the number of runs.
  auto run = std::ranges::upper_bound(_runs, index, {}, &Run::end);
  return static_cast<std::size_t>(run - _runs.begin());
}

const TextFormat* StyledText::formatAt(int index) const {
  return index >= 0 && index < size() ? &_runs[runAt(index)].format : nullptr;
}

void StyledText::append(std::u16string_view units, const TextFormat& format) {
  if (units.empty()) return;
  _units += units;
  if (!_runs.empty() && _runs.back().format == format) {
    _runs.back().end = size();
  } else {
    _runs.push_back({size(), format});
  }
}

void StyledText::replace(int begin, int end, std::u16string_view units, const TextFormat& format) {
  if (begin == size()) return append(units, format);
  // The end is split second, since a split at `begin` can move later runs up by one. Take ends 3
  // and 6, with 2 to 4 replaced by three units: the splits give 2, 3, 4, 6, erasing leaves 2, 6,
  // the shift makes it 2, 7, and the new run 2, 5, 7.
  std::size_t first = split(begin), last = split(end);
  _runs.erase(_runs.begin() + first, _runs.begin() + last);
  _units.replace(begin, end - begin, units);
  int added = static_cast<int>(units.size());
  for (std::size_t i = first; i < _runs.size(); ++i) _runs[i].end += added - (end - begin);
  if (added > 0) _runs.insert(_runs.begin() + first, {begin + added, format});
  join(first, first + 1);
}

void StyledText::apply(const TextFormat& format, int begin, int end) {
  // An edge inside a surrogate pair moves behind it: with a pair at 1 and 2, an end of 2 becomes
  // 3, while a beginning of 2 leaves the pair out.
  auto whole = [&](int index) {  // a character keeps one format
    return index < size() && isLowSurrogate(_units[index]) ? index + 1 : index;
  };
  if (begin >= end) return;
  std::size_t first = split(whole(begin)), last = split(whole(end));
  for (std::size_t i = first; i < last; ++i) _runs[i].format = _runs[i].format.with(format);
  join(first, last);
}

/// Makes a run begin at the index and tells which.
std::size_t StyledText::split(int index) {
  std::size_t at = runAt(index);
  int begin = at == 0 ? 0 : _runs[at - 1].end;
  if (at == _runs.size() || begin == index) return at;
  _runs.insert(_runs.begin() + at, {index, _runs[at].format});
  return at + 1;
}

/// Makes one of neighbours that look the same, from the run before `first` to the one at `last`.
void StyledText::join(std::size_t first, std::size_t last) {
  auto begin = _runs.begin() + (first == 0 ? 0 : first - 1);
  auto end = _runs.begin() + std::min(last + 1, _runs.size());
  auto kept = begin;
  for (auto run = begin; run != end; ++run) {
    if (run != begin && kept->format == run->format) {
      kept->end = run->end;
    } else if (run != begin) {
      // The check keeps a run from being moved onto itself, which could empty its format.
      if (++kept != run) *kept = std::move(*run);
    }
  }
  if (begin != end) _runs.erase(kept + 1, end);
}

}  // namespace runtime
