/*
 * Drives ResUpdater through whole updates on temporary folders and a scripted host. An update
 * compares the host's version with those of the program and the cache, offers a package if the
 * host's is higher, writes its files into resCache and brings the map and the version up to date.
 * start() plays as far as the offer, and install() accepts it. The host answers inside run(), so a
 * test can stop between a request and its answer. The table of failures then checks that trouble
 * ends in its alert and that the next start recovers.
 */
#include <gmock/gmock.h>
#include <gtest/gtest.h>

#include "app/Settings.h"
#include "app/update/ResUpdater.h"
#include "app/update/TacticsMaker.h"
#include "data/LoaderMgr.h"
#include "data/ResourceMgr.h"
#include "data/decoders/GroupDecoder.h"
#include "game/state/Links.h"
#include "runtime/formats/Amf3.h"
#include "runtime/formats/Compress.h"
#include "support/Alert.h"
#include "support/Folders.h"
#include "support/ScreenTest.h"
#include "support/ScriptedHttp.h"

namespace {

using namespace app;
using core::make;
using core::Managers;
using runtime::Bytes;
using runtime::Container;
using runtime::File;
using testing::ElementsAre;
using ui::AFlagType;

constexpr const char* Offer = "发现新游戏内容，请您确认是否更新？";

// One entry of a package: the path as a text, the size of the content as an unsigned integer, then
// the content. A package is nothing but such entries one after the other, without a count or an
// end mark.
std::string file(const std::string& path, const std::string& content) {
  Bytes entry;
  entry.writeText(path);
  entry.writeUnsignedInt(static_cast<std::uint32_t>(content.size()));
  entry.writeBytes(content);
  return entry.content();
}

/// The stored map: an AMF3 dictionary of short texts and small integers.
std::string mapOf(const std::vector<std::pair<std::string, int>>& versions) {
  // AMF3 marks a value that follows in place with a lowest bit of 1, so "resource/x.png" with its
  // 14 signs has the length byte 14 * 2 + 1 = 29. A single byte holds lengths up to 63; longer
  // paths would need two.
  auto counted = [](std::size_t count) { return std::string(1, static_cast<char>(count * 2 + 1)); };
  std::string map = "\x11" + counted(versions.size()) + '\0';
  // Entries keep the order they are given in, so comparing a stored map with this one checks its
  // order as well.
  for (const auto& [path, version] : versions) {
    map += "\x06" + counted(path.size()) + path + "\x04" + static_cast<char>(version);
  }
  return map;
}

std::string table(const std::string& value) {
  return runtime::deflated(runtime::writeAmf3(value));
}

/// The program came with version 3, and the resource host holds what `host` says.
struct Update : support::ScreenTest {
  Update() {
    runtime::device<runtime::HttpClient>() = web;
    game::links().restart = [this] {
      // The class of the alert is set again after the restart, since the same test goes on to
      // expect alerts.
      ++restarts;
      restart();
      Managers::alerts().setAltert(core::classOf<ui::AlertUI>(), core::LayerType::POP);
    };
    settings().resources = "https://content";
    // The blank and the line break are there on purpose: a version has to be read in spite of
    // them.
    folders.put("application/res.vsn", " 3\n");
    host["vsn/res.vsn"] = "3";
  }
  void TearDown() override {
    updater->clear();
    ScreenTest::TearDown();
    game::links() = _links;
    settings() = _settings;
    runtime::device<runtime::HttpClient>() = _httpBefore;
  }

  void start() {
    updater->update([this] { ++updates; });
    run();
  }
  /// Until nothing moves any more: the host answers, and files are read and written.
  void run() {
    // 30 turns of 10 ms. The index of answered transfers is a member, so it goes on across calls
    // and restarts, and a transfer is answered once even if new ones are added meanwhile.
    for (int turn = 0; turn < 30; ++turn) {
      steps.run(10);
      for (; answered < web->transfers.size(); ++answered) answer(*web->transfers[answered]);
    }
  }
  void answer(support::ScriptedHttp::Transfer& transfer) {
    const std::string base = "https://content/ovlak/trevaneCard/";
    EXPECT_THAT(transfer.request.url, testing::StartsWith(base));
    std::string path = transfer.request.url.substr(base.size());
    asked.push_back(path);
    // A path that the host does not hold fails as a transfer, so erasing an entry is enough to
    // play a missing file.
    host.contains(path) ? transfer.answer(host.at(path)) : transfer.fail();
  }
  void offer(int version, const std::string& package) {
    host["vsn/res.vsn"] = std::to_string(version);
    host["package/pkg_V" + std::to_string(version) + ".res"] = package;
  }
  /// The player agrees.
  void install() {
    start();
    // A failed ASSERT leaves install() alone and not the test that called it, whose own
    // expectations still run.
    ASSERT_EQ(alert.message(), Offer);
    alert.answer(AFlagType::SURE);
    run();
  }

  static std::string stored(const std::string& path) {
    Ref<Bytes> content = runtime::device<runtime::Files>()->read(File::storage() / path);
    // A file that is missing and one that is empty both give an empty text.
    return content ? content->content() : "";
  }
  /// What the game gets of a content path.
  std::string load(const std::string& path) {
    Managers::loaders().init(nullptr, make<data::GroupDecoder>());
    // Without this, a copy loaded earlier could be returned and the choice between storage and
    // program would not be tried.
    Managers::resources().removeResource(path);
    Managers::loaders().load({path}, {});
    run();
    return Managers::resources().getResource(path).text();
  }

  support::Folders folders;
  const Ref<support::ScriptedHttp> web = make<support::ScriptedHttp>();
  std::map<std::string, std::string> host;
  std::vector<std::string> asked;
  const Ref<ResUpdater> updater = make<ResUpdater>();
  support::Alert alert{*stage, steps};
  int updates = 0, restarts = 0;

 private:
  std::size_t answered = 0;
  // These copies are made before the constructor's body puts in the test's own links, settings and
  // client, so they hold what was there before.
  game::Links _links = game::links();
  Settings _settings = settings();
  Ref<runtime::HttpClient> _httpBefore = runtime::device<runtime::HttpClient>();
};

TEST_F(Update, InstallsTheNewestPackageAndUsesIt) {
  folders.put("application/resource/kbf/y.kbf", table("packaged"));
  folders.put("application/resource/kbf/other.kbf", table("packaged"));
  folders.put("storage/resCache/resource/resConfig.kbf",
              mapOf({{"resource/x.png", 5}, {"resource/kbf/y.kbf", 2}}));
  folders.put("storage/resCache/vsn/res.vsn", "5");
  // The same path comes twice, and the later content has to win while the map gets a single entry
  // for it.
  offer(9, file("kbf/y.kbf", table("new")) + file("z.png", "first") + file("z.png", "second"));
  runtime::SymbolLibrary& skins = Managers::resources().symbolDomain();
  ASSERT_TRUE(skins.load("<skins><area name='Old.Skin' size='1 1'/></skins>")) << skins.error();

  start();
  EXPECT_EQ(alert.message(), Offer);
  EXPECT_EQ(updates, 0);
  alert.answer(AFlagType::SURE);
  run();
  EXPECT_EQ(updates, 1);
  // The cache is at 5 and the host at 9: the one package of version 9 is fetched, and none for the
  // versions between.
  EXPECT_THAT(asked, ElementsAre("vsn/res.vsn", "package/pkg_V9.res"));
  EXPECT_EQ(stored("resCache/vsn/res.vsn"), "9");
  EXPECT_EQ(stored("resCache/resource/z.png"), "second");
  // x.png is not in the package and keeps 5, y.kbf rises from 2 to 9, and z.png is added with 9.
  EXPECT_EQ(stored("resCache/resource/resConfig.kbf"),
            mapOf({{"resource/x.png", 5}, {"resource/kbf/y.kbf", 9}, {"resource/z.png", 9}}));
  EXPECT_EQ(load("resource/kbf/y.kbf"), "new");
  EXPECT_EQ(load("resource/kbf/other.kbf"), "packaged");
  EXPECT_FALSE(skins.contains("Old.Skin")) << "new ones could not take their place";

  // The same on the next start; and then the program itself is replaced by a newer one
  for (auto [version, content] : {std::pair{"3", "new"}, {"9", "packaged"}}) {
    folders.put("application/res.vsn", version);
    updater->clear();
    start();
    EXPECT_EQ(alert.message(), "");
    // A copy has to be newer than the program: its 9 beats 3 and gives the new content, but
    // against a program of version 9 the packaged content is used.
    EXPECT_EQ(load("resource/kbf/y.kbf"), content);
  }
}

TEST_F(Update, ShowsHowFarItIs) {
  offer(4, file("a.png", "a"));
  updater->update({});
  // Not run(), which would answer the host: the request for the version has to stay open for the
  // progress told below.
  steps.run(50);
  Container& layer = Managers::layers().getLayer(core::LayerType::LOADING);
  auto panel = support::find<ResUpdateUI>(layer);
  ASSERT_TRUE(panel);
  auto bar = [&] {
    return support::find<Container>(*panel)->child<runtime::Node>("progressBar")->scaleX();
  };
  auto matter = [&] { return support::find<ui::EmfontTF>(*panel)->text(); };
  EXPECT_EQ(matter(), "载入资源更新版本号");
  // Finding out the versions fills the first half of the bar in eighths. One is done here, half a
  // transfer makes it 1.5 / 8, and at the offer it stands at 4 / 8. The package is the next
  // eighth, so 50 of 100 bytes add 0.5 / 8.
  EXPECT_EQ(bar(), 1 / 8.0);  // the program's own version is read, and there is no map
  web->transfers[0]->tellProgress(1, 2);
  EXPECT_EQ(bar(), 1.5 / 8);
  run();
  EXPECT_EQ(bar(), 0.5);
  alert.answer(AFlagType::SURE);
  EXPECT_EQ(matter(), "更新资源包：pkg_V4.res (1/1)");
  web->transfers[1]->tellProgress(50, 100);
  EXPECT_EQ(bar(), 0.5 + 0.5 / 8);
  run();
  EXPECT_EQ(bar(), 1);
  updater->clear();
  EXPECT_EQ(layer.numChildren(), 0);
}

TEST_F(Update, GoesOnWithWhatThereIs) {
  struct Case {
    const char *remote, *cached, *packaged;
    bool offers;
  };
  // An offer comes when the host's version is above both others: 7 is not offered against a cached
  // 8 or a packaged 9. White space is dropped even inside a number, so " 1\t2\r\n" is 12 and beats
  // the cached 11, and a byte order mark before the 4 does no harm. An unreadable cached version
  // does not count, while an unreadable or missing one from the host means no offer.
  for (const Case& row :
       {Case{"3", "", "3", false}, Case{"4", "", "3", true}, Case{"7", "8", "3", false},
        Case{"7", "5", "9", false}, Case{"<html>", "", "3", false},
        Case{"<html>\xB5\xC7\xC2\xBC", "", "3", false}, Case{" 1\t2\r\n", "11", "3.9", true},
        Case{"\xEF\xBB\xBF"
             "4",
             "", "", true},
        Case{"4", "\xFF\xFE", "3", true}, Case{nullptr, "", "3", false}}) {
    // Removes the version 3 that the constructor put there, so that the last row really gets no
    // answer.
    host.clear();
    if (row.remote) host["vsn/res.vsn"] = row.remote;
    folders.put("storage/resCache/vsn/res.vsn", row.cached);
    folders.put("application/res.vsn", row.packaged);
    start();
    EXPECT_EQ(alert.message(), row.offers ? Offer : "") << (row.remote ? row.remote : "no answer");
    if (row.offers) alert.answer(AFlagType::CANCLE);
    // Setting the count back to 0 makes each row prove one callback of its own, whether the offer
    // was declined or not made.
    EXPECT_EQ(std::exchange(updates, 0), 1);
  }
  EXPECT_THAT(asked, testing::Each("vsn/res.vsn"));
  EXPECT_EQ(restarts, 0);
}

/// Whatever goes wrong ends in its alert, whose answer restarts the game; the next start works.
struct Failure {
  const char* name;
  // Runs after the test has laid out a good cache and package, so it spoils just what its row is
  // about.
  std::function<void(Update&)> prepare;
  const char* tip;
};
void PrintTo(const Failure& row, std::ostream* out) {
  *out << row.name;
}

struct Failures : Update, testing::WithParamInterface<Failure> {};

TEST_P(Failures, EndInTheirAlertAndTheNextStartWorks) {
  folders.put("storage/resCache/resource/old.png", "old");
  folders.put("storage/resCache/resource/resConfig.kbf", mapOf({{"resource/old.png", 4}}));
  folders.put("storage/resCache/vsn/res.vsn", "4");
  offer(5, file("old.png", "new") + file("a.png", "a"));
  GetParam().prepare(*this);
  start();
  // Some failures come before the offer and others after it is accepted; this serves both.
  if (alert.message() == Offer) {
    alert.answer(AFlagType::SURE);
    run();
  }
  ASSERT_EQ(alert.message(), GetParam().tip);
  // Without a button to cancel, the restart is the one way on, and the callback of update() must
  // not come.
  EXPECT_EQ(alert.button(AFlagType::CANCLE), nullptr);
  alert.answer(AFlagType::SURE);
  EXPECT_EQ(restarts, 1);
  EXPECT_EQ(updates, 0);

  // The disk, the program's version and the package are mended here, but not the cache. After
  // "half a map" its version was 5, the same as the host's, so the offer that install() expects
  // shows that the spoilt cache no longer counts.
  folders.disk->full = folders.disk->unreadable = false;
  folders.put("application/res.vsn", "3");
  offer(5, file("old.png", "new") + file("a.png", "a"));
  install();
  EXPECT_EQ(updates, 1);
  EXPECT_EQ(stored("resCache/resource/old.png"), "new");
  EXPECT_EQ(stored("resCache/vsn/res.vsn"), "5");
}

std::string cutPackage(std::size_t left) {
  // The first entry is whole and the cut falls into the second, so the trouble shows only after a
  // good file has been read.
  return (file("old.png", "new") + file("a.png", "a")).substr(0, left);
}
Failure badPackage(const char* name, const std::string& package) {
  // The package is captured as a copy because the lambda runs long after this function has
  // returned; the name is kept as a bare pointer and has to be a literal.
  return {name, [=](Update& t) { t.offer(5, package); }, "更新包解析异常，请退出游戏重试！"};
}

INSTANTIATE_TEST_SUITE_P(
    OfTheUpdate, Failures,
    testing::Values(
        Failure{"no packaged version",
                [](Update& t) { std::filesystem::remove(t.folders.path / "application/res.vsn"); },
                "包内资源版本号文件被删除，请重新下载游戏！"},
        Failure{"unreadable disk", [](Update& t) { t.folders.disk->unreadable = true; },
                "包内资源版本文件载入异常，请退出游戏重试！"},
        Failure{"packaged version is no text",
                [](Update& t) { t.folders.put("application/res.vsn", "\xFF\xFE"); },
                "客户端资源版本解析异常，请退出游戏重试！"},
        Failure{"half a map",
                [](Update& t) {
                  std::string map = mapOf({{"resource/old.png", 4}});
                  // Nine bytes are three for the head of the map, two before the path and the
                  // first four of its 16 signs, so the text breaks off in the middle.
                  t.folders.put("storage/resCache/resource/resConfig.kbf", map.substr(0, 9));
                  t.folders.put("storage/resCache/vsn/res.vsn", "5");
                },
                "缓存资源配置文件解析异常，请退出游戏重试！"},
        Failure{"no package", [](Update& t) { t.host.erase("package/pkg_V5.res"); },
                "更新包载入异常，请检查网络设置重试！"},
        Failure{"full disk", [](Update& t) { t.folders.disk->full = true; },
                "更新包写入异常，请检查写入权限设置重试！"},
        badPackage("cut in a content", cutPackage(file("old.png", "new").size() + 11)),
        badPackage("cut in a length", cutPackage(file("old.png", "new").size() + 1)),
        badPackage("absolute path", file("a.png", "a") + file("/etc/a", "x")),
        badPackage("path out of the folder", file("img/../../vsn/res.vsn", "99")),
        badPackage("path under the map", file("img/../resConfig.kbf/x", "x")),
        badPackage("path of the map", file("resConfig.kbf", "x")),
        badPackage("path under the map while it is written", file("resConfig.kbf.part/x", "x")),
        badPackage("empty path", file("", "x")),
        badPackage("path with an end in it", file(std::string("a\0.png", 6), "x"))));

/// The files are written, and then the disk is full.
TEST_F(Update, KeepsTheOldMapWhenTheNewOneCannotBeWritten) {
  std::string map = mapOf({{"resource/old.png", 4}});
  folders.put("storage/resCache/resource/resConfig.kbf", map);
  // A package without files leaves the map as the first thing to write, so the full disk strikes
  // there and the alert differs from that for a package.
  offer(5, "");
  folders.disk->full = true;
  install();
  EXPECT_EQ(alert.message(), "更新配置写入异常，请检查写入权限设置重试！");
  EXPECT_EQ(stored("resCache/resource/resConfig.kbf"), map);
  alert.answer(AFlagType::SURE);

  folders.disk->full = false;
  install();  // a package without files
  // With no files in the package the map stays as it was, yet the version still rises to 5.
  EXPECT_EQ(stored("resCache/resource/resConfig.kbf"), map);
  EXPECT_EQ(stored("resCache/vsn/res.vsn"), "5");
}

/// A place that was a file's is a folder's now, and the reverse; and a failed update left its
/// files.
TEST_F(Update, ClearsTheWayForAPackage) {
  // "img" is a file where a folder is needed, and "skins.png" is a folder where a file is needed.
  // "never.png", the deep one and the two ending in ".part" are not in the map below, which marks
  // them as left over.
  for (const char* left : {"img", "skins.png/a", "old.png", "never.png", "half.png.part",
                           "gone/deep/never.png", "resConfig.kbf.part"})
    folders.put(std::string("storage/resCache/resource/") + left, "old");
  folders.put("storage/resCache/resource/resConfig.kbf",
              mapOf({{"resource/img", 4}, {"resource/skins.png/a", 4}, {"resource/old.png", 4}}));
  offer(5, file("img/a.png", "new") + file("skins.png", "new"));
  install();
  EXPECT_EQ(updates, 1);
  // The entries whose places were taken are dropped, the untouched one keeps its 4, and the new
  // ones follow it with 5.
  EXPECT_EQ(stored("resCache/resource/resConfig.kbf"),
            mapOf({{"resource/old.png", 4}, {"resource/img/a.png", 5}, {"resource/skins.png", 5}}));
  std::vector<std::string> files;
  const auto root = folders.path / "storage/resCache/resource";
  for (const auto& entry : std::filesystem::recursive_directory_iterator(root))
    files.push_back(entry.path().lexically_relative(root));
  // Folders are listed too, hence "img"; "gone" has to vanish along with the file inside it.
  EXPECT_THAT(files, testing::UnorderedElementsAre("img", "img/a.png", "skins.png", "old.png",
                                                   "resConfig.kbf"));
}

TEST_F(Update, KeepsTheInstalledFilesWhenTheDiskIsFull) {
  folders.put("storage/resCache/resource/old.png", "old");
  folders.put("storage/resCache/resource/never.png", "left behind");
  folders.put("storage/resCache/resource/resConfig.kbf", mapOf({{"resource/old.png", 4}}));
  folders.disk->full = true;
  offer(5, file("old.png", "new"));
  install();
  EXPECT_EQ(alert.message(), "更新包写入异常，请检查写入权限设置重试！");
  EXPECT_EQ(stored("resCache/resource/old.png"), "old");
  // The file was not in the map, so it is cleared away even though the update then fails, whereas
  // the mapped old.png is still whole.
  EXPECT_EQ(stored("resCache/resource/never.png"), "");
}

TEST_F(Update, EndsSilentlyWhenItIsCleared) {
  offer(5, file("a.png", "a"));
  updater->update([this] { ++updates; });
  updater->clear();
  run();
  // The cleared updater can be used again: this update runs to its end and leaves version 5 behind
  // for the check below.
  install();
  updates = 0;
  updater->clear();
  offer(6, file("a.png", "b"));
  start();
  alert.answer(AFlagType::SURE);
  // The package has been asked for but not answered; the run() that follows must not lead to a
  // callback, an alert or a new version.
  updater->clear();  // while the package is on its way
  run();
  EXPECT_EQ(updates, 0);
  EXPECT_EQ(alert.message(), "");
  EXPECT_EQ(stored("resCache/vsn/res.vsn"), "5");
}

TEST(TacticsMaker, PrefersCopiesThatAreNewerThanTheProgram) {
  auto map = make<Dictionary>();
  // The program is at 5: a copy with 5 is not newer and the program's file is taken, while 6 leads
  // to storage. Paths are told apart by case, so "B.v2.kbf" has no entry, and the type begins at
  // the last dot.
  map->put("resource/a.png", 5);
  map->put("resource/b.v2.kbf", 6);
  TacticsMaker maker(5, File::application(), map, File::storage() / "resCache/");
  auto place = [&](const char* path) { return data::getURL(maker.getTactics(path)->filePoints()); };
  EXPECT_EQ(place("resource/a.png"), "application:/resource/a.png");
  EXPECT_EQ(place("resource/b.v2.kbf"), "storage:/resCache/resource/b.v2.kbf");
  EXPECT_EQ(place("resource/B.v2.kbf"), "application:/resource/B.v2.kbf");
  EXPECT_EQ(maker.getTactics("resource/b.v2.kbf")->fileType(), ".kbf");
}

}  // namespace
