/*
 * Checks that a player's habits survive a restart in a file for each account. Reading and writing
 * take time, so the steps between calls decide whether a file has been read or written yet. The
 * tests cover changes during a write, values set before loading ends, damaged files and odd
 * account names.
 */
#include <gmock/gmock.h>

#include "game/state/player/HabitMgr.h"
#include "support/Folders.h"
#include "support/ManagedTest.h"

namespace game {
namespace {

struct Habits : support::ManagedTest {
  /// As after a restart.
  void logIn(const std::string& account) {
    steps.run(100);
    habits.cleanup();
    bool ready = false;
    habits.init(account, [&] { ready = true; });
    steps.run(100);
    // Init reports through its callback, after the steps have let the file be read.
    ASSERT_TRUE(ready);
  }

  support::Folders folders;
  HabitMgr& habits = HabitMgr::instance();
};

TEST_F(Habits, AreKeptForEachAccountHoweverQuicklyTheyChange) {
  logIn("ann");
  auto reminders = make<Dictionary>(Dictionary::Form::Record);
  reminders->put(3, false);
  habits.setHabitById(HabitType::DETECT_LAST_SCORE, 87);
  // Too large for 32 bits, so it must be kept as a floating-point number.
  habits.setHabitById(HabitType::DETECT_LAST_TIME, 1394000000123.0);
  habits.setHabitById(HabitType::PUSH_NOTIFICATION, reminders);
  logIn("bob");
  EXPECT_FALSE(habits.hasHabitById(HabitType::DETECT_LAST_SCORE));
  logIn("ann");
  EXPECT_EQ(habits.getHabitById(HabitType::DETECT_LAST_SCORE).integer(), 87);
  EXPECT_EQ(habits.getHabitById(HabitType::DETECT_LAST_TIME).number(), 1394000000123.0);
  EXPECT_TRUE(habits.getHabitById(HabitType::PUSH_NOTIFICATION).dictionary()->contains(3));

  for (int speed : {2, 3}) habits.setHabitById(HabitType::FIGHT_SPEED, speed);
  // The 3 was set while the 2 was being written; it needs a second write, which cleanup must not
  // lose.
  habits.cleanup();  // while the first write runs
  logIn("ann");
  EXPECT_EQ(habits.getHabitById(HabitType::FIGHT_SPEED).integer(), 3);
}

TEST_F(Habits, ThatAreSetEarlyWinOverTheFile) {
  // {habit_key_4: 1, habit_key_5: true}
  folders.put("storage/database/ann/habit.vkq",
              "\x0A\x0B\x01\x17habit_key_4\x04\x01\x17habit_key_5\x03\x01");
  habits.init("ann", {});
  habits.setHabitById(HabitType::FIGHT_SPEED, 2);
  // Nothing is reported before the file is read. Afterwards the early 2 beats the stored 1, and
  // the sound habit still comes from the file.
  EXPECT_FALSE(habits.hasHabitById(HabitType::FIGHT_SPEED));
  steps.run(100);
  EXPECT_EQ(habits.getHabitById(HabitType::FIGHT_SPEED).integer(), 2);
  EXPECT_TRUE(habits.getHabitById(HabitType::SOUND_STATE).flag());
}

TEST_F(Habits, BeginAnewFromADamagedFile) {
  for (const char* content : {"", "\x0A\x0B\x01\x17hab", "\x04\x07"}) {
    folders.put("storage/database/ann/habit.vkq", content);
    logIn("ann");
    EXPECT_TRUE(habits.isInit());
    EXPECT_FALSE(habits.hasHabitById(HabitType::FIGHT_SPEED));
  }
}

TEST_F(Habits, StayInTheirFolderWhateverTheAccountIsCalled) {
  for (const char* account : {"a_B-1.x@y", "..", ".", "", "../up", "%2E"}) {
    logIn(account);
    habits.saveData();
  }
  steps.run(100);
  // Names made of dots alone are escaped, as is the slash, so none leads out of the folder.
  // Escaping the percent sign keeps the account %2E apart from the account named by one dot.
  EXPECT_THAT(device<Files>()->list(File::storage() / "database"),
              testing::UnorderedElementsAre("a_B-1.x@y", "%2E%2E", "%2E", "%", "..%2Fup", "%252E"));
}

}  // namespace
}  // namespace game
