#pragma once

#include <string>

namespace game {

/// Masks forbidden words in what others wrote. Refusing what the player writes is
/// `ForbidWordMgr`'s.
struct ForbidWordUtil {
  static constexpr const char* FORBID_WORD_XING = "**";

  /// At each place only the longest beginning of a listed word counts, and only if it is a whole
  /// one.
  static std::string checkForbidWords1(const std::string& word);
  static bool hasForbidWords(const std::string& word);
  /// Takes the masks out.
  static std::string replaceForbidWords1(const std::string& word);
};

}  // namespace game
