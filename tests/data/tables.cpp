/*
 * Checks how LocalDataMgr turns raw table rows into typed records and finds them by id, by another
 * column or by several columns together. A test stages rows with add or put on the fixture's
 * Tables and then calls fill; the queries see the rows from that moment on. Lookups compare
 * loosely, while the fields of a record are converted to their declared types, so both sides are
 * tested with mixed numbers and texts. One test leaves the staged rows aside and holds the header
 * lines of the CSV files against the fields of the record classes.
 */
#include "support/Tables.h"

#include <filesystem>
#include <fstream>
#include <gmock/gmock.h>

#include "data/tables/Configs.h"
#include "data/types/ConstantType.h"
#include "support/ManagedTest.h"

namespace {

using namespace data;
using core::make;
using testing::ElementsAre;
using testing::IsEmpty;

class TablesTest : public support::ManagedTest {
 protected:
  // The tables go before the base class tears down. Left to the destructor, they would outlive
  // ManagedTest::TearDown, because gtest destroys the fixture after that call.
  void TearDown() override {
    tables.reset();
    ManagedTest::TearDown();
  }
  // Reduces records to their baseID in the order given, so that order and duplicates can be
  // compared at a glance. Each row is dereferenced, so the list must hold no null.
  template <class T>
  static std::vector<int> baseIds(const std::vector<Ref<T>>& rows) {
    std::vector<int> ids;
    for (const Ref<T>& row : rows) ids.push_back(row->baseID);
    return ids;
  }

  // Optional so that TearDown can end its life early; in_place builds it together with the
  // fixture.
  std::optional<support::Tables> tables{std::in_place};
};

TEST_F(TablesTest, FindRowsKeptByIdUnderNumbersAndTheirTexts) {
  EXPECT_FALSE(LocalDataMgr::isCfgLoaded<KeyConfig>());
  // Asking before anything is loaded gives null and does not fail.
  EXPECT_EQ(LocalDataMgr::getCfg<KeyConfig>(292), nullptr);

  // The id is staged as text and looked up as a number, then as text again. All three lookups
  // below must yield the same record, not equal copies.
  tables->add("KeyConfig", {{"id", "292"}, {"val", 10000}});
  tables->add("KeyConfig", {{"id", 11}, {"val", 300}});
  tables->fill();
  Ref<KeyConfig> present = LocalDataMgr::getCfg<KeyConfig>(292);
  ASSERT_NE(present, nullptr);
  EXPECT_EQ(present->id, 292);
  EXPECT_EQ(present, LocalDataMgr::getCfg<KeyConfig>("292"));
  // The second argument names the column to search in place of the id.
  EXPECT_EQ(present, LocalDataMgr::getCfg<KeyConfig>("10000", "val"));
  EXPECT_EQ(LocalDataMgr::getCfg<KeyConfig>(293), nullptr);
  // Of the two rows, 292 is the one with 10000 in val, so that is where this constant gets its
  // value. A constant without a row reads as 0, as the next line shows.
  EXPECT_EQ(constant(ConstantType::PRESENT), 10000);
  EXPECT_EQ(constant(ConstantType::BAG_OPEN), 0);
}

TEST_F(TablesTest, MatchRowsOfListsLooselyInTheirOrder) {
  // These rows have no id, and the first and last are equal on purpose: neither may be merged or
  // lost.
  for (auto [type, baseID] : {std::pair(3, 7), {0, 5}, {3, 6}, {3, 7}}) {
    tables->add("GainConfig", {{"type", type}, {"baseID", baseID}, {"name", "酒"}});
  }
  tables->put("RoleConfig", make<core::List>());
  tables->fill();
  EXPECT_EQ(LocalDataMgr::getCfg<GainConfig>("7", "baseID")->type, 3);
  EXPECT_EQ(LocalDataMgr::getCfg<GainConfig>("", "type")->baseID, 5);
  EXPECT_EQ(LocalDataMgr::getCfg<GainConfig>(7), nullptr) << "it has no id";
  // With no column named, the value is matched against type. The rows (3, 7), (3, 6) and (3, 7)
  // qualify and keep their order.
  EXPECT_THAT(baseIds(LocalDataMgr::getAlikeCfg<GainConfig>(3)), ElementsAre(7, 6, 7));
  // Values and columns pair up by position and all pairs must match, so (3, 6) drops out here.
  EXPECT_THAT(baseIds(LocalDataMgr::getAlikeCfgs<GainConfig>({3, 7}, {"type", "baseID"})),
              ElementsAre(7, 7));
  EXPECT_THAT(baseIds(LocalDataMgr::getAllCfgsByName<GainConfig>()), ElementsAre(7, 5, 6, 7));
  // A column that no row has matches nothing, rather than everything.
  EXPECT_THAT(LocalDataMgr::getAlikeCfgs<GainConfig>({3}, {"none"}), IsEmpty());
  EXPECT_THAT(LocalDataMgr::getAlikeCfg<KeyConfig>(1), IsEmpty()) << "there is no such table";
  EXPECT_TRUE(LocalDataMgr::isCfgLoaded<RoleConfig>()) << "an empty table is one";
}

TEST_F(TablesTest, ConvertValuesToTheTypesOfTheFields) {
  // The parameters are of type Value so that each call can hand a field the wrong kind of data.
  // The extra colour column has no field and must not disturb the others.
  auto item = [&](int id, Value number, Value text, Value flag) {
    tables->add("ItemConfig", {{"id", id},
                               {"level", number},
                               {"name", text},
                               {"canUse", flag},
                               {"colour", "no such field"}});
  };
  // Fractions are cut, so 12.9 gives 12, and the text "false" counts as true because it is not
  // empty.
  item(1, 12.9, 12, "false");
  // The cut goes towards zero: -12.9 gives -12, where rounding down would give -13.
  item(2, -12.9, 0.5, 0);
  // Text that is no number becomes 0, and a null becomes an empty text, not the word null.
  item(3, "abc", nullptr, "");
  // Blanks around a number are ignored, and a number other than 0 or 1 still counts as true.
  item(4, " 7 ", true, 2);
  tables->fill();
  std::vector<std::tuple<int, std::string, bool>> rows;
  for (const auto& row : LocalDataMgr::getAllCfgsByName<ItemConfig>()) {
    rows.emplace_back(row->level, row->name, row->canUse);
  }
  EXPECT_THAT(rows, ElementsAre(std::tuple(12, "12", true), std::tuple(-12, "0.5", false),
                                std::tuple(0, "", false), std::tuple(7, "true", true)));
}

TEST_F(TablesTest, TakeWhateverStandsInTheFile) {
  tables->put("KeyConfig", "no table");
  // No record belongs to this name; fill has to get past it and still load the table after it.
  tables->put("NoSuchConfig", runtime::list(1));
  // Entries that are no rows are kept as records with default fields, hence three times baseID 0
  // below.
  tables->put("GainConfig", runtime::list(nullptr, 5, "x"));
  tables->fill();
  EXPECT_FALSE(LocalDataMgr::isCfgLoaded<KeyConfig>());
  EXPECT_THAT(baseIds(LocalDataMgr::getAllCfgsByName<GainConfig>()), ElementsAre(0, 0, 0));
}

TEST_F(TablesTest, ComeBackWithTheNextFill) {
  tables->add("GainConfig", {{"baseID", 7}});
  tables->fill();
  // This drops the loaded records but not the staged rows, so the second fill can bring them back.
  LocalDataMgr::deleteAllCfgs<GainConfig>();
  EXPECT_FALSE(LocalDataMgr::isCfgLoaded<GainConfig>());
  tables->fill();
  EXPECT_TRUE(LocalDataMgr::isCfgLoaded<GainConfig>());

  LocalDataMgr::init();  // the file is no longer in the cache
  EXPECT_TRUE(LocalDataMgr::isCfgLoaded<GainConfig>()) << "the earlier tables stay";
  // The failed load is reported in the printed output, with the path of the file.
  EXPECT_THAT(printed(), testing::Contains(testing::HasSubstr(LocalDataMgr::PATH)));
}

/// A column that nobody reads is a slip of whoever edits the tables.
TEST_F(TablesTest, HaveTheColumnsThatTheirRecordsRead) {
  for (const auto& entry : std::filesystem::recursive_directory_iterator("assets/tables")) {
    // The first part of the relative path names the table, so both KeyConfig.csv and a file inside
    // a KeyConfig folder belong to KeyConfig.
    std::string table = entry.path().lexically_relative("assets/tables").begin()->stem();
    const auto* classInfo = runtime::findClass("com.dat.lo." + table);
    // Folders, other files and tables without a record class have nothing to compare.
    if (entry.path().extension() != ".csv" || !classInfo) continue;
    std::string line, column;
    std::getline(std::ifstream(entry.path()), line);
    // The header is cut at each comma without regard to quotes, so column names must be plain.
    for (std::istringstream columns(line); std::getline(columns, column, ',');) {
      // A leading # exempts a column that no record is meant to read.
      EXPECT_TRUE(column.starts_with('#') || classInfo->field(column)) << entry << ": " << column;
    }
  }
}

TEST_F(TablesTest, MatchAnAbsentTextOnlyWithNone) {
  tables->add("GainConfig", {{"baseID", 1}});
  tables->add("GainConfig", {{"baseID", 2}, {"name", ""}});
  tables->fill();
  for (const Value& empty : {Value(""), Value(0)}) {
    EXPECT_THAT(baseIds(LocalDataMgr::getAlikeCfg<GainConfig>(empty, "name")), ElementsAre(2));
  }
  // An absent value finds row 1, which was added without a name, and not row 2, whose name was
  // given.
  EXPECT_THAT(baseIds(LocalDataMgr::getAlikeCfg<GainConfig>({}, "name")), ElementsAre(1));
}
}  // namespace
