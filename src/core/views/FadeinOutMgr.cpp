/*
 * Runs one fade on a hidden node and copies its opacity to all registered nodes. `fadeOut` and
 * `fadeIn` name each other as the callback for their end, and this goes on until one of them finds
 * no nodes left.
 */
#include "core/views/FadeinOutMgr.h"

#include "core/Links.h"
#include "runtime/display/Container.h"

namespace core {
namespace {

constexpr int Speed = 40;  // steps of one fade

}  // namespace

class FadeinOutMgr::Pulse : public runtime::Container {
 public:
  explicit Pulse(const HashMap<Ref<runtime::Node>, bool>& nodes) : _nodes(nodes) {}

  void setAlpha(double alpha) override {
    Container::setAlpha(alpha);
    _nodes.eachKey([&](const Ref<runtime::Node>& node) { node->setAlpha(alpha); });
  }

 private:
  const HashMap<Ref<runtime::Node>, bool>& _nodes;
};

// `_pulse` is built before `_nodes`, so `Pulse` may keep the reference but must not read the map
// while it is constructed.
FadeinOutMgr::FadeinOutMgr() : _pulse(make<Pulse>(_nodes)) {}

void FadeinOutMgr::register_(const Ref<runtime::Node>& dis) {
  if (!dis) return;
  _nodes.put(dis, true);
  // While a fade runs, a new node simply joins it at the next change of opacity.
  if (!_running) start();
}

void FadeinOutMgr::remove(const Ref<runtime::Node>& dis) {
  _nodes.remove(dis);
}

void FadeinOutMgr::start() {
  fadeOut();
}

void FadeinOutMgr::stop() {
  links().stopFades(_pulse);
}

void FadeinOutMgr::cleanup() {
  // Emptied before the stop, so that a callback set off by stopping finds no nodes and starts no
  // new fade.
  _nodes.clear();
  stop();
  _running = false;  // also when the tween service was emptied first and told nothing
}

void FadeinOutMgr::fadeOut() {
  _running = !_nodes.isEmpty();
  if (!_running) return;
  _pulse->setAlpha(1);
  links().fadeout(_pulse, {this, &FadeinOutMgr::fadeIn}, Speed);
}

void FadeinOutMgr::fadeIn() {
  _running = !_nodes.isEmpty();
  if (!_running) return;
  _pulse->setAlpha(0);
  links().fadein(_pulse, {this, &FadeinOutMgr::fadeOut}, Speed);
}

}  // namespace core
