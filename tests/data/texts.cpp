/*
 * Checks the texts that come from tables, with their numbered marks, the search for forbidden
 * words, and the fixed names of colours and pictures. Rows are staged in the fixture's Tables and
 * filled before a manager reads them. LanguageMgr keeps a text once it has read it, until cleanup
 * or a dispose of the managers. ForbidWordMgr takes its words over at init, after which their
 * table is no longer loaded. The order of fill, cleanup and init therefore decides what a test
 * sees.
 */
#include <gtest/gtest.h>

#include "data/RolePathUtil.h"
#include "data/tables/Configs.h"
#include "data/tables/ForbidWordMgr.h"
#include "data/tables/LanguageMgr.h"
#include "data/types/ColorType.h"
#include "support/ManagedTest.h"
#include "support/Tables.h"

namespace {

using namespace data;

struct TextsTest : support::ManagedTest {
  void TearDown() override {
    tables.reset();
    ManagedTest::TearDown();
  }
  // Each call adds one more row with id 1. The latest row wins, but a text that was already read
  // stays until it is dropped.
  void putText(const char* text) {
    tables->add("LanguageConfig", {{"id", 1}, {"desc", text}});
    tables->fill();
  }
  // Putting an empty list first discards the words of the previous call, since add alone would
  // append to them. The init must follow the fill, as it reads the table.
  void forbid(const std::string& words) {
    tables->put("ForbidWordConfig", core::make<core::List>());
    tables->add("ForbidWordConfig", {{"word", words}});
    tables->fill();
    ForbidWordMgr::instance().init();
  }

  std::optional<support::Tables> tables{std::in_place};
  LanguageMgr& texts = LanguageMgr::instance();
};

TEST_F(TextsTest, FillTheirMarksInTurn) {
  auto filled = [&](const char* text, const auto&... args) {
    // Without this the text of the previous case would be returned again.
    texts.cleanup();
    putText(text);
    return texts.getString(1, args...);
  };
  // An argument fills the first occurrence of its mark and leaves later ones standing.
  EXPECT_EQ(filled("#1 and #1", "x"), "x and #1");
  EXPECT_EQ(filled("#2 then #1", "a", "b"), "b then a");
  // A null argument leaves its mark in the text, unlike 0, which is written out.
  EXPECT_EQ(filled("#1-#2", nullptr, "b"), "#1-b");
  // Marks are replaced as plain text, so the #1 inside #12 is filled and the 2 stays.
  EXPECT_EQ(filled("#12", "x"), "x2");
  EXPECT_EQ(filled("#1|#2|#3", 0, "", 2.5), "0||2.5");
  // Arguments are inserted literally, without a meaning for $&. They go in one after the other, so
  // the #2 brought in by the first is filled by the second.
  EXPECT_EQ(filled("#1", "$& #2", 7), "$& 7");
}

TEST_F(TextsTest, AppearOnceTheTablesAreFilledAndStayUntilARestart) {
  // A miss must not be remembered, or the text filled next would never appear.
  EXPECT_EQ(texts.getString(1), "");
  putText("早");
  EXPECT_EQ(texts.getString(1), "早");
  EXPECT_EQ(texts.getString(2), "");
  putText("晚");
  EXPECT_EQ(texts.getString(1), "早");
  core::Managers::dispose();
  EXPECT_EQ(texts.getString(1), "晚");
}

TEST_F(TextsTest, ForbiddenWordsAreFoundAnywhere) {
  struct Case {
    const char *words, *text;
    bool forbidden;
  };
  // An underscore separates the words, and an empty piece forbids nothing. The search respects
  // case and takes dots, brackets, stars and plus signs literally, but | separates alternatives. A
  // ^ before a word ties it to the start of the text and a $ behind it to the end: with "^ab_cd$",
  // "abx" and "xcd" are forbidden, "xab" and "cdx" are not. Inside a word these two signs make a
  // match impossible.
  for (const Case& each : std::initializer_list<Case>{
           {"ab_c.d_", "xxabyy", true},
           {"ab_c.d_", "c.d", true},
           {"ab_c.d_", "cxd", false},
           {"ab_c.d_", "Ab", false},
           {"ab_c.d_", "", false},
           {"abc_abd_b", "xab", true},  // "b" stands behind the longer ones in order
           {"abcd_abc", "zabcx", true},
           {"a_abz_ac", "xxab", true},
           {"坏人_恶", "一个坏人来了", true},
           {"坏人_恶", "坏 人", false},
           {"(*)_[a+]", "x(*)", true},
           {"x|y", "zy", true},
           {"^ab_cd$", "xab", false},
           {"^ab_cd$", "abx", true},
           {"^ab_cd$", "xcd", true},
           {"^ab_cd$", "cdx", false},
           {"^ab$", "abab", false},
           {"^ab$", "ab", true},
           {"a^b_c$d", "a^b c$d", false},
           {"^_^_|_$", "hello", false},  // nothing but signs, which would forbid every text
       }) {
    forbid(each.words);
    EXPECT_EQ(ForbidWordMgr::instance().hasForbid(each.text), each.forbidden)
        << each.words << " in " << each.text;
  }
}

TEST_F(TextsTest, ForbiddenWordsLeaveTheTables) {
  forbid("ab");
  EXPECT_FALSE(LocalDataMgr::isCfgLoaded<ForbidWordConfig>());
  // The first init used the table up, so this one finds none and must end with no words rather
  // than keep the old ones.
  ForbidWordMgr::instance().init();
  EXPECT_FALSE(ForbidWordMgr::instance().hasForbid("ab")) << "there is no list";
}

TEST_F(TextsTest, NameColoursAndPictures) {
  // The hex text is not padded: 0x00ff00 comes out as "ff00".
  EXPECT_EQ(ColorType::colorStringValue(ColorType::GREEN), "ff00");
  EXPECT_EQ(ColorType::colorStringValue(ColorType::GRAY2), "333333");
  // Numbers without a colour fall back to white.
  for (int unknown : {0, 9, 13}) EXPECT_EQ(ColorType::colorIntValue(unknown), 0xFFFFFFu);
  EXPECT_EQ(RolePathUtil::roleCard3URL(12), "resource/img/card/12/3.img");
  EXPECT_EQ(RolePathUtil::rolePlatURL(6), "resource/img/plate/6.img");
}

}  // namespace
