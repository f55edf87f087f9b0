/*
 * Puts buttons with generated skins on a test stage, presses them with a pointer and checks their
 * state, their look and the clicks that arrive. Skins are built from XML and have one frame for
 * each look. Buttons are added to `view`, whose listener records each click that bubbles up to it,
 * so `clicked` shows what a parent hears and not what the button itself does. The button sound and
 * the touch mode are global and are reset after use.
 */
#include <gmock/gmock.h>

#include "runtime/symbols/SymbolLibrary.h"
#include "runtime/text/TextField.h"
#include "support/Pointer.h"
#include "support/ScreenTest.h"
#include "ui/buttons/Button.h"
#include "ui/buttons/ButtonGroup.h"
#include "ui/buttons/CheckBox.h"

namespace {

using namespace ui;
using namespace runtime;
using testing::ElementsAre;
using testing::IsEmpty;

/// A clip with one frame for each size, all of them filled, and in each a text field on top.
Ref<Clip> skin(std::initializer_list<const char*> sizes) {
  std::string xml = "<skins><clip name='Skin'>";
  for (std::string size : sizes) {
    // The text field comes after the picture and is therefore child 1 of the frame, where the
    // label test looks for it.
    xml += "<frame><picture size='" + size + "'><box fill='white'/></picture><text size='20 40'/>" +
           "</frame>";
  }
  auto library = make<SymbolLibrary>();
  EXPECT_TRUE(library->load(xml + "</clip></skins>")) << library->error();
  return library->create<Clip>("Skin");
}
Ref<Clip> skin(int frames) {
  constexpr const char* Size = "100 50";
  // Any count other than 1 or 2 gives four frames.
  return frames == 1   ? skin({Size})
         : frames == 2 ? skin({Size, Size})
                       : skin({Size, Size, Size, Size});
}

struct Buttons : support::ScreenTest {
  // The sound is shared by all buttons and would otherwise play on in later tests.
  ~Buttons() override { Button::initSound(nullptr); }

  template <class T = Button>
  Ref<T> add(double x, double y, const Ref<Clip>& look = skin(4)) {
    auto button = make<T>();
    // The skin goes in first because the button takes over the skin's place, which would undo a
    // position set earlier.
    button->setSkinByMovie(look);
    button->setPosition(x, y);
    view->addChild(button);
    return button;
  }
  Ref<Container> addView() {
    auto made = make<Container>();
    root->addChild(made);
    made->on(ClickEvent::BUTTON_CLICK, [this](Event& event) { clicked.push_back(event.target()); });
    return made;
  }

  // The pointers are only compared, not followed, since a button may be gone by the time a test
  // looks.
  std::vector<EventDispatcher*> clicked;  // as the view hears of it
  Ref<Container> view = addView();
  support::Pointer pointer{*stage, steps};
};

TEST_F(Buttons, TakeTheirSkinsPlaceAndGiveTheSkinBack) {
  auto parent = make<Container>(), above = make<Container>();
  Ref<Clip> look = skin(4);
  parent->addChild(look);
  parent->addChild(above);
  look->setPosition(30, 40);
  auto button = make<Button>();
  button->setSkinByMovie(look);
  // The button takes the skin's index as well as its position, so it stays below `above`. The
  // skin's own position becomes 0, or the offset would count twice.
  EXPECT_THAT(parent->children(), ElementsAre(button, above));
  EXPECT_EQ(button->getBounds(parent.get()), (Rect{30, 40, 100, 50}));
  EXPECT_EQ(look->x(), 0);

  button->destroy();
  // A second `destroy` must do no harm. The skin is released, while the button stays in its
  // parent.
  button->destroy();
  EXPECT_EQ(look->parent(), nullptr);
  EXPECT_EQ(button->parent(), parent.get());
}

// Disabled wins over selected: both together give state 3. With four frames selected is state 4,
// with fewer it is 2. A two-frame skin has no frame for disabled, so it keeps showing whether the
// button is selected, on frame 2 or 1.
TEST_F(Buttons, ShowTheirStateAsFarAsTheSkinCan) {
  struct {
    int frames;
    bool enabled, selected;
    int state, frame;
  } const cases[] = {{4, true, false, 1, 1}, {4, true, true, 4, 4},  {4, false, true, 3, 3},
                     {2, true, true, 2, 2},  {2, false, true, 3, 2}, {2, false, false, 3, 1},
                     {1, true, true, 2, 1}};
  for (auto& [frames, enabled, selected, state, frame] : cases) {
    SCOPED_TRACE(testing::Message() << frames << " " << enabled << " " << selected);
    Ref<Clip> look = skin(frames);
    Ref<Button> button = add(0, 0, look);
    button->setSelected(selected);
    button->setEnabled(enabled);
    EXPECT_EQ(button->state(), state);
    EXPECT_EQ(look->currentFrame(), frame);
    EXPECT_EQ(button->touchable(), enabled);
  }
}

TEST_F(Buttons, ArePaleWhileATapWouldBeRefusedAndTakeItAllTheSame) {
  auto button = add(0, 0);
  // The comma renders first and then reads one pixel inside the 100 by 50 skin, so each call sees
  // the current look.
  const auto shown = [this] { return stage->render(), stage->frame()->pixel(60, 45); };
  const std::uint32_t lit = shown();
  button->setPale(true);
  EXPECT_NE(shown(), lit);
  // Being pale changes only the look: the state stays normal and the click still reaches the view.
  EXPECT_EQ(button->state(), ButtonState::NORMAL);
  pointer.click({50, 25});
  EXPECT_THAT(clicked, ElementsAre(button.get()));

  // A new skin has to take on the paleness that was set before it.
  button->setSkinByMovie(skin(4));  // another tone
  EXPECT_NE(shown(), lit);
  button->setPale(false);
  EXPECT_EQ(shown(), lit);
}

TEST_F(Buttons, WriteTheirLabelOnEveryFrame) {
  Ref<Clip> look = skin(4);
  Ref<Button> button = add(0, 0, look);
  auto shown = [&] { return dynamic_cast<TextField&>(*look->childAt(1)).text(); };
  button->setLabel("Go");
  EXPECT_EQ(shown(), "Go");
  // Selecting moves the skin to another frame, which has a text field of its own, so the label
  // must be written there too.
  button->setSelected(true);
  EXPECT_EQ(shown(), "Go");
  // An empty label leaves the old text in place.
  button->setLabel("");
  EXPECT_EQ(shown(), "Go");
}

TEST_F(Buttons, ClickWhenPressedAndReleasedWithoutLeaving) {
  // The same rules must hold for a mouse and for touch. Both settings are made each round, and the
  // view is emptied at its end so that the next round starts with its own two buttons.
  for (bool touch : {false, true}) {
    core::Mobile::initConfig(false, touch);
    stage->setTouchSupported(touch);
    clicked.clear();
    Ref<Button> one = add(0, 0), two = add(200, 0);

    pointer.press(*one);
    EXPECT_EQ(one->state(), ButtonState::DOWN);
    // The pointer moves by 20 and 10 but stays within the 100 by 50 button, so this is still a
    // click.
    pointer.drag(20, 10);
    pointer.release();
    EXPECT_THAT(clicked, ElementsAre(one.get()));
    EXPECT_EQ(one->state(), ButtonState::NORMAL);

    pointer.press(*one);
    // Leaving ends the press for good: coming back before the release makes no click.
    pointer.moveTo({50, 300});
    EXPECT_EQ(one->state(), ButtonState::NORMAL);
    pointer.moveTo(*one);
    pointer.release();
    pointer.press(*one);
    // The release is on the second button with no move or frame in between, so neither of the two
    // may click.
    stage->releasePointer(250, 25);  // on the other one, before any frame
    one->setEnabled(false);
    pointer.click(*one);
    // Still the one click from the start of the round; the return, the release elsewhere and the
    // tap on the disabled button added none.
    EXPECT_THAT(clicked, ElementsAre(one.get()));
    view->removeChildren();
  }
  core::Mobile::initConfig(false, false);
}

TEST_F(Buttons, EndAPressWhoseInputIsTakenAway) {
  Ref<Button> button = add(0, 0);
  auto take = [&] { view->setTouchable(false), view->setTouchChildren(false); };
  auto close = [&] { view->removeFromParent(); };
  // Input is lost in two ways, by making the view untouchable and by taking it off the stage. The
  // release that follows must neither click nor leave the button looking pressed.
  for (const std::function<void()>& interrupt : {std::function<void()>(take), {close}}) {
    pointer.press(*button);
    interrupt();
    pointer.release();
    EXPECT_EQ(button->state(), ButtonState::NORMAL);
    // This puts the view back for the next round, whichever way it was taken.
    root->addChild(view);
    view->setTouchable(true), view->setTouchChildren(true);
  }
  EXPECT_THAT(clicked, IsEmpty());
  pointer.click(*button);
  EXPECT_THAT(clicked, ElementsAre(button.get()));
}

TEST_F(Buttons, MayBeDestroyedByTheirOwnClick) {
  // A weak reference does not keep the button alive, so the end of the test can tell whether
  // anything still holds it after the click.
  Weak<Button> gone = add(0, 0);
  gone.get()->on(ClickEvent::BUTTON_CLICK, [&] {
    gone.get()->destroy();
    view->removeChildren();
  });
  pointer.click({50, 25});
  EXPECT_EQ(clicked.size(), 1u);  // who listens further up still hears of it
  EXPECT_FALSE(gone.alive());
}

TEST_F(Buttons, GrowToALargerPressedLook) {
  Ref<Clip> look = skin({"100 50", "130 50"});
  Ref<Button> button = add(0, 0, look);
  std::vector<double> widths, places;
  stage->pressPointer(50, 25);
  for (int frame = 0; frame < 4; ++frame) {
    steps.frame();
    widths.push_back(std::round(look->width()));
    places.push_back(std::round(look->x()));
  }
  // The look grows by 10 a frame and stays centred meanwhile: (100 - 110) / 2 is -5, then -10 and
  // -15. By the fourth frame it is at full width and back at 0.
  EXPECT_THAT(widths, ElementsAre(110, 120, 130, 130));
  EXPECT_THAT(places, ElementsAre(-5, -10, -15, 0));
  EXPECT_EQ(look->currentFrame(), 2);
  stage->releasePointer(50, 25);
  // No frame runs after the release, so the normal look and the width of 100 have to return at
  // once.
  EXPECT_EQ(look->currentFrame(), 1);
  EXPECT_EQ(button->width(), 100);
  EXPECT_EQ(clicked.size(), 1u);
}

TEST_F(Buttons, SoundWhenPressedAndCheckBoxesDoNot) {
  auto playing = [] { return device<SoundOutput>()->playing().size(); };
  Button::initSound(make<SoundData>(1000));
  Ref<Button> button = add(0, 0);
  auto box = add<CheckBox>(0, 100);
  pointer.click(*box);
  EXPECT_EQ(playing(), 0u);
  pointer.press(*button);
  // Moving away means that no click follows, so the one sound must have come from the press.
  pointer.moveTo({300, 300});
  EXPECT_EQ(playing(), 1u);
  // The sound gets time to play out and does not run on into the next test.
  steps.run(1000);
}

TEST_F(Buttons, CheckBoxesChangeBeforeTheScreenHearsOfIt) {
  auto box = make<ECheckBox>();
  view->addChild(box);
  std::vector<bool> seen;
  // The listener reads the box during the click, so it sees true and then false only if the box
  // changes before the event goes up.
  view->on(ClickEvent::BUTTON_CLICK, [&] { seen.push_back(box->selected()); });
  pointer.click(*box);
  pointer.click(*box);
  pointer.press(*box);
  // A press that leaves the box makes no click, hence no third entry.
  pointer.moveTo({500, 500});
  EXPECT_EQ(box->state(), ButtonState::NORMAL);
  pointer.release();
  EXPECT_THAT(seen, ElementsAre(true, false));
}

TEST_F(Buttons, InAGroupAreSelectedOneAtATime) {
  Ref<Button> one = add(0, 0), two = add(0, 100), three = add(0, 200);
  std::vector<ButtonBase*> chosen;
  auto group = make<ButtonGroup>(ButtonGroup::Buttons{one, two, three},
                                 [&](ButtonBase& button) { chosen.push_back(&button); });
  auto selected = [&] { return std::vector{one->selected(), two->selected(), three->selected()}; };
  // The group selects its first button by itself and does not report it: `chosen` later holds only
  // the two clicks.
  EXPECT_THAT(selected(), ElementsAre(true, false, false));

  group->setEnable(2, false);
  pointer.click(*two);
  // A click on the selected button is reported again but does not deselect it.
  pointer.click(*two);
  // The event is dispatched directly to get past the touch check, and the group still refuses its
  // disabled button.
  three->dispatch(make<ClickEvent>(ClickEvent::BUTTON_CLICK));
  EXPECT_THAT(chosen, ElementsAre(two.get(), two.get()));
  EXPECT_THAT(selected(), ElementsAre(false, true, false));
  // The group keeps the clicks to itself, so the view hears nothing.
  EXPECT_THAT(clicked, IsEmpty());

  // No button has the index 5, so all are deselected. The group still names the last one chosen
  // and reports nothing.
  group->setSelected(5, true);
  EXPECT_THAT(selected(), ElementsAre(false, false, false));
  EXPECT_EQ(group->selectedButton(), two.get());
  EXPECT_EQ(group->getButtonByIndex(-1), nullptr);
  EXPECT_EQ(chosen.size(), 2u);

  // Destroying the group also takes its buttons out of the view.
  group->destroy();
  EXPECT_EQ(view->numChildren(), 0);
  EXPECT_EQ(group->selectedButton(), nullptr);
}

}  // namespace
