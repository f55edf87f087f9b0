/*
 * Fills the core's hooks for handlers and the silent state with calls to the socket manager. The
 * manager is looked up at each call, not when the hooks are set.
 */
#include "net/Register.h"

#include "core/Links.h"
#include "net/SocketMgr.h"

namespace net {

using core::Managers;

void registerNet() {
  core::Links& links = core::links();
  links.registHandle = [](int cmd, SocketMgr::Handle handle) {
    Managers::sockets().registHandle(core::LibInternal(), cmd, std::move(handle));
  };
  links.removeHandle = [](int cmd) { Managers::sockets().removeHandle(core::LibInternal(), cmd); };
  links.setSilentState = [](bool silent) { Managers::sockets().setSilentState(silent); };
}

}  // namespace net
