/*
 * Numbers the friend commands, 1701 to 1710, as unscoped ints that can be passed straight to
 * SocketMgr::send().
 */
#pragma once

namespace net {

struct FriendCmd {
  enum : int {
    ADD_OR_DEL_FRIEND = 1701,
    SEND_ADDFRIEND_REQUEST = 1702,
    SEARCH_TEAMMATE_BY_KEYWORDS = 1703,
    RECOMMEND_FRIENDS = 1704,
    SEARCH_TEAMMATE = 1705,
    GET_FRIEND_NAILI = 1706,
    LIST_FRIEND_NAILI = 1707,
    LEAVE_A_MESSAGE = 1708,
    SEND_NAILI = 1709,
    GET_AND_SEND_NAILI = 1710,
  };
};

}  // namespace net
