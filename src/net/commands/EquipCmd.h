/*
 * Numbers the equipment commands, 401 to 411; SocketMgr leaves VIEW_EQUIP and LIST_HERO_EQUIPS
 * unreported when they have no handler.
 */
#pragma once

namespace net {

struct EquipCmd {
  enum : int {
    EQUIP_STRENG = 401,
    EQUIP_REFINE = 402,
    EQUIP_UPLEVEL = 403,
    USER_DRESS_EQUIP = 404,
    USER_DISBOARD_EQUIP = 405,
    VIEW_EQUIP = 406,
    LIST_HERO_EQUIPS = 407,
    LIST_EQUIP_CHIP = 408,
    EQUIP_CHIP_COMPOUND = 409,
    LIST_USER_EQUIP_BAG = 410,
    ONE_KEY_EQUIPMENT = 411,
  };
};

}  // namespace net
