/*
 * Plays walks, single steps or random seeds against the client and tells which pass. readOptions
 * gathers the words, and main runs walks, steps, seeds and the look for unopened pages in this
 * order. All play goes through playApart, which forks and runs the given function with a Walker in
 * the child. The parent learns only the exit status; anything else returns through files in the
 * run's picture folder: pages seen, commands, the recorded walk and its log.
 */
#include <cstring>
#include <fstream>
#include <iostream>
#include <sys/resource.h>
#include <sys/wait.h>
#include <unistd.h>

#include "app/Settings.h"
#include "game/state/Pages.h"
#include "support/walking/LostAnswers.h"
#include "support/walking/RandomPlayer.h"

namespace {

using namespace walking;
namespace fs = std::filesystem;

constexpr const char* Usage =
    R"(walk NAME... [--look]   plays tests/walks/NAME.walk; --look lists the last screen
walk --days NAME...     the same, and then compares the client with a new login, at once and the next day
walk --lost CMD NAME... the same up to the first answer to this command that the player waits for: it is
                        lost, he sends again, and the client is compared; with --lost each, every
                        command that the walk sends gets its turn
walk --do STEPS         plays these steps, with ; between them, and lists the last screen
walk --random SEEDS [--from PAGE | --after WALK] [--as ACCOUNT] [--steps N]
                        [--faulty | --late] [--days]
                        the random player; SEEDS is a count (20) or a range (7-7);
                        with --from each, the pages take turns, four seeds each;
                        with --days it ends with a new login to compare with
walk --pages            tells the pages that no walk opened when it was last played
With --settings FILE, walks use the real network and the server that the file names.
It is run in the project's folder; tests/walks/README.md tells the steps.
)";

struct Options {
  std::vector<std::string> walks;
  std::string steps, seeds, lost;
  RandomPlayer::Plan plan;
  Session::Outside outside = Session::Outside::InMemory;
  bool look = false, pages = false, days = false;
};

// A file that cannot be opened reads as empty, which tellUnopenedPages needs for walks not played
// yet.
std::string contentOf(const fs::path& file) {
  std::ifstream stream(file);
  return {std::istreambuf_iterator<char>(stream), {}};
}

Options readOptions(std::span<char*> words) {
  Options options;
  for (std::size_t i = 0; i < words.size(); ++i) {
    const std::string word = words[i];
    // Moves i on as well, so the loop does not take the value for the name of a walk.
    auto value = [&]() -> std::string {
      if (++i == words.size()) throw Failure(word + " needs a value");
      return words[i];
    };
    if (word == "--look")
      options.look = true;
    else if (word == "--days")
      options.days = options.plan.days = true;
    else if (word == "--lost")
      options.lost = value();
    else if (word == "--pages")
      options.pages = true;
    else if (word == "--do")
      options.steps = value();
    else if (word == "--random")
      options.seeds = value();
    else if (word == "--from")
      options.plan.from = value();
    else if (word == "--after")
      options.plan.after = value();
    else if (word == "--as")
      options.plan.account = value();
    else if (word == "--steps")
      options.plan.steps = int(Words::number(value()));
    else if (word == "--faulty")
      options.plan.faulty = true;
    else if (word == "--late")
      options.plan.late = true;
    else if (word == "--settings") {
      // Read here, before any fork, so that every child inherits the settings.
      if (!app::settings().read(contentOf(value()))) throw Failure("these are no settings");
      options.outside = Session::Outside::AsInSettings;
    } else if (word.starts_with('-'))
      throw Failure("there is no option " + word);
    else
      options.walks.push_back(word);
  }
  if (words.empty()) throw Failure("nothing to play");
  return options;
}

fs::path picturesOf(const std::string& name) {
  return buildFolder() / "pictures" / name;
}

/// Plays in a process of its own, so that every run is the same and a crash ends only that one.
bool playApart(const std::string& name, const Options& options,
               const std::function<void(Walker&)>& play) {
  fs::remove_all(picturesOf(name));
  fs::create_directories(picturesOf(name));
  // Text still in the buffer would be copied by the fork and printed twice.
  std::cout.flush();
  if (const pid_t child = ::fork(); child != 0) {
    // Stays -1 when the fork fails, so that counts as a failed run.
    int status = -1;
    if (child > 0) ::waitpid(child, &status, 0);
    if (WIFSIGNALED(status)) std::cout << "Ended by: " << ::strsignal(WTERMSIG(status)) << "\n";
    return status == 0;
  }
  // The limit counts processor time, not waiting. A walk that spins gets a signal at 600, which
  // the parent then reports; 610 kills it for certain.
  constexpr rlimit Endless{600, 610};  // seconds of work
  ::setrlimit(RLIMIT_CPU, &Endless);
  // The inner block destroys the Walker before the process ends, as neither way out destroys
  // locals.
  bool failed = false;
  {
    Walker walker(name, options.outside);
    try {
      play(walker);
    } catch (const Failure& failure) {
      std::cout << failure.what() << std::endl;
      failed = true;
    }
  }
  // _exit skips the destructors of statics and flushes nothing, which is why the reason above is
  // written with endl.
  failed ? ::_exit(1) : std::exit(0);  // the second one looks for leaks
}

bool playWalk(const std::string& walk, const Options& options) {
  const bool inMemory = options.outside == Session::Outside::InMemory;
  // The endings keep runs with other options apart: shop.walk gives "shop", or "shop-outside-days"
  // with --settings and --days.
  const std::string name =
      fs::path(walk).stem().string() + (inMemory ? "" : "-outside") + (options.days ? "-days" : "");
  // playApart deletes the folder of this name first, and "." would mean the one that holds all
  // pictures.
  if (!relativePath(name) || name == ".") throw Failure("no name of a walk: " + walk);
  const bool passed = playApart(name, options, [&](Walker& walker) {
    walker.playWalk(walk);
    if (options.days) walker.play("patience 3m \n anew \n clock +12h \n rest 40s \n anew");
    if (options.look) walker.play("look");
    // Reached only when no step failed. As the folder was emptied before, a failed walk leaves no
    // pages for tellUnopenedPages to count.
    std::ofstream seen(walker.folder() / "pages.txt");
    for (const std::string& page : walker.pagesSeen()) seen << page << "\n";
  });
  std::cout << (passed ? "passed: " : "FAILED: ") << walk << ", pictures in "
            << fs::proximate(picturesOf(name)).string() << "\n";
  return passed;
}

bool playWithout(int cmd, const std::string& walk, const Options& options) {
  const std::string what = walk + " without an answer to " + Words::nameOf(cmd);
  const std::string name = fs::path(walk).stem().string() + "-lost-" + std::to_string(cmd);
  const bool passed = playApart(name, options, [&](Walker& walker) {
    // Not a failure: the run still passes, and this text stands before the parent's line.
    if (!playLosing(walker, walk, cmd)) std::cout << "Nobody waits for it: ";
  });
  std::cout << (passed ? "passed: " : "FAILED: ") << what << std::endl;
  return passed;
}

/// The walk that tells its commands plays in a process of its own too, so a file hands them over.
bool playLosing(const std::string& walk, const Options& options) {
  if (options.lost != "each") return playWithout(Words::command(options.lost), walk, options);
  const std::string name = fs::path(walk).stem().string() + "-lost";
  const fs::path list = picturesOf(name) / "commands.txt";
  // First a run in which every answer arrives, to learn the commands; if that fails, losing one
  // would prove nothing.
  const bool isSound = playApart(name, options, [&](Walker& walker) {
    std::ofstream stream(list);
    for (int cmd : commandsOf(walker, walk)) stream << cmd << "\n";
  });
  if (!isSound) return std::cout << "FAILED: " << walk << " with every answer\n", false;
  bool passed = true;
  std::ifstream commands(list);
  for (int cmd; commands >> cmd;) passed &= playWithout(cmd, walk, options);
  return passed;
}

bool playSteps(const Options& options) {
  std::string steps = options.steps;
  std::ranges::replace(steps, ';', '\n');
  return playApart("do", options, [&](Walker& walker) { walker.play(steps + "\nlook"); });
}

bool playSeed(unsigned seed, const Options& options) {
  RandomPlayer::Plan plan = options.plan;
  constexpr unsigned SeedsAPage = 4;
  const std::vector<PageBase*>& all = PageBase::all();
  // Seeds 4 to 7 get the second page, 8 to 11 the third, and after the last it starts over. A
  // count begins at seed 1, so the first page gets only three at first.
  if (plan.from == "each") plan.from = all[seed / SeedsAPage % all.size()]->name();
  if (plan.from == pages::roleCreation.name()) plan.from = "icon";
  // With --after shop.walk, --late and seed 7 the run is called "random-shop-late-7"; the account
  // stands in when neither page nor walk is given.
  const std::string start = plan.from + fs::path(plan.after).stem().string();
  const std::string name = "random-" + (start.empty() ? plan.account : start) +
                           (plan.late ? "-late-" : "-") + std::to_string(seed);
  const fs::path record = picturesOf(name) / "random.walk", log = picturesOf(name) / "log.txt";
  const bool passed = playApart(name, options, [&](Walker& walker) {
    std::freopen(log.c_str(), "w", stdout);  // so that the reason comes behind the walk
    ::dup2(::fileno(stdout), STDERR_FILENO);
    std::ofstream stream(record);
    RandomPlayer(walker, plan, seed, stream).play();
  });
  if (passed) return fs::remove_all(picturesOf(name)), true;
  std::cout << "The walk that shows it:\n"
            << contentOf(record) << "\n"
            << contentOf(log) << "FAILED: seed " << seed << "; play it again with: tools/walk "
            << fs::proximate(record).string() << "\n";
  return false;
}

/// Up to the first seed that fails.
bool playSeeds(const Options& options) {
  const std::size_t dash = options.seeds.find('-');
  const int first =
      dash == std::string::npos ? 1 : int(Words::number(options.seeds.substr(0, dash)));
  // For "20" there is no dash: npos + 1 wraps to 0, so the whole text is the last seed and the
  // first is 1. "7-7" plays just seed 7.
  const int last = int(Words::number(options.seeds.substr(dash + 1)));
  for (int seed = first; seed <= last; ++seed) {
    if (!playSeed(seed, options)) return false;
  }
  std::cout << "passed: seeds " << first << " to " << last << "\n";
  return true;
}

bool tellUnopenedPages() {
  // With a line break on both sides only whole names match: "shop" is not found in "shopping".
  std::string seen = "\n";
  // Reads the folders of plain runs; those with --days or --settings have other names and do not
  // count.
  for (const fs::path& file : fs::directory_iterator("tests/walks")) {
    if (file.extension() == ".walk") seen += contentOf(picturesOf(file.stem()) / "pages.txt");
  }
  bool all = true;
  for (const PageBase* page : PageBase::all()) {
    if (seen.find("\n" + std::string(page->name()) + "\n") != seen.npos) continue;
    std::cout << "no walk opens the page " << page->name() << "\n";
    all = false;
  }
  return all;
}

}  // namespace

int main(int argc, char** argv) try {
  const Options options = readOptions({argv + 1, argv + argc});
  // No failed run stops the rest, as &= still evaluates its right side. Pages come last, so that
  // walks just played are counted.
  bool passed = true;
  for (const std::string& walk : options.walks)
    passed &= options.lost.empty() ? playWalk(walk, options) : playLosing(walk, options);
  if (!options.steps.empty()) passed &= playSteps(options);
  if (!options.seeds.empty()) passed &= playSeeds(options);
  if (options.pages) passed &= tellUnopenedPages();
  return passed ? 0 : 1;
} catch (const std::exception& failure) {
  std::cerr << failure.what() << "\n" << Usage;
  return 2;
}
