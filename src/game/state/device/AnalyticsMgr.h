/*
 * Carries reports on accounts, payments, items and missions from the game to one replaceable
 * service. Callers use AnalyticsMgr, which forwards each report with its arguments unchanged to
 * the IAnalytics that it holds. It starts with an Analytics, which sends nothing, so reports can
 * be made before another service is connected. After setAnalytics, reports go to the new service
 * alone; what was told to the earlier one is not repeated.
 */
#pragma once

#include "core/Managers.h"

namespace game {

// The struct gives the names a scope, while the plain enum inside still converts to the int that
// setAccountType takes.
struct AnalyticsAccountType {
  enum : int {
    ANONYMOUS = 0,
    REGISTERED = 0,
    SINA_WEIBO = 0,
    QQ = 0,
    QQ_WEIBO = 0,
    ND91 = 0,
    TYPE1 = 0,
    TYPE2 = 0,
    TYPE3 = 0,
    TYPE4 = 0,
    TYPE5 = 0,
    TYPE6 = 0,
    TYPE7 = 0,
    TYPE8 = 0,
    TYPE9 = 0,
    TYPE10 = 0,
  };
};

/// What a service that counts the game's use is told.
class IAnalytics : public core::IDestroy {
 public:
  using Text = const std::string&;
  /// Pairs of a key and a value.
  using EventValues = std::vector<std::pair<std::string, std::string>>;

  // The overload without arguments further down is a method of its own, so a service has to
  // implement both.
  virtual void setAccountType(int accountType) = 0;
  virtual void setChannelID(Text channelID) = 0;

  // The app comes to the front, and leaves it
  virtual void onStart() = 0;
  // Also reached through AnalyticsMgr::cleanup and Analytics::destroy, so a service must accept it
  // more than once and without an onStart before it.
  virtual void onDeactivate() = 0;

  virtual void setAccountID(Text accountId) = 0;
  virtual void setAccountType() = 0;
  virtual void setAccountName(Text accountName) = 0;
  virtual void setAccountLevel(int level) = 0;
  virtual void setAccountGender(int gender) = 0;
  virtual void setAccountAge(int age) = 0;
  virtual void setAccountServer(Text gameServer) = 0;

  // Only orderId links this to a later OnChargeSuccess, which carries no amounts. A service that
  // needs them then must remember them from here.
  virtual void OnChargeRequest(Text orderId, Text iapId, double currencyAmount, Text currencyType,
                               double virtualCurrencyAmount, Text paymentType) = 0;
  virtual void OnChargeSuccess(Text orderId) = 0;
  virtual void onReward(double virtualCurrencyAmount, Text reason) = 0;
  virtual void OnPurchase(Text item, int itemNumber, double priceInVirtualCurrency) = 0;
  virtual void OnUse(Text item, int itemNumber) = 0;

  // The mission calls share nothing but missionId, so the begin and the end of one mission must be
  // given the same text.
  virtual void onMessionBegin(Text missionId) = 0;
  virtual void onMissionCompleted(Text missionId) = 0;
  virtual void onMissionFailed(Text missionId, Text cause) = 0;
  // The values are a list of pairs, not a map, so their order is kept and a key may occur twice.
  virtual void onEvent(Text eventId, const EventValues& values) = 0;
};

/// No service is connected: nothing leaves the device.
class Analytics : public runtime::Counted, public IAnalytics {
 public:
  std::string appID = "00000000000000000000000000000000";  ///< given by the service

  // The account type and the channel are kept in the object; the other reports are dropped.
  void setAccountType(int accountType) override { _accountType = accountType; }
  void setChannelID(Text channelID) override { _channelID = channelID; }
  void onStart() override {}
  void onDeactivate() override {}
  void setAccountID(Text) override {}
  void setAccountType() override {}
  void setAccountName(Text) override {}
  void setAccountLevel(int) override {}
  void setAccountGender(int) override {}
  void setAccountAge(int) override {}
  void setAccountServer(Text) override {}
  void OnChargeRequest(Text, Text, double, Text, double, Text) override {}
  void OnChargeSuccess(Text) override {}
  void onReward(double, Text) override {}
  void OnPurchase(Text, int, double) override {}
  void OnUse(Text, int) override {}
  void onMessionBegin(Text) override {}
  void onMissionCompleted(Text) override {}
  void onMissionFailed(Text, Text) override {}
  void onEvent(Text, const EventValues&) override {}
  // The call is virtual, so a subclass that overrides onDeactivate hears of the end here as well.
  void destroy() override { onDeactivate(); }

 private:
  std::string _channelID;
  int _accountType = AnalyticsAccountType::REGISTERED;
};

/// Where the game reports its use; it hands everything to the one service.
class AnalyticsMgr : public runtime::Counted, public core::IManager {
 public:
  using Text = IAnalytics::Text;
  static AnalyticsMgr& instance() { return core::Managers::getInstance<AnalyticsMgr>(); }

  // This and the forwarders below use the pointer without a check, so setAnalytics must not be
  // given null.
  void setAccountType(int accountType) { _analytics->setAccountType(accountType); }
  void setChannelID(Text channelID) { _analytics->setChannelID(channelID); }
  void onStart() { _analytics->onStart(); }
  void onDeactivate() { _analytics->onDeactivate(); }
  void setAccountID(Text accountId) { _analytics->setAccountID(accountId); }
  void setAccountType() { _analytics->setAccountType(); }
  void setAccountName(Text accountName) { _analytics->setAccountName(accountName); }
  void setAccountLevel(int level) { _analytics->setAccountLevel(level); }
  void setAccountGender(int gender) { _analytics->setAccountGender(gender); }
  void setAccountAge(int age) { _analytics->setAccountAge(age); }
  void setAccountServer(Text gameServer) { _analytics->setAccountServer(gameServer); }
  void OnChargeRequest(Text orderId, Text iapId, double currencyAmount, Text currencyType,
                       double virtualCurrencyAmount, Text paymentType) {
    // Texts and amounts stand side by side with the same types, so two swapped arguments would
    // still compile. The order has to be that of IAnalytics.
    _analytics->OnChargeRequest(orderId, iapId, currencyAmount, currencyType, virtualCurrencyAmount,
                                paymentType);
  }
  void OnChargeSuccess(Text orderId) { _analytics->OnChargeSuccess(orderId); }
  void onReward(double virtualCurrencyAmount, Text reason) {
    _analytics->onReward(virtualCurrencyAmount, reason);
  }
  void OnPurchase(Text item, int itemNumber, double priceInVirtualCurrency) {
    _analytics->OnPurchase(item, itemNumber, priceInVirtualCurrency);
  }
  void OnUse(Text item, int itemNumber) { _analytics->OnUse(item, itemNumber); }
  void onMessionBegin(Text missionId) { _analytics->onMessionBegin(missionId); }
  void onMissionCompleted(Text missionId) { _analytics->onMissionCompleted(missionId); }
  void onMissionFailed(Text missionId, Text cause) {
    _analytics->onMissionFailed(missionId, cause);
  }
  void onEvent(Text eventId, const IAnalytics::EventValues& values) {
    _analytics->onEvent(eventId, values);
  }

  /// Connects another service, in place of the one that does nothing.
  void setAnalytics(core::Ref<IAnalytics> analytics) { _analytics = std::move(analytics); }
  // Tells the service that the use has ended but keeps it connected: reports made after a cleanup
  // still reach the same service.
  void cleanup() override { onDeactivate(); }

 private:
  // Set from the start, so the forwarders have a target even if setAnalytics is never called.
  core::Ref<IAnalytics> _analytics = core::make<Analytics>();
};

}  // namespace game
