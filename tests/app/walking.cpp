/*
 * Drives the game's interface through lines of text steps, given to play(), and checks what the
 * steps do, which message they fail with, and which flaws are found in the picture on screen. The
 * Walking tests fill an opened Window with fields, buttons or a list, then read back the taps
 * gathered in tapped or the message caught by failureOf(). Later tests turn to the game around the
 * window: the clocks of client and server, spoilt answers, and resources asked for by a wrong
 * name. The order of adding parts matters, since later children lie above earlier ones.
 */
#include <gmock/gmock.h>

#include "data/types/ConstantType.h"
#include "game/formula/FormulaUtil.h"
#include "game/state/player/UserModel.h"
#include "net/commands/UserCmd.h"
#include "runtime/display/Shape.h"
#include "runtime/symbols/SymbolLibrary.h"
#include "support/GameTest.h"
#include "support/walking/Flaws.h"
#include "ui/players/Ant.h"
#include "ui/players/FrameTween.h"
#include "ui/scroll/VScroller.h"

namespace app {
namespace {

using testing::ElementsAre;
using testing::HasSubstr;
using testing::IsEmpty;

/// The steps themselves, on a window that the test fills.
class Walking : public support::GameTest {
 protected:
  void SetUp() override {
    GameTest::SetUp();
    play("patience 1s");
    window = Managers::windows().open<Window>();
  }

  // The size of 20 is what the cut-off cases rely on: a box 30 high holds one line, and 150 wide
  // about seven Chinese characters. The field goes on top of the parts already in the parent.
  Ref<TextField> addText(Container& parent, const std::string& text, Rect box) {
    auto field = make<TextField>();
    field->setDefaultTextFormat({.size = 20});
    field->setSize(box.width, box.height);
    field->setPosition(box.x, box.y);
    field->setText(text);
    parent.addChild(field);
    return field;
  }
  // Each button gets the same name, so a path has to tell them apart by a row or a nearby text.
  // The handler copies tells because it runs long after this call, and it writes into the fixture,
  // which must still exist then.
  Ref<Button> addButton(Container& parent, Point at, const std::string& tells) {
    auto button = make<Button>();
    button->setSkinByMovie(Skin("Close").root(), false);
    button->setName("takeBtn");
    button->setPosition(at.x, at.y);
    button->on(ClickEvent::BUTTON_CLICK, [this, tells] { tapped.push_back(tells); });
    parent.addChild(button);
    return button;
  }
  /// Twenty rows, of which three show.
  void addList() {
    auto rows = make<Container>();
    for (int number = 1; number <= 20; ++number) {
      auto row = make<Container>();
      row->setName("row");
      // Row n begins at (n - 1) * 100, so row 12 lies at 1100, far below the 300 that the list
      // shows.
      row->setY((number - 1) * 100);
      addText(*row, "第" + std::to_string(number) + "行", {0, 0, 200, 100});
      addButton(*row, {300, 10}, std::to_string(number));
      rows->addChild(row);
    }
    auto list = make<VScroller>();
    list->setName("list");
    list->setY(300);
    list->setSize(400, 300);
    list->setContent(rows);
    list->contentUpdate();
    window->addChild(list);
  }
  // Gives the message of the failed step, or an empty text when the steps succeed, so a HasSubstr
  // check also fails if nothing went wrong. Other exceptions pass through and fail the test.
  std::string failureOf(const std::string& steps) {
    try {
      play(steps);
    } catch (const walking::Failure& failure) {
      return failure.what();
    }
    return "";
  }

  Ref<Window> window;
  std::vector<std::string> tapped;
};

TEST_F(Walking, TapsByPathOnlyWhatAFingerReaches) {
  addList();
  // A bare name takes the first match, row:2 counts from one, and a text picks the row that
  // contains it.
  play("tap list/takeBtn \n tap list/row:2/takeBtn \n tap 第3行/takeBtn");
  EXPECT_THAT(failureOf("tap 第12行/takeBtn"), HasSubstr("no finger reaches it"));
  // A row scrolled out of view counts as gone, although it is still a child of the list.
  play("scroll list to 第12行 \n tap 第12行/takeBtn \n gone 第1行");
  EXPECT_THAT(tapped, ElementsAre("1", "2", "3", "12"));

  Managers::alerts().show("挡住了", {AFlagType::SURE}, {}, {.modalAble = true});
  EXPECT_THAT(failureOf("tap takeBtn"), HasSubstr("\"挡住了\""));
  // Behind a modal alert the list is neither gone nor shown, so both questions have to be asked.
  EXPECT_THAT(failureOf("gone list"), HasSubstr("it stays"));
  EXPECT_FALSE(shows("list"));
}

TEST_F(Walking, LooksForATextBehindAFieldsNameInThatFieldAlone) {
  addText(*window, "经验588", {0, 100, 150, 30})->setName("expTxt");
  addText(*window, "更多", {0, 200, 150, 30});
  addButton(*window, {300, 100}, "taken");
  EXPECT_THAT(failureOf("wait expTxt/更多"), HasSubstr("更多"));
  // The field holds no button itself, so a button named after it is looked for around it. A text,
  // by contrast, must be in the named field, which is why 更多 was not found above.
  play("wait expTxt/588 \n tap expTxt/takeBtn \n tap 更多/takeBtn");
  EXPECT_THAT(tapped, ElementsAre("taken", "taken"));
}

TEST_F(Walking, FindsFlawsButNoneInAScrolledList) {
  addList();
  EXPECT_THAT(walking::flawsIn(sight()), IsEmpty());
  // Ten characters of size 20 need about 200 of the 150 available, and two lines need about 40 of
  // the 30. The other texts fit but show a leftover placeholder, a failed number or raw markup.
  const std::pair<const char*, const char*> cases[] = {
      {"获得#1个", "unfinished"},          {"NaN级", "unfinished"}, {"<b>好", "unfinished"},
      {"很长很长很长很长的话", "cut off"}, {"两\n行", "cut off"},
  };
  for (auto [text, flaw] : cases) {
    Ref<TextField> field = addText(*window, text, {0, 100, 150, 30});
    EXPECT_THAT(walking::flawsIn(sight()), ElementsAre(HasSubstr(flaw))) << text;
    // The field has to go before the next case, as ElementsAre accepts exactly one flaw.
    field->removeFromParent();
  }
  Ref<Button> button = addButton(*window, {300, 100}, "");
  // Added after the button and touchable, the words take the touches meant for it. The flaw
  // vanishes if the button is disabled or if the words let touches through.
  Ref<TextField> words = addText(*window, "领取", {320, 110, 60, 40});
  EXPECT_THAT(walking::flawsIn(sight()), ElementsAre(HasSubstr("covered: Window/takeBtn")));
  button->setEnabled(false);
  EXPECT_THAT(walking::flawsIn(sight()), IsEmpty());
  button->setEnabled(true);
  words->setTouchable(false);
  EXPECT_THAT(walking::flawsIn(sight()), IsEmpty());
  addButton(*window, {620, 100}, "");
  EXPECT_THAT(failureOf("picture flawed"), HasSubstr("outside the screen: Window/takeBtn"));
}

TEST_F(Walking, FindsTextsThatCannotBeReadUnderAnotherPart) {
  addList();
  addText(*window, "战力12345", {0, 100, 150, 30});
  auto above = make<Shape>();
  // With touches passing through, the shape can only be at fault for hiding a text.
  above->setTouchable(false);
  window->addChild(above);
  // The text fills y 100 to 130. Hiding its first 40 units is enough for a flaw, while a stripe 2
  // high or a cover of alpha 0.6 leaves it readable. The list begins at y 300, so an area at 310
  // hides only a row, which is tolerated.
  const struct {
    const char* what;
    Rect area;
    double alpha;
    bool isFlaw;
  } cases[] = {
      {"its beginning", {0, 90, 40, 50}, 1, true},        {"all of it", {0, 90, 150, 50}, 1, true},
      {"struck out", {0, 114, 150, 2}, 1, false},         {"dimmed", {0, 90, 150, 50}, 0.6, false},
      {"a row of the list", {0, 310, 150, 40}, 1, false}, {"nothing", {0, 200, 150, 50}, 1, false},
  };
  for (const auto& each : cases) {
    above->clear();
    above->fillRect(each.area, 0x203040, each.alpha);
    EXPECT_EQ(each.isFlaw, !walking::flawsIn(sight()).empty()) << each.what;
  }
  above->fillRect({0, 90, 40, 50}, 0x203040);
  EXPECT_THAT(walking::flawsIn(sight()), ElementsAre(HasSubstr("covered: Window \"战力12345\"")));
  // At index 0 the same drawing lies beneath the text and hides nothing.
  window->setChildIndex(above.get(), 0);
  EXPECT_THAT(walking::flawsIn(sight()), IsEmpty());
}

TEST_F(Walking, FailsOnAScreenWithNoWayOut) {
  addButton(*window, {100, 100}, "");
  window->centreModal(*window);
  Managers::windows().open<Window>();
  EXPECT_THAT(failureOf("leave"), HasSubstr("no way out of Window"));
  window->removeChildren();
  Managers::guis().close(window);
  // With the root hidden, settle has to give up with a message of its own instead of hanging.
  Mobile::root()->setVisible(false);
  EXPECT_THAT(failureOf("settle"), HasSubstr("the wait never ends"));
}

TEST_F(Walking, MovesBothClocksAndSpoilsAnswers) {
  play("clock sat 21:00");
  const ServerDate shown = Mobile::fixTimezone(Managers::maintimes().time());
  // Days count from Sunday as 0, so Saturday is 6.
  EXPECT_EQ(std::tuple(shown.day, shown.hours, shown.minutes), std::tuple(6, 21, 0));
  EXPECT_NEAR(gameServer().clock->now(), Managers::maintimes().time(), 100);
  EXPECT_EQ(player().id, UserModel::getIns()->playerId);

  play("fault SAVE_GUIDE never");
  Managers::sockets().send(UserCmd::SAVE_GUIDE, list(1));
  // The patience of one second from SetUp would be too short for the notice that no answer came.
  // Afterwards mend empties the server's list of faults.
  play("patience 20s \n wait 请求没有得到回应 \n mend");
  EXPECT_THAT(gameServer().faults, IsEmpty());
}

TEST_F(Walking, NamesWhatIsMissing) {
  struct Unpacked : Counted {};
  const std::pair<std::function<void()>, const char*> cases[] = {
      {[] { textOf(987654); }, "missing text: 987654"},
      {[] { constant(987654); }, "missing constant: 987654"},
      {[] { formula::FormulaUtil::getFormlua(987654); }, "missing formula: 987654"},
      {[] { SymbolLibrary::program().createNode("Nowhere"); }, "missing skin: Nowhere"},
      {[] { Skin("MainView").button("entreBtn"); }, "MainView has no part entreBtn"},
      {[] { make<SimpleImg>()->setSource("resource/no.png"); }, "missing file: resource/no.png"},
      {[] { Managers::loaders().load({"resource/no.png"}, [] {}); }, "file: resource/no.png"},
      {[] { SoundManager::instance().normalPlay("unheard"); }, "unheard"},
      {[] { make<Ant>()->updateAnt("effect", 987654); }, "missing animation: effect 987654"},
      {[] { make<FrameTween>()->updateTween(make<Clip>(), 987654); }, "missing tween: 987654"},
      {[] { Managers::sockets().send(UserCmd::SAVE_GUIDE, list(1, 2)); }, "208 takes 1, not 2"},
  };
  for (const auto& [ask, complaint] : cases) {
    // Asking does not throw here; the complaint is kept and makes the next step fail, even one
    // that merely rests.
    ask();
    EXPECT_THAT(failureOf("rest 100"), HasSubstr(complaint));
  }

  LocalDataMgr::getAllCfgsByName<Unpacked>();
  EXPECT_THAT(failureOf("rest 100"), testing::ContainsRegex("missing table: .*Unpacked"));

  // These two may miss quietly, unlike the calls for the same table and file above. The last rest
  // also shows that no earlier complaint is left over.
  LocalDataMgr::isCfgLoaded<Unpacked>();
  Managers::loaders().hideload("resource/no.png", [] {}, [] {});
  play("rest 100");
}

class PackedTables : public support::TablesTest {};

TEST_F(PackedTables, AreThereWithoutAStart) {
  EXPECT_EQ(textOf(14501), "与服务器的连接已断开");
}

}  // namespace
}  // namespace app
