#include <filesystem>
#include <fstream>
#include <regex>
#include <sstream>

#include "game/formula/Evaluated.h"

namespace game::formula {
namespace {

/// Every formula that the game comes with can be read and gives an amount.
TEST(FormulaSources, GiveNumbers) {
  std::stringstream file;
  std::string line;
  for (const auto& entry : std::filesystem::directory_iterator("assets/tables/FormulaConfig")) {
    std::ifstream rows(entry.path());
    std::getline(rows, line);  // the names of the columns
    while (std::getline(rows, line)) file << line << '\n';
  }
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
