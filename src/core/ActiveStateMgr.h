#pragma once

#include "core/Managers.h"

namespace core {

struct ActiveStateType {
  static constexpr int DEACTIVATE = 0;
  static constexpr int ACTIVATE = 1;
};

/// Follows the app between foreground and background. In the background it is silent: connection,
/// sound and animations rest until it comes back.
class ActiveStateMgr : public runtime::Counted, public IManager {
 public:
  static ActiveStateMgr& instance() { return Managers::getInstance<ActiveStateMgr>(); }

  /// Called at every start of the game, also after a restart.
  void init();
  int activeState() const { return _activeState; }

  void cleanup() override;

 private:
  void activate() { change(ActiveStateType::ACTIVATE); }
  void deactivate() { change(ActiveStateType::DEACTIVATE); }
  void change(int state);
  static void switchVolume(bool on);

  int _activeState = ActiveStateType::DEACTIVATE;
};

}  // namespace core
