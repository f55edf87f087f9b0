/*
 * Checks the formation in two layers. The rules work on a bare Formation: which element card a
 * column gets after a move, and how much matching heroes add. The editor tests then drag cards in
 * the running game and compare what was saved with what the player did. A column is a front place
 * and the one three further on behind it, so places 1 and 4 share card 1.
 */
#include "features/lineup/formation/Formation.h"

#include <numeric>

#include "features/lineup/formation/BattleChangeView.h"
#include "game/state/Pages.h"
#include "game/state/goods/heroes/HeroModel.h"
#include "game/state/goods/lineup/BattleModel.h"
#include "game/widgets/gestures/DragManager.h"
#include "support/GameTest.h"

namespace features::lineup {

namespace {

/// The sample cards are numbered by their front element, then by their back one.
constexpr int cardFor(int front, int back) {
  // Both elements run from 1 to 5, which gives ids 1 to 25: front 2 and back 3 make 5 + 3 = 8.
  return (front - 1) * 5 + back;
}

/// None for job 0.
Ref<Hero> heroOfJob(int job, int elementLevel = 0) {
  for (const auto& role : LocalDataMgr::getAllCfgsByName<RoleConfig>()) {
    if (job == 0 || role->job != job) continue;
    auto hero = make<Hero>();
    hero->base = role->id;
    hero->wuXing = {make<WuXingInfo>()};
    hero->wuXing[0]->level = elementLevel;
    return hero;
  }
  return nullptr;
}

int damageOfLevel(int level) {
  return LocalDataMgr::getCfg<WuXingLevelConfig>(level)->addFinalDamage;
}

struct FormationRules : support::TablesTest {};

TEST_F(FormationRules, ChoosesTheFirstFittingCardIfItIsOpen) {
  struct Case {
    const char* name;
    int front, back, expected;
    // The card the column has before the move, 8 unless a case says otherwise.
    int held = cardFor(2, 3);
  };
  const int locked = cardFor(4, 1), held = cardFor(2, 3);
  // An empty side leaves the choice to the lowest fitting id: 0 and 4 give card 4. Job 6 has no
  // element, so next to another hero its side keeps the held card's: 6 and 5 give front 2, back 5,
  // card 10. If that first choice is locked, the held card stays.
  const Case cases[] = {
      {"an empty column", 0, 0, held},
      {"the front hero fits", 2, 0, held},
      {"the back hero fits", 0, 3, held},
      {"by the front alone", 5, 0, cardFor(5, 1)},
      {"by the back alone", 0, 4, cardFor(1, 4)},
      {"by both", 3, 5, cardFor(3, 5)},
      {"no element in front", 6, 5, cardFor(2, 5)},
      {"no element behind", 1, 6, cardFor(1, 3)},
      {"no element, alone", 6, 0, held},
      {"the first is locked, though others fit", 4, 0, held},
      {"a column without a card", 3, 5, 0, 0},
  };
  std::vector<int> open(25);
  std::iota(open.begin(), open.end(), 1);
  std::erase(open, locked);
  for (const Case& each : cases) {
    Formation formation;
    // Places 1 and 4 hold the pair under test. The hero of job 5 at place 2 does not fit card 8,
    // which shows that a column outside the move is left alone.
    formation.heroes = {nullptr, heroOfJob(each.front), heroOfJob(5), nullptr,
                        heroOfJob(each.back)};
    formation.elementsIds = {held, each.held, held};
    // The move goes from place 0 to 4, so columns 0 and 1 are looked at. Column 0 is empty and
    // keeps its card.
    formation.updateElements(0, 4, open);
    EXPECT_EQ(formation.elementsIds, (std::vector{held, each.expected, held})) << each.name;
  }
}

TEST_F(FormationRules, OnlyMatchingHeroesAddAndTheMainCardNamesTheElement) {
  Formation formation;
  formation.heroes = {heroOfJob(1, 2), heroOfJob(6, 4), heroOfJob(1, 4), heroOfJob(2, 3),
                      heroOfJob(3, 4)};
  // Card 0 has front 1 and back 2, so the heroes at places 0 and 3 match and add their levels 2
  // and 3. Those at 1 and 4 do not match 4 and 5, and column 2 has no card.
  formation.elementsIds = {cardFor(1, 2), cardFor(4, 5), 0};
  formation.heroes[1]->index = 1;
  EXPECT_EQ(formation.joinAttackDamage(), damageOfLevel(2) + damageOfLevel(3));
  EXPECT_EQ(formation.joinAttackProperty(), 4);
  // The main card moves behind, so the back element of the same card counts: 5 instead of 4.
  std::swap(formation.heroes[1], formation.heroes[4]);
  EXPECT_EQ(formation.joinAttackProperty(), 5);
  // Now it stands in column 2, which has no card to name an element.
  std::swap(formation.heroes[4], formation.heroes[5]);
  EXPECT_EQ(formation.joinAttackProperty(), Formation::NO_CARD);
}

struct FormationEditor : support::GameTest {
  void SetUp() override {
    GameTest::SetUp();
    play("open formation \n wait modelMC_0");
    before = saved();
  }

  static Ids saved() { return BattleModel::instance()->battleHeroIds; }

  /// Lets go of the first card over the edge of the second place, so that it has a way to fly.
  void dropFirstOnSecond() {
    walker().stage().pressPointer(40, 230);
    // Moves in steps with a little time between them, so that the game takes it for a drag and not
    // a tap.
    for (const int x : {120, 300, 390}) {
      walker().stage().movePointer(x, 420);
      run(40);
    }
    walker().stage().releasePointer(390, 420);
    // The dragged picture must still exist, or the callers would not be testing a flight.
    ASSERT_TRUE(DragManager::instance().dragBmp());
  }

  Ids before;
};

TEST_F(FormationEditor, ConfirmingInMidFlightSendsTheLastMove) {
  dropFirstOnSecond();
  // Pressed with no time run since the drop, so the card is still on its way when the player
  // confirms.
  walker().stage().pressPointer(536, 920);
  walker().stage().releasePointer(536, 920);
  run(1000);
  std::swap(before[0], before[1]);
  EXPECT_FALSE(shows("ChangeBattleView"));
  EXPECT_EQ(saved(), before);
}

TEST_F(FormationEditor, ClosingAsksOnlyAfterAChangeAndSavesNothing) {
  // The second drag undoes the first. Nothing has changed then, and the window closes without a
  // question.
  play("drag modelMC_0 207 0 \n rest 500 \n drag modelMC_1 -207 0 \n rest 500");
  play("tap ChangeBattleView/closeBtn \n gone ChangeBattleView \n open formation");
  play(
      "drag modelMC_0 207 0 \n tap ChangeBattleView/closeBtn \n tap AlertUI/确定 \n gone "
      "ChangeBattleView");
  EXPECT_EQ(saved(), before);
}

TEST_F(FormationEditor, CoversAllOfASceneWithoutNews) {
  play("leave \n open tower \n open formation \n wait modelMC_0");
  EXPECT_EQ(pages::formation.view()->bounds().y, 0);
}

TEST_F(FormationEditor, ThePickerSavesAnOpenCardAndTheServerRefusesALockedOne) {
  play(
      "tap changeBtn_1 \n tap tab_3 \n tap elementsMC_3 \n tap ChangeElementsView/okBtn \n rest "
      "3s");
  // Read from the server's player, whereas the check after the locked card reads the client's
  // model, which must not have taken it over.
  EXPECT_EQ(player().zhenfaList[1], cardFor(3, 3));
  play("tap changeBtn_1 \n tap elementsMC_4 \n tap cancelBtn \n tap ChangeElementsView/okBtn");
  EXPECT_EQ(HeroModel::instance()->elementsIds()[1], cardFor(3, 3));
}

}  // namespace

}  // namespace features::lineup
