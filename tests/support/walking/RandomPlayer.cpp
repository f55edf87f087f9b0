/*
 * Plays random steps that a seed fixes, and throws when the client misbehaves. After begin(), each
 * turn sets the faults and acts, and every 30 turns a round ends that mends the server and checks
 * the client against it. Every line goes through step(), which records it, plays it and looks
 * whether a fight it began is covered. _faulted and _lostAnswers carry the server's state between
 * steps, and the end of a round clears them.
 */
#include "support/walking/RandomPlayer.h"

#include "core/Links.h"
#include "game/state/Pages.h"
#include "game/state/rules/Calls.h"
#include "support/walking/Front.h"

namespace walking {

namespace {

std::string wordsFor(Point place) {
  return Value(place.x).text() + " " + Value(place.y).text();
}

bool isFightRunning() {
  const Ref<Scene> scene = SceneMgr::instance().currentScene();
  return scene && core::links().isFightScene(*scene) && core::links().fighting();
}

bool saysGo(const Sight& sight, const Node& target) {
  const ButtonBase* button = buttonOf(target);
  return button && std::ranges::any_of(sight.nodes(), [&](const Node* node) {
           return node->isWithin(button) && fieldOf(*node) && fieldOf(*node)->text() == "前往";
         });
}

/// All that stands in the scene, also what windows cover.
std::string sceneOn(Stage& stage) {
  // A line for each node, with its path and text, so that two results differ once a text changes
  // or a node comes or goes.
  const Ref<Scene> scene = SceneMgr::instance().currentScene();
  const Sight sight(stage);
  std::string parts;
  for (const Node* node : sight.nodes()) {
    if (!node->isWithin(scene.get())) continue;
    parts += pathOf(*node) + (fieldOf(*node) ? " " + fieldOf(*node)->text() : "") + "\n";
  }
  return parts;
}

}  // namespace

// _losesAnswers reads _plan, not the parameter, which has been moved from by then, so _plan must
// stay declared before it. With a faulty plan seed 7 loses answers and seed 8 doesn't.
RandomPlayer::RandomPlayer(Walker& walker, Plan plan, unsigned seed, std::ostream& record)
    : _walker(walker),
      _plan(std::move(plan)),
      _chance(seed),
      _record(record),
      _losesAnswers(_plan.faulty && seed % 2 == 1) {}

void RandomPlayer::play() {
  constexpr int Round = 30, BetweenDrawings = 10;  // steps
  constexpr int MostReturns = 8;
  // Whole rounds, so that a return to the start follows a round's end. 120 steps give 4 / 8 = 0,
  // raised to 1: back every 30 steps. 720 steps give 3: back every 90, seven times, as none
  // follows the last step.
  const int stay = Round * std::max(1, _plan.steps / Round / MostReturns);
  begin();
  for (int done = 1; done <= _plan.steps; ++done) {
    if (_plan.faulty) changeFaults();
    if (_plan.late && !std::exchange(_faulted, true)) step("fault all late 12s");
    act();
    if (done % BetweenDrawings == 0) step("draw");
    if (done % Round == 0 || done == _plan.steps) endRound();
    const bool strayed = done % stay == 0 || (done % Round == 0 && !_walker.isLoggedIn());
    if (strayed && done < _plan.steps && _plan.after.empty()) begin();
  }
  if (_plan.days && _walker.isLoggedIn()) step("anew");
}

void RandomPlayer::begin() {
  if (!_plan.after.empty()) return step("play " + _plan.after);
  if (_plan.from == "icon") return step("settle");
  const bool elsewhere =
      _walker.isLoggedIn() && (&classOf(*SceneMgr::instance().currentScene()) != _walker.home() ||
                               !Managers::windows().openWinows().empty());
  // Without a page to begin on, a player who is logged in goes on from where he is. With one he
  // logs in anew, unless he stands in his home scene with no window open.
  if (!_walker.home() || !_walker.isLoggedIn() || (elsewhere && !_plan.from.empty())) {
    step("login " + _plan.account);
  }
  if (!_plan.from.empty()) step("open " + _plan.from);
}

/// If he is asked to, and nothing that came later lies over the button.
bool RandomPlayer::sendAgain() {
  const Sight sight(_walker.stage());
  for (const Node* button : sight.find("重发")) {
    const std::optional<Point> place = sight.reach(*button);
    if (!place) continue;
    step("tap " + wordsFor(*place) + " # 重发");
    return true;
  }
  return false;
}

void RandomPlayer::endRound() {
  if (std::exchange(_faulted, false)) step("mend");
  const bool isBehind = _plan.late || _lostAnswers;
  if (isBehind) {
    // The longest delay that a fault here sets is 15 s, so 16 s outlast it.
    step("rest 16s");  // until all answers have come that will
    while (sendAgain()) step("rest 16s");
  }
  step("settle");
  step("leave");
  if (isBehind) leaveFight();
  step("agree");
  _lostAnswers = false;
}

/// Until then the client doesn't ask for what a lost answer brought.
void RandomPlayer::leaveFight() {
  constexpr int MostScreens = 20;
  for (int left = 0; _walker.isLoggedIn() && !mayBeCalledAway(); ++left) {
    if (left == MostScreens) throw Failure("the fight, or what it tells, never ends");
    step("rest 1s");
    step("leave");
  }
}

void RandomPlayer::changeFaults() {
  // A fault ends with a chance of 1 in 2 at each step and begins with 1 in 6, so about one step in
  // four runs under one.
  if (_faulted && below(2) == 0) {
    _faulted = false;
    step("mend");
  } else if (!_faulted && below(6) == 0) {
    _faulted = true;
    step("fault all " + anyFault());
  }
}

/// Once answers are lost nothing is refused, or the client would be refused what it asks for anew.
std::string RandomPlayer::anyFault() {
  // An answer 15 s late counts as lost too. The mark stays until endRound(), even when the fault
  // is mended before.
  if (_losesAnswers && below(3) == 0) {
    _lostAnswers = true;
    return oneOf({"late 15s", "never"});
  }
  return _lostAnswers ? oneOf({"late 700", "late 3s", "doubled"})
                      : oneOf({"late 700", "late 3s", "doubled", "refused"});
}

void RandomPlayer::act() {
  if (_plan.late && Sight(_walker.stage()).tappable().empty()) step("settle");
  if (_plan.late && sendAgain()) return;
  const int roll = below(100);
  // With a field in focus, rolls below 60 type and 60 to 71 still tap. Without one, 72 of 100 tap
  // a target, 10 tap anywhere, 8 drag, 5 rest, 3 move the clock on and 2 press back.
  if (_walker.stage().focus() && roll < 60) {
    return step("type " + oneOf({"", "0", "7", "-1", "99999999999", "剑心", "逍遥客", "a b",
                                 "<b>&#1</font>", "很长很长很长很长很长很长很长很长很长很长的话"}));
  }
  if (roll < 72) return tapSomething();
  if (roll < 82) return step("tap " + anyPlace());
  if (roll < 90) {
    const std::string from = anyPlace();
    return step("drag " + from + " " + oneOf({"0 -300", "0 300", "-300 0", "300 0", "40 -900"}));
  }
  if (roll < 95) return step("rest " + oneOf({"500", "2s", "6s"}));
  if (roll < 98) return step("clock +" + oneOf({"1m", "20m", "5h", "1d"}));
  pressBack();
}

void RandomPlayer::tapSomething() {
  if (Sight(_walker.stage()).tappable().empty()) step("settle");
  const Sight sight(_walker.stage());
  const Sight::Nodes targets = sight.tappable();
  const Node& target = *targets[below(int(targets.size()))];
  Point place = *sight.reach(target);
  if (!buttonOf(target)) {  // a list or a map, which looks by itself at what was hit
    const Rect area = sight.areaOf(target).wholePixels();
    place = {area.x + below(int(area.width)), area.y + below(int(area.height))};
  }
  const std::string tap = "tap " + wordsFor(place) + " # " + pathOf(target);
  // Under a fault the answer may fail, so nothing is expected of the button. A late plan has
  // _faulted set at each of its taps, and so skips this check.
  if (_faulted || !saysGo(sight, target)) return step(tap);
  const std::string scene = sceneOn(_walker.stage());
  const WindowMgr::Windows windows = windowsInView();
  step(tap);
  checkLeadsOn(scene, windows);
}

/// It never agrees to end the program.
void RandomPlayer::pressBack() {
  step("key back");
  const std::string stay = "退出游戏？/cancelBtn";
  if (!Sight(_walker.stage()).find(stay).empty()) step("tap " + stay);
}

std::string RandomPlayer::anyPlace() {
  return wordsFor(
      {double(below(_walker.stage().stageWidth())), double(below(_walker.stage().stageHeight()))});
}

std::string RandomPlayer::oneOf(std::initializer_list<const char*> words) {
  return words.begin()[below(int(words.size()))];
}

void RandomPlayer::step(const std::string& line) {
  // Both are taken before the line is played: the check is for a fight that this very step began,
  // and for windows that were in view already.
  const bool fought = isFightRunning();
  const WindowMgr::Windows before = windowsInView();
  _record << line << std::endl;
  _walker.play(line);
  if (!fought && isFightRunning()) checkFightShows(before);
}

/// Nobody would see it, nor reach the button that skips it.
void RandomPlayer::checkFightShows(const WindowMgr::Windows& before) const {
  // Windows that the fight has hidden are left out here, and one that the step itself opened is
  // allowed.
  for (const Ref<Window>& window : windowsInView()) {
    const bool speaks = window == pages::dialogue.view();  // for the fight
    if (!speaks && std::ranges::count(before, window))
      throw Failure("a fight runs under " + pathOf(*window));
  }
}

/// It may also say why it does not.
void RandomPlayer::checkLeadsOn(const std::string& sceneBefore, const WindowMgr::Windows& before) {
  constexpr double Patience = 16000;  // ms: a late answer may be under way
  const bool changes = _walker.runUntil(
      [&] {
        // A window that merely closes doesn't count; a new one, a tip or a change in the scene
        // does.
        const bool opened = std::ranges::any_of(windowsInView(), [&](const auto& window) {
          return !std::ranges::count(before, window);
        });
        return opened || !Sight(_walker.stage()).find("TipsView").empty() ||
               sceneOn(_walker.stage()) != sceneBefore;
      },
      Patience);
  if (!changes) throw Failure("前往 changes nothing");
}

}  // namespace walking
