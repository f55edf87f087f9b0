#pragma once

#include "game/state/goods/GoodsController.h"

namespace game {

/// The answers about war souls and the hunt for them.
class MuhonController : public GoodsController {
 protected:
  void regist() override;

 private:
  void LIST_MUHON(const Answer& answer);
  /// Nothing asks for one hero's souls: they are among all.
  void LIST_HERO_MUHON(const Answer&) {}
  void GET_MUHON_INFO(const Answer& answer);
  void CATCH_MUHON(const Answer& answer);
  void EXCHANGE_MUHON(const Answer& answer);
  void STRENG_MUHON(const Answer& answer);
  void EQUIP_MUHON(const Answer& answer);

  static void storeHuntState(const Answer& answer, int realm, std::size_t firstFlag);
};

}  // namespace game
