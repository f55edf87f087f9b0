#include "game/state/Links.h"
#include "game/state/rules/OpenPageUtil.h"
#include "net/Links.h"
#include "runtime/symbols/Parts.h"
#include "support/GameTest.h"

namespace app {
namespace {

using namespace game;

class WholeGame : public support::GameTest {
 protected:
  /// All that a player who has a role can be on.
  static std::vector<std::string> pageNames() {
    std::vector<std::string> names;
    for (const PageBase* page : PageBase::all()) {
      if (page->type() && page != &pages::roleCreation) names.push_back(page->name());
    }
    return names;
  }
  /// The same tour leaves the caches of skins and formulas as full each time.
  int livingAfterTourAndRestart() {
    play("login veteran");
    for (const std::string& page : pageNames()) {
      play("open " + page + "\n rest 500");
      Managers::windows().closeAllWindow();
      OpenPageUtil::openMainScene();
      play("rest 500");
    }
    game::links().restart();
    play("wait enterBtn \n rest 2s");
    runtime::symbols::PictureSymbol::dropAll();
    return Counted::living();
  }
};

TEST_F(WholeGame, HasEveryPageBoundAndEveryLinkSet) {
  for (const PageBase* page : PageBase::all())
    EXPECT_TRUE(page->type() || !walking::EverythingIsBuilt) << page->name();
#define LINK(layer, name) EXPECT_TRUE(layer::links().name) << #name;
#include "LinkNames.inc"
#undef LINK
}

TEST_F(WholeGame, LeavesNothingBehindWhenRestartedFromAnyPage) {
  const int before = livingAfterTourAndRestart();
  for (const std::string& page : pageNames()) play("login veteran \n open " + page + "\n rest 500");
  EXPECT_EQ(livingAfterTourAndRestart(), before);
}

TEST_F(WholeGame, TellsWhereClientAndServerDisagree) {
  play("agree");
  player().give({server::money(PlayerAttributeKeys::GOLDEN, 5)});
  EXPECT_THROW(play("agree"), walking::Failure);
}

}  // namespace
}  // namespace app
