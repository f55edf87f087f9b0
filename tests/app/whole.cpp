#include "game/state/Links.h"
#include "net/Links.h"
#include "runtime/symbols/Parts.h"
#include "support/GameTest.h"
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
    game::links().restart();
    play("wait enterBtn \n rest 2s");
    runtime::symbols::PictureSymbol::dropAll();
    return Counted::living();
  }
};

TEST_F(WholeGame, HasEveryPageBoundAndEveryLinkSet) {
  for (const PageBase* page : PageBase::all()) EXPECT_TRUE(page->type()) << page->name();
#define LINK(layer, name) EXPECT_TRUE(layer::links().name) << #name;
#include "LinkNames.inc"
#undef LINK
}

TEST_F(WholeGame, LeavesNothingBehindWhenRestartedFromAnyPage) {
  const int before = livingAfterTourAndRestart();
  for (const PageBase* page : Samples::pagesOfAPlayer()) {
    play("login veteran");
    open(*page);
  }
  EXPECT_EQ(livingAfterTourAndRestart(), before);
}

TEST_F(WholeGame, TellsWhereClientAndServerDisagree) {
  play("agree");
  player().give({server::money(PlayerAttributeKeys::GOLDEN, 5)});
  EXPECT_THROW(play("agree"), walking::Failure);
}

}  // namespace
}  // namespace app
