/*
 * Checks rolling numbers on two levels. The first tests step a bare NumberRoll frame by frame and
 * turn its reels, status, tint and news into text that can be compared. The later ones use the
 * picture widgets built from digit clips, where places and widths follow from digits 20 wide and
 * 30 high. Below a million a number rolls on reels; from a million on it is written in short form
 * and pulses instead.
 */
#include "WidgetTest.h"
#include "game/widgets/numbers/NumberComp.h"
#include "game/widgets/numbers/RollingDoubleNumber.h"

namespace {

using namespace game;

/// What the reels show; "~" for one that is between two digits.
std::string inWindows(const NumberRoll& roll) {
  std::u16string text;
  for (const Reel& reel : roll.reels()) {
    // Reels move by half digits, so an odd count means that two digits share the window.
    const auto digit = char16_t(reel.halves % 2 ? u'~' : u'0' + reel.curUpValue());
    text += reel.isDigit() ? digit : reel.glyph;
  }
  return toUtf8(text);
}

NumberRoll rolling(int from, int to) {
  NumberRoll roll;
  // The first rollTo() on a fresh roll sets the start without rolling; only the second has
  // something to roll from.
  roll.rollTo(from);
  roll.rollTo(to);
  return roll;
}

/// The frames at which the status or the tint changes, or there is news.
std::string story(NumberRoll roll) {
  constexpr std::array Names{"rest", "up", "down", "swell", "shrink"};
  constexpr std::array Tints{"", "+", "-"};
  std::string told;
  // The limit ends the loop for a roll that would not come to rest.
  for (int frame = 1; roll.isRolling() && frame < 1000; ++frame) {
    const NumberRoll::Status before = roll.status();
    const NumberRoll::News news = roll.step();
    if (news == NumberRoll::News::None && roll.status() == before) continue;
    // A change of status goes before news in the same frame, so each frame gets one entry at most.
    // The names are looked up by the status's number and must keep its order.
    const char* what = roll.status() != before         ? Names[int(roll.status())]
                       : news == NumberRoll::News::End ? "end"
                                                       : "places";
    told +=
        std::to_string(frame) + ":" + what + Tints[int(roll.tint())] + " " + inWindows(roll) + ", ";
  }
  return told;
}

TEST(NumberRolls, StopTheirReelsFromTheLeft) {
  NumberRoll roll = rolling(1200, 1250);
  for (const char* expected :
       {"1200", "12~~", "1211", "12~~", "1222", "12~~", "1233", "12~~", "1244", "125~",
        "1255", "125~", "1256", "125~", "1257", "125~", "1258", "125~", "1259", "125~"}) {
    EXPECT_EQ(roll.step(), NumberRoll::News::None);
    // Hundreds and thousands stand still while tens and units turn together by half a digit a
    // frame. The tens stop at 5, and the units go on through 9 to 0.
    EXPECT_EQ(inWindows(roll), expected);
    // The goal is given from the first step on, whatever the reels show.
    EXPECT_EQ(roll.value(), 1250);
  }
  EXPECT_EQ(roll.step(), NumberRoll::News::End);
  EXPECT_EQ(inWindows(roll), "1250");
}

TEST(NumberRolls, GainAndLosePlacesAndPulseFromAMillionOn) {
  const struct {
    int from, to;
    const char* story;
  } cases[] = {
      {995, 1003, "^1:up 995, 9:places 1393, [0-9]+:rest 100~, [0-9]+:end 1003, $"},
      {1003, 995, "^1:down 1003, 3:places 999, [0-9]+:rest 99~, [0-9]+:end 995, $"},
      {2'000'000, 2'500'000,
       "^1:swell\\+ 200万, 12:shrink\\+ 200万, 23:rest 250万, 24:end 250万, $"},
      {2'000'000, 123'456'789, " 23:rest 1亿2345万, 24:end 1亿2345万, $"},
      {999'999, 1'000'000, "^1:swell\\+ 999999, .* 24:end 100万, $"},
      {800'000, 1'200'000,
       "^1:up 800000, [0-9]+:rest 999999, [0-9]+:swell\\+ 999999, .*:rest 120万, [0-9]+:end 120万, "
       "$"},
      {1'200'000, 800'000,
       "^1:swell- 120万, 12:shrink- 120万, 23:rest 999999, 24:down 999999, .*:end 800000, $"}};
  for (const auto& [from, to, expected] : cases) {
    // Frame numbers written out are fixed by the test, while [0-9]+ leaves them open. A pulse
    // swells from frame 1, shrinks from 12 and shows the new number at 23. A roll across the
    // million stops at 999999 and does the rest in the other manner, in both directions.
    EXPECT_THAT(story(rolling(from, to)), testing::ContainsRegex(expected));
  }
}

TEST(NumberRolls, AlwaysArriveAndNeverPassTheirGoal) {
  const int values[] = {0,    1,    5,    9,    10,    19,      99,      100,       995,
                        1003, 1209, 1257, 9999, 50505, 999'998, 999'999, 1'000'000, 100'005'000};
  // Every pair is tried, equal ones too, with 300 frames to arrive in.
  for (int from : values) {
    for (int to : values) {
      NumberRoll roll = rolling(from, to);
      for (int frame = 0; frame < 300 && roll.isRolling(); ++frame) {
        roll.step();
        // Checked after each step, so a value that shoots past the goal and comes back fails as
        // well.
        ASSERT_TRUE(from < to ? roll.shown() <= to : roll.shown() >= to) << from << " to " << to;
      }
      EXPECT_FALSE(roll.isRolling()) << from << " to " << to;
      EXPECT_EQ(inWindows(roll), StringUtil::formatWithChinese(to));
    }
  }
}

struct PictureNumbers : WidgetTest {
  const RollingLook look{"Test.Digits", "Test.Digits", "Test.Digits"};

  // Writes each digit with its place in the number's own coordinates. Frames count from 1 and
  // digits from 0, hence the -1.
  static std::string digitsOf(const NumberComp& number) {
    std::string text;
    for (const Ref<Node>& digit : dynamic_cast<Container&>(*number.childAt(0)).children()) {
      const Rect at = digit->getBounds(&number);
      text += std::to_string(digit.as<Clip>()->currentFrame() - 1) + "@" + numberToText(at.x) +
              "," + numberToText(at.y) + " ";
    }
    return text;
  }
};

TEST_F(PictureNumbers, WrapAndAlignInTheirBox) {
  const auto number = make<NumberComp>("Test.Digits", 45);
  number->setValue(907);
  // The box of 45 holds two digits of 20, so the third starts a new line at y 30.
  EXPECT_EQ(digitsOf(*number), "9@0,0 0@20,0 7@0,30 ");
  number->wordWrap = false;
  number->setAlign(NumberComp::CENTER);
  // Centred, three digits give (45 - 60) / 2 = -7.5, which is placed at a whole -8.
  EXPECT_EQ(digitsOf(*number), "9@-8,0 0@12,0 7@32,0 ");
  number->offsetX = -3;
  number->setAlign(NumberComp::RIGHT);
  number->setDigits("05");
  // With an offset of -3 the digits stand 17 apart, so two take 37 and start at 45 - 37 = 8.
  // Digits given as text keep their leading zero.
  EXPECT_EQ(digitsOf(*number), "0@8,0 5@25,0 ");
}

TEST_F(PictureNumbers, TakeThePlaceOfAPartOnce) {
  const Skin skin(*view, "Test.Controls");
  numberIn(skin, "number", "Test.Digits", NumberComp::CENTER)->setValue(12);
  // The second call must find the number put there by the first: two digits make the width of 40,
  // so the 12 is still shown.
  EXPECT_EQ(numberIn(skin, "number", "Test.Digits")->getBounds(nullptr), (Rect{30, 510, 40, 30}));
}

TEST_F(PictureNumbers, CallBackOnlyForARollThatEndsByItself) {
  const auto number = make<RollingNumber>(NAN, look);
  view->addChild(number);
  number->setRollEndFunc([] { note("end"); });
  number->rollToValue(1200);
  // A value below zero ends the roll on the spot, and the callback stays silent.
  number->rollToValue(-1);
  EXPECT_FALSE(number->isRolling());
  number->rollToValue(999'000);
  frames(5);
  number->rollToValue(7);
  // The way down to 7 begins with all six places, so the width is still 120.
  EXPECT_EQ(number->width(), 120);
  frames(200);
  // Of the rolls started so far only the last one came to its own end, hence a single note.
  EXPECT_EQ(told(), "end");

  number->rollToValue(5000);
  frames(3);
  number->removeFromParent();
  // Leaving the screen breaks the roll off at its goal: 5000 has four digits, 80 wide, and no
  // callback follows.
  EXPECT_EQ(number->width(), 80);
  number->setValue(NAN);
  frames(200);
  EXPECT_EQ(number->width(), 0);
  EXPECT_EQ(told(), "");
}

TEST_F(PictureNumbers, AreDrawnSmallerWhereTheyWouldLeaveTheirPlace) {
  const auto number = make<RollingNumber>(123, look);
  const double height = number->height();
  number->setRoom(100);
  // Six digits need 120 and are fitted into 100, while five fill it exactly. The short value at
  // the end shows that the smaller scale is taken back.
  for (const auto& [value, width] : {std::pair(123, 60), {12345, 100}, {123456, 100}, {12, 40}}) {
    number->setValue(value);
    EXPECT_EQ(number->width(), width) << value;
    EXPECT_EQ(number->height(), height);
    EXPECT_LE(number->getBounds(number.get()).right(), width + 1) << value;
  }
}

TEST_F(PictureNumbers, InPairsNeverOverlap) {
  const auto pair = make<RollingDoubleNumber>(98, 120, look, 2);
  view->addChild(pair);
  for (int value : {103, 1'200'000, 800'000, 5}) {
    pair->rollToValue(value, 120);
    for (int frame = 0; frame < 200; ++frame, frames(1)) {
      // The second part has to follow the first one's present width in every frame, also while
      // places come and go or the number pulses.
      ASSERT_EQ(pair->childAt(1)->x(), pair->childAt(0)->width() + 2) << value << " " << frame;
    }
  }
  // One digit, the gap of 2, a middle part of 20, the gap again and the three digits of 120.
  EXPECT_EQ(pair->width(), 20 + 2 + 20 + 2 + 60);
}

}  // namespace
