#pragma once

#include "game/Words.h"

namespace game {

/// What the player reads when the server refuses.
struct ErrorCfg : Counted {
  /// A common code as it is; one below -200 behind the hundreds of its command: -301 of command
  /// 1001 is -10301.
  int errorID = 0;
  std::string errorInfo;  ///< html
};

/// Turns a refusal, or a price that the player cannot pay, into a toast or a shortage window.
struct ErrorCodeUtil {
  enum : int {
    SUCCESS_CODE = 0,
    ENERGY_NOT_ENOUGH = -15,
    GOLDEN_NOT_ENOUGH = -22,
    SILVER_NOT_ENOUGH = -23,
    NAILI_NOT_ENOUGH = -34,
    LINGQI_NOT_ENOUGH = -35,
    XIANHUN_NOT_ENOUGH = -36,
    CONTRIBUTION_NOT_ENOUGH = -37,
    DUNGEON_STAR_NOT_ENOUGH = -7304,
    ELITE_STAR_NOT_ENOUGH = -7308,
    PERSONAL_CONTRIBUTION_NOT_ENOUGH = -19329,
  };
  /// The items that restore energy and stamina.
  static constexpr int ENERGY_ITEM_ID = 4002, NAILI_ITEM_ID = 4052;

  static bool isSuccessCode(int code) { return code == SUCCESS_CODE; }
  /// `data` is the answer, its result first. A code that the table lacks shows nothing. Handlers
  /// come here through `Answer::succeeded`.
  static void handlerErrorCode(int cmd, const Ref<List>& data);
  /// Whether the player has that much of an attribute; if not, the player has been told.
  static bool handlerResourceError(int resKey, double costValue);
};

}  // namespace game
