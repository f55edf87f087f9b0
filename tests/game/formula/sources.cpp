#include <fstream>
#include <regex>

#include "game/formula/Evaluated.h"

namespace game::formula {
namespace {

/// Every formula that the game comes with can be read and gives an amount.
TEST(FormulaSources, GiveNumbers) {
  std::ifstream file("assets/tables/FormulaConfig.csv");
  std::string line;
  std::getline(file, line);
  const std::regex row(R"re((\d+),("([^"]*)"|[^,]*).*)re");
  int formulas = 0;
  for (std::smatch cells; std::getline(file, line); ++formulas) {
    ASSERT_TRUE(std::regex_match(line, cells, row)) << line;
    auto compiler = make<Compiler>(cells[3].matched ? cells[3] : cells[2]);
    auto heard = make<Heard>(*compiler);
    compiler->addParam({{"n1", 5}, {"n2", 4}, {"n3", 3}, {"n4", 60}, {"n5", 50}});
    Value value = compiler->result();
    EXPECT_TRUE(value.isNumber() && value.number() >= 0) << line << ": " << shown(value);
    EXPECT_EQ(heard->errors, "") << line;
  }
  EXPECT_GT(formulas, 30);
}

}  // namespace
}  // namespace game::formula
