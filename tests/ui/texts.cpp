/*
 * Checks the texts that are drawn into bitmaps from a text field, with the choice of font that
 * goes with them. A text takes the place of its field in the display list, picks the own font if
 * that has every character, and draws anew when its words or colours change. Further groups follow
 * costs that turn red with the player's money, labels found in a skin by number, smoothing of
 * scaled bitmaps, and input fields that move the screen above the keyboard. The fixtures build on
 * each other and change shared settings, which they put back at their end.
 */
#include <gmock/gmock.h>

#include "data/types/UpdateType.h"
#include "runtime/display/BitmapData.h"
#include "support/Folders.h"
#include "support/ScreenTest.h"
#include "support/Tables.h"
#include "ui/Links.h"
#include "ui/text/BitmapTextUtil.h"
#include "ui/text/ColorStringUtil.h"
#include "ui/text/FontEmbed.h"
#include "ui/text/InputEmfontTF.h"
#include "ui/text/TextFieldUtil.h"
#include "ui/utilities/NumberUtil.h"
#include "ui/utilities/SkillUtil.h"

namespace {

using namespace ui;
using namespace runtime;
using testing::ElementsAre;

struct Texts : support::ScreenTest {
  Texts() { FontEmbed::init(); }

  Ref<TextField> field(const std::string& text = "") {
    Ref<TextField> made = TextFieldUtil::getTextField(0xFFFFFF);
    // The width is broken on purpose: the picture made from it is 100 wide, rounded up.
    made->setSize(99.5, 30);
    made->setText(text);
    root->addChild(made);
    return made;
  }
};

// The fields keep the order of the names, so their indexes in the skin are known, and each says
// "old" until something writes to it.
Ref<Container> numberedFields(std::initializer_list<const char*> names) {
  auto skin = make<Container>();
  for (const char* name : names) {
    auto tf = make<TextField>();
    tf->setName(name);
    tf->setText("old");
    skin->addChild(tf);
  }
  return skin;
}

constexpr const char* Missing = "ก";  // a letter that the own font lacks

TEST_F(Texts, AreInTheOwnFontWhenItHasEveryCharacter) {
  // Spaces, tabs, line ends and the wide and unbreakable spaces do not count as missing. One
  // letter that is missing moves the whole text to the other font.
  const std::pair<std::string, bool> cases[] = {{"", true},
                                                {"攻击 Lv.5", true},
                                                {" \t\r\n\u3000攻\u00A0", true},
                                                {std::string("攻击力") + Missing, false}};
  for (auto& [text, own] : cases) {
    EXPECT_EQ(FontEmbed::hasGlyphs(text), own) << text;
    Ref<TextField> tf = field("old");
    FontEmbed::setFontByContent(*tf, text);
    EXPECT_EQ(tf->embedFonts(), own);
    EXPECT_EQ(tf->getTextFormat().font, own ? FontEmbed::fontName() : "黑体");
    // Turned on first, so that turning it off is a real change even for a text that had already
    // left the own font. The name set here is SimHei, not the 黑体 that setFontByContent sets.
    FontEmbed::setFont(true, *tf);
    FontEmbed::setFont(false, *tf);
    EXPECT_EQ(tf->getTextFormat().font, "SimHei");
  }
}

TEST_F(Texts, StandWhereTheirFieldWas) {
  Ref<TextField> tf = field();
  // A second field on top, so that a text put at the end of the list instead of in its field's
  // place would be noticed.
  field();
  int index = root->indexOf(tf.get());
  tf->setPosition(20, 30);
  tf->setAlpha(0.5);
  auto text = make<EmfontTF>(tf);
  EXPECT_EQ(tf->parent(), nullptr);
  EXPECT_EQ(root->indexOf(text.get()), index);
  text->setText("名字");
  EXPECT_EQ(text->getBounds(root.get()), (Rect{20, 30, 100, 30}));
  EXPECT_EQ(text->alpha(), 0.5);

  Ref<TextField> aside = field();
  aside->setX(7);
  // With false the field stays where it is, and the text just takes over its place.
  EXPECT_EQ(make<EmfontTF>(aside, false)->x(), 7);
  EXPECT_EQ(aside->parent(), root.get());
}

TEST_F(Texts, AreDrawnOnlyWhenTheyChange) {
  auto text = make<EmfontTF>(field("same"));
  // The field said this already, so nothing is drawn and there is no bitmap yet.
  text->setText("same");
  EXPECT_EQ(text->bitmapData(), nullptr);
  text->setText("other");
  Ref<BitmapData> drawn = text->bitmapData();
  text->setText("other");
  // The bitmap belongs to the text; setting it from outside has no effect.
  text->setBitmapData(nullptr);
  EXPECT_EQ(text->bitmapData(), drawn);

  // Drawing the field by hand into a bitmap of the rounded size must give the same pixels.
  auto expected = make<BitmapData>(100, 30);
  expected->draw(*text->skinTF());
  EXPECT_EQ(drawn->encodePng(), expected->encodePng());

  text->appendText("!");
  // The text disposes of its old bitmap when it draws a new one, so nobody else may go on using
  // the old one. The reference held here makes that visible.
  EXPECT_TRUE(drawn->disposed());
  EXPECT_EQ(text->text(), "other!");
  text->setText("");
  EXPECT_EQ(text->bitmapData(), nullptr);

  text->setText("gone");
  text->destroy();
  // After the first destroy, a second one and later words are ignored, and the text reads as
  // empty.
  text->destroy();
  text->setText("too late");
  text->setHtmlText("too late");
  EXPECT_EQ(text->bitmapData(), nullptr);
  EXPECT_EQ(text->text(), "");
}

TEST_F(Texts, NameTheirFontInHtml) {
  auto text = make<EmfontTF>(field());
  // The letter stands inside a tag and is never shown, so it does not count against the own font.
  text->setHtmlText("a<b title='ก'>b</b>");
  EXPECT_EQ(text->text(), "ab");
  EXPECT_TRUE(text->skinTF()->embedFonts());
  text->setHtmlText(std::string("<b>") + Missing + "</b>");
  EXPECT_FALSE(text->skinTF()->embedFonts());
  EXPECT_EQ(text->skinTF()->getTextFormat().font, "SimHei");
  text->appendText("b");  // chooses by itself alone
  EXPECT_TRUE(text->skinTF()->embedFonts());
}

/// A text on an open page, and the money that its costs are measured by.
struct Costs : Texts {
  static constexpr int Gold = 1;

  Costs() {
    // The links are shared by the whole program and this function holds the fixture, so the
    // destructor has to clear them.
    ui::links().playerHas = [this](int attribute) { return attribute == Gold ? _gold : 0; };
    page->addChild(text);
    // The page is opened so that the update sent by hold reaches the text in it.
    core::Managers::guis().open(page, core::LayerType::MENU);
  }
  ~Costs() override { ui::links() = {}; }

  // The amount has to be set before the update goes out. The frame afterwards lets the text act on
  // it.
  void hold(double gold) {
    _gold = gold;
    core::Managers::guis().guisUpdateData(core::TestKeys::lib(),
                                          {data::UpdateType::UPDATE_PLAYER_ATTRIBUTES});
    steps.frame();
  }
  /// The characters that are red.
  std::string red() const {
    // Asks for the format of one character at a time, so neighbouring costs run together: 100 and
    // 20 give "10020".
    std::string found;
    for (int i = 0; i < text->skinTF()->length(); ++i) {
      if (text->skinTF()->getTextFormat(i, i + 1).color == 0xFF0000) found += text->text()[i];
    }
    return found;
  }

  Ref<core::Gui> page = make<core::Gui>();
  Ref<EmfontTF> text = make<EmfontTF>(field());

 private:
  double _gold = 50;
};

TEST_F(Costs, AreRedWhileThePlayerHasLess) {
  // The player starts with 50, enough for 20 but not for 100.
  text->setHtmlText("for " + EmfontTF::costHtml(Gold, 100) + " or " + EmfontTF::costHtml(Gold, 20));
  EXPECT_EQ(text->text(), "for 100 or 20");
  EXPECT_EQ(red(), "100");
  const Ref<BitmapData> drawn = text->bitmapData();
  // 99 changes no colour, so the same bitmap must still be there. Exactly 100 is enough for a cost
  // of 100.
  hold(99);
  EXPECT_EQ(text->bitmapData(), drawn);
  hold(100);
  EXPECT_EQ(red(), "");
  hold(19);
  EXPECT_EQ(red(), "10020");
  // Off the page the text misses the update to 20. Being added again makes it catch up, and 100
  // alone stays red.
  text->removeFromParent();
  hold(20);
  page->addChild(text);
  EXPECT_EQ(red(), "100");
}

TEST_F(Costs, EndWithTheNextWords) {
  const std::pair<const char*, std::function<void()>> cases[] = {
      {"free", [this] { text->setText("free"); }},
      {"none", [this] { text->setHtmlText("none"); }},
      {"100!", [this] { text->appendText("!"); }},
      {"30", [this] { text->setHtmlText(EmfontTF::costHtml(Gold, 30)); }}};
  for (const auto& [words, change] : cases) {
    text->setHtmlText(EmfontTF::costHtml(Gold, 100));
    change();
    // The amount goes above the old cost and below it again, so a cost that was still being
    // followed would rewrite the new words.
    hold(100);
    hold(50);
    EXPECT_EQ(text->text(), words);
  }
  // The last case leaves a cost of 30, which the 50 held now covers.
  EXPECT_EQ(red(), "");
  text->destroy();
  hold(0);
}

TEST_F(Texts, ThatGrowFromTheMiddleStayThere) {
  Ref<TextField> tf = field();
  tf->setAutoSize(TextField::AutoSize::Center);
  tf->setX(100);
  // The middle is taken before the text replaces the field. Wider, narrower and empty words may
  // shift it by no more than 0.01.
  double middle = 100 + tf->width() / 2;
  auto text = make<EmfontTF>(tf);
  for (const char* content : {"一", "一二三四五", ""}) {
    text->setText(content);
    EXPECT_NEAR(text->x() + tf->width() / 2, middle, 0.01);
  }
}

TEST_F(Texts, ThatAreStaticShowTheSkinsWords) {
  auto label = make<StaticEmfontTF>(field("攻击"));
  Ref<BitmapData> drawn = label->bitmapData();
  ASSERT_NE(drawn, nullptr);
  // The words are fixed when the label is made; the three ways to write are ignored and keep even
  // the bitmap.
  label->setText("x");
  label->setHtmlText("x");
  label->appendText("x");
  EXPECT_EQ(label->text(), "攻击");
  EXPECT_EQ(label->bitmapData(), drawn);
  EXPECT_EQ(make<StaticEmfontTF>(field())->bitmapData(), nullptr);
}

TEST_F(Texts, AreFoundInASkinByNumber) {
  Ref<Container> skin = numberedFields({"txt1", "txt2", "txt4"});
  // The search counts up from 1 and stops at the first gap, so txt4 is left for the second search,
  // which starts at 4.
  BitmapTextUtil::Labels labels = BitmapTextUtil::findTFInContainer(*skin);
  ASSERT_EQ(labels.size(), 2u);
  EXPECT_EQ(skin->indexOf(labels[1].get()), 1);
  std::vector<Ref<EmfontTF>> last = BitmapTextUtil::findTFInContainer2(*skin, "txt", 4);
  EXPECT_EQ(last.size(), 1u);

  // Hands over a copy, so that labels still holds the texts for the check of their bitmap.
  BitmapTextUtil::deleteText(std::vector{labels});
  EXPECT_THAT(skin->children(), ElementsAre(last[0]));
  EXPECT_EQ(labels[0]->bitmapData(), nullptr);
}

TEST_F(Texts, OfASkinCanComeFromTheTable) {
  support::Tables tables;
  tables.add("LanguageConfig", {{"id", 7}, {"desc", "<b>攻击</b>"}});
  tables.fill();
  auto read = [](const BitmapTextUtil::Labels& labels) {
    std::vector<std::string> texts;
    for (const Ref<StaticEmfontTF>& label : labels) texts.push_back(label->text());
    return texts;
  };
  Ref<Container> skin = numberedFields({"a3", "a4"});
  // Counting starts at 3. The field a3 gets the words of id 7 without their tags, and a4, for
  // which no id is left, becomes empty.
  EXPECT_THAT(read(BitmapTextUtil::findTFAndSetText(*skin, {7}, "a", 3)), ElementsAre("攻击", ""));
  skin = numberedFields({"txt1"});
  // Without ids the fields keep the words of the skin.
  EXPECT_THAT(read(BitmapTextUtil::findTFAndSetText(*skin)), ElementsAre("old"));
}

TEST_F(Texts, AreWrittenFromNumbersAndMarks) {
  // A number between two marks opens a colour and 0 closes it. Anything else, such as x or a
  // number after a space, stays as it is, and a colour without a 0 stays open.
  EXPECT_EQ(ColorStringUtil::setColor("得$3$剑$0$ $x$ $$12$"),
            "得<font color='#ff00'>剑</font> $x$ $<font color='#ff0000'>");
  EXPECT_EQ(ColorStringUtil::setColor("5$ 3$"), "5$ 3$");
  // A whole number gets no decimals, while 12.5 is filled up to two.
  EXPECT_EQ(NumberUtil::toFixed(12, 2), "12");
  EXPECT_EQ(NumberUtil::toFixed(12.5, 2), "12.50");
  EXPECT_EQ(SkillUtil::getSkillPaths(7, "png"), "resource/img/skill/7.png");
}

TEST_F(Texts, SmoothTheirPictureWhenSomethingIsScaled) {
  struct {
    double root, parent, own;
    bool checkParent, smooth;
  } const cases[] = {{1, 1, 1, true, false},
                     {1.5, 1, 1, false, true},
                     {1, 1, 2, false, true},
                     {1, 2, 1, false, false},
                     {1, 2, 1, true, true}};
  // The scaled container is two levels above the bitmap, and one scaled axis is enough. Its scale
  // counts with checkParent alone; those of the root and of the bitmap count without it.
  for (auto& [rootScale, parentScale, own, checkParent, smooth] : cases) {
    core::Managers::systems().setViewPort(rootScale);
    auto parent = make<Container>(), between = make<Container>();
    auto bitmap = make<SmoothBitmap>();
    parent->addChild(between);
    between->addChild(bitmap);
    parent->setScaleY(parentScale);
    bitmap->setScaleX(own);
    bitmap->setSmoothCheckParent(checkParent);
    bitmap->setBitmapData(make<BitmapData>(2, 2));
    // The value follows from the scales, so setting it by hand is ignored.
    bitmap->setSmoothing(!smooth);
    EXPECT_EQ(bitmap->smoothing(), smooth);
    // From here on the last choice is frozen: neither the scale of 1 nor a new bitmap changes it.
    bitmap->setSmoothEnable(false);
    bitmap->setScale(1);
    bitmap->setBitmapData(make<BitmapData>(2, 2));
    EXPECT_EQ(bitmap->smoothing(), smooth);
  }
  // The scale of the view is shared and would reach the tests that follow.
  core::Managers::systems().setViewPort(1);
}

struct Inputs : Texts {
  Inputs() {
    tf->setEditable(true);
    core::Mobile::initConfig(false, true);
  }
  // Sets the shared configuration back, as it outlives the fixture.
  ~Inputs() override { core::Mobile::initConfig(false, false); }

  support::Folders folders;
  Ref<TextField> tf = field();
};

TEST_F(Inputs, ChooseTheFontWhileThePlayerTypes) {
  auto input = make<InputEmfontTF>(tf);
  stage->setFocus(tf.get());
  // Every entry chooses the font anew from what is in the field, and so does new HTML, which here
  // replaces the missing letter.
  stage->enterText("李");
  EXPECT_TRUE(tf->embedFonts());
  stage->enterText(Missing);
  EXPECT_FALSE(tf->embedFonts());
  input->setHtmlText("<i>李</i>");
  EXPECT_TRUE(tf->embedFonts());
  EXPECT_EQ(tf->getTextFormat().italic, true);

  // Acts at once and holds: typing and appending letters that the own font has do not bring it
  // back.
  input->setUseEmbedFont(false);
  EXPECT_FALSE(tf->embedFonts());
  stage->enterText("四");
  input->appendText("五");
  EXPECT_FALSE(tf->embedFonts());
  EXPECT_EQ(input->text(), "李四五");
}

TEST_F(Inputs, MoveTheScreenUpWhenTheKeyboardCoversThem) {
  auto input = make<InputEmfontTF>(tf);
  const Rect keyboard{0, 560, 640, 400};
  // The keyboard covers 560 and below. A field at 100 ends at 130 and stays clear; one at 700 is
  // covered, and the screen goes up by the keyboard's whole height of 400.
  for (auto [y, rootY] : {std::pair{100.0, 0.0}, {700.0, -400.0}}) {
    tf->setY(y);
    stage->setFocus(tf.get());
    stage->setSoftKeyboard(keyboard);
    EXPECT_EQ(root->y(), rootY);
    stage->setSoftKeyboard({});
    EXPECT_EQ(root->y(), 0);
  }

  Ref<TextField> next = field();
  next->setY(800);
  auto second = make<InputEmfontTF>(next);
  stage->setSoftKeyboard(keyboard);
  // The keyboard sends nothing new here, so the change of focus alone has to keep the screen up,
  // and losing the focus has to bring it down.
  stage->setFocus(next.get());  // the keyboard stays
  EXPECT_EQ(root->y(), -400);
  stage->setFocus(nullptr);
  EXPECT_EQ(root->y(), 0);

  second->destroy();
  second->destroy();
  // After destroy the field no longer asks for the keyboard, and focusing it leaves the screen in
  // place.
  EXPECT_FALSE(next->needsSoftKeyboard());
  stage->setFocus(next.get());
  EXPECT_EQ(root->y(), 0);
}

}  // namespace
