/*
 * Tests how a text field breaks, places, formats and draws its text. Most tests build a field with
 * fieldWith() and then ask it for character boxes and line metrics, or compare its lines through
 * linesOf() and its drawn pixels through pixelsOf(). The expected numbers rest on Chinese
 * characters being as wide as the font size, 20 at size 20, and on a gutter of 2 at either side.
 * The last tests put a field on a stage to check clipping and clicks on links.
 */
#include <gmock/gmock.h>
#include <gtest/gtest.h>

#include "runtime/display/BitmapData.h"
#include "runtime/display/Stage.h"
#include "runtime/text/Fonts.h"
#include "runtime/text/TextField.h"

namespace runtime {
namespace {

using AutoSize = TextField::AutoSize;
using testing::ElementsAre;

constexpr const char* OwnFont = "/usr/share/fonts/truetype/dejavu/DejaVuSerif.ttf";

/// A field that is as large as its text; one with a width wraps it.
Ref<TextField> fieldWith(const std::string& text, const TextFormat& format = {}, double width = 0) {
  auto field = make<TextField>();
  field->setDefaultTextFormat(format);
  field->setAutoSize(AutoSize::Left);
  if (width > 0) field->setWordWrap(true), field->setWidth(width);
  // Comes last because new text takes the default format that is set at that moment.
  field->setText(text);
  return field;
}

std::vector<std::string> linesOf(const TextField& field) {
  std::vector<std::string> lines;
  auto text = make<TextField>();
  // Offsets and lengths count 16-bit units while std::string counts bytes, so a second field does
  // the cutting. The end is cut off first, since removing the beginning would shift the end.
  for (int line = 0; line < field.numLines(); ++line) {
    int begin = field.getLineOffset(line), end = begin + field.getLineLength(line);
    text->setText(field.text());
    text->replaceText(end, text->length(), "");
    text->replaceText(0, begin, "");
    lines.push_back(text->text());
  }
  return lines;
}

std::vector<std::uint32_t> pixelsOf(const TextField& field) {
  auto bitmap = make<BitmapData>(int(field.width()), int(field.height()));
  bitmap->draw(field);
  std::vector<std::uint32_t> pixels;
  for (int y = 0; y < bitmap->height(); ++y) {
    for (int x = 0; x < bitmap->width(); ++x) pixels.push_back(bitmap->pixel(x, y));
  }
  return pixels;
}

TEST(TextField, PlacesCharactersSideBySide) {
  auto field = fieldWith("中a文", {.size = 20, .letterSpacing = 3});
  TextField::LineMetrics line = field->getLineMetrics(0);
  double x = TextField::Gutter;
  for (int i = 0; i < 3; ++i) {
    Rect box = *field->getCharBoundaries(i);
    EXPECT_EQ(box.x, x);
    EXPECT_EQ(box.y, TextField::Gutter);
    EXPECT_EQ(box.height, line.ascent + line.descent);
    x += box.width;
  }
  // 20 for the character and 3 for the spacing, which belongs to its box.
  EXPECT_EQ(field->getCharBoundaries(0)->width, 23);
  EXPECT_EQ(field->textWidth(), x - TextField::Gutter);
  EXPECT_EQ(field->width(), x + TextField::Gutter);
  EXPECT_EQ(field->height(), field->textHeight() + 2 * TextField::Gutter);
  EXPECT_FALSE(field->getCharBoundaries(3));
}

/// Only the last character can be seen.
TEST(TextField, ShrinksALineThatIsTooLong) {
  for (TextAlign align : {TextAlign::Left, TextAlign::Center, TextAlign::Right}) {
    auto field = make<TextField>();
    field->setDefaultTextFormat({.size = 20, .align = align});
    // The box leaves 80 pixels between the gutters, while the wide blanks take 20 each and push
    // the character out of it. Only when the line shrinks does any ink appear.
    field->setSize(84, 30);
    field->setText("　　　　　　　国");
    auto isBlank = [&] {
      std::vector<std::uint32_t> pixels = pixelsOf(*field);
      return std::ranges::count(pixels, 0u) == std::ssize(pixels);
    };
    EXPECT_TRUE(isBlank());
    field->setShrinks(true);
    EXPECT_FALSE(isBlank());
  }
}

/// A wide space whose spacing makes it as wide as a picture is exactly so wide anywhere in a line,
/// and lines break around it as around a character.
TEST(TextField, KeepsRoomForPictures) {
  auto field = fieldWith("　字　　　", {.size = 20}, 110 + 2 * TextField::Gutter);
  double plain = fieldWith("　", {.size = 34})->textWidth();
  for (int i : {0, 2, 3, 4}) {
    // The spacing may be negative: it makes up the difference between the blank's own width at
    // size 34 and 30.
    field->setTextFormat({.size = 34, .letterSpacing = 30 - plain}, i, i + 1);
    EXPECT_EQ(field->getCharBoundaries(i)->width, 30);
  }
  // 30 + 20 + 30 + 30 fills the 110 pixels exactly, so the last blank goes to the next line.
  EXPECT_THAT(linesOf(*field), ElementsAre("　字　　", "　"));
  EXPECT_GE(field->getCharBoundaries(0)->height, 34);
}

TEST(TextField, BreaksLines) {
  // A width of 0 means no wrapping, and line ends stay with the line that they close. A full stop
  // does not begin a line but takes the character before it along. Where one character would be
  // left alone at the end of a paragraph, another joins it: six characters in a width of 100 break
  // as 4 and 2, not 5 and 1, while seven stay 5 and 2. Lines of only two characters give none
  // away.
  struct {
    const char* text;
    double width;
    std::vector<std::string> lines;
  } cases[] = {
      {"", 50, {""}},
      {"a\nb\r\nc\rd", 0, {"a\n", "b\r\n", "c\r", "d"}},
      {"a\n", 0, {"a\n", ""}},
      {"中文中文中", 40, {"中文", "中文", "中"}},
      {"中文。中文", 40, {"中", "文。", "中文"}},
      {"中文 中文", 40, {"中文 ", "中文"}},
      {"ab cdefghijkl", 40, {"ab ", "cdef", "ghij", "kl"}},
      {"中文", 1, {"中", "文"}},
      {"一二三四五六", 100, {"一二三四", "五六"}},
      {"一二三四五六。\n一二三四五六七", 100, {"一二三四", "五六。\n", "一二三四五", "六七"}},
  };
  for (auto& [text, width, lines] : cases) {
    auto field = fieldWith(text, {.size = 20}, width > 0 ? width + 2 * TextField::Gutter : 0);
    EXPECT_EQ(linesOf(*field), lines) << text;
  }
  auto typed = fieldWith("一二三四五六", {.size = 20}, 100 + 2 * TextField::Gutter);
  // Typed text fills its lines plainly, so here the last character does stand alone.
  typed->setEditable(true);
  EXPECT_THAT(linesOf(*typed), ElementsAre("一二三四五", "六"));
}

TEST(TextField, AlignsLinesInItsBox) {
  // The text is 40 wide in a room of 100, which leaves 60: none, half or all of it goes before the
  // line, after the gutter of 2.
  for (auto [align, x] :
       {std::pair(TextAlign::Left, 2), {TextAlign::Center, 32}, {TextAlign::Right, 62}}) {
    auto field = make<TextField>();
    field->setDefaultTextFormat({.size = 20, .align = align});
    field->setSize(104, 30);
    field->setText("中文");
    EXPECT_EQ(field->getCharBoundaries(0)->x, x);
    EXPECT_EQ(field->getLineMetrics(0).x, x);
  }
}

TEST(TextField, GrowsFromTheSideThatItIsTold) {
  // The field shrinks from 100 to 44. The 56 pixels to spare are taken from the right, from both
  // sides or from the left, so x becomes 10, 10 + 28 or 10 + 56.
  for (auto [autoSize, x] :
       {std::pair(AutoSize::Left, 10), {AutoSize::Center, 38}, {AutoSize::Right, 66}}) {
    auto field = make<TextField>();
    field->setDefaultTextFormat({.size = 20});
    field->setX(10);
    field->setWidth(100);
    field->setAutoSize(autoSize);
    field->setText("中文");
    EXPECT_EQ(field->width(), 44);
    EXPECT_EQ(field->x(), x);
  }
}

TEST(TextField, ChangesItsBoxInsteadOfItsScale) {
  auto field = make<TextField>();
  field->setScale(2);
  field->setSize(300, 50);
  EXPECT_EQ(field->width(), 300);
  // Width and height are measured outside the scale of 2, so the box itself is half as large.
  EXPECT_EQ(field->bounds(), (Rect{0, 0, 150, 25}));
  EXPECT_EQ(field->scaleX(), 2);
}

TEST(TextField, ScrollsByLines) {
  auto field = make<TextField>();
  field->setDefaultTextFormat({.size = 20});
  field->setText("1\n2\n3\n4\n5");
  double line = field->textHeight() / 5;
  field->setSize(50, 2.6 * line + 2 * TextField::Gutter);
  EXPECT_EQ(field->bottomScrollV(), 2);
  EXPECT_EQ(field->maxScrollV(), 4);
  field->setScrollV(9);
  EXPECT_EQ(field->scrollV(), 4);
  EXPECT_EQ(field->bottomScrollV(), 5);
  EXPECT_EQ(field->getCharBoundaries(6)->y, TextField::Gutter);
  EXPECT_EQ(field->getCharIndexAtPoint({5, 5}), 6);
  field->setText("1");
  EXPECT_EQ(field->scrollV(), 1);
}

TEST(TextField, GivesNewTextItsDefaultFormat) {
  auto field = fieldWith("ab", {.size = 20, .color = 0xFF0000});
  field->setTextFormat({.size = 30, .bold = true}, 1, 2);
  field->appendText("c");
  field->replaceText(0, 1, "xy");
  EXPECT_EQ(field->text(), "xybc");
  EXPECT_EQ(field->getTextFormat(0, 2), field->defaultTextFormat());
  EXPECT_EQ(field->getTextFormat(2, 3).size, 30);
  EXPECT_EQ(field->getTextFormat(3, 4), field->defaultTextFormat());
  // The sizes differ within the text, so there is no common one. The colour is the same throughout
  // and is given.
  EXPECT_EQ(field->getTextFormat().size, std::nullopt);
  EXPECT_EQ(field->getTextFormat().color, 0xFF0000);
  field->setTextColor(0x00FF00);
  EXPECT_EQ(field->getTextFormat().color, 0x00FF00);
  EXPECT_EQ(field->getTextFormat(2, 3).size, 30);
}

TEST(TextField, CountsSixteenBitUnits) {
  auto field = fieldWith("a😀b");
  // The emoji is a surrogate pair and counts as two units, which share one box.
  EXPECT_EQ(field->length(), 4);
  EXPECT_EQ(field->getCharBoundaries(1), field->getCharBoundaries(2));
  EXPECT_EQ(field->getCharBoundaries(3)->x, field->getCharBoundaries(1)->right());
}

TEST(TextField, ShowsNoSignsByWhichANameLooksLikeAnother) {
  auto field = fieldWith("\u202E乙\u200B甲\u2066");
  EXPECT_EQ(field->text(), "乙甲");
  // Signs without a shape of their own are dropped from the text itself, however it comes in: set,
  // as HTML, replaced or appended. The emoji and the ordinary blank stay.
  for (const char* hidden : {"\x01", "\u00AD", "\u061C", "\uFE0E", "\uFEFF", "\U000E0100"}) {
    field->setText(std::string("乙") + hidden + "甲😀");
    EXPECT_EQ(field->text(), "乙甲😀");
  }
  field->setHtmlText("<b>甲&#x202e;\u200F</b>");
  EXPECT_EQ(field->text(), "甲");
  field->replaceText(0, 1, "\u202A乙\u2060");
  field->appendText("\u2063 丙");
  EXPECT_EQ(field->text(), "乙 丙");
}

TEST(TextField, ReadsBackItsHtml) {
  auto field = fieldWith("");
  field->setHtmlText("a<font color='#ff00'>b</font>");
  // Looks like a tag but is text, so htmlText() has to escape it or it would be lost on reading
  // back.
  field->appendText("<c>");
  field->setTextFormat({.letterSpacing = 5}, 0, 1);
  std::string html = field->htmlText();
  std::vector<std::uint32_t> before = pixelsOf(*field);
  field->setHtmlText(html);
  EXPECT_EQ(field->text(), "ab<c>");
  EXPECT_EQ(field->htmlText(), html);
  EXPECT_EQ(pixelsOf(*field), before);
}

TEST(TextField, DrawsInOneDeviceFontOrTheProgramsOwn) {
  ASSERT_TRUE(fonts::registerFont("Own", OwnFont));
  EXPECT_FALSE(fonts::registerFont("None", "/no/such/font.ttf"));
  EXPECT_TRUE(fonts::hasGlyphs("Own", "Abc é"));
  EXPECT_FALSE(fonts::hasGlyphs("Own", "Abc 中"));
  EXPECT_FALSE(fonts::hasGlyphs("None", "A"));

  auto device = pixelsOf(*fieldWith("Abc", {.font = "SimHei"}));
  EXPECT_EQ(pixelsOf(*fieldWith("Abc", {.font = "黑体"})), device);
  // A registered font is used only once the field is told to embed fonts. Until then its name
  // leads to the device font like the others.
  EXPECT_EQ(pixelsOf(*fieldWith("Abc", {.font = "Own"})), device);
  auto field = fieldWith("Abc", {.font = "Own"});
  field->setEmbedFonts(true);
  EXPECT_NE(pixelsOf(*field), device);
}

TEST(TextField, TakesLatinLettersFromTheDeviceWhereABrushFontLacksThem) {
  ASSERT_TRUE(fonts::registerFont("Brush", OwnFont, /*withLatin*/ false));
  EXPECT_TRUE(fonts::hasGlyphs("Brush", "VIP 5é"));
  const auto written = [](const char* text) {
    auto field = fieldWith(text, {.font = "Brush"});
    field->setEmbedFonts(true);
    return pixelsOf(*field);
  };
  // Without its Latin letters the font still counts as having these glyphs, but they are drawn
  // from the device. The é still comes from the font itself.
  EXPECT_EQ(written("VIP5"), pixelsOf(*fieldWith("VIP5", {.font = "SimHei"})));
  EXPECT_NE(written("é"), pixelsOf(*fieldWith("é", {.font = "SimHei"})));
}

TEST(TextField, StrengthensThinLettersOfVividDarkColours) {
  const auto inkOf = [](std::uint32_t color, bool bold) {
    // Adds up the alpha of the pixels only, so the colour itself does not count, just how strongly
    // the letters are drawn.
    std::uint32_t ink = 0;
    for (auto pixel : pixelsOf(*fieldWith("白泽", {.color = color, .bold = bold})))
      ink += pixel >> 24;
    return ink;
  };
  EXPECT_GT(inkOf(0xFF00FF, false), inkOf(0xFFFFFF, false));
  EXPECT_EQ(inkOf(0x666666, false), inkOf(0xFFFFFF, false));
  EXPECT_EQ(inkOf(0xFF00FF, true), inkOf(0xFFFFFF, true));
}

TEST(TextField, DrawsNothingOutsideItsBox) {
  auto stage = make<Stage>(200, 100);
  auto field = fieldWith("中文中文中文\n中文", {.size = 30});
  // Otherwise the box would follow the text and there would be nothing to cut off.
  field->setAutoSize(AutoSize::None);
  field->setSize(50, 40);
  field->setPosition(20, 20);
  stage->addChild(field);
  stage->render();
  int inside = 0;
  for (int y = 0; y < 100; ++y) {
    for (int x = 0; x < 200; ++x) {
      bool lit = stage->frame()->pixel(x, y) != 0xFF000000;
      bool within = field->getBounds(nullptr).contains({x + 0.5, y + 0.5});
      EXPECT_TRUE(!lit || within) << x << "," << y;
      inside += lit;
    }
  }
  // A field that drew nothing at all would pass the checks above.
  EXPECT_GT(inside, 100);
}

TEST(TextField, TellsWhichLinkWasClicked) {
  auto stage = make<Stage>(200, 100);
  auto field = fieldWith("");
  stage->addChild(field);
  field->setHtmlText("中<a href='event:card 7'>文</a><a href='http://host/'>文</a>");
  std::vector<std::string> clicked;
  stage->on(LinkEvent::Link,
            [&](Event& event) { clicked.push_back(dynamic_cast<LinkEvent&>(event).text); });
  // Clicks the plain character, the event link and the web link in turn. Only the event link
  // reaches the listener, with the text after "event:".
  for (int i = 0; i < 3; ++i) {
    Rect box = *field->getCharBoundaries(i);
    stage->pressPointer(box.x + 5, 10);
    stage->releasePointer(box.x + 5, 10);
  }
  EXPECT_THAT(clicked, ElementsAre("card 7"));
}

}  // namespace
}  // namespace runtime
