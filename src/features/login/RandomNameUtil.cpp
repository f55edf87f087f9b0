/*
 * Draws random player names from the first row of the name table. A surname and a given name are
 * picked independently and joined without a space, and the draw is repeated until the word filter
 * accepts the result.
 */
#include "features/login/RandomNameUtil.h"

#include "core/utilities/Split.h"
#include "game/state/player/UserUtil.h"
#include "runtime/devices/Device.h"

namespace features::login {

namespace {

std::string anyOf(const std::vector<std::string>& names) {
  // With 4 names a random number of 0.99 gives index 3; the number must stay below 1 to keep the
  // index in range.
  return names.empty() ? "" : names[std::size_t(runtime::randomNumber() * double(names.size()))];
}

// Turns each run of white space into one space, so a tab and a line break between two names do not
// yield an empty name when split.
std::string withSingleSpaces(std::string_view text) {
  std::string spaced;
  for (const char sign : text) {
    const bool isSpace = std::isspace(static_cast<unsigned char>(sign));
    if (!isSpace || !spaced.ends_with(' ')) spaced += isSpace ? ' ' : sign;
  }
  return spaced;
}

}  // namespace

std::string RandomNameUtil::randomName(int sex) {
  constexpr int MostDraws = 1000;
  if (!LocalDataMgr::isCfgLoaded<RandomNameCfg>()) return "";
  const auto rows = LocalDataMgr::getAllCfgsByName<RandomNameCfg>();
  if (rows.empty()) return "";
  const auto surnames = split(withSingleSpaces(rows[0]->surname), ' ');
  const auto givenNames = split(sex == Sex::MALE ? rows[0]->maleName : rows[0]->femaleName, ' ');
  // The limit ends the search when the table offers nothing but forbidden names.
  for (int draw = 0; draw < MostDraws; ++draw) {
    std::string name = anyOf(surnames);
    name += anyOf(givenNames);
    if (!game::UserUtil::isForbiddenName(name)) return name;
  }
  return "";
}

}  // namespace features::login
