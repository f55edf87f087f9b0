#pragma once

#include <functional>
#include <string>
#include <vector>

#include "core/Contracts.h"

namespace net {
class Message;
}

namespace core {

/// A function of a higher part of the program. Until that part has set it, calling it does nothing
/// and gives an empty result.
template <class Signature>
class Link;

template <class R, class... Args>
class Link<R(Args...)> {
 public:
  void operator=(std::function<R(Args...)> function) { _function = std::move(function); }
  explicit operator bool() const { return _function != nullptr; }
  R operator()(Args... args) const {
    return _function ? _function(std::forward<Args>(args)...) : R();
  }

 private:
  std::function<R(Args...)> _function;
};

/// What the core needs of the parts that stand on it. Each sets its own links when it registers.
struct Links {
  // The network: the handler table of the socket service, and its silent state
  Link<void(int cmd, Callback<const net::Message&>)> registHandle;
  Link<void(int cmd)> removeHandle;
  Link<void(bool silent)> setSilentState;

  // Resources: queued and single loads, and the cache of decoded files
  using Paths = std::vector<std::string>;
  Link<void(Paths, Callback<const Paths&> complete)> load;
  Link<void(const std::string& path, Callback<const Paths&> complete)> stopLoad;
  Link<void(const std::string& path, Callback<> complete)> hideload;
  Link<bool(const std::string& path)> contains;
  Link<Value(const std::string& path)> getResource;
  Link<void(const std::string& path)> removeResource;
  Link<void(const Paths* onlyThese)> collectMemory;

  // Tweens: fades take a step count
  Link<void(Ref<runtime::Node>, Callback<> done, int speed)> fadeout;
  Link<void(Ref<runtime::Node>, Callback<> done, int speed)> fadein;
  Link<void(Ref<runtime::Node>)> stopFades;

  // The battle: its layout around a scene switch, and its timeline while a replay runs
  Link<bool(runtime::Node& scene)> isFightScene;
  Link<void()> revertFightLayout;
  Link<void()> checkFightLayout;
  Link<bool()> fighting;
  Link<void(bool run)> runFightTimeline;

  // The main screen's parts around a scene; none closes all
  Link<void(const std::vector<int>& parts)> showMenuParts;

  // The analytics facade
  Link<void(bool active)> reportActivity;
};

Links& links();

}  // namespace core
