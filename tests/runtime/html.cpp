/*
 * Checks how HTML becomes styled text and how styled text is written back as HTML. The two plain
 * overloads reduce a result to its UTF-8 text, so that the handling of tags can be compared
 * without formats, while formatAt gives the format of a single unit for the tests of styling.
 * Reading starts from a base format, and tags change it only for the text they enclose. The last
 * two tests use random mixtures of tags and very long runs of unfinished ones.
 */
#include "runtime/text/Html.h"

#include <gtest/gtest.h>
#include <random>

#include "runtime/objects/Numbers.h"

namespace runtime {
namespace {

const TextFormat Base{.font = "SimHei", .size = 20, .color = 0xFFFFFF, .bold = false};

std::string plain(const StyledText& text) {
  return toUtf8(text.units());
}
std::string plain(const std::string& html) {
  return plain(readHtml(html, Base));
}

TEST(Html, GivesTheTextWithoutItsTags) {
  // Paragraphs and breaks turn into newlines between texts, but the end of the last paragraph adds
  // none: "<p>a</p>" gives "a". An empty paragraph still takes its line, so "<p></p><p>b</p>"
  // gives "\nb". Whatever does not form a whole tag or a known entity stays in the text as it was
  // typed.
  const std::pair<const char*, const char*> cases[] = {
      {"a<b>b</b>c", "abc"},
      {"<FONT Color='#FF0000' size=\"20\">x</Font>", "x"},
      {"a<br>b<br/>c", "a\nb\nc"},
      {"<p>a</p><p>b</p>", "a\nb"},
      {"a<p>b</p>c", "a\nb\nc"},
      {"<p></p><p>b</p>", "\nb"},
      {"<p>a</p>", "a"},
      {"a<img src='http://host/x.png'>b<script>c</script>", "abc"},
      {"<a href='x>y'>link</a>", "link"},
      {"&lt;b&gt; &amp;amp; &quot;&apos; &#65;&#x4e2d;&#x1F600;", "<b> &amp; \"' A中😀"},
      // What players type
      {"1 < 2 > 3", "1 < 2 > 3"},
      {"<3 <> </> <", "<3 <> </> <"},
      {"a <b", "a <b"},
      {"<font color='#ff00", "<font color='#ff00"},
      {"<font <b>x</b>", "<font x"},
      {"</b></font></p>x</a>", "x"},
      {"<b><b><font>x", "x"},
      {"AT&T & &unknown; &#0; &#xD800; &#99999999999999999999; &",
       "AT&T & &unknown; &#0; &#xD800; &#99999999999999999999; &"},
  };
  for (auto& [html, text] : cases) EXPECT_EQ(plain(html), text) << html;
}

TEST(Html, GivesEachPartItsFormat) {
  StyledText text = readHtml(
      "a<font color='#ff00' size='30'>b<font face='Own'>c</font>d</font><b>e<i>f</b>g</i>"
      "<a href='event:1&amp;2'><u>h</u></a>",
      Base);
  // Looks up the first unit equal to c, so each letter asked for must stand exactly once in the
  // visible text.
  auto format = [&](char16_t c) { return *text.formatAt(int(text.units().find(c))); };
  EXPECT_EQ(format('a'), Base);
  EXPECT_EQ(format('b'), Base.with({.size = 30, .color = 0x00FF00}));
  EXPECT_EQ(format('c'), Base.with({.font = "Own", .size = 30, .color = 0x00FF00}));
  // Closing the inner font brings back the outer font's values, not those of the base.
  EXPECT_EQ(format('d'), format('b'));
  EXPECT_EQ(format('e'), Base.with({.bold = true}));
  EXPECT_EQ(format('f'), Base.with({.bold = true, .italic = true}));
  // The tags overlap: </b> ends only the bold, and <i> stays open beyond it.
  EXPECT_EQ(format('g'), Base.with({.italic = true}));
  EXPECT_EQ(format('h'), Base.with({.underline = true, .url = "event:1&2"}));
}

TEST(Html, AlignsParagraphs) {
  StyledText text = readHtml("<p align='center'>a</p><p align=\"right\">b</p>c", Base);
  // The newlines between paragraphs count as units. The text is "a\nb\nc", so a, b and c stand at
  // 0, 2 and 4.
  EXPECT_EQ(text.formatAt(0)->align, TextAlign::Center);
  EXPECT_EQ(text.formatAt(2)->align, TextAlign::Right);
  EXPECT_EQ(text.formatAt(4)->align, std::nullopt);
}

TEST(Html, IgnoresValuesThatMeanNothing) {
  StyledText text = readHtml("<font color='red' size='big' align='up' color>x</font>", Base);
  EXPECT_EQ(*text.formatAt(0), Base);
}

/// Anything that a player may type, and everything that a field can hold, is written so that it
/// reads back the same.
TEST(Html, ReadsBackWhatItWrote) {
  // Joined at random, these give unclosed, wrongly nested and cut tags as well as proper ones.
  const std::string parts[] = {"<font color='#ff' size='31.5'>",
                               "</font>",
                               "<b>",
                               "</b>",
                               "<i>",
                               "</i>",
                               "<u>",
                               "<a href='event:<\"&'>",
                               "</a>",
                               "<p align='right'>",
                               "</p>",
                               "<br>",
                               "\n",
                               "\r\n",
                               "中文",
                               "&lt;b&gt;",
                               "&amp;lt;",
                               "<",
                               ">",
                               "'",
                               "\"",
                               "&",
                               "😀",
                               " ",
                               "<font letterspacing='-3' leading='4'>"};
  // The fixed seed gives the same mixtures in each run, so a failure can be repeated.
  std::mt19937 random(7);
  for (int i = 0; i < 2000; ++i) {
    std::string html;
    for (int part = 0; part < 12; ++part) html += parts[random() % std::size(parts)];
    TextFormat base = i % 2 ? Base : Base.with({.bold = true, .align = TextAlign::Center});
    StyledText text = readHtml(html, base);
    // With the bold base, as for i = 6, the first half now lacks what its base has, and the
    // written HTML must carry that difference too.
    if (i % 3 == 0) text.apply({.bold = false}, 0, text.size() / 2);
    std::string written = writeHtml(text, base);
    // Written HTML is relative to its base, so it must be read with the same one. The texts are
    // compared, not the HTML, because different tags can mean the same.
    ASSERT_EQ(readHtml(written, base), text) << html << "\n" << written;
  }
}

/// Each of these would take minutes if a part were searched again and again.
TEST(Html, IsQuickOnAnyText) {
  // A million bytes hold 333,334 copies of "<a ". If each searched the rest for its end, that
  // would be more than 10^11 steps.
  for (const char* part : {"<a ", "<a '", "<a '\"", "<a \"<a '", "<b>", "</i>", "&", "&#", "<"}) {
    std::string html;
    while (html.size() < 1'000'000) html += part;
    EXPECT_LE(plain(html).size(), html.size());
  }
}

}  // namespace
}  // namespace runtime
