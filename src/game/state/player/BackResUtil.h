#pragma once

namespace game {

/// The keys of `UserModel::backResNum` and `backResTimes`.
struct BackResType {
  enum : int { ENERGY = 1, NAI_LI = 2, FRUIT = 3 };
};

/// Whether there is anything to buy back of the energy, stamina and fruit that the player missed.
struct BackResUtil {
  static bool checkFruit();
  /// Enough of either for one whole recovery.
  static bool checkEnergyNaili();
  static bool checkRes() { return checkFruit() || checkEnergyNaili(); }
  /// Whether the player's VIP level may buy back at all.
  static bool checkVipLv();
  static bool canBuyBack() { return checkVipLv() && checkRes(); }
};

}  // namespace game
