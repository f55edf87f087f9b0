/*
 * Runs the whole game in a test, on a stage of 640 by 960, with its devices replaced. The
 * constructor puts the devices in, login() drives the client from the channel to its first scene,
 * and run() then moves time on. With an outside server it also sleeps, so that real answers can
 * arrive. The destructor takes the game down and then gives the former devices and links back.
 */
#include "support/walking/Session.h"

#include <random>
#include <unistd.h>

#include "app/GameUtil.h"
#include "app/LoginMgr.h"
#include "app/LoginScene.h"
#include "app/Register.h"
#include "app/Releaser.h"
#include "app/Settings.h"
#include "app/channel/StandInSdk.h"
#include "core/Console.h"
#include "data/LoadingMgr.h"
#include "game/guide/GuideMgr.h"
#include "game/state/Links.h"
#include "game/state/Pages.h"
#include "game/state/player/UserModel.h"
#include "game/state/player/UserUtil.h"
#include "net/Links.h"
#include "support/ScriptedApplication.h"
#include "support/StandIn.h"
#include "support/Steps.h"
#include "support/Tables.h"
#include "support/TestKeys.h"

namespace walking {

namespace fs = std::filesystem;

namespace {

// 1000 / 90 is 11.1 ms, so three turns make 33.3 ms, a frame at 30 a second.
constexpr double TurnTime = 1000.0 / 90;  // ms: three turns of the loop a frame

/// Gives something back its present value in the end.
template <class T>
class Restored {
 public:
  explicit Restored(T& place) : _place(place), _before(place) {}
  Restored(T& place, T meanwhile) : Restored(place) { place = std::move(meanwhile); }
  ~Restored() { _place = _before; }

 private:
  T& _place;
  const T _before;
};

template <class T>
struct Installed : Restored<Ref<T>> {
  explicit Installed(Ref<T> meanwhile) : Restored<Ref<T>>(device<T>(), std::move(meanwhile)) {}
};

// The engine gives 32 bits, so dividing by 2 to the 32nd keeps the result from 0 to just below 1.
struct SeededRandom : Random {
  double next() override { return engine() / 0x1p32; }
  std::mt19937 engine;
};

struct EmptyFolder {
  EmptyFolder() { ::mkdtemp(path.data()); }
  ~EmptyFolder() {
    std::error_code ignored;
    fs::remove_all(path, ignored);
  }
  std::string path = fs::temp_directory_path() / "walk-XXXXXX";
};

}  // namespace

fs::path buildFolder() {
  return fs::path(support::packedGame()).parent_path();
}

// Members go in reverse order, so each is put back while what it was built on still stands: files
// is given back before storage deletes its folder. The links and settings, saved first, are
// restored last.
struct Session::Devices {
  Restored<core::Links> coreLinks{core::links()};
  Restored<net::Links> netLinks{net::links()};
  Restored<game::Links> gameLinks{game::links()};
  Restored<app::Settings> settings{app::settings()};
  support::Tables emptiedInTheEnd;
  support::Steps steps;
  EmptyFolder storage;
  Installed<Files> files{make<Files>(support::packedGame(), storage.path)};
  Installed<Random> random{make<SeededRandom>()};
  Installed<SoundOutput> silence{make<SoundOutput>()};
  Installed<Application> application{make<support::ScriptedApplication>()};
  Installed<app::GameSdk> sdk{make<app::StandInSdk>()};
  std::optional<support::StandIn> standIn;
  Restored<std::shared_ptr<ICustomConsole>> console{app::GameUtil::console};
  MissingReport missingBefore;
};

Session::Session(Outside outside)
    : _devices(std::make_unique<Devices>()), _stage(make<Stage>(640, 960)) {
  setErrorReport([this](const std::string& message) { _reports.push_back(message); });
  _devices->missingBefore = setMissingReport(std::bind_front(&Session::noteMissing, this));
  app::GameUtil::console = std::make_shared<LineConsole>(std::bind_front(&Session::noteLine, this));
  device<app::Releaser>() = app::Releaser::standard();
  app::registerApp();
  if (outside == Outside::InMemory) _devices->standIn.emplace();
}

// The game goes while the devices it uses are still in place, so they are reset after the
// clean-up. Both reports point into this session and must be replaced before it is gone.
Session::~Session() {
  constexpr double RestartPause = 100;  // ms; one may be under way
  if (_launched) run(RestartPause), app::Releaser::instance().stop();
  Managers::dispose();
  DisplayRemover::thoroughClearContainer(_stage);
  Mobile::initRoot(nullptr, nullptr);
  Mobile::initConfig(false, false);
  Mobile::initTimezone(0);
  Button::initSound(nullptr);
  setMissingReport(_devices->missingBefore);
  setErrorReport({});
  _devices.reset();
  device<app::Releaser>() = app::Releaser::standard();
}

void Session::noteLine(const std::string& line) {
  constexpr std::size_t Kept = 12;
  _log.push_back(line);
  if (_log.size() > Kept) _log.pop_front();
}

void Session::noteMissing(const std::string& kind, const std::string& name) {
  const std::string line = "missing " + kind + ": " + name;
  // Each missing thing is told once, however often it is asked for.
  if (std::ranges::find(_reports, line) == _reports.end()) {
    _reports.push_back(line);
  }
}

// Into the game

void Session::loadTables() {
  Console::console(TestKeys::data(), app::GameUtil::console);
  Managers::enterframes().init();
  LocalDataMgr::Tables tables = server::readTables(support::packedGame());
  LocalDataMgr::swap(tables);
}

void Session::launch() {
  if (!std::exchange(_launched, true)) make<app::Trevane_ANDROID_ZK>(*_stage);
}

void Session::login(const std::string& account, bool guided) {
  app::settings().account = account;
  // The first login starts the application; later ones restart the one that runs.
  _launched ? app::GameUtil::restart() : launch();
  awaitLogin([] { return UserModel::getIns()->loginVerifyData() != nullptr; }, "the channel");
  if (!guided) game::GuideMgr::instance().skipGuide();
  app::GameUtil::userEnterGame();
  awaitLogin([] { return UserModel::getIns()->playerId != 0 || pages::roleCreation.shown(); },
             "the server");
  const bool isNew = UserModel::getIns()->playerId == 0;
  // Without a player id by now, the client stands at the creation of a role. The counter gives
  // each newcomer of this session another name: 新侠1, 新侠2.
  if (isNew) {
    UserModel::getIns()->sex = 1;
    UserUtil::createAcc("新侠" + std::to_string(++_newcomers));
  }
  awaitLogin(
      [this] {
        // Cleared before each look, not once, so that it can't stay set while the first scene
        // comes up.
        UserModel::getIns()->isCreateJustNow = false;
        return isLoggedIn() && !Managers::loadings().currentLoading();
      },
      "the first scene");
  if (isNew && !guided) {
    app::LoginMgr::handlerAtkPointHandler();  // where the prologue would have led
    awaitLogin([] { return pages::chapter.shown() && !Managers::loadings().currentLoading(); },
               "the first chapter");
  }
  _home = &classOf(*SceneMgr::instance().currentScene());
}

void Session::awaitLogin(const std::function<bool()>& condition, const std::string& what) {
  constexpr double Patience = 8000;  // ms
  // The condition is looked at before the time, so it may still come true at the last turn. 8000
  // ms are about 720 turns.
  for (double left = Patience; !condition(); left -= TurnTime) {
    if (left < 0) throw Failure("the login did not get past " + what);
    run(TurnTime);
  }
}

bool Session::isLoggedIn() const {
  const Ref<Scene>& scene = SceneMgr::instance().currentScene();
  return UserModel::getIns()->playerId != 0 && scene && !scene.as<app::LoginScene>() &&
         !pages::roleCreation.shown();
}

// Time

void Session::run(double ms) {
  if (_devices->standIn) return _devices->steps.run(ms, TurnTime);
  // One turn at a time, each with a sleep of about 11 ms, since an outside server needs real time
  // to answer. 25 ms become three turns, 33.3 ms.
  for (; ms > 0; ms -= TurnTime) {
    _devices->steps.run(TurnTime, TurnTime);
    ::usleep(useconds_t(TurnTime * 1000));
  }
}

bool Session::runUntil(const std::function<bool()>& condition, double ms) {
  constexpr double BetweenLooks = 100;
  for (; !condition(); ms -= BetweenLooks) {
    // Looks come every 100 ms, so a limit of 250 ends after 300, and a limit of 0 still gives one
    // look. A report ends the wait early.
    if (ms <= 0 || !_reports.empty()) return false;
    run(BetweenLooks);
  }
  return true;
}

void Session::jump(double ms) {
  // Moves the clock alone: no turn of the loop runs here.
  _devices->steps.clock->time += ms;
}

void Session::renewChance() {
  // A new engine starts from the default seed, so the same numbers follow every time.
  device<Random>() = make<SeededRandom>();
}

// The server

support::StandIn& Session::standIn() const {
  if (!_devices->standIn) throw Failure("the server runs elsewhere");
  return *_devices->standIn;
}

server::GameServer& Session::server() const {
  return *standIn().game;
}

server::Player& Session::player() const {
  // Found by the id that the client holds, so a login must have come first.
  return server().players.ofSession(std::uint32_t(UserModel::getIns()->playerId));
}

}  // namespace walking
