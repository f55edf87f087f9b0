/*
 * Reads, downloads and writes small files through the loaders and the writer, and notes how each
 * request ends. Work is only started by a call; local files are finished by the steps in `run`,
 * downloads by the scripted transfers. The callers write into the one list `calls`, so comparing
 * it checks number, order and content of the callbacks together. A request that was stopped or
 * refused shows by its absence.
 */
#include <gmock/gmock.h>

#include "data/files/AsynLocalWriter.h"
#include "data/files/GroupLocalLoader.h"
#include "data/files/GroupRemoteLoader.h"
#include "runtime/devices/Device.h"
#include "support/Folders.h"
#include "support/ManagedTest.h"
#include "support/ScriptedHttp.h"

namespace {

using namespace data;
using core::make;
using runtime::File;
using testing::ElementsAre;
using testing::IsEmpty;

struct ReadingAndWriting : support::ManagedTest {
  /// Notes how reads and writes end: "f a.txt: content".
  struct Caller : runtime::Counted {
    void read(const std::string& url, const Ref<Bytes>& bytes) { note(url, bytes->content()); }
    void written(const std::string& url) { note(url, "written"); }
    void failed(const std::string& url) { note(url, "failed"); }
    void note(const std::string& url, const std::string& what) {
      // Keeps what follows the last slash: "storage:/a" becomes "a", and a url that ends in a
      // slash becomes an empty name.
      calls->push_back(name + " " + url.substr(url.rfind('/') + 1) + ": " + what);
      // `then` is emptied before it is called, so it runs once even if it leads back here.
      if (then) std::exchange(then, nullptr)();
    }
    std::string name;
    std::vector<std::string>* calls;
    std::function<void()> then;
  };
  Ref<Caller> caller(const std::string& name) {
    auto made = make<Caller>();
    made->name = name;
    made->calls = &calls;
    return made;
  }

  ReadingAndWriting() {
    for (std::string name : {"a", "b", "c", "d"}) folders.put("storage/" + name, "<" + name + ">");
  }
  // Two of these for the same file and caller count as the same request, so a `stop` can be given
  // a new one instead of the one that was added.
  static LoadMand mand(FilePoints file, const Ref<Caller>& by) {
    return {std::move(file), {by, &Caller::read}, {by, &Caller::failed}};
  }
  LoadMand local(const std::string& name, const Ref<Caller>& by) {
    return mand(File::storage() / name, by);
  }
  void write(const std::string& name, const std::string& content) {
    writer->write(File::storage() / name, content, {f, &Caller::written}, {f, &Caller::failed});
  }
  std::string contentOf(const std::string& name) {
    return runtime::device<runtime::Files>()->read(File::storage() / name)->content();
  }
  void run() { steps.run(20); }

  support::Folders folders;
  std::vector<std::string> calls;
  Ref<Caller> f = caller("f"), g = caller("g");
  Ref<AsynLocalWriter> writer = make<AsynLocalWriter>();
};

// The second start is refused with a message, since "a" is still being read, and "b" is never
// reported. The start from inside the callback of "a" is accepted, because the reader is already
// free by then.
TEST_F(ReadingAndWriting, AReaderIsFreeAgainWhenItCallsBack) {
  auto reader = make<AsynLocalLoader>();
  f->then = [&] { reader->start(local("missing", g)); };
  reader->start(local("a", f));
  reader->start(local("b", f));
  EXPECT_EQ(reader->url(), "storage:/a");
  EXPECT_THAT(printed(), ElementsAre("==》本地异步加载器正在执行加载！"));
  run();
  EXPECT_THAT(calls, ElementsAre("f a: <a>", "g missing: failed"));
}

// A stop silences the callbacks at once, but `isLoading` stays true until the steps have closed
// the file. Then the function given to the constructor is called, the sign that the reader can be
// used again.
TEST_F(ReadingAndWriting, AStoppedReaderIsBusyUntilItsFileIsClosed) {
  int idle = 0;
  auto reader = make<AsynLocalLoader>([&] { ++idle; });
  reader->start(local("a", f));
  reader->stop();
  EXPECT_TRUE(reader->isLoading());
  run();
  EXPECT_FALSE(reader->isLoading());
  EXPECT_EQ(idle, 1);
  EXPECT_THAT(calls, IsEmpty());
}

// The same caller asking twice is called once. The plain function `keep` is called for both of its
// requests, and both times with the same buffer, so a change made by one receiver would be seen by
// the other.
TEST_F(ReadingAndWriting, AGroupSharesTheReadOfAFile) {
  auto group = make<GroupLocalLoader>();
  std::vector<Ref<Bytes>> buffers;
  auto keep = [&](const std::string&, const Ref<Bytes>& bytes) { buffers.push_back(bytes); };
  group->add(local("a", f)), group->add(local("a", f)), group->add(local("a", g));
  group->add({File::storage() / "b", keep}), group->add({File::storage() / "b", keep});
  run();
  EXPECT_THAT(calls, ElementsAre("f a: <a>", "g a: <a>"));
  ASSERT_EQ(buffers.size(), 2u);
  EXPECT_EQ(buffers[0], buffers[1]);
}

// With room for one read, "a" runs and the rest wait. Stopping the request of `f` for "d" leaves
// that of `g`, so the file is still read. The second `run` gives time to the reads that had to
// wait for "a" to close.
TEST_F(ReadingAndWriting, AGroupReadsInTurnWhatIsStillWanted) {
  auto group = make<GroupLocalLoader>(1);
  for (const char* name : {"a", "b", "c", "d"}) group->add(local(name, f));
  group->add(local("d", g));
  group->stop(local("a", f));  // runs
  group->stop(local("b", f));  // waits
  group->stop(local("d", f));  // is wanted by another
  run(), run();
  EXPECT_THAT(calls, ElementsAre("f c: <c>", "g d: <d>"));

  group->add(local("a", f)), group->add(local("b", f));
  // Drops the running and the waiting read without a callback; the group still reads "c"
  // afterwards.
  group->stopAll(), run();
  group->add(local("c", f)), run();
  EXPECT_THAT(calls, ElementsAre("f c: <c>", "g d: <d>", "f c: <c>"));
}

TEST_F(ReadingAndWriting, DownloadsFollowOneAnother) {
  auto before = runtime::device<runtime::HttpClient>();
  auto http = make<support::ScriptedHttp>();
  // The group gets its transfers from this device, so the scripted one has to be in place before
  // the first request and the real one put back later.
  runtime::device<runtime::HttpClient>() = http;
  auto group = make<GroupRemoteLoader>(1);
  double ratio = 0;
  LoadMand first = mand("http://x/a", f);
  first.progressCall = [&](const std::string&, double loaded, double total) {
    ratio = loaded / total;
  };
  group->add(first), group->add(mand("http://x/b", f)), group->add(mand("http://x/c", f));
  ASSERT_EQ(http->transfers.size(), 1u);
  http->transfers[0]->tellProgress(1, 4);
  http->transfers[0]->answer("A");
  // "b" became the second transfer when "a" was answered. Stopping it ends the transfer and lets
  // "c" start as the third, without a word to `f` about "b".
  group->stop(mand("http://x/b", f));
  EXPECT_TRUE(http->transfers[1]->stopped);
  http->transfers[2]->fail();
  runtime::device<runtime::HttpClient>() = before;
  EXPECT_EQ(ratio, 0.25);
  EXPECT_THAT(calls, ElementsAre("f a: A", "f c: failed"));
}

// As with the reader, a write during another is refused with a message and "b" keeps its content,
// while one from the callback is accepted. That one also shows that a missing folder is made and
// that empty content gives an empty file.
TEST_F(ReadingAndWriting, AWriterIsFreeAgainWhenItCallsBack) {
  f->then = [&] { write("new/deep", ""); };
  write("a", "1");
  write("b", "2");
  EXPECT_THAT(printed(), ElementsAre("==》文件写出正在进行中！"));
  run();
  EXPECT_THAT(calls, ElementsAre("f a: written", "f deep: written"));
  EXPECT_EQ(contentOf("a"), "1");
  EXPECT_EQ(contentOf("b"), "<b>");
  EXPECT_EQ(contentOf("new/deep"), "");
}

// A write cannot be called back: "a" gets its new content, just without a callback. Until then the
// writer is busy, so the write of "b" is refused.
TEST_F(ReadingAndWriting, AStoppedWriteIsFinishedInSilence) {
  write("a", "1");
  writer->stop();
  write("b", "2");
  run();
  EXPECT_FALSE(writer->isRunning());
  EXPECT_THAT(calls, IsEmpty());
  EXPECT_EQ(contentOf("a"), "1");
  EXPECT_EQ(contentOf("b"), "<b>");
}

// A full disk leaves the old content in place, and a path out of the folder fails too; its
// location has no name left to note. Four files at the end mean that no half-written one remains.
TEST_F(ReadingAndWriting, AFailedWriteKeepsTheOldFile) {
  folders.disk->full = true;
  write("a", "new"), run();
  folders.disk->full = false;
  write("../a", "new"), run();
  EXPECT_THAT(calls, ElementsAre("f a: failed", "f : failed"));
  EXPECT_EQ(contentOf("a"), "<a>");
  EXPECT_EQ(runtime::device<runtime::Files>()->list(File::storage()).size(), 4u);
}

}  // namespace
