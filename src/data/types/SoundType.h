#pragma once

namespace data {

/// Music, by its names for `SoundManager::bgPlay`.
struct BackgroundSound {
  static constexpr const char* BGF1 = "BGF1";  ///< fights
  static constexpr const char* BGF2 = "BGF2";  ///< great fights and the world boss
  static constexpr const char* BGM1 = "BGM1";  ///< everywhere else
};

/// Effects, by their names for `SoundManager::normalPlay`.
struct SoundType {
  static constexpr const char* BATTLE_DRAG = "1001";
  static constexpr const char* DONGFU_WALK = "1003";
  static constexpr const char* LEVEL_BATTLE_WIN = "1004";
  static constexpr const char* WIN = "1004";
  static constexpr const char* LEVEL_BATTLE_LOSE = "1005";
  static constexpr const char* LOSE = "1005";
  static constexpr const char* RECRUIT_NANTIANMEN = "1006";
  static constexpr const char* LEVEL_UP = "1007";
  static constexpr const char* REBIRTH = "1008";
  static constexpr const char* EQUIP_STENGTH = "1009";
  static constexpr const char* DONGFU_DRAW_CARD = "1010";
  static constexpr const char* REFINING = "1011";
  static constexpr const char* BOX_OPEN = "1013";
  static constexpr const char* DUNGEON_CLICK = "1014";
};

}  // namespace data
