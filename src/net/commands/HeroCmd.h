/*
 * Numbers the hero commands in two runs, 601 to 610 and 651 to 654, the second for the ZHENFA and
 * WUXING commands.
 */
#pragma once

namespace net {

struct HeroCmd {
  enum : int {
    LIST_HEROS = 601,
    LIST_HEROCLIPS = 602,
    HERO_STRENGTH_1 = 603,
    HERO_STRENGTH_2 = 604,
    HERO_COMBINE = 605,
    HERO_PHASE = 606,
    LOAD_RECRUIT_INFO = 607,
    HERO_RECRUIT = 608,
    CHANGE_POSITON = 609,
    CHANGE_FIGHT_HERO = 610,
    ZHENFA_CARD_OPEN = 651,
    ZHENFA_CARD_SETTING = 652,
    HERO_WUXING_STRENG = 653,
    LOAD_ZHENFA_INFO = 654,
  };
};

}  // namespace net
