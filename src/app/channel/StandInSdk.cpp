/*
 * Plays the channel's SDK with panels drawn from the program's own symbols. Each request ends in
 * answer, at once or after the player has used a panel, and answer reports through the loop to the
 * listener. The account that is logged in lives in _account, while _lastAccount outlasts a logout
 * and is offered at the next login. Account and payment questions share one panel slot and the
 * exit question has another, so it can open over them.
 */
#include "app/channel/StandInSdk.h"

#include "app/Settings.h"
#include "core/Mobile.h"
#include "runtime/devices/Http.h"
#include "runtime/devices/Loop.h"
#include "runtime/symbols/SymbolLibrary.h"
#include "runtime/text/TextField.h"
#include "ui/Skin.h"

namespace app {

using core::make;
using core::Mobile;
using core::Ref;
using runtime::Clip;
using runtime::KeyEvent;
using runtime::SymbolLibrary;
using runtime::TextField;

namespace {

constexpr int Success = 0, LoginCancelled = -600, Left = -702, Stayed = -703;
constexpr int PayFailed = -2, PayCancelled = -1;

}  // namespace

Ref<GameSdk> GameSdk::standard() {
  return make<StandInSdk>();
}

// A code stored in codes for this type replaces a success, never a failure: with -2 under "Pay", a
// paid order reports -2, but a cancelled one still reports -1. The report waits for the loop, so
// the listener does not run inside the caller's request, and the captured Ref keeps this object
// until then.
void StandInSdk::answer(const std::string& type, int code, const std::string& data) {
  auto injected = codes.find(type);
  if (code == Success && injected != codes.end()) code = injected->second;
  runtime::Loop::instance().after(
      0, [self = Ref(this), type, code, data] { self->report(type, code, data); });
}

void StandInSdk::initSDK(bool, int, int, int, int, const std::string&, bool, bool) {
  answer("InitSDK", Success);
}

void StandInSdk::login(bool, const std::string& title, const core::Value&) {
  if (!_account.empty()) return;  // it was reported, or is about to be
  // A configured account logs in without a panel.
  if (!settings().account.empty()) return loggedIn(settings().account);
  openPanel(Panel::Account, title, _lastAccount, [this](bool sure, const std::string& account) {
    sure && !account.empty() ? loggedIn(account) : answer("Login", LoginCancelled);
  });
}

void StandInSdk::loggedIn(const std::string& account) {
  // With a code set for "Login" the account is not remembered, so the guard in login does not
  // block the next attempt.
  if (!codes.contains("Login")) _account = _lastAccount = account;
  answer("Login", Success);
}

void StandInSdk::logout() {
  _account.clear();
  answer("Logout", Success);
}

void StandInSdk::pay(bool, const Order& order) {
  openPanel(Panel::Question, "支付", "支付 " + std::to_string(order.price) + " 元？",
            [this, order](bool sure) { sure ? paid(order) : answer("Pay", PayCancelled); });
}

void StandInSdk::paid(const Order& order) {
  runtime::HttpRequest request{settings().webApi + "/channel/pay", "POST",
                               "bill=" + order.billNo + "&price=" + std::to_string(order.price)};
  // The answer comes after this method has returned, hence the captured Ref.
  runtime::device<runtime::HttpClient>()->start(
      request, [self = Ref(this)](runtime::HttpAnswer& told) {
        self->answer("Pay", told.ok() ? Success : PayFailed);
      });
}

void StandInSdk::openExitDialog() {
  openPanel(Panel::Exit, "退出", "退出游戏？",
            [this](bool sure) { answer("ExitSDK", sure ? Left : Stayed); });
}

void StandInSdk::openPanel(Panel kind, const std::string& title, const std::string& content,
                           Answered answered) {
  Ref<runtime::Container>& panel = kind == Panel::Exit ? _exitPanel : _panel;
  // A panel still open in the same slot is closed without calling its answered.
  close(panel);
  panel = make<runtime::Container>();
  Ref<runtime::Node> backdrop = SymbolLibrary::program().createNode("OnePixeSelf");
  backdrop->setWidth(Mobile::deviceWidth());
  backdrop->setHeight(Mobile::deviceHeight());
  // The backdrop goes in first as child 0; focusAccount counts on the skin's clip being child 1.
  panel->addChild(backdrop);

  const ui::Skin skin(*panel, "ChannelPanel");
  Clip& frame = *skin.root();
  frame.gotoAndStop(kind == Panel::Account ? 2 : 1);
  skin.part<TextField>("titleTF")->setText(title);
  TextField* text = skin.part<TextField>(kind == Panel::Account ? "accountTF" : "questionTF").get();
  text->setText(content);
  // Shared by both buttons and the Enter key. The text is copied before the panel that holds the
  // field is closed, and answered comes last, so it may open the next panel in the emptied slot.
  auto end = [this, &panel, text, answered](bool sure) {
    const std::string typed = text->text();
    close(panel);
    focusAccount();
    answered(sure, typed);
  };
  skin.button("sureBtn", [end] { end(true); });
  skin.button("cancelBtn", [end] { end(false); });
  text->on(KeyEvent::Down, [end](runtime::Event& event) {
    if (static_cast<KeyEvent&>(event).key == KeyEvent::Enter) end(true);
  });
  // Scaled before it is centred, because the width and height used below depend on the scale. A
  // frame 400 wide on a screen of 640 starts at 120.
  frame.setScale(Mobile::rootScale());
  frame.setPosition((Mobile::deviceWidth() - frame.width()) / 2,
                    (Mobile::deviceHeight() - frame.height()) / 2);
  Mobile::stage()->addChild(panel);
  focusAccount();
}

/// Typing replaces the name that is offered.
void StandInSdk::focusAccount() {
  // The field stays null while the exit question is open or no panel is there, and the stage's
  // focus is then cleared. Once the exit question closes, the account field gets it back.
  Ref<TextField> field;
  if (_panel && !_exitPanel)
    field = ui::Skin(Ref(_panel->childAt(1)).as<Clip>()).find<TextField>("accountTF");
  Mobile::stage()->setFocus(field.get());
  if (field) field->setSelection(0, field->length());
}

void StandInSdk::close(Ref<runtime::Container>& panel) {
  // The slot is emptied before the panel leaves the stage; an empty slot is left alone.
  if (Ref<runtime::Container> closed = std::exchange(panel, nullptr)) closed->removeFromParent();
}

// Closes the panels without an answer, so a question still open reports nothing.
void StandInSdk::release() {
  close(_panel);
  close(_exitPanel);
}

}  // namespace app
