/*
 * Routes key presses to one kept listener and asks the player before the game ends or restarts. A
 * key goes from the stage through keyPressed, which drops it unless the app is active, to the
 * callback that addBackListener stored. The questions are modal alerts; where the caller gave a
 * callback, it hears the answer before the restart or exit begins.
 */
#include "app/channel/AndroidUtil.h"

#include "app/GameUtil.h"
#include "core/ActiveStateMgr.h"
#include "core/Mobile.h"
#include "runtime/devices/Application.h"
#include "runtime/devices/Device.h"
#include "ui/alert/AlertMgr.h"

namespace app {

using core::Callback;
using core::Mobile;
using runtime::Event;
using runtime::KeyEvent;
using ui::AFlagType;

namespace {

// There is a single slot, so adding a second listener replaces the first.
Callback<int>& backListener() {
  static auto* listener = new Callback<int>;  // called until the process has ended
  return *listener;
}

void keyPressed(Event& event) {
  if (core::ActiveStateMgr::instance().activeState() != core::ActiveStateType::ACTIVATE) return;
  const int key = static_cast<KeyEvent&>(event).key;
  if (key == KeyEvent::Back) {
    // Only the back key has its default prevented and its event stopped; the listener still gets
    // the other keys too.
    event.preventDefault();
    event.stopAtOnce();
  }
  const Callback<int> kept = backListener();  // which may remove itself
  kept(key);
}

void ask(const std::string& question, Callback<bool> callBack, void (*sure)()) {
  core::Managers::alerts().show(question, {AFlagType::SURE, AFlagType::CANCLE},
                                [callBack, sure](int flag) {
                                  callBack(flag == AFlagType::SURE);
                                  if (flag == AFlagType::SURE) sure();
                                },
                                {.modalAble = true});
}

void exitApplication() {
  runtime::device<runtime::Application>()->exit();
}

}  // namespace

void AndroidUtil::addBackListener(Callback<int> callBack) {
  backListener() = std::move(callBack);
  Mobile::stage()->on(KeyEvent::Down, &keyPressed);
}

void AndroidUtil::removeBackListener() {
  backListener() = {};
  Mobile::stage()->off(KeyEvent::Down, &keyPressed);
}

void AndroidUtil::manageAccountView(Callback<bool> callBack) {
  ask("重新登录游戏？", std::move(callBack), &GameUtil::restart);
}

void AndroidUtil::showExitView(Callback<bool> callBack) {
  ask("退出游戏？", std::move(callBack), &exitApplication);
}

void AndroidUtil::sdkErrorView() {
  // The exit is the alert's handler itself, so the flag of the button is not looked at.
  core::Managers::alerts().show("sdk初始化失败，请重新登录游戏？", {AFlagType::SURE},
                                &exitApplication, {.modalAble = true});
}

}  // namespace app
