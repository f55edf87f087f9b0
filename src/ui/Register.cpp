/*
 * Fills in the links through which the core and net parts ask for fades and alerts, so that they
 * need not include the toolkit. Managers are looked up at each call, not while linking.
 */
#include "ui/Register.h"

#include "core/Links.h"
#include "net/Links.h"
#include "ui/alert/AlertMgr.h"
#include "ui/tween/AnimationMgr.h"

namespace ui {
namespace {

void linkFades(core::Links& links) {
  using core::Managers;
  using Display = core::Ref<runtime::Node>;
  links.fadeout = [](Display display, const core::Callback<>& done, int speed) {
    Managers::animations().fadeout(display, done, {}, speed);
  };
  links.fadein = [](Display display, const core::Callback<>& done, int speed) {
    Managers::animations().fadein(display, done, {}, speed);
  };
  links.stopFades = [](Display display) {
    // The caller does not say which fade is running, so both kinds are stopped.
    Managers::animations().stopAnimation(AnimationType::FADEOUT, display);
    Managers::animations().stopAnimation(AnimationType::FADEIN, display);
  };
}

}  // namespace

void registerUi() {
  linkFades(core::links());
  net::links().alert = [](const std::string& content, const core::Callback<>& sure) {
    core::Managers::alerts().show(content, {AFlagType::SURE}, sure, {.modalAble = true});
  };
}

}  // namespace ui
