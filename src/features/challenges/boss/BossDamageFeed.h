#pragma once

#include "game/Words.h"

namespace features::challenges {

/// The hits of all players, flashing up over the boss. It asks for them every ten seconds, which
/// also brings the boss's hit points, and spreads each batch over the time until the next.
class BossDamageFeed : public View {
 public:
  BossDamageFeed();

  /// After an answer: goes on while the boss lives, else stops for good.
  void updateBossDamage();
  void destroy() override;

 private:
  static constexpr int DAMAGE_SEND_TIME = 10000;

  void poll();
  void startPolling();
  void startPlayDamageInfo();
  void stopPlayDamageInfo();
  void rest();

  bool _isPlaying = false;
  int _pause = 0;  // between two lines
};

}  // namespace features::challenges
