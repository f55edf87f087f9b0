#pragma once

#include "core/Managers.h"
#include "core/utilities/HashMap.h"
#include "net/Message.h"

namespace net {

/// Remembers when the answer to a command arrived, so that what it brought is asked for only once,
/// once a day, or when it has grown old. The handler of the answer sets the mark.
class CmdReqMgr : public runtime::Counted, public core::IManager {
 public:
  static CmdReqMgr& instance() { return core::Managers::getInstance<CmdReqMgr>(); }

  /// Both tell whether the data is there already; if not, they send the command.
  bool cmdReqCheck(int cmd, Ref<List> serverData = nullptr, Value clientData = {},
                   bool showLoading = true);
  bool cmdReqDailyCheck(int cmd, Ref<List> serverData = nullptr, Value clientData = {});
  /// Sends a command again whose mark is older than `time` milliseconds, and tells whether it did.
  bool checkCmdLimitTime(int cmd, double time, Ref<List> serverData = nullptr,
                         Value clientData = {});

  bool cmdReqState(int cmd) const { return _marks.containsKey(cmd); }
  /// Whether the mark was set on this day and month, by the device's own calendar.
  bool cmdReqDailyState(int cmd) const;
  void setCmdReq(int cmd);
  double getCmdReqTime(int cmd) const { return _marks.getValue(cmd); }
  void clearCmdReq(int cmd) { _marks.remove(cmd); }

  void cleanup() override { _marks.clear(); }

 private:
  core::HashMap<int, double> _marks;  // server time
};

}  // namespace net
