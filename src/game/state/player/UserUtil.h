#pragma once

#include "records/Login.h"

namespace game {

/// Why the server sends a player away.
struct KickCode {
  enum : int {
    LOGIN_DUPLICATE = 0,
    SERVER_CLOSEING = 1,
    BLOCK_LOGIN = 2,
    SERVER_MAINTENANCE = 3,
    GM_OPERATE = 4,
  };
};

/// The player's way into the game, and out of it when the server says so.
struct UserUtil {
  /// Asks for the account's players. The answer logs in the first one, or opens role creation.
  static void fetchPlayers();
  /// Whether a player's name has a forbidden word, or a sign that records put between their texts.
  static bool isForbiddenName(const std::string& name);
  /// Asks for a new player of the account, with the sex that the player model holds.
  static void createAcc(const std::string& nickname);
  static void requestLogin(const runtime::Ref<records::LoginVO>& loginVo);

  /// Asks for the player's attributes and items as they are now.
  static void refreshTotals();

  // Alerts whose only answer starts the game anew
  static void pushOffline(int status);
  static void recconnect();
  static void loginRefused();

  /// Certain levels bring a faster replay of battles.
  static void levelUpPushQuick(int level);
  static void vipUpPushQuick(int vipLevel);
};

}  // namespace game
