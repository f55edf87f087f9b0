/*
 * Loads lists and single files through LoaderMgr and compares the callbacks, in their order, with
 * what is expected. A request goes from a caller to the manager, is read by the steps or within
 * the call, and passes through the decoder of LoadTest, where ".img" files stay until `finish`.
 * That pause lets the tests stop, collect or restart while a file is on its way. Most cases are
 * rows of tables run by one test; those that need more than a list of calls stand alone behind
 * them.
 */
#include <gmock/gmock.h>
#include <map>
#include <sstream>

#include "core/Links.h"
#include "data/LoadTest.h"
#include "data/LoadingMgr.h"
#include "data/Register.h"
#include "runtime/devices/Device.h"
#include "support/Errors.h"
#include "support/ScriptedHttp.h"

namespace {

using namespace data;
using core::Managers;
using testing::ElementsAre;
using testing::IsEmpty;

/// Notes every call back: "f(b.txt a.txt)" for a list, "f" for a single file, "f failed" when it
/// fails, and "f failed application:/a.txt" for a file of a list.
struct Loading : LoadTest {
  struct Caller : runtime::Counted {
    void loaded(const Paths& paths) {
      std::string line;
      for (const std::string& path : paths) line += (line.empty() ? "" : " ") + path;
      note("(" + line + ")");
    }
    void fileFailed(const std::string& location) { note(" failed " + location); }
    void done() { note(""); }
    void failed() { note(" failed"); }
    void note(const std::string& what) {
      calls->push_back(name + what);
      // Noted first, then run: even if `then` throws, the call is in the list. It is emptied
      // beforehand, so it runs once.
      if (then) std::exchange(then, nullptr)();
    }

    std::string name;
    std::vector<std::string>* calls;
    std::function<void()> then;
  };

  // Gives the same object for the same name. Callbacks made later therefore equal those given to a
  // load, which is how `stop` and `hidestop` find it. The map also keeps the callers alive for as
  // long as the test.
  Caller& caller(const std::string& name) {
    Ref<Caller>& known = callers[name];
    if (!known) {
      known = core::make<Caller>();
      known->name = name;
      known->calls = &calls;
    }
    return *known;
  }
  QueueLoader::CompleteCall listCall(const std::string& name) {
    return {&caller(name), &Caller::loaded};
  }
  Callback<> call(const std::string& name) { return {&caller(name), &Caller::done}; }

  // Paths are separated by spaces, and an empty string is an empty list. The failures of single
  // files go to the same caller as the end of the list.
  void load(const std::string& paths, const std::string& by, LoadOptions options = {}) {
    std::istringstream words(paths);
    options.errorCall = {&caller(by), &Caller::fileFailed};
    loaders.load({std::istream_iterator<std::string>(words), {}}, listCall(by), options);
  }
  // With `callback` the list reports what it has if this stop ends it while it runs.
  void stop(const std::string& path, const std::string& by, bool callback = false) {
    loaders.stop(path, listCall(by), callback);
  }
  void hideload(const std::string& path, const std::string& by, LoadType type = LoadType::ASYN) {
    loaders.hideload(path, call(by), {&caller(by), &Caller::failed}, type);
  }
  void hidestop(const std::string& path, const std::string& by) {
    loaders.hidestop(path, call(by));
  }
  // The first run brings the ".img" files to the decoder, and the second lets what waited behind
  // them go on. An ".img" file that gets to the decoder in the second run needs another call of
  // this.
  void finishDecodes() {
    run();
    decoder->finish();
    run();
  }

  std::vector<std::string> calls;
  std::map<std::string, Ref<Caller>> callers;
};

const LoadOptions Syn{.loadType = LoadType::SYN};

struct Case {
  const char* name;
  std::function<void(Loading&)> act;
  std::vector<std::string> calls;
};
// Lets a failing row be reported by its name instead of its bytes.
void PrintTo(const Case& row, std::ostream* out) {
  *out << row.name;
}

struct LoadingCases : Loading, testing::WithParamInterface<Case> {};

/// In the end nothing is left running: another load comes through.
TEST_P(LoadingCases, CallBackAsExpected) {
  GetParam().act(*this);
  EXPECT_THAT(calls, testing::ElementsAreArray(GetParam().calls));
  // A callback that comes late, after the expected ones, shows here. The load that follows would
  // wait for ever behind a list that was not properly ended.
  calls.clear();
  finishDecodes();
  EXPECT_THAT(calls, IsEmpty());
  load("end.txt", "last");
  run();
  EXPECT_THAT(calls, ElementsAre("last(end.txt)"));
}

// Lists are taken from their end and a path met again is left out: "a.txt b.txt a.txt c.txt" gives
// c, a, b. A failed file is told at once and still appears in the final list, so the list tells
// what was tried, not what is cached.
INSTANTIATE_TEST_SUITE_P(
    OfLists, LoadingCases,
    testing::Values(
        Case{"an empty list is done at once", [](Loading& t) { t.load("", "f"); }, {"f()"}},
        Case{"each path once, the last first",
             [](Loading& t) { t.load("a.txt b.txt a.txt c.txt", "f"), t.run(); },
             {"f(c.txt a.txt b.txt)"}},
        Case{"what is cached is left out",
             [](Loading& t) {
               t.load("a.txt", "f"), t.run();
               // "a.txt" is cached by now, so the list is down to "p.img". The next list has
               // nothing left to load and is done within the call.
               t.load("a.txt p.img", "g"), t.finishDecodes();
               t.load("a.txt p.img", "h");
             },
             {"f(a.txt)", "g(p.img)", "h()"}},
        Case{"a synchronous list is done within the call",
             [](Loading& t) { t.load("a.txt b.txt", "f", Syn); },
             {"f(b.txt a.txt)"}},
        Case{"failed files count as done",
             [](Loading& t) { t.load("broken.txt strange.bmv missing.txt a.txt", "f"), t.run(); },
             {"f failed application:/missing.txt", "f failed application:/strange.bmv",
              "f failed application:/broken.txt", "f(a.txt missing.txt strange.bmv broken.txt)"}},
        Case{"files that cannot be read have failed",
             [](Loading& t) {
               t.folders.disk->unreadable = true;
               t.load("a.txt", "f", Syn), t.load("b.txt", "g"), t.hideload("a.txt", "h"), t.run();
               // Has to be undone here, because the test loads one more file after each row.
               t.folders.disk->unreadable = false;
             },
             {"f failed application:/a.txt", "f(a.txt)", "g failed application:/b.txt", "g(b.txt)",
              "h failed"}},
        Case{"no path leads out of the folder",
             [](Loading& t) { t.load("../application/a.txt /etc/hostname.txt", "f"), t.run(); },
             {"f failed nowhere:/", "f failed nowhere:/",
              "f(/etc/hostname.txt ../application/a.txt)"}},
        Case{"two spellings of one file are two entries",
             [](Loading& t) { t.load("a.txt ./a.txt", "f"), t.run(); },
             {"f(./a.txt a.txt)"}},
        Case{"higher priorities run first, equal ones in their order",
             [](Loading& t) {
               // "p.img" holds the queue while the others line up. The first call ends it, then
               // "b.txt", and brings "q.img" to the decoder; the second ends that and "a.txt". Of
               // the two with priority 5 the earlier goes first.
               t.load("p.img", "running");
               t.load("a.txt", "low", {.priority = 1});
               t.load("b.txt", "high", {.priority = 5});
               t.load("q.img", "high too", {.priority = 5});
               t.finishDecodes(), t.finishDecodes();
             },
             {"running(p.img)", "high(b.txt)", "high too(q.img)", "low(a.txt)"}},
        Case{"a callback loads on",
             [](Loading& t) {
               // The inner load runs to its end inside the callback of the outer one, so the
               // finished list must already be out of the way.
               t.caller("f").then = [&t] { t.load("b.txt", "g", Syn); };
               t.load("a.txt", "f", Syn);
             },
             {"f(a.txt)", "g(b.txt)"}}));

// A stopped path disappears from the report of its list. When it was the last one, the list ends:
// silently if it was still waiting, with a callback if it was running and the stop asked for one.
INSTANTIATE_TEST_SUITE_P(
    ThatAreStopped, LoadingCases,
    testing::Values(Case{"a waiting list loses the path, only the one that runs first",
                         [](Loading& t) {
                           t.load("p.img", "running");
                           // The stop takes "a.txt" from the first of the two lists and leaves the
                           // second as it is. That one still does not report "b.txt": what is
                           // cached is left out when a list begins, and by then the first has
                           // loaded it.
                           t.load("a.txt b.txt", "f"), t.load("a.txt b.txt c.txt", "f");
                           t.stop("a.txt", "f"), t.finishDecodes();
                         },
                         {"running(p.img)", "f(b.txt)", "f(c.txt a.txt)"}},
                    Case{"a waiting list without paths is gone",
                         [](Loading& t) {
                           t.load("p.img", "running"), t.load("a.txt", "f");
                           // Asking for the callback changes nothing here, as the list has not
                           // begun.
                           t.stop("a.txt", "f", true), t.finishDecodes();
                         },
                         {"running(p.img)"}},
                    Case{"a file being read, the last one",
                         [](Loading& t) { t.load("a.txt", "f"), t.stop("a.txt", "f"), t.run(); },
                         {}},
                    Case{"a file being read, with its call back",
                         [](Loading& t) {
                           t.load("a.txt", "f"), t.stop("a.txt", "f", true), t.run();
                         },
                         {"f()"}},
                    Case{"a file being decoded",
                         [](Loading& t) {
                           t.load("a.txt p.img", "f"), t.run();
                           // "a.txt" is done and "p.img" was the last one open, so the list ends
                           // within this call and reports the rest.
                           t.stop("p.img", "f", true);
                         },
                         {"f(a.txt)"}},
                    Case{"a file being decoded, while others are on their way",
                         [](Loading& t) {
                           t.load("q.img p.img", "f"), t.run();
                           // "q.img" is still with the decoder, so the list goes on and ends when
                           // that is finished.
                           t.stop("p.img", "f"), t.finishDecodes();
                         },
                         {"f(q.img)"}},
                    Case{"a file that is done",
                         [](Loading& t) {
                           t.load("a.txt p.img", "f"), t.run();
                           // The file stays loaded, but the report no longer names it.
                           t.stop("a.txt", "f"), t.finishDecodes();
                         },
                         {"f(p.img)"}},
                    Case{"a file not yet begun, by the failure of another",
                         [](Loading& t) {
                           // The order is missing, b, a. The failure of the first removes "b.txt"
                           // before its turn, and the synchronous loop has to cope with its list
                           // changing under it.
                           t.caller("f").then = [&t] { t.stop("b.txt", "f"); };
                           t.load("a.txt b.txt missing.txt", "f", Syn);
                         },
                         {"f failed application:/missing.txt", "f(missing.txt a.txt)"}},
                    Case{"the last file, by its own failure",
                         [](Loading& t) {
                           // The missing file fails inside `load`, without any step. Its own
                           // callback then empties the list, which must end there and not be
                           // reported a second time.
                           t.caller("f").then = [&t] { t.stop("missing.txt", "f"); };
                           t.load("missing.txt", "f");
                         },
                         {"f failed application:/missing.txt"}},
                    Case{"not what others wait for",
                         [](Loading& t) { t.load("a.txt", "f"), t.stop("a.txt", "g"), t.run(); },
                         {"f(a.txt)"}}));

// Single loads of one path share the work, and each caller is told once. Those who withdraw before
// their turn hear nothing.
INSTANTIATE_TEST_SUITE_P(
    OfSingleFiles, LoadingCases,
    testing::Values(Case{"all who wait are called in order, each once",
                         [](Loading& t) {
                           t.hideload("a.txt", "f"), t.hideload("a.txt", "g"),
                               t.hideload("a.txt", "f");
                           t.run();
                         },
                         {"f", "g"}},
                    Case{"what is cached, and no path, is done at once",
                         [](Loading& t) {
                           // The first load is synchronous and leaves the file in the cache, so
                           // the second is answered within the call as well. An empty path counts
                           // as done, not as failed.
                           t.hideload("a.txt", "f", LoadType::SYN), t.hideload("a.txt", "g");
                           t.hideload("", "h");
                         },
                         {"f", "g", "h"}},
                    Case{"a failure is told to all, and another try starts afresh",
                         [](Loading& t) {
                           // Runs while the failure is still being told. The new request must not
                           // join the failed one but read the file again, which now has good
                           // content.
                           t.caller("g").then = [&t] {
                             t.folders.put("application/late.txt", "now");
                             t.hideload("late.txt", "h");
                           };
                           t.folders.put("application/late.txt", "broken");
                           t.hideload("late.txt", "f"), t.hideload("late.txt", "g"), t.run();
                         },
                         {"f failed", "g failed", "h"}},
                    Case{"one who waits is withdrawn",
                         [](Loading& t) {
                           t.hideload("a.txt", "f"), t.hideload("a.txt", "g");
                           // The withdrawal of "h", who never asked, changes nothing.
                           t.hidestop("a.txt", "f"), t.hidestop("a.txt", "h"), t.run();
                         },
                         {"g"}},
                    Case{"nobody waits any more",
                         [](Loading& t) {
                           t.hideload("p.img", "f"), t.run();
                           // With the last caller gone the decode is dropped too, so finishing the
                           // decoder calls nobody.
                           t.hidestop("p.img", "f"), t.finishDecodes();
                         },
                         {}},
                    Case{"one call back withdraws the next",
                         [](Loading& t) {
                           // "g" is withdrawn while the callers are being gone through, and "h"
                           // behind it must still be reached.
                           t.caller("f").then = [&t] { t.hidestop("a.txt", "g"); };
                           t.hideload("a.txt", "f"), t.hideload("a.txt", "g"),
                               t.hideload("a.txt", "h");
                           t.run();
                         },
                         {"f", "h"}},
                    Case{
                        "a list and a single load share a file",
                        [](Loading& t) { t.load("a.txt", "f"), t.hideload("a.txt", "g"), t.run(); },
                        {"f(a.txt)", "g"}}));

// The keys are in the order of storing, and lists run from their end, so "b.txt" comes before
// "a.txt". The failed file and the two stopped ones leave nothing in the cache.
TEST_F(Loading, StoresWhatWasDecodedAndNothingElse) {
  load("broken.txt a.txt p.img b.txt", "f"), run();
  stop("p.img", "f");
  hideload("c.txt", "g"), hidestop("c.txt", "g"), finishDecodes();
  EXPECT_THAT(resources.resDic(core::TestKeys::lib()).keys(), ElementsAre("b.txt", "a.txt"));
  EXPECT_EQ(resources.getResource("a.txt"), Value("<a.txt>"));
}

// "a.txt" is cached and so left out of the second list, but that list still protects it, as well
// as "b.txt", which it has just loaded. "p.img" keeps the list open. Once it has ended, nothing
// holds the files and a collection takes them all.
TEST_F(Loading, ACollectionMeanwhileTakesNoFileOfAList) {
  const auto cachedAfterCollecting = [this] {
    resources.collectMemory(core::TestKeys::lib());
    return resources.resDic(core::TestKeys::lib()).keys();
  };
  load("a.txt", "f"), run();
  load("a.txt b.txt p.img", "f"), run();
  EXPECT_THAT(cachedAfterCollecting(), ElementsAre("a.txt", "b.txt"));
  finishDecodes();
  EXPECT_THAT(cachedAfterCollecting(), IsEmpty());
}

// The list and the single load each start a decode of the same file. The decoder empties the
// buffer it is given, so with one shared buffer the second value would be an empty text.
TEST_F(Loading, DecodesEveryTimeFromTheBytesAsTheyWereRead) {
  std::vector<Value> values;
  load("p.img", "f"), hideload("p.img", "g"), run();
  for (const auto& waiting : decoder->waiting) values.push_back(waiting.value);
  EXPECT_THAT(values, ElementsAre(Value("<p.img>"), Value("<p.img>")));
}

TEST_F(Loading, DownloadsWhatIsElsewhere) {
  auto before = runtime::device<runtime::HttpClient>();
  auto http = core::make<support::ScriptedHttp>();
  runtime::device<runtime::HttpClient>() = http;
  load("http://x/b.txt http://x/a.txt", "f");
  // One download at a time: the first is "a.txt", the last of the list, and its answer starts the
  // one for "b.txt".
  ASSERT_EQ(http->transfers.size(), 1u);
  http->transfers[0]->answer("far");
  http->transfers[1]->fail();
  runtime::device<runtime::HttpClient>() = before;
  EXPECT_EQ(resources.getResource("http://x/a.txt"), Value("far"));
  EXPECT_THAT(calls, ElementsAre("f failed http://x/b.txt", "f(http://x/a.txt http://x/b.txt)"));
}

// Both handlers throw after their call was noted. The second caller of "c.txt" and the list behind
// the failed one are still served, and the errors are collected instead of ending the run.
TEST_F(Loading, AFailingHandlerHoldsUpNobody) {
  support::Errors errors;
  auto fail = [] { throw std::runtime_error("handler"); };
  caller("f").then = caller("g").then = fail;
  load("a.txt", "f"), load("b.txt", "h"), hideload("c.txt", "g"), hideload("c.txt", "i"), run();
  EXPECT_THAT(calls, ElementsAre("f(a.txt)", "g", "i", "h(b.txt)"));
  EXPECT_THAT(errors.messages, ElementsAre("handler", "handler"));
}

// At the restart one list is decoding, another waits, and two single loads are open. It comes from
// inside the callback of "i", so even "j", next in the same round, must not be called.
TEST_F(Loading, EndsWithARestartAndWaitsForTheNextResolver) {
  load("p.img", "f"), load("a.txt", "g"), hideload("q.img", "h"), run();
  hideload("b.txt", "i"), hideload("b.txt", "j");
  caller("i").then = [this] { restart(); };
  finishDecodes();
  EXPECT_THAT(calls, ElementsAre("i"));
  EXPECT_TRUE(resolver->destroyed);

  // Without a resolver even the empty list and the empty path, otherwise done at once, get no
  // callback, just a message. Nothing of this is kept: after the new resolver one load gives one
  // call.
  load("a.txt", "f"), load("", "f"), hideload("", "f"), run();
  EXPECT_THAT(calls, ElementsAre("i"));
  EXPECT_EQ(printed().back(), "加载管理器未设置文件策略器！");
  loaders.setTacticsMaker(core::make<Resolver>());
  load("a.txt", "f"), run();
  EXPECT_THAT(calls, ElementsAre("i", "f(a.txt)"));
}

struct FileView : core::Gui {
  FileView() { setCacheAble(true); }
};
// Derived from the default view, so the test has to ask for this class to tell the two apart.
struct BattleView : FileView {};

TEST_F(Loading, CoversTheScreenWhileAListTakesLong) {
  loaders.init(core::classOf<FileView>(), decoder);
  auto shown = [] { return Managers::loadings().currentLoading(); };
  // The default delay is 1000: nothing at 900, the view at 1100. It goes as soon as the decoder
  // has finished the last file, without a further step.
  load("p.img", "f"), steps.run(900);
  EXPECT_FALSE(shown());
  steps.run(200);
  EXPECT_TRUE(shown().as<FileView>());
  decoder->finish();
  EXPECT_FALSE(shown());

  // The options of a load replace the class and the delay given for all, so this view is there
  // within the call.
  load("q.img", "f", {.loadingStyle = core::classOf<BattleView>(), .loadingBrook = 0});
  EXPECT_TRUE(shown().as<BattleView>());
  finishDecodes();
  load("a.txt", "f", {.showLoading = false, .loadingBrook = 0});
  // Neither the list that is told to show nothing nor the one behind it, whose file is cached by
  // now, brings up a view.
  load("q.img", "f", {.loadingBrook = 0});
  EXPECT_FALSE(shown());
}

// registerData has to come first, since it connects the links of the core with the managers. The
// calls then behave as they do on the managers themselves.
TEST_F(Loading, IsOpenToTheCore) {
  registerData();
  core::Links& links = core::links();
  links.load({"a.txt", "b.txt"}, listCall("f"));
  links.stopLoad("b.txt", listCall("f"));
  links.hideload("c.txt", call("g")), run();
  EXPECT_THAT(calls, ElementsAre("g", "f(a.txt)"));  // a single load reads at once
  EXPECT_EQ(links.getResource("a.txt"), Value("<a.txt>"));
  links.removeResource("a.txt");
  EXPECT_FALSE(links.contains("a.txt"));
  links.collectMemory(nullptr);
  EXPECT_FALSE(links.contains("c.txt"));
}

}  // namespace
