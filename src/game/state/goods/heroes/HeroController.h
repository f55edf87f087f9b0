/*
 * Binds server answers about heroes to private handlers, each named like its code in `HeroCmd`.
 * The class holds no data of its own: handlers write into the shared models. A new handler stays
 * without effect until `regist` ties it to its code.
 */
#pragma once

#include "game/state/goods/GoodsController.h"

namespace game {

/// The answers about heroes: their lists, their growth, the lineup, its formation, and recruiting.
class HeroController : public GoodsController {
 protected:
  void regist() override;

 private:
  void LIST_HEROS(const Answer& answer);
  void LIST_HEROCLIPS(const Answer& answer);

  void HERO_STRENGTH_1(const Answer& answer);
  void HERO_STRENGTH_2(const Answer& answer);
  void HERO_PHASE(const Answer& answer);
  void HERO_WUXING_STRENG(const Answer& answer);
  void HERO_COMBINE(const Answer& answer);

  void CHANGE_FIGHT_HERO(const Answer& answer);
  void CHANGE_POSITON(const Answer& answer);
  void LOAD_ZHENFA_INFO(const Answer& answer);
  void ZHENFA_CARD_OPEN(const Answer& answer);
  void ZHENFA_CARD_SETTING(const Answer& answer);

  void LOAD_RECRUIT_INFO(const Answer& answer);
  void HERO_RECRUIT(const Answer& answer);
};

}  // namespace game
