/*
 * Checks the way from the settings to a running game: reading them, fitting the surface of 640 by
 * 960 to a screen, waiting for the screen to turn, and the splash. The start counts as done when
 * the root has its six children. The tests move time with becomes() or steps.run() and look at the
 * stage in between.
 */
#include <gmock/gmock.h>

#include "AppTest.h"
#include "app/GeneralSplash.h"

namespace app {
namespace {

using core::Mobile;
using core::Ref;
using runtime::Rect;

TEST(SettingsFile, SpeaksHttpsUnlessItSaysOtherwise) {
  Settings settings;
  EXPECT_FALSE(settings.read("[]"));
  // Numbers may be written as text: "960" and "12" are read like 640. The name is not given and
  // keeps its default.
  EXPECT_TRUE(settings.read(R"({"webApi": "api.game.example", "resources": "http://127.0.0.1:80",
                                "window": [640, "960"], "channel": {"gameId": "12"}})"));
  EXPECT_EQ(settings.webApi, "https://api.game.example");
  EXPECT_EQ(settings.resources, "http://127.0.0.1:80");
  EXPECT_EQ(settings.windowHeight, 960);
  EXPECT_EQ(settings.gameId, 12);
  EXPECT_EQ(settings.gameName, "群英谱");
}

class Start : public AppTest {
 protected:
  bool hasBegun() const { return Mobile::root() && Mobile::root()->numChildren() == 6; }
};

TEST_F(Start, FitsEveryScreen) {
  // The smaller ratio is the scale, and what is left over is halved. For 1080 by 1920, 1080 / 640
  // = 1.6875 is below 1920 / 960 = 2; the surface is 960 * 1.6875 = 1620 high, and (1920 - 1620) /
  // 2 = 150. For 1536 by 2048 the half is 85.33, which becomes 85.
  const struct {
    int width, height;
    double scale, x, y;  // of the surface that screens are drawn for
  } cases[] = {
      {640, 960, 1, 0, 0},
      {1280, 1920, 2, 0, 0},
      {1080, 1920, 1.6875, 0, 150},
      {1536, 2048, 2048 / 960.0, 85, 0},
  };
  for (const auto& [width, height, scale, x, y] : cases) {
    SCOPED_TRACE(width);
    auto screen = core::make<runtime::Stage>(width, height);
    core::make<Trevane_ANDROID_ZK>(*screen);
    ASSERT_TRUE(becomes([&] { return hasBegun(); }));
    EXPECT_DOUBLE_EQ(Mobile::root()->scaleX(), scale);
    EXPECT_EQ(Mobile::root()->x(), x);
    EXPECT_EQ(Mobile::root()->y(), y);

    // The bars touch the surface from outside
    Rect first = screen->childAt(1)->getBounds(nullptr);
    Rect second = screen->childAt(0)->getBounds(nullptr);
    if (x > 0) {
      EXPECT_NEAR(first.x + first.width, x, 1e-6);
      EXPECT_NEAR(second.x, x + 640 * scale, 1e-6);
    } else {
      EXPECT_NEAR(first.y + first.height, y, 1e-6);
      EXPECT_NEAR(second.y, y + 960 * scale, 1e-6);
    }
    // Each row starts the program anew, so the last one is taken down before another stage is
    // made.
    Releaser::instance().stop();
    core::Managers::dispose();
  }
}

TEST_F(Start, WaitsForAScreenThatTurns) {
  struct Phone : support::ScriptedApplication {
    bool turnUpright() override { return turns; }
    bool turns = true;
  };
  auto phone = core::make<Phone>();
  runtime::device<runtime::Application>() = phone;
  stage->resize(960, 640);
  launch();
  steps.run(2000);
  EXPECT_EQ(stage->numChildren(), 1);  // no splash yet
  stage->resize(640, 960);
  EXPECT_TRUE(becomes([&] { return hasBegun(); }));
}

TEST_F(Start, BeginsAtOnceOnAScreenThatDoesNotTurn) {
  // The same lying screen, but without the Phone that turns: the second child is there without a
  // single step of time.
  stage->resize(960, 640);
  launch();
  EXPECT_EQ(stage->numChildren(), 2);
}

TEST_F(Start, HappensBehindTheSplashAlone) {
  int calls = 0;
  core::Mobile::initRoot(core::make<runtime::Container>(), stage);
  auto splash = core::make<GeneralSplash>();
  splash->start([&] {
    ++calls;
    // The splash has to cover the stage completely when the work behind it begins.
    EXPECT_GE(stage->childAt(0)->alpha(), 1);
  });
  steps.run(2000);
  EXPECT_EQ(calls, 1);
  EXPECT_EQ(stage->numChildren(), 0);

  splash->start([&] { ++calls; });
  steps.run(100);
  // Destroyed after 100 ms, before its callback came, so the count stays at 1.
  splash->destroy();
  steps.run(2000);
  EXPECT_EQ(calls, 1);
}

}  // namespace
}  // namespace app
