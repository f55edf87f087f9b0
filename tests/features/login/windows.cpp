/*
 * Tests the enter window and the server list against UserModel, which holds the account and the
 * chosen server. A test puts login data into the model, runs a frame so that the windows catch up,
 * and then reads their texts or clicks their controls. Clicks show their effect in the model's
 * chosen server, in the window manager or in a string to which the replaced links append. Controls
 * are found by type and picked by position, so the tests depend on the child order of the windows.
 */
#include <gmock/gmock.h>

#include "core/views/WindowMgr.h"
#include "features/login/SelectServerWin.h"
#include "features/login/ServerBtn.h"
#include "features/login/UserEnterWin.h"
#include "game/state/Links.h"
#include "game/state/player/UserModel.h"
#include "runtime/symbols/SymbolLibrary.h"
#include "support/Pointer.h"
#include "support/ScreenTest.h"

namespace features::login {
namespace {

using core::Managers;
using core::Ref;
using game::UserModel;
using runtime::make;
using runtime::Node;
using testing::ElementsAre;

// Goes depth first in child order, a parent before its descendants, and also descends into
// matches. Indices such as buttons[1] or tiles[3] rely on this order.
template <class T>
void collect(const runtime::Container& container, std::vector<Ref<T>>& found) {
  for (const Ref<Node>& child : container.children()) {
    if (Ref<T> match = child.as<T>()) found.push_back(match);
    if (auto inner = child.as<runtime::Container>()) collect(*inner, found);
  }
}
template <class T>
std::vector<Ref<T>> all(const runtime::Container& container) {
  std::vector<Ref<T>> found;
  collect(container, found);
  return found;
}

struct LoginWindows : support::ScreenTest {
  // The originals are already saved here, since _links is initialised before the constructor body
  // runs. The replacements capture this and so must not outlive the fixture; the destructor puts
  // the originals back.
  LoginWindows() {
    game::links().userEnterGame = [this] { asked += "enter "; };
    game::links().openUserLogin = [this] { asked += "login "; };
  }
  ~LoginWindows() override { game::links() = _links; }

  /// Servers by name, the newest first; a name in brackets is closed.
  void logIn(const std::vector<std::string>& names, const std::string& proposed = "0") {
    auto login = make<game::LoginVerifyData>();
    login->userAcc = "account";
    login->defaultsid = proposed;
    for (const std::string& name : names) {
      auto server = make<game::ServerInfoData>();
      // The id is the position in the list, taken before the push: the first server gets "0",
      // which is also the default proposal, and the second "1".
      server->serverId = std::to_string(login->serverDataList.size());
      server->serverName = name;
      // Compares one byte, which is enough because no multi-byte UTF-8 character begins with an
      // ASCII bracket.
      server->isOpen = name[0] != '(';
      login->serverDataList.push_back(server);
    }
    user->setLoginVerifyData(login);
    steps.frame();
  }
  Ref<UserEnterWin> enterWindow() {
    auto window = Managers::windows().open<UserEnterWin>();
    steps.frame();
    return window;
  }
  static std::vector<std::string> texts(const runtime::Container& window) {
    std::vector<std::string> texts;
    for (const auto& text : all<ui::EmfontTF>(window)) texts.push_back(text->text());
    return texts;
  }
  // Empty stands for no chosen server, so test servers need a name.
  std::string chosen() const { return user->serverInfo() ? user->serverInfo()->serverName : ""; }

  const Ref<UserModel> user = UserModel::getIns();
  support::Pointer pointer{*stage, steps};
  std::string asked;

 private:
  const game::Links _links = game::links();
};

TEST_F(LoginWindows, FollowTheAccount) {
  // Opened before the login, so the later texts prove that an open window follows the model.
  Ref<UserEnterWin> window = enterWindow();
  std::vector<Ref<ui::Button>> buttons = all<ui::Button>(*window);
  ASSERT_EQ(buttons.size(), 2);
  EXPECT_THAT(texts(*window), ElementsAre("点击选择帐号", ""));
  EXPECT_FALSE(buttons[0]->visible());
  EXPECT_EQ(window->getBounds(nullptr).bottom(), 910);

  logIn({"云隐山", "听雨楼"}, "1");
  EXPECT_THAT(texts(*window), ElementsAre("account", "听雨楼"));
  pointer.click(*buttons[1]);
  // Below the window's top edge lies the account line, which asks for the login; buttons[1] asked
  // to enter.
  pointer.click({320, window->y() + 64});
  EXPECT_EQ(asked, "enter login ");

  pointer.click(*buttons[0]);
  EXPECT_TRUE(Managers::guis().contains(core::classOf<SelectServerWin>(), true));
  // Dropping the login while the server list is open must bring back the initial texts and hide
  // the button again.
  user->setLoginVerifyData(nullptr);
  steps.frame();
  EXPECT_THAT(texts(*window), ElementsAre("点击选择帐号", ""));
  EXPECT_FALSE(buttons[0]->visible());
}

TEST_F(LoginWindows, ListTheServers) {
  logIn({"一", "二", "(三)", "四"}, "1");
  auto window = Managers::windows().open<SelectServerWin>();
  steps.frame();
  std::vector<Ref<ServerBtn>> tiles = all<ServerBtn>(*window);
  // Four servers make five tiles: tile 0 repeats the proposed one, here 二 with id "1", and the
  // list follows from tile 1. Tile 3 is therefore (三).
  ASSERT_EQ(tiles.size(), 5);
  EXPECT_EQ(tiles[0]->serverInfo()->serverName, "二");

  pointer.click(*tiles[3]);  // closed ones may be chosen too
  EXPECT_EQ(chosen(), "(三)");
  EXPECT_FALSE(Managers::guis().contains(core::classOf<SelectServerWin>(), true));
}

TEST_F(LoginWindows, ProposeNoServerThatIsNotInTheList) {
  // No server has the id "9", so the model falls back to the first one. Tile 0 of the list stays
  // without a server, and clicking it leaves none chosen.
  logIn({"一", "二"}, "9");
  EXPECT_EQ(chosen(), "一");
  auto window = Managers::windows().open<SelectServerWin>();
  steps.frame();
  pointer.click(*all<ServerBtn>(*window)[0]);
  EXPECT_EQ(chosen(), "");
}

/// The badge of a tile is its last child.
TEST_F(LoginWindows, MarkNewAndClosedServers) {
  auto badge = [](int isOpen, int index) {
    auto server = make<game::ServerInfoData>();
    server->isOpen = isOpen;
    auto tile = make<ServerBtn>();
    // The first update gives the tile another index, so the child count of 2 shows that the second
    // replaces the badge instead of stacking one more.
    tile->update(server, 3);
    tile->update(server, index);
    EXPECT_EQ(tile->numChildren(), 2);
    EXPECT_EQ(tile->width(), 248);
    Ref<Node> shown = tile->childAt(1);
    for (const char* name : {"ServerBtnNew", "ServerBtnHot", "ServerBtnOff"}) {
      auto wanted = runtime::SymbolLibrary::program().create<runtime::BitmapData>(name);
      // One pixel tells the badges apart, which works as long as the three bitmaps differ at that
      // point. Without a match the result is empty.
      if (shown.as<runtime::Picture>()->bitmapData()->pixel(194, 30) == wanted->pixel(194, 30)) {
        return std::string(name);
      }
    }
    return std::string();
  };
  // A closed server gets the off badge even at index 0, where an open one would be new.
  EXPECT_EQ(badge(1, 0), "ServerBtnNew");
  EXPECT_EQ(badge(1, 1), "ServerBtnHot");
  EXPECT_EQ(badge(0, 0), "ServerBtnOff");
}

}  // namespace
}  // namespace features::login
