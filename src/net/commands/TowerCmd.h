/*
 * Gives the tower commands their ids, 2001 to 2011, each written out so that reordering the names
 * changes no id.
 */
#pragma once

namespace net {

struct TowerCmd {
  enum : int {
    GET_TOWER_INFO = 2001,
    ENTER_TOWER = 2002,
    LIST_TARGET = 2003,
    CHALLENGE_TOWER = 2004,
    SELECT_TEMP_ATTRIBUTE = 2005,
    LIST_RANK = 2006,
    LIST_TEMP_ATTRIBUTE = 2007,
    REVIVE = 2008,
    RESET_CHANENGE = 2009,
    SHOW_LINEUP = 2010,
    TOWER_SWOP_GOODS = 2011,
  };
};

}  // namespace net
