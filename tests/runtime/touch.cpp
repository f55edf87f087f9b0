/*
 * Checks which node a touch falls on and which events follow from it. A button lies in a panel on
 * a stage, and a listener on the stage writes down type and target of what bubbles up, so the log
 * shows both the choice of the node and the order of events. Touches come from a simulated finger,
 * or straight through the stage where a second finger is needed. In stage coordinates the panel
 * spans 50 to 150 and the button 60 to 100, both ways.
 */
#include <gmock/gmock.h>

#include "runtime/display/BitmapData.h"
#include "runtime/display/Picture.h"
#include "runtime/display/Shape.h"
#include "support/Pointer.h"

namespace {

using namespace runtime;
using testing::ElementsAre;
using testing::IsEmpty;

/// A container that is touched on a transparent fill.
Ref<Container> area(Container& parent, const char* name, const Rect& place) {
  auto node = make<Container>();
  auto fill = make<Shape>();
  // The last 0 makes the fill invisible, yet it gives the node a surface to be hit. The shape has
  // no name, and the log names the container around it as the target.
  fill->fillRect({0, 0, place.width, place.height}, 0, 0);
  node->setName(name);
  node->addChild(fill);
  node->setPosition(place.x, place.y);
  parent.addChild(node);
  return node;
}

/// A panel with a button in it, and a note of what is sent to whom.
struct Screen {
  Screen() { stage->setName("stage"); }

  // Call it after the nodes are arranged and before the finger acts, since the log holds just what
  // is sent from then on.
  void listen(std::initializer_list<const char*> types) {
    for (const char* type : types) {
      stage->on(type, [this](Event& event) {
        log.push_back(event.type + " " + static_cast<Node*>(event.target())->name());
      });
    }
  }

  support::Steps steps;
  Ref<Stage> stage = make<Stage>(200, 200);
  Ref<Container> panel = area(*stage, "panel", {50, 50, 100, 100});
  Ref<Container> button = area(*panel, "button", {10, 10, 40, 40});
  // Members are made in the order written here, so the stage and the steps must stand above the
  // finger that is built from them.
  support::Pointer finger{*stage, steps};
  std::vector<std::string> log;
};

struct Touch : testing::Test, Screen {};

TEST(Touches, MeanWhatLiesThereByItsSwitchesAndItsShape) {
  const Point onButton{65, 65}, onPanel{140, 140};
  struct Case {
    const char* what;
    Point at;
    const char* touched;
    std::function<void(Container& panel, Container& button)> change;
  };
  auto setMask = [](Container& panel, Container&) {
    auto mask = make<Shape>();
    mask->fillRect({0, 0, 20, 20}, 0);
    // The mask takes the panel's coordinates, so it leaves 50 to 70 of the stage: 65 is inside and
    // 75 is not.
    panel.addChild(mask);
    panel.setMask(mask);
  };
  // Where a node is passed over, the touch falls to what lies beneath, first the panel and then
  // the stage. Scrolling moves the content against the window: with x = 60 the point 65 becomes 15
  // + 60 = 75 within the panel, right of the button's end at 50. With y = 20 the point 55 becomes
  // 5 + 20 = 25, which is on the button. Turned by 180 degrees about its corner at 60, the button
  // covers 20 to 60.
  const Case cases[] = {
      {"a transparent fill", onButton, "button", [](auto&, auto&) {}},
      {"beside the button", onPanel, "panel", [](auto&, auto&) {}},
      {"beside everything", {10, 10}, "stage", [](auto&, auto&) {}},
      {"a hidden node", onButton, "panel", [](auto&, auto& button) { button.setVisible(false); }},
      {"a faded node", onButton, "button", [](auto&, auto& button) { button.setAlpha(0); }},
      {"a node switched off", onButton, "panel", [](auto&, auto& b) { b.setTouchable(false); }},
      {"children off", onButton, "panel",
       [](auto& panel, auto&) { panel.setTouchChildren(false); }},
      {"only children on", onButton, "button",
       [](auto& panel, auto&) { panel.setTouchable(false); }},
      {"beside the children", onPanel, "stage",
       [](auto& panel, auto&) { panel.setTouchable(false); }},
      {"all off", onButton, "stage",
       [](auto& panel, auto&) { panel.setTouchable(false), panel.setTouchChildren(false); }},
      {"scrolled out", onButton, "panel",
       [](auto& p, auto&) { p.setScrollRect(Rect{60, 0, 40, 90}); }},
      {"scrolled in",
       {65, 55},
       "button",
       [](auto& p, auto&) { p.setScrollRect(Rect{0, 20, 90, 80}); }},
      {"outside the window", onPanel, "stage",
       [](auto& p, auto&) { p.setScrollRect(Rect{0, 0, 9, 9}); }},
      {"an empty window", onButton, "stage", [](auto& p, auto&) { p.setScrollRect(Rect{}); }},
      {"within the mask", onButton, "button", setMask},
      {"outside the mask", {75, 75}, "stage", setMask},
      {"turned away", {75, 75}, "panel", [](auto&, auto& button) { button.setRotation(180); }},
      {"turned there", {55, 55}, "button", [](auto&, auto& button) { button.setRotation(180); }},
      {"a flat node", {60, 65}, "panel", [](auto&, auto& button) { button.setScaleX(0); }},
      {"a picture in it",
       {95, 65},
       "button",
       [](auto&, auto& button) { button.addChild(make<Picture>(make<BitmapData>(60, 9))); }},
      {"the hole of a frame", onButton, "panel",
       [](auto&, auto& button) {
         auto frame = make<Shape>();
         // The point is at 5, 5 within the button, inside the hole that begins at 2. The old fill
         // has to go first, or it would take the touch.
         frame->fillFrame({0, 0, 40, 40}, {2, 2, 36, 36}, 0);
         button.removeChildren();
         button.addChild(frame);
       }},
  };
  for (const Case& test : cases) {
    // A new screen for each case, because the changes stay on the nodes.
    Screen screen;
    test.change(*screen.panel, *screen.button);
    screen.listen({PointerEvent::Down});
    screen.finger.press({test.at.x, test.at.y});
    EXPECT_THAT(screen.log, ElementsAre(std::string("pointerDown ") + test.touched)) << test.what;
  }
}

TEST_F(Touch, ClicksWhereItWasPressedAndReleased) {
  listen({PointerEvent::Down, PointerEvent::Up, PointerEvent::Click, PointerEvent::Over,
          PointerEvent::Out});
  finger.click(*button);
  EXPECT_THAT(log, ElementsAre("pointerOver button", "pointerDown button", "pointerUp button",
                               "pointerClick button"));
  log.clear();
  finger.press(*button);
  // The press is at the button's centre, 80, 80, so this ends at 120, 120 on the stage, which is
  // 70, 70 in the panel. No pointerOver comes before the press, as the finger was still there from
  // the click, and no click follows, as press and release fell on different nodes.
  finger.drag(40, 40);
  finger.release();
  EXPECT_THAT(log, ElementsAre("pointerDown button", "pointerOut button", "pointerOver panel",
                               "pointerUp panel"));
  EXPECT_EQ(panel->pointer(), (Point{70, 70}));
}

/// Content that stops taking touches once the finger has moved a little, as a scrolling list does.
TEST_F(Touch, ThatBecomesADragClicksNothing) {
  listen({PointerEvent::Up, PointerEvent::Click});
  double start = 0;
  stage->on(PointerEvent::Down, [&](Event&) { start = stage->pointerOnStage().y; });
  stage->on(Event::Frame, [&](Event&) {
    // Exactly 5 is still a click, so the first drag leaves the button touchable for the second
    // one, which goes 12.
    if (std::abs(stage->pointerOnStage().y - start) <= 5) return;
    button->setTouchable(false);
    button->setTouchChildren(false);
  });
  finger.press(*button);
  finger.drag(0, 5);
  finger.release();
  EXPECT_THAT(log, ElementsAre("pointerUp button", "pointerClick button"));
  log.clear();
  finger.press(*button);
  finger.drag(0, 12);
  finger.release();  // still over the button
  // The release is looked up anew and finds the panel, since the button was switched off in the
  // meantime. That differs from the node pressed, so there is no click.
  EXPECT_THAT(log, ElementsAre("pointerUp panel"));
}

/// Closes itself when it is touched; nobody else holds it.
struct Window : Container {
  explicit Window(const char* type) {
    area(*this, "button", {0, 0, 200, 200})->on(type, {this, &Window::close});
  }
  ~Window() override { ++destroyed; }
  // Gives up the references of the tree while the button's event is still under way. Whoever sends
  // the event has to hold the window and the button until the handler returns, or setName would
  // write to a destroyed object.
  void close() {
    removeChildren();
    removeFromParent();
    setName("closed");  // still alive
  }
  static inline int destroyed = 0;
};

TEST_F(Touch, MayDestroyTheWindowThatItFallsOn) {
  for (const char* type :
       {PointerEvent::Over, PointerEvent::Down, PointerEvent::Up, PointerEvent::Click}) {
    stage->addChild(make<Window>(type));
    Window::destroyed = 0;
    // One click passes through over, down, up and click, so each type gets its turn to close the
    // window. A count of 1 right afterwards also shows that no reference to the window was left
    // behind.
    finger.click({10, 10});
    EXPECT_EQ(Window::destroyed, 1) << type;
    // Moves once more after the window is gone, so the stage has to cope with the loss of the node
    // that was last under the finger.
    finger.moveTo({10, 10});
  }
}

TEST_F(Touch, OfSeveralFingersIsToldWhereItIsSupported) {
  listen({PointerEvent::TouchBegin, PointerEvent::TouchOut, PointerEvent::TouchEnd,
          PointerEvent::Down, PointerEvent::Up});
  // The last argument is the finger's number. Until touch is supported, a finger other than the
  // first sends none of the types listened for.
  stage->pressPointer(65, 65, 1);
  stage->releasePointer(65, 65, 1);
  EXPECT_THAT(log, IsEmpty());
  stage->setTouchSupported(true);
  finger.press(*button);
  stage->pressPointer(140, 140, 1);
  // The second finger leaves the panel for the bare stage, which gives touchOut and lets touchEnd
  // go to the stage. It causes no pointerDown or pointerUp, as those follow the first finger.
  stage->movePointer(10, 10, 1);
  stage->releasePointer(10, 10, 1);
  stage->pressPointer(140, 140, 1);  // a new touch has left nothing
  finger.release();
  EXPECT_THAT(log, ElementsAre("touchBegin button", "pointerDown button", "touchBegin panel",
                               "touchOut panel", "touchEnd stage", "touchBegin panel",
                               "touchEnd button", "pointerUp button"));
  EXPECT_EQ(stage->pointerOnStage(), (Point{80, 80}));  // the first finger's
}

TEST_F(Touch, ElsewhereTakesTheFocusAwayAsLeavingTheStageDoes) {
  listen({Event::FocusIn, Event::FocusOut, KeyEvent::Down});
  stage->setFocus(button.get());
  finger.click(*button);
  stage->pressPointer(140, 140, 1);  // a second finger only touches
  stage->releasePointer(140, 140, 1);
  // The key still reaches the button, so neither the click on it nor the second finger's touch on
  // the panel has taken the focus.
  EXPECT_TRUE(stage->pressKey(KeyEvent::Enter));
  finger.click({140, 140});
  stage->setFocus(button.get());
  // The button goes along with its panel and loses the focus, but no second focusOut reaches the
  // stage. The next key is therefore sent to the stage itself.
  panel->removeFromParent();
  EXPECT_EQ(stage->focus(), nullptr);
  stage->on(KeyEvent::Down, [](Event& event) { event.preventDefault(); });
  // The answer tells whether the default may go ahead: true for Enter above, false once a listener
  // has prevented it.
  EXPECT_FALSE(stage->pressKey(KeyEvent::Back));
  EXPECT_THAT(log, ElementsAre("focusIn button", "keyDown button", "focusOut button",
                               "focusIn button", "keyDown stage"));
}

}  // namespace
