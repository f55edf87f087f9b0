#pragma once

#include "game/state/goods/GoodsController.h"

namespace game {

/// The answers about equipment, and about doing all of a hero's gear at one touch.
class EquipController : public GoodsController {
 protected:
  void regist() override;

 private:
  /// A hero and what it wears after that touch.
  struct Outfit {
    Ref<Hero> hero;
    Equips equips;
    Treasures treasures;
    Muhons muhons;
  };

  void LIST_USER_EQUIP_BAG(const Answer& answer);
  void LIST_EQUIP_CHIP(const Answer& answer);
  void EQUIP_STRENG(const Answer& answer);
  void EQUIP_REFINE(const Answer& answer);
  void EQUIP_UPLEVEL(const Answer& answer);
  void EQUIP_CHIP_COMPOUND(const Answer& answer);
  void USER_DRESS_EQUIP(const Answer& answer);
  void USER_DISBOARD_EQUIP(const Answer& answer);
  void ONE_KEY_EQUIPMENT(const Answer& answer);

  static void followGrowth(const Ref<UserEquip>& before, const Ref<UserEquip>& after);
  static void floatOutfit(const Outfit& outfit);
  static void storeOutfit(const Outfit& outfit, int silver);
  static void dressedAll(const Outfit& outfit, int target, int silver);
  static void strengthenedAll(const Outfit& outfit, int silver);
};

}  // namespace game
