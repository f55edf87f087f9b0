#pragma once

#include "game/state/Answer.h"

namespace home {

/// Takes the notices and the broadcasts.
class NoticeController : public Controller {
 protected:
  void regist() override;

 private:
  void listNoticeInfoHandler(const Answer& answer);
  void systemBroadcastHandler(const Answer& answer);
};

}  // namespace home
