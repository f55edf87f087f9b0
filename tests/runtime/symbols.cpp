/*
 * Tests the library that turns XML descriptions into display objects. load() takes a source as a
 * whole or refuses it with a reason in error(), and create() and createNode() then build objects
 * by name. The tests follow that path: they load small sources, build skins from them and compare
 * sizes, pixels and children with numbers worked out from the XML. Others check that broken or
 * oversized sources leave nothing behind, how names of several sources get along, and that the
 * skins shipped with the program have the parts and sizes it counts on.
 */
#include <gmock/gmock.h>
#include <gtest/gtest.h>

#include "runtime/devices/Device.h"
#include "runtime/devices/Files.h"
#include "runtime/display/BitmapData.h"
#include "runtime/display/Clip.h"
#include "runtime/display/Picture.h"
#include "runtime/symbols/Builtin.h"
#include "runtime/symbols/SymbolLibrary.h"
#include "runtime/text/TextField.h"
#include "support/Errors.h"

namespace runtime {
namespace {

using testing::ElementsAre;
using testing::HasSubstr;

// Puts the root element around the given skins. A refused source fails the test with the library's
// reason, but the library is returned all the same.
Ref<SymbolLibrary> loaded(const std::string& skins) {
  auto library = make<SymbolLibrary>();
  EXPECT_TRUE(library->load("<skins>" + skins + "</skins>")) << library->error();
  return library;
}

/// The words of a button: the top-most child of each of its frames.
std::vector<std::string> words(Clip& button) {
  std::vector<std::string> all;
  for (int frame = 1; frame <= button.totalFrames(); ++frame) {
    // The button is left standing at its last frame, which matters to callers that look at its
    // children afterwards.
    button.gotoAndStop(frame);
    auto* top = dynamic_cast<TextField*>(button.childAt(button.numChildren() - 1));
    all.push_back(top ? top->text() : "no text");
  }
  return all;
}

TEST(Symbols, ASkinHasItsNamedParts) {
  Ref<SymbolLibrary> library = loaded(R"(
    <clip name="Main.MenuView">
      <button name="go" at="20 30" size="200 72" label="出征"/>
      <text name="goldTF" at="8 100" size="120 40" font="24" color="#FF8800" align="right"/>
      <area name="vip" at="300 8" size="80 30"/>
      <use name="star" skin="COMP.STAR" at="5 5" scale="2" alpha="0.5" visible="no"/>
    </clip>
    <star name="COMP.STAR" size="32 32"/>)");
  Ref<Clip> skin = library->create<Clip>("Main.MenuView");
  ASSERT_TRUE(skin);
  auto* go = skin->child<Clip>("go");
  EXPECT_EQ(go->getBounds(skin.get()), (Rect{20, 30, 200, 72}));
  EXPECT_THAT(words(*go), ElementsAre("出征", "出征", "出征", "出征"));

  auto* gold = skin->child<TextField>("goldTF");
  EXPECT_EQ(gold->text(), "");
  EXPECT_EQ(gold->textColor(), 0xFF8800u);
  EXPECT_EQ(gold->defaultTextFormat().align, TextAlign::Right);
  // The field has room from y 100 to 140, so its middle is 120 even if the field itself is only as
  // high as one line.
  EXPECT_NEAR(gold->y() + gold->height() / 2, 120, 1)
      << "one line stands in the middle of its room";

  EXPECT_EQ(skin->child("vip")->width(), 80);
  auto* star = skin->child<Clip>("star");
  EXPECT_EQ(star->totalFrames(), 2);
  // 32 wide at scale 2.
  EXPECT_EQ(star->width(), 64);
  EXPECT_EQ(star->alpha(), 0.5);
  EXPECT_FALSE(star->visible());
  EXPECT_FALSE(library->create("Main.Other"));
}

TEST(Symbols, LooksAreWrittenOnceAndReckonWithTheirParameters) {
  Ref<SymbolLibrary> library = loaded(R"(
    <look name="pair" size="100 50" gap="{w/10}">
      <clip at="1 2">
        <each side="left right" n="0 1"><area name="{side}{n+1}" at="{n*(w+gap)} {-h}" size="{size}"/></each>
      </clip>
    </look>
    <clip name="it"><pair name="wide" at="10 10" size="200 20"/><pair/></clip>
    <each n="1..3"><area name="mark{n}" size="{n} 1"/></each>)");
  Ref<Clip> it = library->create<Clip>("it");
  auto* wide = it->child<Container>("wide");
  // With w = 200 and h = 20 the gap is 200 / 10 = 20. The areas stand at x 0 and 1 * (200 + 20) =
  // 220, both at y -20, so together they are 220 + 200 = 420 wide. The left edge is 10 + 1 = 11
  // and the top is 10 + 2 - 20 = -8.
  EXPECT_EQ(wide->getBounds(it.get()), (Rect{11, -8, 420, 20}));
  EXPECT_EQ(wide->child("right2")->x(), 220);
  // Without attributes the look's own values hold: the gap is 10, the width 110 + 100 = 210 and
  // the top 2 - 50 = -48.
  EXPECT_EQ(it->childAt(1)->getBounds(it.get()), (Rect{1, -48, 210, 50}));
  // An each may also stand around whole skins; the range 1..3 makes mark1, mark2 and mark3.
  EXPECT_EQ(library->createNode("mark3")->width(), 3);
}

TEST(Symbols, APictureIsTheCallersOwn) {
  Ref<SymbolLibrary> library = loaded(R"(
    <picture name="red" size="40 30"><box fill="#FF0000"/></picture>
    <clip name="skin"><use skin="red"/><use skin="red" at="50 0"/></clip>)");
  Ref<BitmapData> first = library->create<BitmapData>("red");
  // Painting on one bitmap must not show in the next one made from the same name, so create()
  // cannot hand out shared pixels.
  first->setPixel(5, 5, 0xFF00FF00);
  EXPECT_EQ(library->create<BitmapData>("red")->pixel(5, 5), 0xFFFF0000);

  Ref<Clip> skin = library->create<Clip>("skin");
  auto pixels = [&](int child) {
    return dynamic_cast<Picture*>(skin->childAt(child))->bitmapData();
  };
  // Both parts come from the same skin, yet disposing of the pixels of one must leave the other's
  // as they were.
  pixels(0)->dispose();
  EXPECT_EQ(pixels(1)->pixel(5, 5), 0xFFFF0000) << "parts that look alike let go one by one";
  EXPECT_EQ(library->createNode("red")->width(), 40);
}

TEST(Symbols, APathCutsWhatStandsInItAndFitsItsColours) {
  auto library = make<SymbolLibrary>();
  ASSERT_TRUE(library->load(R"(<skins><picture name="p" size="200 20">
    <path d="M0 0 H10 V20 H0 Z"><box fill="#00FF00"/></path>
    <path d="M20 0 H40 V20 H20 Z" fit="yes" way="right" fill="#FF0000 #FF0000 #0000FF #0000FF"/>
  </picture></skins>)"))
      << library->error();
  auto picture = library->create<BitmapData>("p");
  EXPECT_EQ(picture->pixel(5, 5), 0xFF00FF00u);
  // The box would fill the whole picture, but its path ends at x 10, so this pixel stays
  // transparent.
  EXPECT_EQ(picture->pixel(15, 5), 0u);
  EXPECT_EQ(picture->pixel(22, 5), 0xFFFF0000u);
  // The colours run across the path, from x 20 to 40, so 38 is near the end and blue. Spread
  // evenly over all 200 pixels of the picture, they would still be red here.
  EXPECT_EQ(picture->pixel(38, 5), 0xFF0000FFu);
}

TEST(Symbols, AFrameKeepsItsCornersAtAnySize) {
  Ref<SymbolLibrary> library = loaded(R"(
    <clip name="skin"><picture name="ground" size="40 40" edge="10">
      <box fill="#0000FF"/><box size="10 10" fill="#FF0000"/>
    </picture></clip>)");
  Ref<Clip> skin = library->create<Clip>("skin");
  auto* ground = skin->child<Picture>("ground");
  ground->setHeight(200);
  ground->setWidth(100);
  EXPECT_EQ(skin->bounds(), (Rect{0, 0, 100, 200}));
  // The new size goes into the bitmap, which is drawn anew, and not into the scale.
  EXPECT_EQ(ground->scaleY(), 1);
  // The red corner stays 10 by 10. Plain stretching from 40 by 40 to 100 by 200 would make it 25
  // by 50, and the blue pixel at (9, 11) would be red.
  EXPECT_EQ(ground->bitmapData()->pixel(9, 9), 0xFFFF0000);
  EXPECT_EQ(ground->bitmapData()->pixel(9, 11), 0xFF0000FF);
}

TEST(Symbols, PicturesComeBackAfterTheOldestWereDropped) {
  Ref<SymbolLibrary> library = loaded(R"(<each n="10..22">
    <picture name="p{n}" size="1000 1000"><box size="1 1" fill="#0000{n}"/></picture></each>)");
  // The number is written into the colour as hexadecimal digits, so p10 has blue 0x10 and p22 has
  // 0x22. Counting starts at 10 because the colour needs two digits there.
  auto blue = [](const Ref<Node>& node) {
    return node.as<Picture>()->bitmapData()->pixel(0, 0) & 0xFF;
  };
  Ref<Node> shown = library->createNode("p10");
  // Thirteen pictures of a million pixels each pass through the library, p10 first. The node in
  // shown is held all the while and must still have its pixels afterwards, as must a new p10.
  for (int n = 11; n <= 22; ++n) library->createNode("p" + std::to_string(n));
  EXPECT_EQ(blue(shown), 0x10u);
  EXPECT_EQ(blue(library->createNode("p10")), 0x10u);
  EXPECT_EQ(blue(library->createNode("p22")), 0x22u);
}

std::string repeated(const std::string& text, int times) {
  std::string all;
  for (int i = 0; i < times; ++i) all += text;
  return all;
}

TEST(Symbols, ABrokenSourceAddsNothing) {
  // Two short sources that would grow without measure. In doubling, each look from l0 to l29 holds
  // the next one twice, so l0 would unfold to 2^30 clips. In chain, the clips c99 to c0 do the
  // same by means of use, which gives c0 2^100 copies of c100.
  std::string doubling, chain;
  for (int i = 0; i < 30; ++i) {
    std::string next = "<l" + std::to_string(i + 1) + "/>";
    doubling += "<look name='l" + std::to_string(i) + "'><clip>" + next + next + "</clip></look>";
  }
  // Counts down because a use only finds skins that stand before it in the source: c99 needs c100,
  // c98 needs c99 and so on. One of the cases below checks just that, with a clip that uses a
  // later one.
  for (int i = 100; i > 0; --i) {
    std::string next = "<use skin='c" + std::to_string(i) + "'/>";
    chain += "<clip name='c" + std::to_string(i - 1) + "'>" + next + next + "</clip>";
  }
  struct {
    std::string skins, error;
  } cases[] = {
      {"<clip name='it'>", "line 1"},
      {"<buton name='it'/>", "it: <buton> is no part and no look"},
      {"<button name='it' lable='x'/>", "takes no lable"},
      {"<clip name='it'><text colour='red'/></clip>", "takes no colour"},
      {"<clip name='it'><text color='reddish'/></clip>", "reddish"},
      {"<clip name='it'><text at='{w}'/></clip>", "cannot read at"},
      {"<clip name='it'><text at='1 2 3'/></clip>", "cannot use at"},
      {"<clip name='it'><text at='nan'/></clip>", "cannot use at"},
      {"<clip name='it'><button at='10,20'/></clip>", "cannot use at"},
      {"<clip name='it'/><clip name='it'/>", "twice"},
      {"<clip/>", "no name"},
      {"<picture name='it' size='99999 99999'/>", "cannot use size"},
      {"<picture name='it' size='2 2'><path d='M 1 1 L 5'/></picture>", "outline"},
      {"<clip name='it'><use skin='it'/></clip>", "finds no skin"},
      {"<clip name='a'><use skin='b'/></clip><clip name='b'><use skin='a'/></clip>",
       "finds no skin"},
      {"<look name='l'><l/></look><l name='it'/>", "nested too deep"},
      {"<look name='frame'><clip/></look>", "has a meaning already"},
      {"<look name='l30'><clip/></look>" + doubling + "<l0 name='it'/>", "repeated too often"},
      {"<clip name='c100'/>" + chain, "holds too much"},
      {"<clip name='it'>" + repeated("<clip>", 5000) + repeated("</clip>", 5001),
       "nested too deep"},
      {"<clip name='it'><frame hold='900'/><frame hold='900'/></clip>", "too many frames"},
      {"<each a='1..900' b='1..9'><clip name='{a}'/></each>", "unequal length"},
  };
  // One library goes through all the cases, so anything that a refused source left behind would
  // show in names() after it.
  auto library = make<SymbolLibrary>();
  for (auto& [skins, error] : cases) {
    EXPECT_FALSE(library->load("<skins>" + skins + "</skins>")) << skins.substr(0, 200);
    EXPECT_THAT(library->error(), HasSubstr(error));
    EXPECT_THAT(library->names(), ElementsAre());
  }
  // The name was part of many refused sources and is still free, and an error does not keep the
  // library from loading later.
  EXPECT_TRUE(library->load("<skins><clip name='it'/></skins>")) << library->error();
}

TEST(Symbols, APackedLibraryIsWholeOrRefused) {
  std::string packed = SymbolLibrary::packed(
      "<skins><button name='a' label='去'/><clip name='wrong'><nothing/></clip></skins>");
  auto library = make<SymbolLibrary>();
  // At every third byte one copy has a single bit turned and another ends just before that byte.
  // The whole text is never among them, since i stays below its size.
  for (std::size_t i = 0; i < packed.size(); i += 3) {
    std::string damaged = packed;
    damaged[i] ^= 0x10;
    EXPECT_FALSE(library->loadPacked(damaged)) << i;
    EXPECT_FALSE(library->loadPacked(packed.substr(0, i))) << i;
  }
  // A packed source loads although one of its clips has an unknown part, for which load() would
  // refuse it. The mistake only comes out when that clip is created: the result is null and a
  // message is reported.
  ASSERT_TRUE(library->loadPacked(packed)) << library->error();
  EXPECT_EQ(library->create<Clip>("a")->totalFrames(), 4);
  support::Errors errors;
  EXPECT_FALSE(library->create("wrong"));
  EXPECT_THAT(errors.messages, ElementsAre(HasSubstr("<nothing>")));
}

TEST(Symbols, TheFirstMeaningOfANameStays) {
  Ref<SymbolLibrary> library =
      loaded("<look name='mark'><area size='10 10'/></look><mark name='a'/>");
  ASSERT_TRUE(
      library->load("<skins><look name='mark'><area size='20 20'/></look><mark name='a'/>"
                    "<mark name='b'/></skins>"));
  // The name was taken by the first source, so the second one's 20 by 20 mark does not replace it.
  // That is no error, unlike a name that stands twice within one source.
  EXPECT_EQ(library->createNode("a")->width(), 10);
  EXPECT_EQ(library->createNode("b")->width(), 20) << "a source's own looks come first";
}

/// What the program relies on in the skins that it names itself.
TEST(Symbols, WhatWasLoadedMakesWayForOthersAndWhatIsBuiltInStays) {
  auto library = make<SymbolLibrary>();
  const std::vector<std::string> builtIn = library->names();
  ASSERT_TRUE(library->load(R"(<skins><color name="ink" value="#010203"/>
      <clip name="a"><area name="old" size="1 1"/></clip></skins>)"));
  ASSERT_TRUE(library->load(R"(<skins><area name="b" size="1 1"/></skins>)"));
  Ref<Clip> shown = library->create<Clip>("a");
  // Without this the next source could not give the name a new meaning, as the first one stays.
  // Objects already built do not depend on the library any more and keep their children.
  library->unload();
  EXPECT_EQ(library->names(), builtIn);
  EXPECT_TRUE(shown->child("old"));
  ASSERT_TRUE(
      library->load(R"(<skins><clip name="a"><area name="new" size="1 1"/></clip></skins>)"));
  EXPECT_TRUE(library->create<Clip>("a")->child("new"));
}

TEST(Symbols, TheNamedSkinsAreAsTheProgramNeedsThem) {
  auto library = make<SymbolLibrary>();
  // Both sources go into one library, so where they share a name the built-in meaning stays.
  ASSERT_TRUE(library->load(symbols::BuiltinXml)) << library->error();
  Ref<Bytes> toolkit = device<Files>()->read(File::application() / "assets/skins/toolkit.xml");
  ASSERT_TRUE(library->load(toolkit->content())) << library->error();
  struct {
    const char* name;
    int width, height;  // of the lines at which it is cut
  } cut[] = {{"BG", 485, 295},
             {"BORDER.YELLOW", 120, 140},
             {"Item.GetRewardBorder", 500, 310},
             {"Item.GetRewardAlphaBorder", 488, 170},
             {"views.viewBlueBg", 20, 20},
             {"BORDER.ATORVIRENS", 50, 50},
             {"Tips.Border", 110, 40},
             {"Activity.ItemTitleBorder", 110, 30},
             {"Chat.MsgLBorder", 30, 80},
             {"Chat.MsgRBorder", 30, 80}};
  // Each picture has to reach beyond its cutting lines, or nothing would be left of it on their
  // far side.
  for (auto& [name, width, height] : cut) {
    Ref<BitmapData> picture = library->create<BitmapData>(name);
    ASSERT_TRUE(picture) << name;
    EXPECT_GT(picture->width(), width) << name;
    EXPECT_GT(picture->height(), height) << name;
  }
  struct {
    const char *name, *word;
  } buttons[] = {
      {"Btn3", "确定"}, {"Btn4", "取消"}, {"Btn5", "整理"}, {"Btn6", "重新登录"}, {"Btn7", "重发"}};
  for (auto& [name, word] : buttons) {
    EXPECT_THAT(words(*library->create<Clip>(name)), ElementsAre(word, word, word, word));
  }
  Ref<Clip> check = library->create<Clip>("CheckBoxBtn");
  ASSERT_THAT(words(*check), ElementsAre("", "", "", ""));
  // This is the label of the last frame, where words() left the box.
  auto* label = dynamic_cast<TextField*>(check->childAt(check->numChildren() - 1));
  label->setText("不在弹出此提示？");
  // The text needs a gutter on both sides, and a sentence put in by the program has to fit without
  // being cut.
  EXPECT_LT(label->textWidth() + 2 * TextField::Gutter, label->width());

  EXPECT_TRUE(library->create<Clip>("LoginMc")->child<Clip>("TarvoMc")->playing());
  Ref<Clip> update = library->create<Clip>("ResUpdateUI");
  Node* bar = update->child("progressBar");
  // The bar shows progress by its scale. Its content has to begin at x 0, or its left end would
  // move as the scale changes.
  EXPECT_EQ(bar->bounds().x, 0);
  EXPECT_LE(update->height(), 100);
  bar->setScaleX(0.5);
  EXPECT_EQ(bar->width(), bar->bounds().width / 2);
}

TEST(Symbols, HostileSourcesAreRefusedAtOnce) {
  auto repeated = [](const std::string& part, int times) {
    std::string text;
    while (times--) text += part;
    return text;
  };
  auto skins = [](const std::string& inner) { return "<skins>" + inner + "</skins>"; };
  // Short or simple sources whose result would be huge. The second asks for a text of 9000 *
  // 1,000,000 characters, the third for 999 * 1000 colours and the last for 999 blurred fillings
  // of a large picture. The first is unfinished and full of bytes that take twice the room once
  // turned from Latin-1 into UTF-8.
  for (
      const std::string& source : {
          R"(<?xml encoding="latin1"?><a b=")" + std::string(1000, '\xFF') + "\"><",
          skins(R"(<each a=")" + std::string(9000, 'x') + R"("><text name="t" text=")" +
                repeated("{a}", 1000000) + R"("/></each>)"),
          skins(R"(<each n="1..999">)" + repeated(R"(<color name="c{n}" value="#000000"/>)", 1000) +
                "</each>"),
          skins(
              R"(<picture name="p" size="2048"><each n="1..999"><box fill="gold" blur="9"/></each></picture>)"),
      }) {
    EXPECT_FALSE(make<SymbolLibrary>()->load(source)) << source.substr(0, 60);
  }
  // A range with a single value. In a double 1e16 + 1 is 1e16 again, so a loop that adds one until
  // it passes the end would never stop.
  auto odd = loaded(
      R"(<picture name="p" size="8"><each n="1e16..1e16"><ridge seed="-1" fill="gold"/></each></picture>)");
  EXPECT_TRUE(odd->createNode("p"));
}
}  // namespace
}  // namespace runtime
