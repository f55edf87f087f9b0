/*
 * Checks formulas that are looked up by number in a table which the tests fill themselves.
 * ExpressionUtil gives a whole number, with the fraction cut off, and FormulaUtil gives the value
 * as it is, so formula 1 yields 4 from one and 4.5 from the other.
 */
#include "game/formula/ExpressionUtil.h"
#include "support/ManagedTest.h"
#include "support/Tables.h"

namespace game::formula {
namespace {

class NumberedFormulas : public support::ManagedTest {
 protected:
  void TearDown() override {
    // The tables go before the base class takes down what it manages.
    _tables.reset();
    ManagedTest::TearDown();
  }
  void fill(const std::vector<std::pair<int, const char*>>& formulas) {
    for (auto [id, text] : formulas) {
      _tables->add("FormulaConfig", {{"id", id}, {"expression", text}});
    }
    _tables->fill();
  }

 private:
  std::optional<support::Tables> _tables{std::in_place};
};

TEST_F(NumberedFormulas, GiveAWholeNumberOrTheValueItself) {
  fill({{1, "n1 * 1.5"},
        {2, "0 - 2.7"},
        {3, "n1 * 1000"},
        {4, "n1 / 0"},
        {5, "'12.5'"},
        {6, "n1 + n2 *"},
        {7, "n3"},
        {8, ""}});
  EXPECT_EQ(ExpressionUtil::expression(1, 3), 4);
  EXPECT_EQ(FormulaUtil::getFormlua(1, {{"n1", 3}}), 4.5);
  EXPECT_EQ(ExpressionUtil::expression(1, "3", 4, 5), 4);
  EXPECT_EQ(ExpressionUtil::expression(2), -2);
  // 3000000 * 1000 does not fit into 32 bits and wraps around: 3000000000 - 4294967296 =
  // -1294967296.
  EXPECT_EQ(ExpressionUtil::expression(3, 3000000), -1294967296);
  EXPECT_EQ(ExpressionUtil::expression(4, 1), 0);
  EXPECT_EQ(ExpressionUtil::expression(5), 12);
  EXPECT_EQ(ExpressionUtil::expression(6, 1, 2), 0);
  EXPECT_EQ(ExpressionUtil::expression(7, 1, 2), 0);
  EXPECT_EQ(ExpressionUtil::expression(7, 1, 2, 3), 3);
  EXPECT_TRUE(FormulaUtil::getFormlua(7).isNone());
  EXPECT_EQ(ExpressionUtil::expression(8), 0);
}

TEST_F(NumberedFormulas, MissingGiveNothing) {
  EXPECT_EQ(ExpressionUtil::expression(ExpressionUtil::EXTENDS, 1), 0);
  EXPECT_TRUE(FormulaUtil::getFormlua(FormulaUtil::SAMSARA).isNone());
}

TEST_F(NumberedFormulas, FollowTheTables) {
  fill({{1, "n1 + 1"}});
  EXPECT_EQ(ExpressionUtil::expression(1, 1), 2);
  // The same number gets another text, so a formula kept from the first fill would still give 2.
  fill({{1, "n1 + 2"}});
  EXPECT_EQ(ExpressionUtil::expression(1, 1), 3);
}

}  // namespace
}  // namespace game::formula
