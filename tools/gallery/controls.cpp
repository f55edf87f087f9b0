/*
 * Builds one window from its own skin, fills its parts with widgets and takes three pictures of
 * it: as set up, after some clicks and a typed name, and after a second text and a longer wait.
 * The helpers find their parts by the names in the skin, so a name changed there has to be changed
 * in the calls as well. Input goes through the pointer and the stage, and the steps then let time
 * pass for what it started.
 */
#include "Gallery.h"
#include "game/widgets/bars/ProcessBar.h"
#include "game/widgets/bars/Progressor.h"
#include "game/widgets/decor/FadeComp.h"
#include "game/widgets/inputs/InputText.h"
#include "game/widgets/inputs/InputTextWithTips.h"
#include "game/widgets/inputs/RadioButton.h"
#include "game/widgets/inputs/TabBar.h"
#include "game/widgets/numbers/NumberComp.h"
#include "runtime/symbols/SymbolLibrary.h"

using namespace game;

namespace {

// Braces are worked out for each n: the tabs stand at 24, 144 and 264 from the left, the radio
// buttons at 352 and 416 from the top.
constexpr const char* Skins = R"(<skins>
  <clip name="Gallery.Controls">
    <panel size="400 560"/>
    <each n="1..3" word="道具 礼券 宝物"><tab name="tab{n}" at="{n*120-96} 24" size="112 64" label="{word}"/></each>
    <groove at="24 112" size="352 24"/>
    <bar name="exp" at="27 115" size="346 18"/>
    <text name="expTxt" at="24 112" size="352 24" font="18" align="center" outline="yes"/>
    <groove at="24 152" size="352 24"/>
    <clip name="feed" at="27 155"><bar size="346 18" tone="gold"/><bar size="346 18"/></clip>
    <input at="24 200" size="352 64"/>
    <text name="name" at="40 200" size="320 64" font="24" text="请输入仙盟名称"/>
    <input at="24 280" size="352 64"/>
    <text name="say" at="40 280" size="320 64" font="24" input="yes"/>
    <each n="1 2"><use name="radio{n}" skin="common.radio" at="24 {n*64+288}"/></each>
    <area name="plus" at="24 488" size="48 48"/>
    <use name="up" skin="lilian.lilianFront" at="88 496"/>
    <use name="down" skin="lilian.lilianBack" at="144 496"/>
    <well at="216 488" size="160 48"/>
    <area name="power" at="216 488" size="160 48"/>
  </clip>
</skins>)";

const Exhibition controls("controls", [](Gallery& gallery) {
  SymbolLibrary::program().load(Skins);
  const Ref<View> view = gallery.put(make<View>());
  const Skin skin(*view, "Gallery.Controls");
  const Ref<TabBar> tabs = tabsIn(skin, {"tab1", "tab2", "tab3"}, {});
  tabs->button(2)->setEnabled(false);
  barIn(skin, "exp", "expTxt")->setCurrent(80, 100);
  barIn<Progressor>(skin, "feed")->setAdd(40, 30, 100);
  inputIn(skin, "name");
  inputWithTipIn(skin, "say", "写下你的宣言");
  radiosIn(skin, {{"radio1", "游戏问题"}, {"radio2", "充值问题"}});
  skin.widget<FadeComp>("plus", FadeComp::BMP_GREEN_ADD);
  pulseIn(skin, "up");
  numberIn(skin, "power", "NUM.YellowNum2", NumberComp::CENTER)->setValue(48210);
  gallery.take("at first", *view);

  // The share falls from 80 of 100 to 60 of 200, that is from 0.8 to 0.3, while the maximum grows.
  barIn(skin, "exp")->setCurrent(60, 200);
  // The name field is clicked last, so that the text entered next goes to it.
  for (const char* part : {"tab2", "radio2", "name"}) gallery.pointer.click(*skin.part<Node>(part));
  gallery.screen.stage->enterText("青云门");
  gallery.steps.run(150);
  gallery.take("used; a new level fills the bar", *view);

  gallery.pointer.click(*skin.part<Node>("say"));
  gallery.screen.stage->enterText("谁与争锋");
  gallery.steps.run(2200);
  gallery.take("later", *view);
  view->destroy();
});

}  // namespace
