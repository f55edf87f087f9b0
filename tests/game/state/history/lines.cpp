/*
 * Checks how a record is turned into text and which page a record kind opens. Tables stand in for
 * the game's data, so each expected text follows from the rows set in the same test.
 */
#include "game/state/history/RecordUtil.h"
#include "support/StateTest.h"

namespace {

using namespace game;
using testing::ElementsAre;
using testing::IsEmpty;
using RecordTexts = support::StateTest;

TEST_F(RecordTexts, NameTheGoodsAndNothingElse) {
  rows("RecordConfig", {"id", "content", "spec"}, {{1, "#1/#2/#3", "2"}, {2, "#1/#2", "0"}});
  rows("AttributeConfig", {"id", "name"}, {{2, "银币"}});
  const std::tuple<int, const char*, const char*> cases[] = {
      {1, "甲_200002_200002", "甲/银币/200002"},
      {2, "甲_200002", "甲/200002"},
      {1, "甲_200077_5", "甲/200077/5"},  // no such row
      {1, "甲_500001_5", "甲/500001/5"},  // a kind without names
      {1, "甲", "甲/#2/#3"},
      {2, "<b>#2_5", "&lt;b&gt;#2/5"},
      {9, "甲_200002", ""},
  };
  // The spec names the placeholders that hold goods: with 2, the second 200002 becomes 银币 and the
  // third stays a number. Values are escaped, and a #2 inside one is not filled again.
  for (auto [templateId, info, message] : cases) {
    auto record = make<RecordInfoVO>();
    record->templateId = templateId;
    record->info = info;
    EXPECT_EQ(RecordUtil::messageOf(*record), message);
  }
  EXPECT_EQ(RecordUtil::handlerTime(1394154300000), "3月7日9时5分");
}

TEST_F(RecordTexts, OfFightsOpenAtTheirLevel) {
  constants({{301, 12}});
  rows("LanguageConfig", {"id", "desc"}, {{1, "level #1"}});
  spies.watch<pages::plunderRecords, pages::secretStoreRecords>();
  // Four kinds yield one page and one toast, whose 12 is constant 301.
  for (int kind : {0, 2, 6, 7}) RecordUtil::openRecordView(kind);
  EXPECT_THAT(spies.take(), ElementsAre("secretStoreRecords 6"));
  EXPECT_THAT(toasts.take(), ElementsAre("level 12"));
}

}  // namespace
