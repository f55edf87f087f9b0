/*
 * Runs the Preloader on the packed game, and on storage copies that are missing or lack what a
 * start needs. A start is begin() and then load(): begin() sets up the loaders and the choice
 * between program and storage copies, and load() turns the steps until the callback comes. A start
 * ends either with that callback or with an alert and no callback. The fixture gives the shared
 * resources a symbol library of its own and counts restarts through the links; TearDown undoes
 * both.
 */
#include <gmock/gmock.h>
#include <gtest/gtest.h>

#include "app/Preloader.h"
#include "app/update/TacticsMaker.h"
#include "data/LoaderMgr.h"
#include "data/ResourceMgr.h"
#include "data/decoders/GroupDecoder.h"
#include "data/tables/ForbidWordMgr.h"
#include "data/types/ResPath.h"
#include "fight/replay/loading/FightCache.h"
#include "game/state/Links.h"
#include "runtime/formats/Amf3.h"
#include "runtime/formats/Compress.h"
#include "support/Alert.h"
#include "support/Folders.h"
#include "support/ScreenTest.h"
#include "support/StandIn.h"
#include "support/Tables.h"
#include "ui/players/AntDataMgr.h"
#include "ui/players/FADataMgr.h"

namespace {

using namespace app;
using core::make;
using core::Managers;
using runtime::File;
using testing::ElementsAre;

struct Preload : support::ScreenTest {
  Preload() {
    resources.init(*symbols);
    begin();
    game::links().restart = [this] { ++restarts; };
  }
  void TearDown() override {
    ScreenTest::TearDown();
    resources.init(runtime::SymbolLibrary::program());
    game::links() = _gameLinks;
  }

  /// What every start does before the preloader runs.
  void begin() {
    Managers::loaders().init(nullptr, make<data::GroupDecoder>());
    Managers::loaders().setTacticsMaker(
        make<TacticsMaker>(1, File::application(), nullptr, File::storage()));
  }
  void load() {
    preloader->load([this] { ++calls; });
    // At most 100 turns of 20 ms, so a load that does not call back ends here with calls still 0.
    for (int turns = 0; turns < 100 && calls == 0; ++turns) steps.run(20);
  }
  int references(const std::string& path) {
    const Ref<data::Resource>* found = resources.resDic(core::TestKeys::lib()).find(path);
    // -1 tells a path that is not held at all from one that is held with a count of 0.
    return found ? (*found)->quote : -1;
  }
  long timesLoaded(const std::string& path) {
    // Matches whole printed lines, so the count depends on the exact wording of the loader's
    // message.
    return std::ranges::count(printed(), "==》异步加载本地资源： application:/" + path);
  }

  support::Folders folders;
  support::Tables tables;
  data::ResourceMgr& resources = Managers::resources();
  const Ref<runtime::SymbolLibrary> symbols = make<runtime::SymbolLibrary>();
  const Ref<Preloader> preloader = make<Preloader>();
  int calls = 0, restarts = 0;

 private:
  game::Links _gameLinks = game::links();
};

TEST_F(Preload, HandsTheFilesToTheirKeepers) {
  runtime::device<runtime::Files>() = make<runtime::Files>(support::packedGame(), "");
  load();
  ASSERT_EQ(calls, 1) << "is the target `resources` built?";
  EXPECT_TRUE(ui::AntDataMgr::instance().getAntData("feature", 1));
  EXPECT_TRUE(ui::FADataMgr::instance().faDataMap());
  EXPECT_TRUE(data::LocalDataMgr::isCfgLoaded<data::KeyConfig>());
  EXPECT_FALSE(symbols->names().empty());
  std::map<std::string, int> left;
  for (const auto& [path, resource] : resources.resDic(core::TestKeys::lib())) {
    left[path] = resource->quote;
  }
  // The maps must be equal: a preloaded file outside this list has to be gone from the dictionary,
  // and a listed one has to be held exactly once.
  std::map<std::string, int> kept{{"resource/music/BGM1.mp3", 1}};
  for (const std::string& path : fight::FightCache::getStaticLoads()) kept[path] = 1;
  for (int image : {2, 10, 5, 22, 11}) {
    kept["resource/img/ui/bg/" + std::to_string(image) + ".img"] = 1;
  }
  EXPECT_EQ(left, kept);

  restart();
  begin();
  calls = 0;
  load();
  EXPECT_EQ(calls, 1);
  // Counted over both starts: the configuration is read again after the restart, while the skins
  // are loaded the first time alone.
  EXPECT_EQ(timesLoaded(data::LocalDataMgr::PATH), 2);
  EXPECT_EQ(timesLoaded("resource/skins/allUI.skins"), 1);
}

TEST_F(Preload, ForgetsACacheThatLacksWhatItNeeds) {
  support::Alert alert{*stage, steps};
  constexpr const char *Skins = "resource/skins/allUI.skins", *Missing = "";
  // A configuration that can be read and has these tables, but not a single row in them.
  auto withoutRows = make<core::Dictionary>();
  for (const char* name : {"KeyConfig", "LanguageConfig", "RoleConfig"})
    withoutRows->put(name, make<core::Dictionary>());
  // Each row names a file and what its storage copy holds; for Missing no copy is put. The Missing
  // rows have to stay first, because the folders live through the whole loop and a copy put by one
  // row is still there for the later ones.
  const std::pair<const char*, std::string> cases[] = {
      {LocalDataMgr::PATH, Missing},
      {Skins, Missing},
      {"resource/ant/ad_config.ad", Missing},
      {LocalDataMgr::PATH, runtime::deflated(runtime::writeAmf3(withoutRows))},
      {Skins, runtime::SymbolLibrary::packed("<skins><area name='a' size='1 1'/></skins>")},
  };
  const std::vector<std::string> builtIn = symbols->names();
  for (const auto& [lost, content] : cases) {
    if (content != Missing) folders.put(std::string("storage/") + lost, content);
    runtime::device<runtime::Files>() =
        make<runtime::Files>(support::packedGame(), folders.path / "storage");
    folders.put("storage/resCache/resource/resConfig.kbf", "map");
    folders.put("storage/resCache/vsn/res.vsn", "2");
    folders.put("storage/resCache/resource/a/b.png", "x");
    auto cached = make<core::Dictionary>();
    // Version 2 is above the program's 1, so this one file is sought in storage and the others in
    // the program.
    cached->put(lost, 2);
    restart();
    begin();
    Managers::alerts().setAltert(classOf<AlertUI>(), LayerType::POP);
    Managers::loaders().setTacticsMaker(
        make<TacticsMaker>(1, File::application(), cached, File::storage()));
    auto anew = make<Preloader>();
    anew->load([this] { ++calls; });
    // Waits for the alert and not for the callback, which must not come in any of the cases.
    for (int turns = 0; turns < 100 && alert.message().empty(); ++turns) steps.run(20);
    EXPECT_EQ(alert.message(), "游戏配置文件载入异常，请重试！") << lost;
    EXPECT_FALSE(std::filesystem::exists(folders.path / "storage/resCache"));
    EXPECT_EQ(symbols->names(), builtIn) << "a start inside the program would find them again";
  }
  EXPECT_EQ(calls, 0);
}

TEST_F(Preload, GoesOnWithItsSkinsWhenTheProgramItselfLacksAFile) {
  constexpr const char* Lost = "resource/ant/ad_config.ad";
  runtime::device<runtime::Files>() =
      make<runtime::Files>(support::packedGame(), folders.path / "storage");
  // The same map as in the third case above, but here no resCache folder is put on the disk, and
  // the start goes on to its callback.
  auto elsewhere = make<core::Dictionary>();
  elsewhere->put(Lost, 2);
  Managers::loaders().setTacticsMaker(
      make<TacticsMaker>(1, File::application(), elsewhere, File::storage()));
  load();
  EXPECT_EQ(calls, 1);
  EXPECT_TRUE(symbols->contains("Main.MenuView"));
}

TEST_F(Preload, RestartsWithoutTheConfiguration) {
  support::Alert alert{*stage, steps};
  // Unlike the tests above, this one installs no packed game; load() uses up all its turns, and
  // the alert is what remains.
  load();
  EXPECT_EQ(alert.message(), "游戏配置文件载入异常，请重试！");
  alert.answer(ui::AFlagType::SURE);
  EXPECT_EQ(restarts, 1);
  EXPECT_EQ(calls, 0);
}

}  // namespace
