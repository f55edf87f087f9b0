/*
 * Checks controllers, models and the topics by which models tell views that data changed. A
 * controller registers handlers through the links, and a handler writes to its model. A model's
 * updateData only queues topics; the next frame delivers them to views on the stage. The listening
 * views record each delivery as text and can react once, which lets tests change data or close
 * views in the middle of it. Restarts drop models and queued topics alike.
 */
#include <gmock/gmock.h>

#include "core/models/ControllerMgr.h"
#include "core/models/ModelMgr.h"
#include "support/Errors.h"
#include "support/ScreenTest.h"

/// The core only passes messages on.
class net::Message {
 public:
  int heroes;
};

namespace {

using namespace core;
using testing::ElementsAre;
using testing::IsEmpty;

struct HeroModel : Model {
  // Asks the manager at every call, so that after a removal or restart it yields the new model.
  static Ref<HeroModel> getIns() { return Managers::models().getInstance<HeroModel>(); }
  void change(const Topics& topics) { updateData(topics); }
  void destroy() override { destroyed = true; }
  int heroes = 0;
  bool destroyed = false;
};

struct HeroController : Controller {
  static constexpr int LIST_HEROS = 301;
  void regist() override { registHandle(LIST_HEROS, &HeroController::list); }
  void list(const net::Message& message) {
    HeroModel::getIns()->heroes = message.heroes;
    // Unregisters from within the handler itself, so the command is heard once.
    removeHandle(LIST_HEROS);
  }
};

struct Models : support::ScreenTest {
  using Handler = Callback<const net::Message&>;
  Models() {
    // Keeps handlers in a list for each command, so that a double registration would show as a
    // second entry.
    links().registHandle = [this](int cmd, Handler handler) { handlers[cmd].push_back(handler); };
    links().removeHandle = [this](int cmd) { handlers.erase(cmd); };
  }
  std::map<int, std::vector<Handler>> handlers;
};

TEST_F(Models, TakeWhatTheirControllerHears) {
  Ref<Controller> controller = Managers::controllers().getInstance<HeroController>();
  EXPECT_EQ(Managers::controllers().getInstance<HeroController>(), controller);
  // The controller registered itself when it was first requested, and the second request did not
  // do so again.
  ASSERT_EQ(handlers[HeroController::LIST_HEROS].size(), 1u);
  handlers[HeroController::LIST_HEROS][0]({5});
  EXPECT_EQ(HeroModel::getIns()->heroes, 5);
  EXPECT_THAT(handlers, IsEmpty());
}

TEST_F(Models, AreDestroyedByRemovalAndRestart) {
  // The references keep both models alive after the manager lets them go, so their flags can still
  // be read.
  Ref<HeroModel> first = HeroModel::getIns();
  Managers::models().remove<HeroModel>();
  Ref<HeroModel> second = HeroModel::getIns();
  restart();
  EXPECT_TRUE(first->destroyed && second->destroyed);
  EXPECT_FALSE(HeroModel::getIns()->destroyed);
}

TEST_F(Models, AreAllForgottenThoughOneFails) {
  struct BrokenModel : Model {
    void destroy() override { throw std::runtime_error("cannot let go"); }
  };
  Ref<Model> broken = Managers::models().getInstance<BrokenModel>();
  Ref<HeroModel> hero = HeroModel::getIns();
  support::Errors errors;
  restart();
  EXPECT_TRUE(hero->destroyed);
  // The old model is still held here, so a different address proves that a new one was made
  // despite the failure. That new one fails in the next cleanup, which gives the second message.
  EXPECT_FALSE(Managers::models().getInstance<BrokenModel>() == broken);
  Managers::models().cleanup();
  EXPECT_THAT(errors.messages, ElementsAre("cannot let go", "cannot let go"));
}

/// Writes down what it hears, and may react to it.
struct Listening : Gui, ICareData {
  void updateData(const Topics& typeStack) override {
    heard.push_back(testing::PrintToString(std::vector<std::string>(typeStack)));
    // Cleared before it runs, because a reaction may change data and bring this view another
    // delivery.
    if (auto reaction = std::exchange(react, nullptr)) reaction();
  }
  std::vector<std::string> heard;
  std::function<void()> react;
};
// Separate classes, so that both views can be open side by side.
struct HeroView : Listening {};
struct BagView : Listening {};

struct TopicsTest : Models {
  Ref<HeroView> view = Managers::guis().open<HeroView>(LayerType::MENU);
  Ref<BagView> other = Managers::guis().open<BagView>(LayerType::MENU);
};

TEST_F(TopicsTest, ArriveTogetherInTheNextFrame) {
  HeroModel::getIns()->change({"A"});
  // "A" is already waiting and is not queued twice; only the new "B" is put before it. The second
  // frame below shows that the batch is delivered once.
  HeroModel::getIns()->change({"A", "B"});
  EXPECT_THAT(view->heard, IsEmpty());
  steps.frame();
  steps.frame();
  EXPECT_THAT(view->heard, ElementsAre(R"({ "B", "A" })"));
}

TEST_F(TopicsTest, PutNewOnesBeforeThosePending) {
  HeroModel::getIns()->change({"A", "B"});
  // "B" is already pending and keeps its place, while "C" and "D" go to the front in their own
  // order.
  HeroModel::getIns()->change({"B", "C", "D"});
  steps.frame();
  EXPECT_THAT(view->heard, ElementsAre(R"({ "C", "D", "A", "B" })"));
}

TEST_F(TopicsTest, ReachOnlyViewsOnTheStage) {
  // Closing a cacheable view takes it off the stage without ending its use, so its silence is due
  // to being off the stage.
  view->setCacheAble(true);
  Managers::guis().close(view);
  HeroModel::getIns()->change({"A"});
  steps.frame();
  EXPECT_THAT(view->heard, IsEmpty());
  EXPECT_EQ(other->heard.size(), 1u);
}

TEST_F(TopicsTest, ReachTheirPartsFirstAndNoneThatHasGone) {
  const auto box = make<runtime::Container>();
  const auto part = make<BagView>(), gone = make<BagView>();
  view->addChild(box);
  box->addChild(part);
  box->addChild(gone);
  std::string order;
  part->react = [&] {
    order += "part ";
    // The part removes its sibling while the delivery is under way. The sibling was on the stage
    // when the frame began, yet it must no longer hear anything.
    gone->removeFromParent();
  };
  view->react = [&] { order += "view"; };
  HeroModel::getIns()->change({"A"});
  steps.frame();
  EXPECT_EQ(order, "part view");
  EXPECT_EQ(part->heard.size(), 1u);
  EXPECT_THAT(gone->heard, IsEmpty());
}

TEST_F(TopicsTest, OfAReactionFollowInTheSameFrame) {
  // The new topic is queued during the delivery, and a second round brings it before the frame
  // ends.
  view->react = [] { HeroModel::getIns()->change({"B"}); };
  HeroModel::getIns()->change({"A"});
  steps.frame();
  EXPECT_THAT(other->heard, ElementsAre(R"({ "A" })", R"({ "B" })"));
}

TEST_F(TopicsTest, MayCloseTheViewThatHearsThemAndOthers) {
  view->react = [this] {
    Managers::guis().close(other);
    // Gives up the fixture's reference while the view is still inside its own updateData, so the
    // delivery cannot count on that reference to keep the view alive.
    Managers::guis().close(std::exchange(view, nullptr));
  };
  HeroModel::getIns()->change({"A"});
  steps.frame();
  EXPECT_THAT(other->heard, IsEmpty());
}

TEST_F(TopicsTest, AreDroppedByARestart) {
  HeroModel::getIns()->change({"A"});
  restart();
  view = Managers::guis().open<HeroView>(LayerType::MENU);
  steps.frame();
  EXPECT_THAT(view->heard, IsEmpty());
}

}  // namespace
