#pragma once

#include "app/Runner.h"
#include "app/payment/Payment.h"
#include "runtime/devices/Device.h"

namespace app {

/// The road into the game with the distribution channel, for the life of the process. It keeps
/// nothing of where the player stands: the channel, the player model and the open views tell.
class Releaser : public Runner {
 public:
  static Releaser& instance() { return *runtime::device<Releaser>(); }
  static core::Ref<Releaser> standard() { return core::make<Releaser>(); }
  Releaser();

  void splash(core::Callback<> callback = {}) { _busines->splash(std::move(callback)); }
  void start() override;
  void stop() override;

  /// Whoever is logged in is logged out first.
  void openLoginUI() override;
  void manageAccount() { _busines->manageAcc(); }
  void userLogout();
  void loginGameRole() { _busines->loginGameRole(); }

  void pay(double money, const core::Ref<core::Dictionary>& goodsInfo);
  void payResultsNotify(int code, const core::Value& billId);

 protected:
  void initCommunica() override;

 private:
  void startBusines();

  void inited();
  void loginSucceeded(const runtime::Event& event);
  void loginFailed(const runtime::Event& event);
  void paySucceeded();
  void payFailed(const runtime::Event& event);

  const core::Ref<IBusines> _busines;
  core::Ref<Payment> _payment;
};

}  // namespace app
