/*
 * Numbers the mail commands, one to list and one to handle.
 */
#pragma once

namespace net {

struct MailCmd {
  enum : int {
    LIST_MAIL_INFOS = 1401,
    HANDLE_MAIL = 1402,
  };
};

}  // namespace net
