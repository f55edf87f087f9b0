/*
 * Answers whether the device is on a network by asking the system for its interfaces at every
 * call.
 */
#include "net/NetworkMgr.h"

#include <algorithm>

#include "runtime/devices/Device.h"
#include "runtime/devices/Socket.h"

namespace net {

bool AndroidNetworkInfo::isOpenNet() const {
  auto interfaces = runtime::device<runtime::Network>()->interfaces();
  // An empty list means offline, unlike no list at all.
  return !interfaces || std::ranges::any_of(*interfaces, [](const auto& each) {
    return each.active && !each.loopback;
  });
}

}  // namespace net

net::NetworkMgr& core::Managers::netwroks() {
  return getInstance<net::NetworkMgr>();
}
