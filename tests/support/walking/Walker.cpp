/*
 * Plays a walk, a text with one step to a line, against the running program. `play` cuts the
 * lines, and `step` looks up the verb and calls its method, which moves the finger, a key, the
 * clock or the server and mostly lets some time run. Since time makes a Sight stale, the methods
 * take a new one for each look. Waiting goes through `await`, and complaints go through `check`,
 * which passes over those that `allow` has named. Failures travel up as exceptions to `play`,
 * which adds the step, the screen and the log.
 */
#include "support/walking/Walker.h"

#include <fstream>
#include <iostream>
#include <sstream>

#include "app/Json.h"
#include "server/GameServer.h"
#include "support/walking/Books.h"
#include "support/walking/Flaws.h"
#include "support/walking/Front.h"
#include "support/walking/Notes.h"
#include "support/walking/Samples.h"
#include "ui/scroll/AbsRoll.h"
#include "ui/utilities/Direction.h"

namespace walking {

namespace {

constexpr double FrameTime = 1000.0 / 30;
constexpr double Reaction = 200;  // ms after an action: the server has answered, views have redrawn

/// A failure that tells its step and the screen already.
struct Explained : Failure {
  using Failure::Failure;
};

/// Until the server's clock next shows "21:00", or "sat 21:00".
double timeUntil(Words words) {
  constexpr double Day = 86400000;
  constexpr std::array WeekDays{"sun", "mon", "tue", "wed", "thu", "fri", "sat"};
  // The time stands last, so what is left in `words` is the day, if one was given.
  const std::string time = words.takeLast();
  int hours = 0, minutes = 0, seconds = 0;
  if (std::sscanf(time.c_str(), "%d:%d:%d", &hours, &minutes, &seconds) < 2) {
    throw Failure("neither a time of day nor +DURATION: " + time);
  }
  const double now = Managers::maintimes().time();
  double then = Mobile::transTime(now, 0, seconds, minutes, hours);
  // On a Saturday at 22:00, `sat 21:00` first becomes Sunday 21:00 here, and the loop below adds
  // six more days: 167 hours in all.
  if (then < now) then += Day;
  if (words.empty()) return then - now;
  // The place in the list is the number compared with `day`, so Sunday has to stay first.
  const auto day = std::ranges::find(WeekDays, words.rest()) - WeekDays.begin();
  if (day == std::ssize(WeekDays)) throw Failure("no day of the week: " + words.rest());
  while (Mobile::fixTimezone(then).day != day) then += Day;
  return then - now;
}

server::Fault faultOf(Words words) {
  const std::string kind = words.take();
  // Without a number the code is -1, and `late` without a duration means 15 seconds.
  if (kind == "refused") return {.code = words.empty() ? -1 : int(Words::number(words.take()))};
  if (kind == "late") return {.delay = Words::duration(words.empty() ? "15s" : words.take())};
  if (kind == "doubled") return {.copies = 2};
  if (kind == "never") return {.copies = 0};
  throw Failure("a fault is refused, late, doubled or never, not " + kind);
}

bool looksLikeWayOut(std::string path) {
  std::ranges::transform(path, path.begin(), [](unsigned char c) { return std::tolower(c); });
  // Parts of words count, anywhere in the path: `canc` finds `cancel`, but `back` also finds
  // `background`. It is a hint for `leave`, not proof.
  return std::ranges::any_of(std::array{"close", "back", "return", "canc", "skip", "home"},
                             [&](const char* word) { return path.find(word) != path.npos; });
}

}  // namespace

Walker::Walker(const std::string& name, Outside outside)
    : Session(outside), _folder(buildFolder() / "pictures" / name) {}

// Playing

std::string Walker::fileOf(const std::string& walk) {
  // A short name such as `shop` means `tests/walks/shop.walk`, seen from the working directory.
  return walk.ends_with(".walk") ? walk : "tests/walks/" + walk + ".walk";
}

std::string Walker::stepsOf(const std::string& walk) {
  std::ifstream stream(fileOf(walk));
  if (!stream) throw Failure("there is no walk " + fileOf(walk));
  return {std::istreambuf_iterator<char>(stream), {}};
}

void Walker::play(const std::string& steps, const std::string& source) {
  std::istringstream lines(steps);
  int number = 0;
  for (std::string line; std::getline(lines, line);) {
    // Empty lines and remarks count too, so that the number in a failure fits the file.
    ++number;
    // A remark after a step needs a space on both sides of the `#`; without them it belongs to the
    // words.
    const Words words(line.substr(0, line.find(" # ")));
    if (words.empty() || words.rest()[0] == '#') continue;
    try {
      step(words);
    } catch (const Explained&) {
      // It comes from a walk played within this one and already tells the inner step. Explaining
      // it again would bury that under the outer one.
      throw;
    } catch (const std::exception& failure) {
      const std::string where = source.empty() ? "" : source + ":" + std::to_string(number) + ": ";
      throw Explained(where + words.rest() + "\n" + explain(failure.what()));
    }
  }
}

void Walker::step(Words words) {
  static const std::map<std::string, void (Walker::*)(Words)> Steps = {
      {"wait", &Walker::wait},       {"gone", &Walker::gone},   {"disabled", &Walker::disabled},
      {"tap", &Walker::tap},         {"hold", &Walker::hold},   {"drag", &Walker::drag},
      {"scroll", &Walker::scroll},   {"type", &Walker::type},   {"key", &Walker::key},
      {"rest", &Walker::rest},       {"clock", &Walker::clock}, {"patience", &Walker::patience},
      {"picture", &Walker::picture}, {"draw", &Walker::draw},   {"look", &Walker::look},
      {"allow", &Walker::allow},     {"login", &Walker::logIn}, {"open", &Walker::open},
      {"play", &Walker::include},    {"fault", &Walker::fault}, {"mend", &Walker::mend},
      {"push", &Walker::push},       {"server", &Walker::hook}, {"settle", &Walker::settle},
      {"leave", &Walker::leave},     {"agree", &Walker::agree}, {"anew", &Walker::anew},
      {"hide", &Walker::hide},       {"pale", &Walker::pale},   {"lit", &Walker::lit},
  };
  const std::string verb = words.take();
  if (!Steps.contains(verb)) throw Failure("there is no step " + verb);
  // `login` brings the program up from whatever state it is in, `allow` needs no program, and the
  // steps of a played walk launch it themselves when they need it.
  if (verb != "login" && verb != "play" && verb != "allow") launch();
  (this->*Steps.at(verb))(words);
  // Reports are taken after each step, so that a complaint fails the step that caused it. An
  // `allow` therefore has to stand before that step.
  check(takeReports());
  // Pages are noted once a step is over; one that opens and closes within a single step is missed.
  for (const PageBase* page : PageBase::all()) {
    if (page->shown()) _pagesSeen.insert(page->name());
  }
}

void Walker::check(const std::vector<std::string>& complaints) const {
  std::string all;
  for (const std::string& complaint : complaints) {
    auto allows = [&](const std::string& words) { return complaint.find(words) != words.npos; };
    // One allowed text found anywhere in a complaint is enough to drop it. The others are joined,
    // so that one failure tells them all.
    if (std::ranges::none_of(_allowed, allows)) all += (all.empty() ? "" : "\n  ") + complaint;
  }
  if (!all.empty()) throw Failure(all);
}

std::string Walker::explain(const std::string& reason) {
  std::string text = "  " + reason + "\n";
  // Taking the reports also empties them, so they do not turn up again in a later step.
  for (const std::string& report : takeReports()) text += "  " + report + "\n";
  text += "The log's last lines:\n";
  for (const std::string& line : log()) text += "  " + line + "\n";
  // Without a root there is no screen to list or to draw.
  if (!Mobile::root()) return text;
  savePicture("failed");
  return "On the screen:\n" + Sight(stage()).listing() +
         "Picture: " + (_folder / "failed.png").string() + "\nFailed because:\n" + text;
}

void Walker::await(const std::function<bool()>& condition, const std::string& otherwise) {
  // The reports are checked at each look, so an error ends the wait at once instead of after the
  // whole patience.
  if (!runUntil([&] { return check(takeReports()), condition(); }, _patience)) {
    throw Failure(otherwise);
  }
}

void Walker::allow(Words words) {
  // An empty text is found in every complaint and would silence them all. What is allowed stays so
  // for later steps.
  if (words.empty()) throw Failure("the step needs more words");
  _allowed.push_back(words.rest());
}

// Looking

void Walker::wait(Words words) {
  // The Sight is made inside the condition, because the nodes change while time runs.
  await([&] { return !Sight(stage()).find(words.rest()).empty(); }, "it does not show");
}

void Walker::gone(Words words) {
  constexpr bool AlsoCovered = true;
  // Without `AlsoCovered` a thing would count as gone as soon as another screen lay over it.
  await([&] { return Sight(stage()).find(words.rest(), AlsoCovered).empty(); }, "it stays");
}

void Walker::awaitButton(const std::string& what, const std::function<bool(const ButtonBase&)>& is,
                         const std::string& otherwise) {
  await(
      [&] {
        const Sight::Nodes found = Sight(stage()).find(what);
        // Only the likeliest find is looked at. It may be a text or a skin in the button, from
        // which `buttonOf` climbs up.
        const ButtonBase* button = found.empty() ? nullptr : buttonOf(*found.front());
        return button && is(*button);
      },
      "no such button shows " + otherwise);
}

void Walker::disabled(Words words) {
  awaitButton(words.rest(), [](const ButtonBase& button) { return !button.enabled(); }, "disabled");
}

void Walker::pale(Words words) {
  awaitButton(words.rest(), &ButtonBase::pale, "pale");
}

void Walker::lit(Words words) {
  // This asks for the look alone: a disabled button that is not pale passes.
  awaitButton(words.rest(), [](const ButtonBase& button) { return !button.pale(); }, "lit");
}

void Walker::look(Words) {
  std::cout << Sight(stage()).listing() << std::endl;
}

void Walker::picture(Words words) {
  constexpr double ComingToRest = 300;  // ms
  std::string name = words.take();
  if (name.ends_with(".png")) name.resize(name.size() - 4);
  // Motion gets 300 ms to end, unless the step says `now` and wants the picture in the midst of
  // it.
  run(words.rest() == "now" ? 0 : ComingToRest);
  savePicture(name);
  // The check comes after saving, so that the picture is there to show the flaws it complains of.
  check(flawsIn(Sight(stage()), _typed));
}

void Walker::savePicture(const std::string& name) {
  stage().render();
  const std::vector<std::uint8_t> png = stage().frame()->encodePng();
  std::filesystem::create_directories(_folder);
  std::ofstream file(_folder / (name + ".png"), std::ios::binary);
  file.write(reinterpret_cast<const char*>(png.data()), std::streamsize(png.size()));
  // A file that did not open and one that could not be written both show up here.
  if (!file.flush()) throw Failure("the picture " + name + " could not be written");
}

// The finger

/// A place as it is given, or where a finger reaches what a path means, once that stands still.
Point Walker::placeOf(Words words) {
  Point place;
  // Two numbers at the start, as in `120 300`, are taken as they are, without asking whether
  // anything can be touched there.
  if (std::istringstream text(words.rest()); text >> place.x >> place.y) return place;
  auto reach = [&]() -> std::optional<Point> {
    const Sight sight(stage());
    for (const Node* node : sight.find(words.rest())) {
      if (auto reached = sight.reach(*node)) return reached;
    }
    return {};
  };
  constexpr int MostLooks = 10;  // some things never stand still
  std::optional<Point> now, before;
  // `before` and `now` lie one frame apart, and the place counts once both are equal. After ten
  // looks a moving place is accepted too. One that is gone again a frame after each find fails
  // after twenty.
  for (int looks = 0; !now || (now != before && looks < MostLooks); ++looks) {
    await([&] { return (before = reach()).has_value(); }, "no finger reaches it");
    run(FrameTime);
    now = reach();
    if (looks > 2 * MostLooks) throw Failure("it does not stay within reach");
  }
  return *now;
}

void Walker::touch(Point at, double ms) {
  stage().pressPointer(at.x, at.y);
  run(ms);
  stage().releasePointer(at.x, at.y);
  // Without this time the next step would look at a screen that has not yet answered.
  run(Reaction);
}

/// The finger slows down before it is lifted, so that nothing glides on.
void Walker::swipe(Point from, Point by) {
  stage().pressPointer(from.x, from.y);
  // Of a way of 200 pixels the last move covers 0.06 in two frames, so there is hardly any speed
  // left at the end.
  for (double share : {0.1, 0.3, 0.5, 0.7, 0.9, 0.9997, 1.0}) {
    stage().movePointer(from.x + by.x * share, from.y + by.y * share);
    run(2 * FrameTime);
  }
  stage().releasePointer(from.x + by.x, from.y + by.y);
  run(Reaction);
}

void Walker::tap(Words words) {
  touch(placeOf(words), FrameTime);
}

void Walker::hold(Words words) {
  // The duration is taken from the end, since a path may itself consist of several words.
  const double time = Words::duration(words.takeLast());
  touch(placeOf(words), time);
}

void Walker::drag(Words words) {
  // Words are taken from the end, so `down` has to be read before `across`: `drag list 0 -200`
  // moves straight up by 200.
  const double down = Words::number(words.takeLast()), across = Words::number(words.takeLast());
  swipe(placeOf(words), {across, down});
}

void Walker::scroll(Words words) {
  constexpr int MostSwipes = 60;
  const std::string list = words.take();
  if (words.take() != "to") throw Failure("it is written: scroll LIST to WHAT");
  for (int swipes = 0; swipes < MostSwipes; ++swipes) {
    // The place is sought anew for each swipe, which also waits until the list stands still.
    const Point middle = placeOf(Words(list));
    const Sight sight(stage());
    for (const Node* node : sight.find(words.rest())) {
      // A row that peeks in with less than half of its area could still be missed by a finger, so
      // swiping goes on.
      if (sight.areaOf(*node).size() > node->getBounds(nullptr).size() / 2) return;
    }
    const Node* scroller = sight.find(list).front();
    const Rect area = sight.areaOf(*scroller);
    const auto* roll = dynamic_cast<const AbsRoll*>(scroller);
    const bool across = roll && roll->orientation() == Direction::HORIZONTAL;
    // From the middle, 45 percent of the visible length stays just inside the list: 180 of 400
    // pixels. The swipes go one way only, so what lies before the present position is not found.
    swipe(middle, across ? Point{-area.width * 0.45, 0} : Point{0, -area.height * 0.45});
  }
  throw Failure("it does not come into view");
}

void Walker::type(Words words) {
  auto* field = dynamic_cast<TextField*>(stage().focus());
  if (!field) throw Failure("no field has the focus: tap one first");
  // With everything selected, the new text replaces the old, and without words a single Backspace
  // empties the field.
  field->setSelection(0, field->length());
  words.empty() ? void(stage().pressKey(KeyEvent::Backspace)) : stage().enterText(words.rest());
  // Kept for `picture`, which hands the typed texts to the search for flaws.
  if (!words.empty()) _typed.push_back(words.rest());
  run(Reaction);
}

void Walker::key(Words words) {
  static const std::map<std::string, int> Keys = {
      {"back", KeyEvent::Back}, {"enter", KeyEvent::Enter}, {"backspace", KeyEvent::Backspace}};
  const std::string name = words.take();
  stage().pressKey(Keys.contains(name) ? Keys.at(name) : int(Words::number(name)));
  run(Reaction);
}

// Short cuts

void Walker::logIn(Words words) {
  const std::string account = words.take();
  login(account, !words.empty() && words.take() == "guided");
  run(Reaction);
}

void Walker::open(Words words) {
  if (!isLoggedIn()) throw Failure("nobody is logged in: begin with `login veteran`");
  Samples::open(words.take());
  run(Reaction);
}

void Walker::clock(Words words) {
  // `+2h` moves on by a span, and anything else is a time of day to move on to.
  const bool isSpan = words.rest().starts_with('+');
  jump(isSpan ? Words::duration(words.rest().substr(1)) : timeUntil(words));
  run(Reaction);
}

void Walker::hide(Words words) {
  stage().setActive(false);
  rest(words);
  stage().setActive(true);
}

// The server

void Walker::fault(Words words) {
  const std::string which = words.take();
  server::Fault fault = faultOf(words);
  if (which != "all") return void(server().faults[Words::command(which)] = fault);
  // For `all`, the same fault is entered under each command of the table and marked with
  // `holdsUp`; a fault for a single command goes without that mark.
  fault.holdsUp = true;
  static const CmdProxy table;
  for (int cmd : table.commands()) server().faults[cmd] = fault;
}

void Walker::mend(Words words) {
  // Without words all faults go, otherwise just that of the one command.
  words.empty() ? server().faults.clear()
                : void(server().faults.erase(Words::command(words.take())));
}

void Walker::push(Words words) {
  const int cmd = Words::command(words.take());
  // The brackets make one list of the fields, so `1, "a"` is read as `[1, "a"]`.
  const Ref<List> fields = app::readJson("[" + words.rest() + "]").list();
  if (!fields) throw Failure("the fields are written as in JSON, with commas between them");
  server().push(cmd, fields);
  run(Reaction);
}

void Walker::hook(Words words) {
  if (!server().run(words.rest()))
    throw Failure("the server has no such hook, or refuses it: " + words.take());
  run(Reaction);
}

// Never stuck

void Walker::settle(Words) {
  constexpr double LongestWait = 300000;  // ms: a whole fight
  // Something that can be tapped ends the wait, and so does a complaint, by its exception. The
  // first look comes before any time has run.
  auto canGoOn = [&] { return check(takeReports()), !Sight(stage()).tappable().empty(); };
  for (double waited = 0; !canGoOn(); waited += 1000) {
    if (waited > LongestWait) throw Failure("the wait never ends: nothing can be tapped");
    run(1000);
  }
}

/// Taps all that there is, the likely ways out first, until the screen in front is gone.
void Walker::leave(Words) {
  constexpr int MostTaps = 150;
  // Held as a Ref, since it is asked for its stage even after a tap has closed it.
  const Ref<Gui> screen = frontScreen();
  if (!isLoggedIn() || &classOf(*screen) == home()) return;
  // Rows of a list share one path, and nodes may be replaced between taps; path and height
  // together tell them apart without keeping pointers.
  std::map<std::pair<std::string, double>, int> tried;  // by path and height on the screen
  auto timesTried = [&](const Node& node) -> int& {
    return tried[{pathOf(node), std::round(node.toStage({}).y)}];
  };
  for (int taps = 0; screen->stage(); ++taps) {
    if (taps == MostTaps) throw Failure("there is no way out of " + pathOf(*screen));
    settle(Words(""));
    // The screen may have closed by itself while `settle` let time run.
    if (!screen->stage()) return;
    const Sight sight(stage());
    const Node* next = std::ranges::min(sight.tappable(), {}, [&](const Node* node) {
      // The lowest value is tapped next. A way out starts at -3 and gets three taps before it
      // draws level with the untried others at 0. Each tap on another adds 3, so ways out keep
      // being tried more often.
      return looksLikeWayOut(pathOf(*node)) ? timesTried(*node) - 3 : timesTried(*node) * 3;
    });
    ++timesTried(*next);
    // `tappable` lists only what `reach` finds a place for, and no time has passed since, so there
    // is a value to take.
    touch(*sight.reach(*next), FrameTime);
    // After ten taps each pause grows from 200 ms to 2 seconds, in case the way out only needs
    // more time.
    run(taps < 10 ? Reaction : 10 * Reaction);
  }
}

void Walker::agree(Words) {
  constexpr double AnswersUnderWay = 4000;  // ms
  auto agrees = [&] { return !isLoggedIn() || differencesFrom(player()).empty(); };
  // Client and server may differ while answers are under way, so differences count only if they
  // last for 4 seconds. With nobody logged in there is nothing to compare.
  if (!runUntil(agrees, AnswersUnderWay)) check(differencesFrom(player()));
}

void Walker::anew(Words) {
  // Going through `check` lets `allow` excuse known differences here as well.
  check(differencesToNewLogin(*this));
}

}  // namespace walking
