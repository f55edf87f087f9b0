#pragma once

#include "core/Managers.h"
#include "core/utilities/HashMap.h"

namespace core {

/// One endless fade out and in that any number of nodes share, so that all that pulses on the
/// screen does so in step.
class FadeinOutMgr : public runtime::Counted, public IManager {
 public:
  static FadeinOutMgr& instance() { return Managers::getInstance<FadeinOutMgr>(); }

  FadeinOutMgr();

  void register_(const Ref<runtime::Node>& dis);
  /// The node keeps the opacity that it has now.
  void remove(const Ref<runtime::Node>& dis);

  void start();
  void stop();
  void cleanup() override;

 private:
  class Pulse;

  void fadeOut();
  void fadeIn();

  Ref<runtime::Node> _pulse;  // never shown; every change of its opacity goes to all nodes
  HashMap<Ref<runtime::Node>, bool> _nodes;
  bool _running = false;
};

}  // namespace core
