/*
 * Opens and closes views and windows on a real stage, and checks which object results, where it
 * sits in its layer and what a touch reaches. Views are found by class, class path or instance and
 * are numbered as they open; windows are views with a backdrop that follows the topmost modal one.
 * Several tests restart or dispose the managers while views are open, since cleanup has to work in
 * any order and despite failing views. The window tests spell the layer's children as a string
 * from bottom to top.
 */
#include <gmock/gmock.h>

#include "runtime/display/Shape.h"
#include "support/Errors.h"
#include "support/Pointer.h"
#include "support/ScreenTest.h"

namespace {

using namespace core;
using testing::ElementsAre;
using testing::IsEmpty;

struct Shop : Gui {
  Shop() = default;
  // Receives the argument passed to open; with three arguments no constructor fits, and opening
  // fails.
  explicit Shop(const Value& goods) : goods(goods.text()) {}
  std::string goods;
};
struct SecretShop : Shop {};
struct Menu : Gui {
  // A cacheable view is kept after closing, and the next open returns the same object.
  Menu() { setCacheAble(true); }
};

struct Views : support::ScreenTest {
  // Ties the path to the class; without it the tests could not open or close a Shop by its path.
  Views() { runtime::describe<Shop>("com.view.Shop"); }
  GuiMgr& guis = Managers::guis();
};

TEST_F(Views, OpenByClassPathOrInstance) {
  Ref<Shop> shop = guis.open<Shop>(LayerType::MENU, "swords");
  EXPECT_EQ(shop->goods, "swords");
  EXPECT_EQ(shop->id(), 1);
  EXPECT_EQ(shop->parent(), &Managers::layers().getLayer(LayerType::MENU));
  guis.close("com.view.Shop");
  // Closing takes the view off its layer, but the reference held here keeps the object alive.
  EXPECT_EQ(shop->parent(), nullptr);

  auto given = make<Shop>();
  EXPECT_EQ(guis.open(given, LayerType::POP), given);
  guis.close(given);
  EXPECT_EQ(guis.open("com.view.Shop", LayerType::MENU, false, {"bows"}).as<Shop>()->goods, "bows");
}

TEST_F(Views, OpenNothingThatIsNoView) {
  EXPECT_EQ(guis.open("com.view.Missing", LayerType::MENU), nullptr);
  EXPECT_EQ(guis.open(classOf<Shop>(), LayerType::MENU, false, {1, 2, 3}), nullptr);
  EXPECT_EQ(guis.open(classOf<List>(), LayerType::MENU), nullptr);
  // One message each for the unknown path, the arguments that fit no constructor and the class
  // that is no view.
  EXPECT_EQ(printed().size(), 3u);
  EXPECT_EQ(guis.open(nullptr, LayerType::MENU), nullptr);
  EXPECT_THAT(guis.close("com.view.Missing"), IsEmpty());
}

TEST_F(Views, OfOneClassAreOneUnlessMoreAreAskedFor) {
  Ref<Gui> first = guis.open(classOf<Shop>(), LayerType::MENU);
  Ref<Gui> menu = guis.open(classOf<Menu>(), LayerType::MENU);
  EXPECT_EQ(guis.open(classOf<Shop>(), LayerType::MENU), first);
  // Asking for an open view returns it without raising it: it stays below the menu that was opened
  // later.
  EXPECT_EQ(first->parent()->indexOf(first.get()), 0);

  Ref<Gui> second = guis.open(classOf<Shop>(), LayerType::MENU, true);
  // Numbers run over all classes: first has 1, the menu 2, this one 3.
  EXPECT_EQ(second->id(), 3);
  EXPECT_THAT(guis.close(classOf<Shop>()), ElementsAre(first, second));
  EXPECT_FALSE(guis.contains(classOf<Shop>()));
}

TEST_F(Views, CloseWithTheirBaseClass) {
  Ref<SecretShop> secret = guis.open<SecretShop>(LayerType::MENU);
  EXPECT_EQ(guis.getGuiByClass<Shop>(), secret);
  guis.close(classOf<Shop>());
  EXPECT_EQ(secret->parent(), nullptr);
}

TEST_F(Views, ThatAreCacheableComeBackAsTheyWere) {
  Ref<Menu> menu = guis.open<Menu>(LayerType::MENU);
  guis.close(menu);
  EXPECT_TRUE(guis.contains(classOf<Menu>()));
  // With true a view that is only cached, not open, does not count.
  EXPECT_FALSE(guis.contains(classOf<Menu>(), true));
  // The freshly made Menu is passed over in favour of the cached one, which keeps its number.
  EXPECT_EQ(guis.open(make<Menu>(), LayerType::MENU), menu);
  EXPECT_EQ(menu->id(), 1);
}

TEST_F(Views, AreGoneAfterARestart) {
  Ref<Menu> menu = guis.open<Menu>(LayerType::MENU);
  restart();
  Ref<Shop> shop = guis.open<Shop>(LayerType::MENU);
  // Numbering starts again after a restart, so the shop gets the number the old menu had.
  // Destroying that menu late must not take the shop out of the manager.
  EXPECT_EQ(shop->id(), 1);
  menu->destroy();  // once more, by somebody who still held it
  EXPECT_TRUE(guis.contains(shop));
}

struct BrokenShop : Shop {
  // Throws before any base cleanup, so the manager itself has to take the view off its layer and
  // forget it.
  void destroy() override { throw std::runtime_error("cannot close"); }
};

TEST_F(Views, AreGoneAlsoWhenTheyFailToLetGo) {
  support::Errors errors;
  Ref<Gui> broken = guis.open(classOf<BrokenShop>(), LayerType::MENU);
  guis.close(broken);
  EXPECT_EQ(broken->parent(), nullptr);
  EXPECT_FALSE(guis.contains(classOf<BrokenShop>()));

  guis.open(classOf<BrokenShop>(), LayerType::MENU);
  Ref<Menu> menu = guis.open<Menu>(LayerType::MENU);
  restart();
  // The broken view was opened first and fails during the restart; an id of 0 shows that the menu
  // after it was still cleaned up.
  EXPECT_EQ(menu->id(), 0);
  EXPECT_THAT(errors.messages, ElementsAre("cannot close", "cannot close"));
}

TEST_F(Views, NeedALayer) {
  Managers::dispose();
  EXPECT_THROW(guis.open<Shop>(LayerType::MENU), std::logic_error);
  // The failed open must leave no half-registered view behind.
  EXPECT_FALSE(guis.contains(classOf<Shop>()));
  EXPECT_THAT(Managers::windows().openWinows(), IsEmpty());
}

TEST_F(Views, AreAlignedInTheDesignSurface) {
  Ref<Shop> shop = guis.open<Shop>(LayerType::MENU);
  shop->updateAlign(9, 600, 400);
  // Centred in 640 x 960: (640 - 600) / 2 = 20 and (960 - 400) / 2 = 280.
  EXPECT_EQ(shop->x(), 20);
  EXPECT_EQ(shop->y(), 280);
  shop->updateAlign(0);
  EXPECT_EQ(shop->x(), 20);
}

/// A window all over the screen that counts touches and closes itself when it is touched.
struct Touched : Window {
  void onMade() {
    auto area = make<runtime::Shape>();
    area->fillRect({0, 0, 640, 960}, 0xFFFFFF);
    addChild(area);
    on(runtime::PointerEvent::Click, {this, &Touched::clicked});
  }
  // The count goes up before and after closing, so one complete run gives 2. It is static and can
  // be read once the window is gone, which is why each test resets it.
  void clicked() {
    ++clicks;
    Managers::windows().close(this);
    ++clicks;  // it still lives
  }
  static inline int clicks;
};

TEST_F(Views, MayCloseThemselvesInTheirHandlers) {
  support::Pointer finger(*stage, steps);
  Touched::clicks = 0;
  Managers::windows().open<Touched>();
  finger.click({100, 100});
  EXPECT_EQ(Touched::clicks, 2);
  EXPECT_THAT(Managers::windows().openWinows(), IsEmpty());
}

TEST_F(Views, AreTouchedThroughEmptyAndSwitchedOffLayers) {
  support::Pointer finger(*stage, steps);
  Touched::clicks = 0;
  Managers::windows().open<Touched>();
  auto cover = make<runtime::Container>();
  auto area = make<runtime::Shape>();
  area->fillRect({0, 0, 640, 960}, 0);
  cover->addChild(area);
  Managers::layers().addAt(cover, LayerType::GUIDE);
  // The cover in the guide layer catches this touch. Once that layer is switched off, the same
  // click goes through to the window.
  finger.click({100, 100});
  EXPECT_EQ(Touched::clicks, 0);
  Managers::layers().setInteractive(LayerType::GUIDE, false);
  finger.click({100, 100});
  EXPECT_EQ(Touched::clicks, 2);
}

// The backdrop

template <char Name, bool Modal>
struct Dialog : Window {
  // The letter doubles as the window's name, which is how the backdrop test spells the layer; each
  // pair of arguments is a class of its own, so the manager tells the dialogs apart.
  Dialog() {
    setName({Name});
    setModalAble(Modal);
  }
};
using M = Dialog<'M', true>;
using N = Dialog<'N', true>;
using P = Dialog<'p', false>;
/// Covers what is under it with a backdrop of its own.
struct Own : Dialog<'O', true> {
  Own() {
    auto cover = make<runtime::Container>();
    // Named, so that it shows up as "o" and not as the "#" of the usual, nameless backdrop.
    cover->setName("o");
    setModal(cover);
  }
};

const std::map<char, const ClassInfo*> Dialogs{
    {'M', &classOf<M>()}, {'N', &classOf<N>()}, {'p', &classOf<P>()}, {'O', &classOf<Own>()}};

struct BackdropCase {
  std::string steps;  // "+M" opens, "-M" closes, "+?" opens nothing, "x" closes all
  std::string layer;  // from the bottom; # is the usual backdrop
};
void PrintTo(const BackdropCase& c, std::ostream* out) {
  *out << c.steps;
}

struct Backdrop : support::ScreenTest, testing::WithParamInterface<BackdropCase> {};

TEST_P(Backdrop, LiesUnderTheTopmostModalWindow) {
  WindowMgr& windows = Managers::windows();
  std::istringstream steps(GetParam().steps);
  for (std::string step; steps >> step;) {
    if (step == "x") {
      windows.closeAllWindow();
    } else if (step == "+?") {
      windows.open(nullptr);
    } else if (step[0] == '+') {
      windows.open(Dialogs.at(step[1]));
    } else {
      windows.close(Dialogs.at(step[1]));
    }
  }
  std::string layer;
  // Children come from bottom to top, so "M#N" means that the backdrop covers M and lies under N.
  for (auto& child : Managers::layers().getLayer(LayerType::WINDOW).children()) {
    layer += child->name().empty() ? "#" : child->name();
  }
  EXPECT_EQ(layer, GetParam().layer);
  // A current backdrop must be reported exactly when one is visible in the layer.
  EXPECT_EQ(windows.currentModal() != nullptr, layer.find_first_of("#o") != std::string::npos);
}

// In "+M +N -N" the backdrop drops from N to M, giving "#M". In "+M +N +M" M is not raised, but
// the backdrop moves under it, "#MN"; the empty open after that puts it back under the topmost
// modal window, "M#N". With O on top its own backdrop replaces the usual one, which returns when O
// closes.
INSTANTIATE_TEST_SUITE_P(
    Windows, Backdrop,
    testing::Values(BackdropCase{"+p", "p"}, BackdropCase{"+p +M", "p#M"},
                    BackdropCase{"+M +N", "M#N"}, BackdropCase{"+M +N -N", "#M"},
                    BackdropCase{"+M +N -M", "#N"}, BackdropCase{"+M +N -N -M", ""},
                    BackdropCase{"+M +p -p", "#M"},
                    BackdropCase{"+M +N +M",
                                 "#MN"},  // it was open already: the backdrop comes to it
                    BackdropCase{"+M +N +M +?", "M#N"}, BackdropCase{"+M +O", "MoO"},
                    BackdropCase{"+M +O -O", "#M"}, BackdropCase{"+p +M +O +N x", ""}));

TEST_F(Views, BackdropsCoverTheScreenAndTakeItsTouches) {
  support::Pointer finger(*stage, steps);
  Touched::clicks = 0;
  Managers::windows().open<Touched>();
  Managers::windows().open<M>();
  // Both points lie near opposite corners, on the touchable window below; the backdrop of M has to
  // take them.
  finger.click({5, 5});
  finger.click({635, 955});
  EXPECT_EQ(Touched::clicks, 0);
  EXPECT_EQ(Managers::windows().currentModal()->getBounds(nullptr),
            (runtime::Rect{0, 0, 640, 960}));
  stage->render();
  for (int corner : {0, 1}) {
    // The white window shows through at 40%: 255 * 0.4 = 102, which is 0x66. The loop reads the
    // first and the last pixel of the screen.
    EXPECT_EQ(stage->frame()->pixel(corner * 639, corner * 959), 0xFF666666);
  }
  restart();
  EXPECT_EQ(Managers::windows().currentModal(), nullptr);
}

/// Takes another window with it, so that the backdrop comes under this one while it goes.
struct Host : M {
  void destroy() override {
    Managers::windows().close(classOf<N>());
    M::destroy();
  }
};

TEST_F(Views, BackdropsSurviveARestart) {
  Managers::windows().open<Host>();
  Managers::windows().open<N>();
  // Closing Host closes N from within, so the backdrop moves under Host while Host itself is being
  // destroyed.
  Managers::windows().cleanup();  // managers are emptied in any order
  guis.cleanup();
  DisplayRemover::thoroughClearContainer(root);
  restart();
  Managers::windows().open<M>();
  // Clearing the root may have destroyed the former backdrop; the next modal window must still get
  // one of full width.
  EXPECT_EQ(Managers::windows().currentModal()->width(), 640);
}

}  // namespace
