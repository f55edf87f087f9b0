/*
 * Runs the whole game against its test server and checks that its parts are completely joined:
 * pages to their types, links between layers, tables to rows and commands to handlers. The lists
 * of names come from .inc files that are included in the middle of the code. Further tests log in
 * as a sample player, walk through the pages, restart, and compare object counts or the state of
 * client and server.
 */
#include <gmock/gmock.h>

#include "game/state/Links.h"
#include "game/state/player/UserModel.h"
#include "net/Links.h"
#include "net/commands/ActivityCmd.h"
#include "net/commands/BagCmd.h"
#include "net/commands/DongfuCmd.h"
#include "net/commands/EquipCmd.h"
#include "net/commands/SystemCmd.h"
#include "net/commands/TowerCmd.h"
#include "net/commands/TreasureCmd.h"
#include "runtime/symbols/Parts.h"
#include "support/GameTest.h"
#include "support/TestKeys.h"
#include "support/walking/Samples.h"

namespace app {
namespace {

using namespace game;
using walking::Samples;

class WholeGame : public support::GameTest {
 protected:
  void open(const PageBase& page) { play(std::string("open ") + page.name() + "\n rest 500"); }

  /// The same tour leaves the caches of skins and formulas as full each time.
  int livingAfterTourAndRestart() {
    play("login veteran");
    for (const PageBase* page : Samples::pagesOfAPlayer()) {
      open(*page);
      Samples::closeAll();
      play("rest 500");
    }
    // The count is taken only after the login screen is back and the picture cache is dropped, so
    // what those still hold is not mistaken for a leak.
    game::links().restart();
    play("wait enterBtn \n rest 2s");
    runtime::symbols::PictureSymbol::dropAll();
    return Counted::living();
  }
};

TEST_F(WholeGame, HasEveryPageBoundAndEveryLinkSet) {
  for (const PageBase* page : PageBase::all()) EXPECT_TRUE(page->type()) << page->name();
// The included list consists of LINK entries, each of which turns into one check here; the macro
// must therefore be defined before the include.
#define LINK(layer, name) EXPECT_TRUE(layer::links().name) << #name;
#include "LinkNames.inc"
#undef LINK
}

TEST_F(WholeGame, HasRowsInEveryTableThatItReads) {
  const std::set<std::string> unread{"AccumulaationExchangeConfig", "DailyLoginRewardConfig",
                                     "SingleExchangeConfig"};
  const std::vector<std::string> names{
#include "TableNames.inc"
  };
  // Without this an empty or broken list would let the loop below pass with nothing checked.
  ASSERT_THAT(names, testing::IsSupersetOf({"KeyConfig", "RoleConfig", "RandomNameCfg"}));
  walker().loadTables();
  for (const std::string& name : names) {
    int rows = 0;
    if (const Ref<Table> table = LocalDataMgr::table(*findClass("com.dat.lo." + name)))
      table->eachAlike({}, {}, [&](Counted&) { ++rows; });
    // Works both ways: a table outside unread must have rows, and one named there must have none.
    // A table that is not found counts as empty.
    EXPECT_EQ(rows == 0, unread.contains(name)) << name;
  }
}

/// A controller that is not installed fails it, and so does one forgotten handler. Of the commands
/// without one only the refusal to rescue is ever sent.
TEST_F(WholeGame, HandlesEveryAnswerThatMatters) {
  constexpr std::pair<const char*, int> Commands[] = {
#include "CommandNames.inc"
  };
  play("login veteran");
  std::vector<std::string> unhandled;
  for (const auto& [name, cmd] : Commands) {
    if (!Managers::sockets().getHandle(TestKeys::lib(), cmd)) unhandled.emplace_back(name);
  }
  // The list is exact, so giving one of these commands a handler means taking it out here.
  EXPECT_THAT(unhandled,
              testing::UnorderedElementsAre(
                  "ActivityCmd::ACTIVITY_COMMON_SWOP", "ActivityCmd::LOAD_CUSTOM_ACTIVITY",
                  "BagCmd::PUSH_GOODS_CHANGE", "DongfuCmd::REFUSE_RESCUES_PLAYER",
                  "EquipCmd::LIST_HERO_EQUIPS", "EquipCmd::VIEW_EQUIP", "SystemCmd::DYNAMIC_CMD",
                  "TowerCmd::SHOW_LINEUP", "TreasureCmd::LIST_HERO_TREASURE",
                  "TreasureCmd::VIEW_TREASURE"));
}

TEST_F(WholeGame, LeavesNothingBehindWhenRestartedFromAnyPage) {
  // The first tour fills the caches, which makes its count a fair base for the second.
  const int before = livingAfterTourAndRestart();
  for (const PageBase* page : Samples::pagesOfAPlayer()) {
    play("login veteran");
    // The page is left open, so the next login has to start from it.
    open(*page);
  }
  EXPECT_EQ(livingAfterTourAndRestart(), before);
}

TEST_F(WholeGame, GoesOnRecoveringWhileTotalsAreAskedForAnew) {
  play("server set-attribute 4 50 \n login veteran \n rest 5m \n fault LIST_MAIL_INFOS doubled");
  play("open mail \n rest 70s");
  // The rests add up to 370 seconds, in which one point is gained. The doubled mail answer must
  // neither stop that nor add a second point.
  EXPECT_EQ(UserModel::getIns()->getAttributeValue(PlayerAttributeKeys::ENERGY), 51);
}

TEST_F(WholeGame, TellsWhereClientAndServerDisagree) {
  play("agree");
  // Changes the server's side alone. The first agree has to pass, or the throw below would prove
  // nothing.
  player().give({server::money(PlayerAttributeKeys::GOLDEN, 5)});
  EXPECT_THROW(play("agree"), walking::Failure);
}

}  // namespace
}  // namespace app
