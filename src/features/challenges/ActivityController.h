#pragma once

#include "game/state/Answer.h"
#include "records/Activities.h"

namespace features::challenges {

/// Takes the answers of all activities, also of those whose screens are the hall's and the gifts'.
class ActivityController : public Controller {
 protected:
  void regist() override;

 private:
  // Gifts and funds
  void LOAD_ACTIVTY_INFO(const Answer& answer);
  void CONTINUE_LOGIN_REWARD(const Answer& answer);
  void KAIFU_REWARD(const Answer& answer);
  void LEVE_REWARD(const Answer& answer);
  void eatPeentoHandler(const Answer& answer);
  void RECEIVE_ONLINE_GIFT(const Answer& answer);
  void RECEIVE_CDKEY_GIFT(const Answer& answer);
  void BUY_FUND(const Answer& answer);
  void FUND_INCOME(const Answer& answer);

  // What the operators run, and the demon fight
  void RECEIVE_CUSTOM_ACTIVITY_REWARD(const Answer& answer);
  void LOAD_CUSTOM_ACTIVITY2(const Answer& answer);
  void LIST_ACTIVITY_RANK(const Answer& answer);
  void ACTIVITY_SWOP_GOODS(const Answer& answer);
  void ACTIIVTY_LOTTERY(const Answer& answer);
  void ACTIVITY_HERO_RECRUIT(const Answer& answer);
  void LOAD_HIT_WHITE_DEMON(const Answer& answer);
  void CHALLENGE_WHITE_DEMON(const Answer& answer);

  // Daily challenges
  void ENTER_DAILY_ACTIVITY(const Answer& answer);
  void CHALLENGE_DAILY_ACTIVITY(const Answer& answer);

  // The world boss, in BossAnswers.cpp
  void LOAD_PRE_BOSS_INFO(const Answer& answer);
  void LOAD_BOSS_INFO(const Answer& answer);
  void RECEIVE_INIT_REWARD(const Answer& answer);
  void UPDATE_AUTO_USE_ITEM(const Answer& answer);
  void ATTACK_BOSS(const Answer& answer);
  void INSPIRE_GOLD(const Answer& answer);
  void INSPIRE_BY_SIVLER(const Answer& answer);
  void LIST_RANK(const Answer& answer);
  void GET_DAMAGE_LIST(const Answer& answer);
  void GET_DAMAGE_RANK_LIST(const Answer& answer);
  void UPDATE_AUTO_ATTACK(const Answer& answer);

  static void giftClaimed(const Answer& answer, std::vector<int> PlayerActivity::* claims);
  /// Stores the new total, and reports what it fell by as a purchase.
  static void goldSpent(double gold, const char* purchase);
};

}  // namespace features::challenges
