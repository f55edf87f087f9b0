/*
 * Puts small bitmaps into the shared resource manager, changes how often they are referred to, and
 * looks at which paths are left and whether the pixels still exist. getResource with false as its
 * second argument takes a reference, and restoreResource gives one back. Two tests go further: one
 * swaps the symbol library behind the manager, the other lets the timed check for lost bitmaps
 * run.
 */
#include <gmock/gmock.h>

#include "data/BitmapDataAssets.h"
#include "data/BitmapDataPreserver.h"
#include "data/ResUtils.h"
#include "runtime/display/Clip.h"
#include "runtime/display/Picture.h"
#include "support/ManagedTest.h"

namespace {

using namespace data;
using core::make;
using core::Managers;
using core::TestKeys;
using runtime::BitmapData;
using testing::_;
using testing::ElementsAre;
using testing::IsEmpty;

struct Cache : support::ManagedTest {
  /// Stores an asset that holds a bitmap.
  Ref<BitmapDataAssets> put(const std::string& path) {
    auto asset = make<BitmapDataAssets>(make<BitmapData>(2, 2, 0xFF112233));
    resources.saveResource(path, make<Resource>(asset));
    return asset;
  }
  std::vector<std::string> paths() { return resources.resDic(TestKeys::lib()).keys(); }
  // A list limits the collection to its paths; null lets it go through the whole library.
  void collect(const std::vector<std::string>* only = nullptr) {
    resources.collectMemory(TestKeys::lib(), only);
  }

  ResourceMgr& resources = Managers::resources();
};

// Of the listed paths "kept" has a reference and "missing" does not exist, so just "spent" goes.
// The full collection then takes "free" but neither "kept" nor "static". A plain remove leaves
// "kept" while it is referred to, the forced one does not, and cleanup takes even the static one.
TEST_F(Cache, CollectsWhatNobodyRefersTo) {
  for (const char* path : {"free", "kept", "static", "spent"}) put(path);
  resources.getResource("kept", false);
  resources.setResourceStatic(TestKeys::lib(), "static", true);
  resources.restoreResource("spent");
  std::vector<std::string> only = {"kept", "spent", "missing"};
  collect(&only);
  EXPECT_THAT(paths(), ElementsAre("free", "kept", "static"));
  collect();
  EXPECT_THAT(paths(), ElementsAre("kept", "static"));

  resources.removeResource("kept");
  EXPECT_TRUE(resources.contains("kept"));
  resources.removeResource("kept", true);
  resources.cleanup();
  EXPECT_THAT(paths(), IsEmpty());
}

// Two references need two restores: after the first the pixels are still there, the second
// disposes of them and takes the path out of the cache.
TEST_F(Cache, FreesAFileWithItsLastReference) {
  Ref<BitmapDataAssets> asset = put("a");
  EXPECT_EQ(resources.getResource("a", false).as<BitmapDataAssets>(), asset);
  resources.getResource("a", false);
  resources.restoreResource("a", true);
  EXPECT_TRUE(asset->bitmapData());
  resources.restoreResource("a", true);
  EXPECT_FALSE(asset->bitmapData());
  EXPECT_TRUE(resources.getResource("a", false).isNone());
}

// Without a reference the old asset gives way and is disposed. With one, the newcomer is disposed
// instead and the path keeps `second`.
TEST_F(Cache, ReplacesOnlyWhatNobodyRefersTo) {
  Ref<BitmapDataAssets> first = put("a"), second = put("a");
  EXPECT_FALSE(first->bitmapData());
  resources.getResource("a", false);
  Ref<BitmapDataAssets> third = put("a");
  EXPECT_FALSE(third->bitmapData());
  EXPECT_TRUE(second->bitmapData());
  EXPECT_EQ(resources.getResource("a").as<BitmapDataAssets>(), second);
}

TEST_F(Cache, LeavesPixelsToThoseWhoShowThem) {
  auto picture = make<runtime::Picture>(put("a")->bitmapData());
  resources.saveResource("b", make<Resource>(make<BitmapData>(1, 1)));
  auto other = make<runtime::Picture>(resources.getResource("b").as<BitmapData>());
  collect();
  EXPECT_EQ(picture->bitmapData()->pixel(1, 1), 0xFF112233);
  EXPECT_EQ(other->width(), 1);
}

TEST_F(Cache, TellsWhichPathsNeedLoading) {
  put("a");
  std::vector<std::string> wanted = {"b", "a", "", "c"};
  ResUtils::removeLoadedRes(wanted);
  EXPECT_THAT(wanted, ElementsAre("b", "c"));
}

TEST_F(Cache, MakesSymbolsOfItsLibrary) {
  auto library = make<runtime::SymbolLibrary>();
  ASSERT_TRUE(library->load(R"(<skins><clip name="Main.View"><area size="8 8"/></clip></skins>)"))
      << library->error();
  runtime::SymbolLibrary& before = resources.symbolDomain();
  // The library is local to this test, so the earlier one goes back in at the end.
  resources.init(*library);
  auto clip = resources.getSymbolResource<runtime::Clip>("Main.View");
  ASSERT_TRUE(clip);
  EXPECT_NE(resources.getSymbolResource("Main.View"), clip);
  EXPECT_EQ(resources.getSymbolResource("Main.Missing"), nullptr);
  EXPECT_THAT(printed().back(), testing::HasSubstr("未定义的资源：Main.Missing---"));
  resources.init(before);
}

TEST_F(Cache, KeepsBitmapsActiveWithoutOwningThem) {
  BitmapDataPreserver& keeper = Managers::bmdPreservers();
  keeper.start();
  Ref<BitmapData> freed = put("a")->bitmapData(), lost = put("b")->bitmapData();
  keeper.add(make<BitmapData>(1, 1));
  resources.removeResource("a");
  freed->dispose();
  steps.run(3100);
  EXPECT_THAT(printed(), ElementsAre("==》释放资源： a"));
  // "a" had left the cache before its pixels went, so no check complained. "b" is still cached,
  // and the next 6000 bring two complaints.
  lost->dispose();
  steps.run(6000);
  EXPECT_THAT(printed(), ElementsAre(_, "==》激活位图异常！", "==》激活位图异常！"));

  Managers::dispose();  // which ends all timers
  steps.run(3100);
  EXPECT_EQ(printed().size(), 3u);
  // The dispose silenced the check; with "c" stored and its pixels lost, one more message comes.
  lost = put("c")->bitmapData();
  lost->dispose();
  steps.run(3100);
  EXPECT_EQ(printed().size(), 4u);
  keeper.stop();
}

}  // namespace
