/*
 * Plays the card offering: deal, choose and change cards, claim the reward, draw again. The
 * fixture fixes the next deal on the server, then reads the cards both from the screen and from
 * DongfuModel, so a test can tell whether the two still match. Faults delay or suppress single
 * answers to show what the client keeps by itself.
 */
#include "features/estate/cards/DongfuCardComp.h"
#include "features/estate/cards/OfferRules.h"
#include "game/state/Answer.h"
#include "game/state/estate/DongfuConstant.h"
#include "game/state/estate/DongfuModel.h"
#include "net/commands/DongfuCmd.h"
#include "support/GameTest.h"

namespace features::estate {
namespace {

struct CardOffering : support::GameTest {
  void deal() {
    // The deal has to be fixed before drawBtn is tapped. The five elements stand before the bar,
    // the five numbers after it.
    play(
        "open estateCards \n server next-deal 1_1_2_2_2|5_2_5_1_4 \n tap drawBtn \n wait changeBtn "
        "\n rest 500");
  }
  template <class T>
  Ref<T> shown(const std::string& path) {
    // at(0) throws when the path finds nothing; a component of another type gives null.
    return dynamic_cast<T*>(sight().find(path).at(0));
  }
  Ref<DongfuCardComp> card(int position) {
    return shown<DongfuCardComp>("card" + std::to_string(position));
  }
  /// In the form of `cardOrder`.
  std::string faces() {
    std::string elements, numbers;
    for (int i = 0; i < 5; ++i) {
      elements += (i ? "_" : "") + std::to_string(card(i)->wuxin());
      // Position 0 puts the bar in front of its number, so the halves join as "1_1_2_2_2" and
      // "|5_2_5_1_4".
      numbers += (i ? "_" : "|") + std::to_string(card(i)->num());
    }
    return elements + numbers;
  }
  static const PlayerTree& game() { return *DongfuModel::instance()->playerTree(); }
  static std::vector<int> chosen() { return DongfuModel::instance()->changeArr(); }
};

TEST_F(CardOffering, OnlyTheChosenCardsChange) {
  deal();
  play("tap card3 \n tap card0 \n tap card1 \n tap card0");
  // Choices keep the order of the taps, and a second tap withdraws one: 3, 0, 1 without 0 leaves
  // 3, 1.
  EXPECT_EQ(chosen(), (std::vector{3, 1}));
  play("tap changeBtn \n rest 500 \n agree");
  EXPECT_EQ(faces(), game().cardOrder);
  // Positions 1 and 3 were changed; the others must keep their dealt numbers.
  for (const auto& [position, number] : {std::pair{0, 5}, {2, 5}, {4, 4}})
    EXPECT_EQ(card(position)->num(), number);
  EXPECT_TRUE(chosen().empty());
  EXPECT_FALSE(card(3)->selected());
  EXPECT_EQ(textAt("costTF"), "10");
}

// The steps build on each other, and no time is played between a step and its checks, so the
// frames read are the starting ones. A backward turn starts at frame 10. All three parts have to
// turn together.
TEST_F(CardOffering, ACardTurnsForwardsAndBackwards) {
  deal();
  const Ref<DongfuCardComp> lot = card(0);
  const Skin parts(Ref(lot->childAt(0)).as<Clip>());
  const struct {
    std::function<void()> step;
    int speed, groundFrame, faceFrame;
  } steps[] = {
      {[&] { lot->updateCard(1, 5); }, 1, 1, 1},
      {[&] { lot->setSelected(true); }, -1, 10, 10},
      {[&] { lot->setSelected(false); }, 1, 0, 1},
      {[&] { lot->changeCard(2, 4); }, 1, 0, 1},
  };
  for (const auto& [step, speed, groundFrame, faceFrame] : steps) {
    step();
    for (const std::string name : {"ground", "element", "number"}) {
      const Ref<EAnt> part = parts.find<EAnt>(name);
      EXPECT_TRUE(part->playing()) << name;
      EXPECT_EQ(part->speed(), speed) << name;
      EXPECT_EQ(part->currentFrame(), name == "ground" ? groundFrame : faceFrame) << name;
    }
  }
  lot->reset();
  lot->setSelected(true);
  EXPECT_FALSE(lot->selected()) << "a clear card cannot be chosen";
}

TEST_F(CardOffering, ALateClaimStillEarnsTheNextBonus) {
  deal();
  play(
      "tap card2 \n fault GET_CARD_REWARD late \n tap getBtn \n rest 16s \n tap 重发 \n wait "
      "GetItemPage \n agree");
  EXPECT_EQ(game().lastCardType, "5_1");
  EXPECT_EQ(game().cardOrder, "");
  EXPECT_TRUE(chosen().empty());
  // The bonus is 2.5 percent, which counts as 3.
  EXPECT_EQ(NextBonus::now().silver, 3) << "of 25 thousandths";
  EXPECT_EQ(NextBonus::now().lingQi, 15);
}

TEST_F(CardOffering, ARewardStandsBesideItsOwnBonus) {
  deal();
  play("tap getBtn \n wait GetItemPage \n leave \n wait 下一签多得银币3%");
  deal();
  EXPECT_EQ(textAt("elements/bonusTF"), "+3%") << "on silver";
  EXPECT_EQ(textAt("numbers/bonusTF"), "+15%") << "on spirit energy";
}

TEST_F(CardOffering, ADealWaitsForTheNextVisit) {
  deal();
  // LOAD_OFFERING_GUI is never answered, so the cards can only come from what the client has kept.
  // The choice of card2 is dropped with the visit.
  play(
      "tap card2 \n open estate \n fault LOAD_OFFERING_GUI never \n tap cardBtn \n wait changeBtn");
  EXPECT_EQ(faces(), "1_1_2_2_2|5_2_5_1_4");
  EXPECT_TRUE(chosen().empty());
}

// Unlike a new visit, a repeated answer during the same one must not clear the choice.
TEST_F(CardOffering, ChosenCardsStayChosenWhenTheTableIsToldAnew) {
  deal();
  play("tap card3");
  requestQuietly(DongfuCmd::LOAD_OFFERING_GUI);
  play("rest 500");
  EXPECT_TRUE(card(3)->selected());
  EXPECT_EQ(chosen(), std::vector{3});
}

TEST_F(CardOffering, AfterTheFreeGamesADrawTakesAToken) {
  constexpr int Token = DongfuConstant::SHANG_SHANG_QIAN;
  // Pays all tokens but one. The login afterwards lets the client start from the new count.
  player().pay({server::item(Token, player().count(ItemType::ITEM, Token) - 1)});
  play("login veteran \n open estateCards");
  // Three draws are free and leave the token alone; the fourth takes it.
  for (const int tokens : {1, 1, 1, 0}) {
    play("tap drawBtn \n tap getBtn \n wait GetItemPage \n leave");
    EXPECT_EQ(tokensHeld(), tokens);
  }
  EXPECT_EQ(textAt("tokens/numTF"), "：0");
  // START_DRAWING would stay unanswered, so the message has to come from the client's own check.
  play("fault START_DRAWING never \n tap sticks \n wait TipsView/今日的次数已用完");
}

}  // namespace
}  // namespace features::estate
