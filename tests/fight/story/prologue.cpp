/*
 * Runs the recorded fights of the story's opening and checks the waves shown, the single result
 * and the player's own unit. watch() plays them up to the callback and gathers the wave numbers on
 * the way, while `results` keeps each outcome reported.
 */
#include "data/ResourceMgr.h"
#include "fight/replay/Links.h"
#include "fight/replay/ReplayTest.h"
#include "fight/story/HavocFightMgr.h"
#include "game/state/player/UserModel.h"

namespace {

using namespace support;

class HavocFights : public ReplayTest {
 protected:
  /// Plays them without their dialogues; returns the waves that were shown.
  std::set<int> watch() {
    std::set<int> waves;
    // Without this link no dialogue opens that would wait for taps.
    fight::links().checkTrrigger = nullptr;
    results.clear();
    HavocFightMgr::instance().enter([this](bool win) { results.push_back(win); });
    await([&] {
      if (driver.fighting()) waves.insert(driver.fightIndex());
      return !results.empty();
    });
    // Runs on past the end, so that a second callback would show up in `results`.
    run(2000);
    return waves;
  }
};

TEST_F(HavocFights, ThreeRecordedWavesEndInOneVictory) {
  EXPECT_EQ(watch(), (std::set{1, 2, 3}));
  EXPECT_EQ(results, std::vector{true});
  EXPECT_TRUE(FightSceneVar->getDfenTroops().empty());
}

TEST_F(HavocFights, ThePlayerFightsInPerson) {
  constexpr int Place = 2;
  const Ref<UserModel> player = UserModel::getIns();
  for (const auto& [sex, name] : {std::pair{Sex::FEMALE, "采薇"}, {Sex::MALE, "少陵"}}) {
    player->sex = sex;
    player->playerName = name;
    HavocFightMgr::instance().enter({});
    await([] { return FightSceneVar->getRole(Place) != nullptr; });
    // The value of the sex doubles as the base id of the player's unit.
    EXPECT_EQ(FightSceneVar->getRole(Place)->unitVo()->baseId, sex);
    EXPECT_EQ(FightSceneVar->getRole(Place)->roleName(), name);
    driver.exit();
    // The unit must be gone before the next round, or the wait for it would end at once with the
    // earlier player.
    HavocFightMgr::instance().cleanup();
  }
}

TEST_F(HavocFights, AFileThatIsNoWholeReportEndsThem) {
  const auto holed = make<FightReport>();
  // A real report object, but its one round holds an empty fight.
  holed->roundInfos = {make<RoundInfo>()};
  holed->roundInfos.front()->fightInfos = {nullptr};
  for (const Value& content : {Value("no report"), Value(holed)}) {
    const auto file = make<Resource>(content);
    file->isStatic = true;
    Managers::resources().saveResource(HavocFightMgr::reportPath(2), file);
    EXPECT_EQ(watch(), std::set{1});
    EXPECT_EQ(results, std::vector{false});
    EXPECT_FALSE(HavocFightMgr::instance().isFighting());
  }
}

}  // namespace
