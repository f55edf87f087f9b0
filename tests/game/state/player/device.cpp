/*
 * Covers what the game takes from the phone: facts about the device, its id, and reminders
 * scheduled with the system. Each fixture puts its own phone in the place of the real one and
 * restores that afterwards. The facts are read once and kept until cleanup. Reminders follow the
 * table's presets until the player chooses otherwise, and are compared by the codes found on the
 * phone.
 */
#include <gmock/gmock.h>

#include "core/Mobile.h"
#include "core/time/MaintimeMgr.h"
#include "data/types/HabitType.h"
#include "game/state/Links.h"
#include "game/state/device/AndroidLocalNotify.h"
#include "game/state/device/DeviceAndroidExtension.h"
#include "game/state/device/DeviceInformation.h"
#include "support/Folders.h"
#include "support/ScreenTest.h"
#include "support/Tables.h"

namespace game {
namespace {

using testing::ElementsAre;
using testing::SizeIs;

// Facts

struct Device : support::ScreenTest {
  struct Phone : DeviceExtensionContext {
    Value call(std::string_view function) override { return results[std::string(function)]; }
    std::map<std::string, Value> results;
  };

  Device() { runtime::device<DeviceExtensionContext>() = phone; }
  ~Device() override { runtime::device<DeviceExtensionContext>() = _before; }

  const Ref<Phone> phone = make<Phone>();
  DeviceInformation& device = DeviceInformation::instance();

 private:
  // Initialised before the constructor's body runs, so it still gets the context that was there
  // before the phone replaced it.
  const Ref<DeviceExtensionContext> _before = runtime::device<DeviceExtensionContext>();
};

TEST_F(Device, TellsWhatTheExtensionKnows) {
  core::Mobile::initDevice(720, 1280);
  phone->results = {{"SYSTEM_VERSION", "4.2"}, {"DEVICE_NAME", 7}, {"GET_UDID", "abc"}};
  const Ref<IDeviceInformation> facts = device.deviceInfo();
  EXPECT_EQ(facts->operatingSystem(), "android");
  EXPECT_EQ(facts->systemVersion(), "4.2");
  // The phone returned the number 7, and a value that is no text reads as empty.
  EXPECT_EQ(facts->deviceName(), "");  // no text
  EXPECT_EQ(facts->resolution(), "720*1280");
  EXPECT_EQ(facts->deviceId(), "abc");
}

TEST_F(Device, SeesAnotherNetworkAfterARestart) {
  struct {
    bool wifi, mobile;
    const char* pattern;
  } cases[] = {{false, false, ""}, {false, true, "3G"}, {true, true, "WIFI"}};
  for (auto [wifi, mobile, pattern] : cases) {
    std::string before = device.deviceInfo()->networkPattern();
    phone->results = {{"IS_WIFI_ENABLE", wifi}, {"IS_3G_ENABLE", mobile}};
    // The phone has already changed, but the kept facts still give the old pattern until cleanup
    // drops them.
    EXPECT_EQ(device.deviceInfo()->networkPattern(), before);
    device.cleanup();
    // With both networks on, wifi goes first.
    EXPECT_EQ(device.deviceInfo()->networkPattern(), pattern);
  }
}

TEST_F(Device, KeepsItsId) {
  support::Folders folders;
  auto id = [] { return DeviceExtensionContext::standard()->call("GET_UDID").text(); };
  std::string first = id();
  EXPECT_THAT(first, SizeIs(32));
  // The second call finds the stored id; a new one would differ.
  EXPECT_EQ(id(), first);
  // A stored id of the wrong length is not used but replaced by one of full length.
  folders.put("storage/device.id", "cut off");
  EXPECT_THAT(id(), SizeIs(32));
}

// Reminders

struct Reminders : support::ScreenTest {
  Reminders() {
    runtime::device<NotificationManager>() = phone;
    // Reminders 1 and 3 are preset on and 2 is off; 3 also has another type than the rest.
    for (auto [id, preset] : {std::pair{1, 1}, {2, 0}, {3, 1}}) {
      tables.add("PushNotificationConfig", {{"id", id},
                                            {"type", id == 3 ? 2 : 1},
                                            {"openTime", "21_5"},
                                            {"name", "世界魔王"},
                                            {"conversation", "速来迎战！"},
                                            {"preset", preset}});
    }
    tables.fill();
  }
  ~Reminders() override {
    runtime::device<NotificationManager>() = _before;
    links() = _links;
  }
  std::vector<std::string> scheduled() const {
    std::vector<std::string> codes;
    for (const auto& entry : phone->scheduled) codes.push_back(entry.first);
    return codes;
  }

  struct Phone : NotificationManager {
    bool isSupported() const override { return supported; }
    bool supported = true;
  };
  const Ref<Phone> phone = make<Phone>();
  support::Tables tables;
  /// Of a player who has just started the program.
  const Ref<LocalNotifyMgr> reminders = make<LocalNotifyMgr>();

 private:
  const Ref<NotificationManager> _before = runtime::device<NotificationManager>();
  const Links _links = links();
};

TEST_F(Reminders, FollowTheTableUntilThePlayerChooses) {
  // Left from an earlier table: init has to take it off the phone, as no row would ever do so.
  phone->notifyUser("ovlak9", {});  // no longer in the table
  reminders->init();
  EXPECT_THAT(scheduled(), ElementsAre("ovlak1", "ovlak3"));

  reminders->userSetting(1, false);
  // Without a second argument the setting is switched on.
  reminders->userSetting(2);
  EXPECT_THAT(scheduled(), ElementsAre("ovlak2", "ovlak3"));
  // Another init must not bring the presets back: 1 stays off and 2 stays on.
  reminders->init();
  EXPECT_THAT(scheduled(), ElementsAre("ovlak2", "ovlak3"));
}

TEST_F(Reminders, ComeDailyAtTheServersTime) {
  // The offset is what must be added to local time to reach UTC, so it is negative east of
  // Greenwich; this is eight hours ahead.
  core::Mobile::initTimezone(-28800000);
  core::Managers::maintimes().update(1394029800000);  // 22:30 on March 5th, 2014
  reminders->init();
  const Notification& daily = phone->scheduled.at("ovlak1");
  // 85 minutes before now. The date is not moved to tomorrow, since the reminder repeats daily.
  EXPECT_EQ(daily.fireDate, 1394024700000);  // 21:05, which has passed
  EXPECT_TRUE(daily.daily);
  EXPECT_EQ(daily.title, "世界魔王");
  EXPECT_EQ(daily.body, "速来迎战！");
  EXPECT_FALSE(phone->scheduled.at("ovlak3").fireDate);  // of a kind that nobody knows
}

TEST_F(Reminders, AreChosenAlsoWhereThePhoneShowsNone) {
  phone->supported = false;
  phone->notifyUser("ovlak1", {});
  reminders->init();
  reminders->userSetting(1, false);
  // Just the entry made by hand is there: without support, nothing is scheduled and nothing
  // withdrawn.
  EXPECT_THAT(scheduled(), ElementsAre("ovlak1"));
  EXPECT_FALSE(reminders->getNotifySetting(1));
  // Not chosen by the player, so the preset answers.
  EXPECT_TRUE(reminders->getNotifySetting(3));
}

}  // namespace
}  // namespace game
