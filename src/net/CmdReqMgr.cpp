/*
 * Decides by the time mark of a command whether to send it. Sending sets no mark here: until
 * setCmdReq is called, cmdReqCheck and cmdReqDailyCheck send the command on every call. The marks
 * hold server time, and clearCmdReq or cleanup forgets them.
 */
#include "net/CmdReqMgr.h"

#include "core/Mobile.h"
#include "core/time/MaintimeMgr.h"
#include "net/SocketMgr.h"

namespace net {

using core::Managers;
using core::Mobile;

namespace {

core::ServerDate deviceDate(double time) {
  return Mobile::fixTimezone(time + Mobile::getLocalJetlag(time));
}

}  // namespace

bool CmdReqMgr::cmdReqCheck(int cmd, Ref<List> serverData, Value clientData, bool showLoading) {
  if (cmdReqState(cmd)) return true;
  Managers::sockets().send(cmd, std::move(serverData), std::move(clientData), showLoading);
  return false;
}

bool CmdReqMgr::cmdReqDailyCheck(int cmd, Ref<List> serverData, Value clientData) {
  if (cmdReqDailyState(cmd)) return true;
  Managers::sockets().send(cmd, std::move(serverData), std::move(clientData));
  return false;
}

bool CmdReqMgr::checkCmdLimitTime(int cmd, double time, Ref<List> serverData, Value clientData) {
  // A command without a mark is not sent at all. With a mark at 1000 and a limit of 500, nothing
  // goes out at 1500, but at 1501 it does.
  if (!cmdReqState(cmd) || getCmdReqTime(cmd) + time >= Managers::maintimes().time()) return false;
  Managers::sockets().send(cmd, std::move(serverData), std::move(clientData));
  return true;
}

bool CmdReqMgr::cmdReqDailyState(int cmd) const {
  if (!cmdReqState(cmd)) return false;
  // Both times take the same conversion, so that their calendar days can be compared.
  core::ServerDate marked = deviceDate(getCmdReqTime(cmd));
  core::ServerDate now = deviceDate(Managers::maintimes().time());
  return marked.date == now.date && marked.month == now.month;
}

void CmdReqMgr::setCmdReq(int cmd) {
  _marks.put(cmd, Managers::maintimes().time());
}

}  // namespace net
