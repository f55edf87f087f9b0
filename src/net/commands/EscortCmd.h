/*
 * Numbers the escort commands; the sign must be kept, since -2201 is an invitation pushed by the
 * server and 2201 loads the escort info.
 */
#pragma once

namespace net {

struct EscortCmd {
  enum : int {
    PUSH_ACCEPT_INVITE = -2202,
    PUSH_ESCORT_INVITE = -2201,
    LOAD_ESCORT_INFO = 2201,
    FRESH_ESCORT_TYPE = 2202,
    START_ESCORT = 2203,
    LIST_TARGET = 2204,
    ROB = 2205,
    VIEW_TARGET = 2206,
    LIST_RANK = 2207,
    CANCEL_PROTECT = 2208,
    LIST_FRIENDS = 2209,
    INVITE_FRIEND_ESCORT = 2210,
    HANDLER_ESCORT_INVITE = 2211,
    CANCEL_INVITE = 2212,
  };
};

}  // namespace net
