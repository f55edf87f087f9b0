#pragma once

#include "core/Managers.h"
#include "core/utilities/HashMap.h"
#include "net/Message.h"

namespace net {

/// Sends commands again and again, as long as the app is in the foreground.
class PollMgr : public runtime::Counted, public core::IManager {
 public:
  static PollMgr& instance() { return core::Managers::getInstance<PollMgr>(); }

  /// Sends `cmd` every `delay` milliseconds, `times` times or for ever, and with `execute` also
  /// now. Replaces an earlier poll of the command.
  void registPoll(double delay, int cmd, Ref<List> sendData = nullptr, Value clientData = {},
                  bool execute = true, int times = 0);
  void removePoll(int cmd);
  bool contains(int cmd) const;

  void cleanup() override;

 private:
  struct Poll : runtime::Counted {
    void send();

    int cmd;
    Ref<List> sendData;
    Value clientData;
  };

  core::HashMap<int, Ref<Poll>> _polls;
};

}  // namespace net
