#pragma once

#include "game/state/shop/RecruitModel.h"

namespace game {

struct RecruitUtil {
  // The items that pay for a small, a medium and a big draw
  static constexpr int RECRUIT_TAKEN_REN_ID = 2003;
  static constexpr int RECRUIT_TAKEN_DI_ID = 2011;
  static constexpr int RECRUIT_TAKEN_TIAN_ID = 2008;

  static bool isFirstRecruit(const Ref<RecruitInfo>& info) {
    return info && info->firstRecruit > 0;
  }
  static bool isFreeRecruit(const Ref<RecruitInfo>& info) {
    return info && info->endTime <= Managers::maintimes().time();
  }
};

}  // namespace game
