/*
 * Runs the standard SDL application on SDL's dummy video driver, queues system events as if a user
 * had caused them, and checks what the stage hears. The fixture's listeners write into one string,
 * which the tests compare. The application's loop goes on until something ends it, so a test has
 * to bring a quit event, a back key or a call of exit. Web addresses are tested apart, with a
 * scripted application.
 */
#include "runtime/devices/Application.h"

#include <SDL.h>
#include <gmock/gmock.h>
#include <gtest/gtest.h>

#include "runtime/display/Stage.h"
#include "support/ScriptedApplication.h"

using namespace runtime;

namespace {

SDL_Event key(SDL_Keycode code) {
  SDL_Event event{};
  event.type = SDL_KEYDOWN;
  event.key.keysym.sym = code;
  return event;
}
SDL_Event button(Uint32 type, int button) {
  SDL_Event event{};
  event.type = type;
  event.button.button = Uint8(button);
  return event;
}
SDL_Event focusLost() {
  SDL_Event event{};
  event.type = SDL_WINDOWEVENT;
  event.window.event = SDL_WINDOWEVENT_FOCUS_LOST;
  return event;
}

/// The only one there is; not every version of the library counts them from 1 again.
SDL_Window* window() {
  for (Uint32 id = 1; id < 1000; ++id)
    if (SDL_Window* found = SDL_GetWindowFromID(id)) return found;
  return nullptr;
}

/// Runs the standard application in a window that nobody sees, and notes what its stage hears.
struct Window : testing::Test {
  // SDL picks its driver when the video system starts, so the hint must be set before the
  // application runs.
  Window() { SDL_SetHintWithPriority(SDL_HINT_VIDEODRIVER, "dummy", SDL_HINT_OVERRIDE); }
  ~Window() override {
    SDL_QuitSubSystem(SDL_INIT_VIDEO);
    SDL_ResetHint(SDL_HINT_VIDEODRIVER);
  }

  /// The system reports these events, then presses "e", then closes the window.
  void run(std::vector<SDL_Event> reports) {
    // Shows whether the loop outlived the reports: if so, the notes end in "key 101".
    reports.push_back(key(SDLK_e));
    reports.push_back({SDL_QUIT});
    open([&] {
      for (SDL_Event& report : reports) SDL_PushEvent(&report);
    });
  }
  void open(std::function<void()> started) {
    application->run({"test", 200, 100}, [&](Stage& stage) {
      for (const char* type : {PointerEvent::Down, PointerEvent::Click, Event::Activate,
                               Event::Deactivate, KeyEvent::Down}) {
        stage.on(type, [this](Event& event) { heard(event); });
      }
      // Comes after the listeners are in place, so that they hear the events it causes.
      started();
    });
  }
  void heard(Event& event) {
    auto* key = dynamic_cast<KeyEvent*>(&event);
    events += key ? "key " + std::to_string(key->key) + " " : event.type + " ";
    if (keepBackKey) event.preventDefault();
    if (onEvent) onEvent(event.type);
  }

  Ref<Application> application = Application::standard();
  bool keepBackKey = false;
  std::function<void(const std::string&)> onEvent;
  std::string events;
};

TEST_F(Window, PassesThePlayersInputToTheStage) {
  // The right button and the loss of focus leave no trace in the notes; losing focus alone does
  // not deactivate.
  run({button(SDL_MOUSEBUTTONDOWN, SDL_BUTTON_LEFT), button(SDL_MOUSEBUTTONUP, SDL_BUTTON_LEFT),
       button(SDL_MOUSEBUTTONDOWN, SDL_BUTTON_RIGHT), focusLost()});
  EXPECT_EQ(events, "pointerDown pointerClick key 101 ");
}

TEST_F(Window, TheBackKeyEndsTheProgram) {
  run({key(SDLK_ESCAPE)});
  // The loop has ended before the "e" behind it was passed on.
  EXPECT_EQ(events, "key 27 ");
}

TEST_F(Window, AListenerKeepsTheBackKey) {
  keepBackKey = true;
  run({key(SDLK_AC_BACK)});
  EXPECT_EQ(events, "key 27 key 101 ");
}

TEST_F(Window, HidingItDeactivates) {
  onEvent = [&](const std::string& type) {
    // Showing the window again activates it, and that second event calls exit. Nothing here queues
    // a quit event, so without exit the loop would go on.
    type == Event::Deactivate ? SDL_ShowWindow(window()) : application->exit();
  };
  open([&] { SDL_HideWindow(window()); });
  EXPECT_EQ(events, "deactivate activate ");
}

TEST(Application, OpensOnlyWebAddresses) {
  support::ScriptedApplication application;
  for (const char* address : {"file:///etc/passwd", "--help", "javascript:alert(1)", "",
                              "httpx://a", "HTTPS://a.example/x?y=$(z)"}) {
    application.openAddress(address);
  }
  // The scheme has to match in full, so httpx is refused, but capitals are accepted and the
  // address is passed on unchanged.
  EXPECT_THAT(application.browsed, testing::ElementsAre("HTTPS://a.example/x?y=$(z)"));
}

TEST_F(Window, OpensAsLargeAsFitsAndKeepsTouchesRightWhenResized) {
  Point pressed, size;
  application->run({"test", 640, 960}, [&](Stage& stage) {
    size = {double(stage.stageWidth()), double(stage.stageHeight())};
    stage.on(PointerEvent::Down, [&] { pressed = stage.pointerOnStage(); });
    SDL_SetWindowSize(window(), 600, 360);  // half as large, between two bars of 180
    SDL_Event press = button(SDL_MOUSEBUTTONDOWN, SDL_BUTTON_LEFT), quit{SDL_QUIT};
    // The stage of 480 by 720 is now drawn 240 by 360, starting at x = 180. The press is therefore
    // at (190 - 180) × 2 = 20 and 350 × 2 = 700.
    press.button.x = 190;
    press.button.y = 350;
    SDL_PushEvent(&press);
    SDL_PushEvent(&quit);
  });
  EXPECT_EQ(size, Point(480, 720));  // on a screen of 1024 by 768
  EXPECT_NEAR(pressed.x, 20, 0.01);
  EXPECT_NEAR(pressed.y, 700, 0.01);
}
}  // namespace
