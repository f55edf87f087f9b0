/*
 * Takes the program from the bare stage to the running game. `setup` gets the screen upright,
 * shows the splash and, under its cover, does the work needed once: measuring the device, placing
 * the surface, readying the managers. `start` and `stop` then bracket one run of the game, and
 * `restart` joins them without repeating the rest. The account and payment calls are passed on to
 * `Releaser`.
 */
#include "app/GameUtil.h"

#include "app/EmbedRes.h"
#include "app/GameConfig.h"
#include "app/Releaser.h"
#include "core/ActiveStateMgr.h"
#include "core/Mobile.h"
#include "core/SystemMgr.h"
#include "core/time/EnterFrameMgr.h"
#include "core/views/DisplayRemover.h"
#include "core/views/LayerMgr.h"
#include "core/views/WindowMgr.h"
#include "data/BitmapDataPreserver.h"
#include "data/LoaderMgr.h"
#include "data/LoadingMgr.h"
#include "data/ResourceMgr.h"
#include "data/decoders/GroupDecoder.h"
#include "game/widgets/LoadingStyles.h"
#include "net/NetworkMgr.h"
#include "runtime/devices/Application.h"
#include "runtime/devices/Device.h"
#include "runtime/devices/Loop.h"
#include "runtime/symbols/SymbolLibrary.h"
#include "ui/alert/AlertMgr.h"
#include "ui/alert/AlertUI.h"
#include "ui/buttons/Button.h"
#include "ui/text/FontEmbed.h"

namespace app {

using core::Managers;
using core::Mobile;
using core::Ref;
using runtime::Event;
using runtime::Loop;
using runtime::Picture;
using runtime::Stage;
using runtime::SymbolLibrary;

namespace {

bool isUpright(const Stage& stage) {
  return stage.stageHeight() >= stage.stageWidth();
}

// Set from `restart` until the following `start`, so that no second start is scheduled meanwhile.
bool restarting = false;

struct CustomConsole : core::ICustomConsole {
  void print(const std::vector<core::Value>&) override {}
};

}  // namespace

std::shared_ptr<core::ICustomConsole> GameUtil::console = std::make_shared<CustomConsole>();

void GameUtil::setup(const Ref<runtime::Container>& document) {
  Stage& stage = *document->stage();
  Loop::instance().setFrameRate(GameConfig::FRAMERATE);
  core::Console::console(core::DataAssign(), console);
  // 8 × 60 × 60 × 1000 ms, negative for a zone east of Greenwich.
  constexpr double EightHoursEast = -28800000;
  Mobile::initRoot(document, &stage);
  Mobile::initTimezone(EightHoursEast);
  isUpright(stage) ? splash() : waitForUpright(stage);
}

void GameUtil::waitForUpright(Stage& stage) {
  // Listening begins before the turn is asked for, so that a resize during the call is not missed.
  // If `turnUpright` returns false, the splash comes at once, although the screen is not upright.
  stage.on(Event::Resize, &GameUtil::onResize);
  if (runtime::device<runtime::Application>()->turnUpright()) return;
  stage.off(Event::Resize, &GameUtil::onResize);
  splash();
}

void GameUtil::onResize() {
  if (!isUpright(*Mobile::stage())) return;
  // Taken off first, because a later resize must not run the splash, and with it `init`, again.
  Mobile::stage()->off(Event::Resize, &GameUtil::onResize);
  splash();
}

void GameUtil::splash() {
  Releaser::instance().splash(&GameUtil::splashComplete);
}

void GameUtil::splashComplete() {
  init();
  start();
}

void GameUtil::init() {
  constexpr bool IsIOS = false, IsAndroid = true;
  Stage& stage = *Mobile::stage();
  Mobile::initConfig(IsIOS, IsAndroid);
  // `adaptSetting` reads the device's size, so it has to be noted before that call.
  Mobile::initDevice(stage.stageWidth(), stage.stageHeight());
  runtime::device<runtime::Application>()->setKeepAwake(true);
  adaptSetting();
  necessaryInit();
}

namespace {

/// A bar goes behind the root and stays through restarts. A negative scale mirrors it.
void addBar(const Ref<runtime::BitmapData>& art, double scaleX, double scaleY, double x, double y) {
  constexpr bool Smooth = true;
  auto bar = core::make<Picture>(art, Smooth);
  bar->setScaleX(scaleX);
  bar->setScaleY(scaleY);
  bar->setPosition(x, y);
  Mobile::stage()->addChildAt(bar, 0);
}

double half(double size) {
  // The fraction is dropped first, then the half is rounded down: 85.3 becomes 85, then 42.
  return static_cast<int>(size) >> 1;
}

}  // namespace

void GameUtil::adaptSetting() {
  constexpr double Width = GameConfig::BASE_WIDHT, Height = GameConfig::BASE_HEIGHT;
  const double width = Mobile::deviceWidth(), height = Mobile::deviceHeight();
  const bool isHigh = height / width >= Height / Width;
  const double scale = isHigh ? width / Width : height / Height;

  auto art =
      SymbolLibrary::program().create<runtime::BitmapData>(isHigh ? "AdaptHBar" : "AdaptVBar");
  const double artWidth = art->width() * scale, artHeight = art->height() * scale;
  if (isHigh) {
    const double x = half(width - artWidth), top = half(height - Height * scale);
    addBar(art, scale, scale, x, top - artHeight);
    // A mirrored bar extends back from its position, so this one is placed its own height further
    // down.
    addBar(art, scale, -scale, x, top + Height * scale + artHeight);
  } else {
    const double y = half(height - artHeight), left = half(width - Width * scale);
    // Mirrored, this bar extends to the left from the surface's edge and needs no shift by its
    // width.
    addBar(art, -scale, scale, left, y);
    addBar(art, scale, scale, left + Width * scale, y);
  }
  Managers::systems().init(scale, Width, Height);
}

void GameUtil::necessaryInit() {
  Managers::enterframes().init();
  Managers::netwroks().init(net::NetwrokInfoFactory::getNetwrokInfo());
  Managers::bmdPreservers().start();
  Managers::resources().init(SymbolLibrary::program());
  Managers::loaders().init(core::classOf<game::FileLoadStyle>(), core::make<data::GroupDecoder>());
  ui::FontEmbed::init(EmbedRes::FONT);
  ui::Button::initSound(EmbedRes::BTN_SOUND());
}

void GameUtil::start() {
  using enum core::LayerType;
  restarting = false;
  Managers::systems().revertViewPort();
  Managers::layers().initLayers({SCENE, MENU, WINDOW, GUIDE, LOADING, POP});
  Managers::windows().setWinLayer(WINDOW);
  Managers::alerts().setAltert(core::classOf<ui::AlertUI>(), POP);
  Managers::loadings().setLoadingLayer(LOADING);
  core::ActiveStateMgr::instance().init();
  Releaser::instance().start();
}

void GameUtil::stop() {
  // The releaser stops while the managers are still there; the display is emptied after both.
  Releaser::instance().stop();
  Managers::dispose();
  core::DisplayRemover::thoroughClearContainer(Mobile::root());
  constexpr double Now = 1;
  Managers::systems().attemptGC(Now);
}

void GameUtil::restart() {
  // Calls during the pause find the flag set and do nothing; otherwise each would bring one more
  // start.
  if (std::exchange(restarting, true)) return;
  stop();
  constexpr double Pause = 80;  // ms
  Loop::instance().after(Pause, &GameUtil::start);
}

void GameUtil::openUserLogin() {
  Releaser::instance().openLoginUI();
}

void GameUtil::userEnterGame() {
  Releaser::instance().userEnterGame();
}

void GameUtil::manageAccount() {
  Releaser::instance().manageAccount();
}

void GameUtil::pay(double money, const Ref<core::Dictionary>& goodsInfo) {
  Releaser::instance().pay(money, goodsInfo);
}

void GameUtil::payResultsNotify(int code, const core::Value& billId) {
  Releaser::instance().payResultsNotify(code, billId);
}

}  // namespace app
