/*
 * Checks when a soul hunt may be sent and that the souls' view stays right around it. The fixture
 * fills the bag through own() and counts the drawn souls with piled(); the other tests play
 * through the view while tabs change, a window covers it or a list of souls arrives.
 */
#include "features/souls/HuntRules.h"
#include "game/state/goods/GoodsTypes.h"
#include "game/state/goods/rules/MuhonUtil.h"
#include "net/commands/MuhonCmd.h"
#include "support/GameTest.h"

namespace features::souls {
namespace {

struct SoulHunt : support::GameTest {
  // Replaces the whole list with souls numbered from 1. No hero wears them, as heroId is 0.
  static void own(int count) {
    Muhons souls;
    for (int id = 1; id <= count; ++id) {
      const Ref<Muhon> soul = souls.emplace_back(make<Muhon>());
      soul->id = id;
      soul->baseId = 201;
      soul->heroId = 0;
    }
    MuhonModel::instance()->setMuhonList(souls);
  }
  std::size_t piled() { return sight().find("MuhonSoulInfoRender").size(); }
};

TEST_F(SoulHunt, NeedsRoomForWhatItCatchesButNotForTheBlueCall) {
  struct Case {
    int room, kind;
    bool sent;
  };
  play("open souls \n rest 1s");
  for (const Case& row : {Case{0, HuntType::ORDINARY, false}, Case{0, HuntType::PURPLE, false},
                          Case{0, HuntType::BLUE, true}, Case{9, HuntType::TENCATCH, false},
                          Case{10, HuntType::TENCATCH, true}, Case{1, HuntType::ORDINARY, true}}) {
    // The bag is filled up to the wanted room. Ten catches at once need ten free places, so 9 is
    // refused and 10 is sent; the blue call goes out even with 0.
    own(MuhonUtil::muhonBagMaxCount() - row.room);
    EXPECT_EQ(tryHunt(row.kind), row.sent) << row.room << " " << row.kind;
  }
}

TEST_F(SoulHunt, PileIsWholeAfterAHuntWithoutASoul) {
  own(3);
  // Leaving for the other tab and coming back shows the pile afresh, and the blue hunt must have
  // left it at three.
  play("open souls \n tap getBlueBtn \n rest 3s \n tap tab_1 \n tap tab_0");
  EXPECT_EQ(piled(), 3u);
  play("tap getSoulBtn \n rest 3s \n tap convertBtn \n scroll positionTxt to 【聚灵魂】");
  play("tap 【聚灵魂】/convertBtn \n tap closeBtn");
  EXPECT_EQ(piled(), 5u);
}

TEST_F(SoulHunt, KeepsItsHeaderWhenAWindowWasOpenedOverIt) {
  play("server set-attribute 2 0 \n login veteran \n open souls \n tap getSoulBtn");
  play("tap 银币试炼/ok \n tap LilianResWin/close \n wait MuhonCountView");
}

TEST_F(SoulHunt, GoesOnWhenTheSoulsAreListedMeanwhile) {
  play("open souls \n rest 1s \n tap getSoulBtn");
  // The list arrives between two hunts, and the second tap must still start one.
  requestQuietly(MuhonCmd::LIST_MUHON);
  play("rest 300 \n tap getSoulBtn \n wait 正在猎魂");
}

}  // namespace
}  // namespace features::souls
