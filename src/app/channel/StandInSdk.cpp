#include "app/channel/StandInSdk.h"

#include "app/Settings.h"
#include "core/Mobile.h"
#include "runtime/devices/Http.h"
#include "runtime/devices/Loop.h"
#include "runtime/symbols/SymbolLibrary.h"
#include "runtime/text/TextField.h"
#include "ui/buttons/Button.h"

namespace app {

using core::make;
using core::Mobile;
using core::Ref;
using runtime::Clip;
using runtime::SymbolLibrary;
using runtime::TextField;

namespace {

constexpr int Success = 0, LoginCancelled = -600, Left = -702, Stayed = -703;
constexpr int PayFailed = -2, PayCancelled = -1;

}  // namespace

Ref<GameSdk> GameSdk::standard() {
  return make<StandInSdk>();
}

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
  if (!settings().account.empty()) return loggedIn(settings().account);
  openPanel(Panel::Account, title, _lastAccount, [this](bool sure, const std::string& account) {
    sure && !account.empty() ? loggedIn(account) : answer("Login", LoginCancelled);
  });
}

void StandInSdk::loggedIn(const std::string& account) {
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
  runtime::device<runtime::HttpClient>()->start(
      request, [self = Ref(this)](runtime::HttpAnswer& told) {
        self->answer("Pay", told.ok() ? Success : PayFailed);
      });
}

void StandInSdk::openExitDialog() {
  openPanel(Panel::Question, "退出", "退出游戏？",
            [this](bool sure) { answer("ExitSDK", sure ? Left : Stayed); });
}

void StandInSdk::openPanel(Panel kind, const std::string& title, const std::string& content,
                           Answered answered) {
  closePanel();
  _panel = make<runtime::Container>();
  Ref<runtime::Node> backdrop = SymbolLibrary::program().createNode("OnePixeSelf");
  backdrop->setWidth(Mobile::deviceWidth());
  backdrop->setHeight(Mobile::deviceHeight());
  _panel->addChild(backdrop);

  auto skin = SymbolLibrary::program().create<Clip>("ChannelPanel");
  skin->gotoAndStop(kind == Panel::Account ? 2 : 1);
  skin->child<TextField>("titleTF")->setText(title);
  Ref<TextField> text = skin->child<TextField>(kind == Panel::Account ? "accountTF" : "questionTF");
  text->setText(content);
  for (const char* name : {"sureBtn", "cancelBtn"}) {
    auto button = make<ui::Button>();
    button->setSkinByMovie(skin->child<Clip>(name));
    const bool sure = name == std::string_view("sureBtn");
    button->on(ui::ClickEvent::BUTTON_CLICK, [this, sure, text, answered] {
      closePanel();
      answered(sure, text->text());
    });
  }
  skin->setScale(Mobile::rootScale());
  skin->setPosition((Mobile::deviceWidth() - skin->width()) / 2,
                    (Mobile::deviceHeight() - skin->height()) / 2);
  _panel->addChild(skin);
  Mobile::stage()->addChild(_panel);
}

void StandInSdk::closePanel() {
  if (Ref<runtime::Container> panel = std::exchange(_panel, nullptr)) panel->removeFromParent();
}

}  // namespace app
