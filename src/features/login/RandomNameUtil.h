#pragma once

#include "game/Words.h"
#include "game/state/player/UserModel.h"

namespace features::login {

/// The one row of the names to draw from.
struct RandomNameCfg : Counted {
  std::string surname;               ///< parted by any white space
  std::string maleName, femaleName;  ///< parted by single spaces
};

struct RandomNameUtil {
  /// A surname and a given name, a woman's for anything but `MALE`. Empty without the table, or
  /// when it yields only forbidden words.
  static std::string randomName(int sex = Sex::MALE);
};

}  // namespace features::login
