#pragma once

#include <functional>
#include <string>
#include <vector>

#include "core/Contracts.h"
#include "runtime/objects/Report.h"

namespace net {
class Message;
}

namespace core {

/// A function of a higher part of the program. Calling it before that part has set it is reported
/// as missing, and gives an empty result.
template <class Signature>
class Link;

template <class R, class... Args>
class Link<R(Args...)> {
 public:
  explicit Link(const char* name) : _name(name) {}

  void operator=(std::function<R(Args...)> function) { _function = std::move(function); }
  explicit operator bool() const { return _function != nullptr; }
  R operator()(Args... args) const {
    if (_function) return _function(std::forward<Args>(args)...);
    if (_name) runtime::reportMissing("link", _name);
    return R();
  }

 private:
  const char* _name;
  std::function<R(Args...)> _function;
};

/// In place of a link's name: nobody needs to set it.
constexpr const char* OptionalLink = nullptr;

/// What the core needs of the parts that stand on it. Each sets its own links when it registers.
struct Links {
  // The network: the handler table of the socket service, and its silent state
  Link<void(int cmd, Callback<const net::Message&>)> registHandle{"registHandle"};
  Link<void(int cmd)> removeHandle{"removeHandle"};
  Link<void(bool silent)> setSilentState{"setSilentState"};

  // Resources: queued loads, single ones that read a local file at once, and the cache
  using Paths = std::vector<std::string>;
  Link<void(Paths, Callback<const Paths&> complete)> load{"load"};
  Link<void(const std::string& path, Callback<const Paths&> complete)> stopLoad{"stopLoad"};
  Link<void(const std::string& path, Callback<> complete)> hideload{"hideload"};
  Link<bool(const std::string& path)> contains{"contains"};
  Link<Value(const std::string& path)> getResource{"getResource"};
  Link<void(const std::string& path)> removeResource{"removeResource"};
  Link<void(const Paths* onlyThese)> collectMemory{"collectMemory"};

  // Tweens: fades take a step count
  Link<void(Ref<runtime::Node>, Callback<> done, int speed)> fadeout{"fadeout"};
  Link<void(Ref<runtime::Node>, Callback<> done, int speed)> fadein{"fadein"};
  Link<void(Ref<runtime::Node>)> stopFades{"stopFades"};

  // The battle: its layout around a scene switch, and its timeline while a replay runs
  Link<bool(runtime::Node& scene)> isFightScene{"isFightScene"};
  Link<void()> revertFightLayout{"revertFightLayout"};
  Link<void()> checkFightLayout{"checkFightLayout"};
  Link<bool()> fighting{"fighting"};
  Link<void(bool run)> runFightTimeline{"runFightTimeline"};

  // The main screen's parts around a scene; none closes all
  Link<void(const std::vector<int>& parts)> showMenuParts{"showMenuParts"};

  // The analytics facade
  Link<void(bool active)> reportActivity{OptionalLink};
};

Links& links();

}  // namespace core
