/*
 * Checks access to files below two folders, application for reading and storage for reading and
 * writing. The fixture supplies real folders and a disk that can be made to fail. A writer from
 * open gathers the new content, which takes the place of the old on close. load and save take
 * their jobs in order, and their callbacks run when the loop turns.
 */
#include "runtime/devices/Files.h"

#include <gmock/gmock.h>
#include <gtest/gtest.h>

#include "support/Errors.h"
#include "support/Folders.h"
#include "support/Steps.h"

namespace runtime {
namespace {

using testing::ElementsAre;
using testing::IsEmpty;

class FilesTest : public testing::Test {
 protected:
  // "none" tells a failed read, which gives null, from an empty file.
  static std::string contentOf(const Ref<Bytes>& bytes) {
    return bytes ? bytes->content() : "none";
  }
  std::string read(const File& file) { return contentOf(files->read(file)); }

  // Members are made in this order, so steps and folders are there before the device is asked for.
  support::Steps steps;
  support::Folders folders;
  Ref<Files> files = device<Files>();
  const File habits = File::storage() / "database/account/habit.vkq";
};

TEST(RelativePath, NeverLeavesItsFolder) {
  // nullptr stands for a refused name. ./img//b/../a.png/ loses the dot, the empty part, b with
  // the .. after it and the last slash. A .. with nothing left to cancel is refused, and so is a
  // name of which nothing remains. Dots within a longer part, as in ..a, count as plain letters.
  const std::pair<std::string, const char*> cases[] = {
      {"img/a.png", "img/a.png"},
      {"./img//b/../a.png/", "img/a.png"},
      {"..a/b..", "..a/b.."},
      {"img/a:1", "img/a:1"},
      {"图/甲.png", "图/甲.png"},
      {"", nullptr},
      {".", nullptr},
      {"a/..", nullptr},
      {"/etc/passwd", nullptr},
      {"..", nullptr},
      {"a/../../b", nullptr},
      {"a\\..\\..\\b", nullptr},
      {"C:/a", nullptr},
      {"file:///a", nullptr},
      {std::string("a\0b", 3), nullptr},
  };
  for (const auto& [name, path] : cases) {
    EXPECT_EQ(relativePath(name), path ? std::optional<std::string>(path) : std::nullopt) << name;
  }
}

TEST_F(FilesTest, KeepsTheTwoFoldersApart) {
  folders.put("application/resource/a.kbf", "packed");
  File packed = File::application() / "resource/a.kbf";
  EXPECT_EQ(read(packed), "packed");
  EXPECT_FALSE(files->write(packed, "new"));
  EXPECT_FALSE(files->remove(packed));
  EXPECT_EQ(read(packed), "packed");

  File cache = File::storage() / "resCache", copy = cache / "resource/a.kbf";
  EXPECT_FALSE(files->exists(copy));
  EXPECT_TRUE(files->write(copy, "newer"));
  EXPECT_EQ(read(copy), "newer");
  EXPECT_EQ(files->size(copy), 5u);
  EXPECT_EQ(copy.url(), "storage:/resCache/resource/a.kbf");
  EXPECT_THAT(files->list(cache), ElementsAre("resource"));
  EXPECT_TRUE(files->remove(copy));
  EXPECT_FALSE(files->exists(copy));
  EXPECT_FALSE(files->remove(copy));
  EXPECT_THAT(files->list(copy), IsEmpty());
}

TEST_F(FilesTest, AreForNobodyElse) {
  ASSERT_TRUE(files->write(habits, "mine"));
  const auto path = folders.path / "storage/database/account/habit.vkq";
  using Perms = std::filesystem::perms;
  EXPECT_EQ(std::filesystem::status(path).permissions(), Perms::owner_read | Perms::owner_write);
}

TEST_F(FilesTest, ClearsAFolderButForWhatIsWanted) {
  const auto nothing = [](const std::string&) { return false; };
  folders.put("beside/kept", "x");
  for (const char* name : {"a/b/kept", "a/b/gone.part", "a/c/gone", "gone", "kept"})
    folders.put(std::string("storage/cache/") + name, "x");
  std::filesystem::create_directories(folders.path / "storage/cache/empty/folder");
  std::filesystem::create_directory_symlink(folders.path / "beside",
                                            folders.path / "storage/cache/link");
  const File cache = File::storage() / "cache";
  // The function is given paths relative to the cleared folder, hence a/b/kept. Folders left with
  // nothing in them go as well, and so does the link, but not the content of the folder it leads
  // to.
  files->clear(cache, [](const std::string& name) { return name == "a/b/kept" || name == "kept"; });
  EXPECT_THAT(files->list(cache), ElementsAre("a", "kept"));
  EXPECT_THAT(files->list(cache / "a"), ElementsAre("b"));
  EXPECT_THAT(files->list(cache / "a/b"), ElementsAre("kept"));
  EXPECT_FALSE(std::filesystem::exists(folders.path / "storage/cache/a/b/gone.part"));
  files->clear(cache, nothing);
  EXPECT_FALSE(files->exists(cache));
  EXPECT_TRUE(std::filesystem::exists(folders.path / "beside/kept"));

  folders.put("application/a", "x");
  // Neither call may remove anything: application is not for writing, and storage with .. names no
  // file.
  files->clear(File::application(), nothing);
  files->clear(File::storage() / "..", nothing);
  EXPECT_TRUE(files->exists(File::application() / "a"));
}

TEST_F(FilesTest, DoesNothingNowhere) {
  folders.put("secret", "not for the program");
  for (const File& nowhere : {File(), File::storage() / "../secret", File() / "secret"}) {
    EXPECT_FALSE(nowhere);
    EXPECT_FALSE(files->exists(nowhere));
    EXPECT_EQ(files->read(nowhere), nullptr);
    EXPECT_FALSE(files->write(nowhere, "x"));
    // open gives a writer even where there is no file, and its append then fails.
    EXPECT_FALSE(files->open(nowhere)->append("x"));
  }
  EXPECT_EQ(files->read(File::storage()), nullptr);  // a folder
  EXPECT_FALSE(files->write(File::storage(), "x"));
}

TEST_F(FilesTest, KeepsTheOldContentUntilTheNewIsWhole) {
  ASSERT_TRUE(files->write(habits, "old"));
  {
    auto writer = files->open(habits);
    EXPECT_TRUE(writer->append("half of the"));
    EXPECT_EQ(read(habits), "old");
    // While a writer is open on a file, another write to it is refused.
    EXPECT_FALSE(files->write(habits, "another writer"));
  }  // given up
  EXPECT_EQ(read(habits), "old");

  auto writer = files->open(habits);
  EXPECT_TRUE(writer->append("all of the "));
  EXPECT_TRUE(writer->append("new"));
  EXPECT_TRUE(writer->close());
  EXPECT_FALSE(writer->append("late"));
  EXPECT_EQ(read(habits), "all of the new");
  EXPECT_TRUE(files->write(habits, ""));
  EXPECT_EQ(read(habits), "");
  // The list also shows that no half-written file is left beside the real one.
  EXPECT_THAT(files->list(File::storage() / "database/account"), ElementsAre("habit.vkq"));
}

TEST_F(FilesTest, ReportsAFailingDisk) {
  ASSERT_TRUE(files->write(habits, "old"));
  folders.disk->full = true;
  EXPECT_FALSE(files->write(habits, "new"));
  auto writer = files->open(habits);
  EXPECT_FALSE(writer->append("new"));
  folders.disk->full = false;
  // Once an append has failed the writer stays failed, or the content would have a gap; close then
  // leaves the old file in place.
  EXPECT_FALSE(writer->append("the rest"));
  EXPECT_FALSE(writer->close());
  EXPECT_EQ(read(habits), "old");
  EXPECT_TRUE(files->write(habits, "new"));

  folders.disk->unreadable = true;
  EXPECT_EQ(files->read(habits), nullptr);
}

TEST_F(FilesTest, LoadsAndSavesBesideTheLoop) {
  std::vector<std::string> reports;
  auto report = [&](Ref<Bytes> bytes) { reports.push_back(contentOf(bytes)); };
  files->save(habits, "new", [&](bool done) { reports.push_back(done ? "saved" : "failed"); });
  files->load(habits, report);
  files->load(File::storage() / "missing", report);
  int unwanted = files->load(habits, report);
  files->load(habits, [&](Ref<Bytes> bytes) {
    report(bytes);
    // The numbers of loads count up by one: this load has unwanted + 1, and the one started below
    // it has unwanted + 2.
    files->cancel(unwanted + 2);
    files->load(habits, report);  // reported in a later turn
  });
  files->load(habits, report);  // cancelled by the one before, after both were read
  files->cancel(unwanted);
  EXPECT_THAT(reports, IsEmpty());
  Loop::instance().turn();
  // The two cancelled loads are silent. The load begun inside the callback comes with the second
  // turn, as the fifth report.
  EXPECT_THAT(reports, ElementsAre("saved", "new", "none", "new"));
  Loop::instance().turn();
  EXPECT_EQ(reports.size(), 5u);

  folders.disk->full = true;
  files->save(habits, "newer", [&](bool done) { reports.push_back(done ? "saved" : "failed"); });
  Loop::instance().turn();
  EXPECT_EQ(reports.back(), "failed");
  EXPECT_EQ(read(habits), "new");
}

TEST_F(FilesTest, FinishesWhatWasSavedWhenTheProgramEnds) {
  files->save(habits, "last", {});
  // Gives up the test's own reference, so that the assignment below lets go of the old Files. No
  // turn of the loop runs in between, so its end has to finish the save.
  files = nullptr;
  device<Files>() =
      make<Files>((folders.path / "application").string(), (folders.path / "storage").string());
  EXPECT_EQ(contentOf(device<Files>()->read(habits)), "last");
}

TEST(Worker, ReportsAJobThatThrows) {
  support::Steps steps;
  support::Errors errors;
  std::vector<int> results;
  auto worker = make<Worker>();
  // A job that throws still has its callback called, with 0 in place of a result.
  worker->start([]() -> int { throw std::runtime_error("no memory"); },
                [&](int result) { results.push_back(result); });
  Loop::instance().turn();
  EXPECT_THAT(errors.messages, ElementsAre("no memory"));
  EXPECT_THAT(results, ElementsAre(0));
}

}  // namespace
}  // namespace runtime
