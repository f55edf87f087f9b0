/*
 * Checks which hint the loading view gives for a player's level. The fixture puts a fixed random
 * source in place of the device's, so a test picks a hint by setting a number, and hintAt() sets
 * that number and the level before it opens the view and reads its last text. The random device
 * and the network links are global and are put back after each test.
 */
#include <gmock/gmock.h>

#include "data/LoadingMgr.h"
#include "game/state/player/UserModel.h"
#include "game/widgets/LoadingStyles.h"
#include "net/Links.h"
#include "runtime/devices/Device.h"
#include "support/FixedRandom.h"
#include "support/ScreenTest.h"
#include "support/Tables.h"

namespace {

using namespace game;
using core::Managers;
using testing::ElementsAre;

struct Loading : support::ScreenTest {
  Loading() {
    runtime::device<runtime::Random>() = dice;
    registerLoadingStyles();
  }
  void TearDown() override {
    // The screen is taken down first, while the fixed random source and the present links are
    // still in place.
    ScreenTest::TearDown();
    runtime::device<runtime::Random>() = _randomBefore;
    net::links() = _netLinks;
  }

  /// What the view says each time it shows: what is waited for, and a hint.
  std::vector<std::string> shown() {
    // The view is opened and removed again on each call, so every reading gets a freshly chosen
    // hint.
    net::links().showNetLoading("正在连接服务器。。。", true);
    std::vector<std::string> texts;
    auto* panel = dynamic_cast<runtime::Container*>(
        core::Ref<runtime::Container>(Managers::loadings().currentLoading())->childAt(1));
    for (const auto& part : panel->children()) {
      if (auto text = part.as<ui::EmfontTF>()) texts.push_back(text->text());
    }
    net::links().removeNetLoading();
    return texts;
  }
  std::string hintAt(int level, double chance) {
    dice->value = chance;
    UserModel::getIns()->updateAttributeKeyByValue(PlayerAttributeKeys::PLAYER_LEVEL, level);
    // The hint is the last text in the panel, after the one that says what is waited for.
    return shown().back();
  }

  support::Tables tables;
  const core::Ref<support::FixedRandom> dice = core::make<support::FixedRandom>();

 private:
  // Member initialisers run before the constructor's body, so this holds the device from before
  // the swap. The links are kept as a copy for the same reason.
  const core::Ref<runtime::Random> _randomBefore = runtime::device<runtime::Random>();
  const net::Links _netLinks = net::links();
};

TEST_F(Loading, GivesAHintForThePlayersLevel) {
  EXPECT_THAT(shown(), ElementsAre("正在连接服务器。。。", "多注意小提示或许能得到帮助"));

  tables.add("LoadingDescConfig", {{"id", 1}, {"content", "early"}, {"level", "1_20"}});
  tables.add("LoadingDescConfig", {{"id", 2}, {"content", "late"}, {"level", "20_40"}});
  tables.add("LoadingDescConfig", {{"id", 3}, {"content", "at 30"}, {"level", "30_30"}});
  tables.add("LoadingDescConfig", {{"id", 4}, {"content", "broken"}, {"level", "7"}});
  tables.fill();
  // Two hints fit level 30, so the number is spread over two: 0.49 * 2 is below 1 and takes the
  // first, 0.5 * 2 reaches the second.
  EXPECT_EQ(hintAt(30, 0.49), "late");
  EXPECT_EQ(hintAt(30, 0.5), "at 30");
  // No range holds 41, and the text used then differs from the one for an empty table.
  EXPECT_EQ(hintAt(41, 0.5), "累死了，来跟我一起休息下吧！");
  // Only "early" may be a candidate. If the row with the bare level "7" counted too, 0.99 would
  // pick it.
  EXPECT_EQ(hintAt(7, 0.99), "early");
}

}  // namespace
