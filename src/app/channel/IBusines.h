#pragma once

#include "app/channel/BusinesEvent.h"
#include "core/Contracts.h"

namespace app {

struct BillInfo;

/// The distribution channel as the login road and the payment see it: an account login, a payment
/// and a few facts. Its answers come as `BusinesEvent`s.
class IBusines : public runtime::EventDispatcher, public core::IDestroy {
 public:
  virtual bool provideUpdate() const = 0;             ///< it checks the program's version itself
  virtual bool provideLogOutPushLoginUI() const = 0;  ///< a logout brings its login by itself
  virtual bool isOpenRecharge() const = 0;
  virtual std::string loginReportUrl() const = 0;  ///< where the chosen server is reported
  virtual std::string platfromID() const = 0;      ///< as in `PlatFormID`
  virtual bool isInited() const = 0;
  virtual bool isLogined() const = 0;

  virtual void splash(core::Callback<> callback) = 0;
  virtual void init() = 0;
  virtual void verifyGameVersion() = 0;
  virtual void openLoginUI() = 0;
  virtual void manageAcc() = 0;
  virtual void accLogout() = 0;
  virtual void pay(const BillInfo& billInfo) = 0;
  virtual void loginGameRole() = 0;  ///< tells the channel who plays where
};

struct BusinessFactory {
  /// The channel that this edition of the program is made for.
  static core::Ref<IBusines> getBusines();
};

}  // namespace app
