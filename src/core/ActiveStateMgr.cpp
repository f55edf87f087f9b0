#include "core/ActiveStateMgr.h"

#include "core/Links.h"
#include "core/Mobile.h"
#include "core/sound/SoundManager.h"
#include "core/time/AntTimeline.h"
#include "runtime/devices/Device.h"
#include "runtime/devices/Sound.h"

namespace core {

using runtime::Event;

void ActiveStateMgr::init() {
  _activeState = ActiveStateType::ACTIVATE;
  Mobile::stage()->on(Event::Activate, {this, &ActiveStateMgr::activate});
  Mobile::stage()->on(Event::Deactivate, {this, &ActiveStateMgr::deactivate});
}

void ActiveStateMgr::cleanup() {
  _activeState = ActiveStateType::DEACTIVATE;
  if (!Mobile::stage()) return;
  Mobile::stage()->off(Event::Activate, {this, &ActiveStateMgr::activate});
  Mobile::stage()->off(Event::Deactivate, {this, &ActiveStateMgr::deactivate});
}

void ActiveStateMgr::change(int state) {
  if (_activeState == state) return;
  _activeState = state;
  bool active = state == ActiveStateType::ACTIVATE;
  // On a desktop the program runs on behind other windows, and must go on asking
  if (Mobile::isMobile() && Mobile::stage()->touchSupported()) links().setSilentState(!active);
  if (!SoundManager::instance().muted()) switchVolume(active);
  if (links().fighting()) links().runFightTimeline(active);
  active ? AntTimeline::instance().start() : AntTimeline::instance().stop();
  links().reportActivity(active);
}

/// Between full and nothing; a volume in between was set by someone else and stays.
void ActiveStateMgr::switchVolume(bool on) {
  auto& output = runtime::device<runtime::SoundOutput>();
  if (output->volume() == (on ? 0 : 1)) output->setVolume(on ? 1 : 0);
}

}  // namespace core
