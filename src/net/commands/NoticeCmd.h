/*
 * Numbers the notice commands as ints usable without a cast.
 */
#pragma once

namespace net {

struct NoticeCmd {
  enum : int {
    LIST_NOTICE_INFO = 1501,
    SYSTEM_BROADCAST = 1502,
  };
};

}  // namespace net
