/*
 * Asks the level gift page for the button of its last row and of its first, and expects a key it
 * does not know to be refused.
 */
#include "features/gifts/GiftPages.h"
#include "support/GameTest.h"

namespace features::gifts {
namespace {

using LevelGiftGuide = support::GameTest;

TEST_F(LevelGiftGuide, FindsTheButtonOfARowThatIsOutOfView) {
  run();
  const auto page = make<LvGiftWin>();
  page->init();
  EXPECT_TRUE(page->switchFun("LvGiftComp", std::to_string(levelGifts().size())));
  EXPECT_TRUE(page->switchFun("LvGiftComp", "1"));
  EXPECT_FALSE(page->switchFun("another", "1"));
  page->destroy();
}

}  // namespace
}  // namespace features::gifts
