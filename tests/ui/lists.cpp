/*
 * Checks scrolling lists that keep one renderer per element but fill only those near their window.
 * Row stands in for a real renderer: it remembers its data and counts how often it is destroyed.
 * The tests give a list a size, data and a position, then read its rows back as index ranges
 * through shown, filled or ranges. Size and data may come in either order, but nothing is shown
 * before both are there.
 */
#include <gmock/gmock.h>

#include "support/ScreenTest.h"
#include "ui/scroll/HList.h"
#include "ui/scroll/VList.h"
#include "ui/scroll/VRollTile.h"

namespace {

using namespace ui;
using core::List;
using core::make;
using core::Ref;
using core::Value;
using runtime::classOf;

/// 100 × 80 pixels, or as high as its element says.
struct Row : runtime::Container, IListRenderer {
  double width() const override { return 100; }
  // Only text sets the height, so numbers(…) gives uniform rows of 80 while "200" gives a row of
  // 200.
  double height() const override { return _data.isText() ? _data.number() : 80; }

  Value data() const override { return _data; }
  void setData(const Value& data) override {
    _data = data;
    // The callback is taken out of its slot before it runs, so it runs once even if it causes more
    // rows to be filled. It may release the list, so nothing of the row is touched afterwards.
    if (whenFilled) std::exchange(whenFilled, nullptr)();
  }
  // None marks an empty row, so an element of 0 still counts as filled.
  bool isFill() const override { return !_data.isNone(); }
  void initialize() override { _data = {}; }
  void clear() override { _data = {}; }
  void destroy() override { ++destroyed; }
  bool selected() const override { return _selected; }
  void setSelected(bool selected) override { _selected = selected; }

  // Shared by all rows and outliving a test, hence the reset in the fixture's constructor.
  static inline int destroyed = 0;
  static inline std::function<void()> whenFilled;

 private:
  Value _data;
  bool _selected = false;
};

Ref<List> numbers(int count) {
  auto list = make<List>();
  // Element i holds i + 1, so an index and its data cannot be mixed up unnoticed.
  for (int i = 0; i < count; ++i) list->push(i + 1);
  return list;
}

struct Lists : support::ScreenTest {
  Lists() { Row::destroyed = 0; }

  /// The renderers for which something holds, as "3-5 9-9".
  template <class Items, class Test>
  static std::string ranges(const Items& items, Test test) {
    std::string found;
    int count = items.dataProvider() ? int(items.dataProvider()->size()) : 0;
    // Runs one step past the last row, where nothing holds, to close a range that reaches the end.
    // Rows 0, 1 and 3 of four give "0-1 3-3".
    for (int i = 0, begin = -1; i <= count; ++i) {
      bool holds = i < count && test(*items.getItem(i).template as<Row>());
      if (holds && begin < 0) begin = i;
      if (holds || begin < 0) continue;
      found += (found.empty() ? "" : " ") + std::to_string(begin) + "-" + std::to_string(i - 1);
      begin = -1;
    }
    return found;
  }
  template <class Items>
  static std::string filled(const Items& items) {
    return ranges(items, [](Row& row) { return row.isFill(); });
  }
  template <class Items>
  static std::string shown(const Items& items) {
    return ranges(items, [](Row& row) { return row.visible(); });
  }
};

TEST_F(Lists, FillOnlyWhatIsNearTheWindow) {
  auto list = make<VList>(classOf<Row>(), 20, 10);
  list->updateData(numbers(100));
  EXPECT_EQ(shown(*list), "");
  EXPECT_EQ(filled(*list), "");
  list->setSize(100, 500);
  // Rows begin every 80 + 20 pixels, so row 5 would begin at 500, just outside. The buffer of 10
  // does not fill rows ahead.
  EXPECT_EQ(filled(*list), "0-4");
  EXPECT_EQ(list->getItem(4)->data(), 5);
  for (int i = 0; i < 100; ++i) list->updateItem(i, i);  // fills them all
  list->setPosition(3000);
  EXPECT_EQ(shown(*list), "30-34");
  // The buffer only keeps what was filled: ten rows on either side of 30-34 survive, the others
  // are cleared.
  EXPECT_EQ(filled(*list), "20-44");
  EXPECT_TRUE(list->checkItemVisible(30));
  // Row 29 ends at 2980, and only the gap below it touches the window.
  EXPECT_FALSE(list->checkItemVisible(29));
  EXPECT_FALSE(list->checkItemVisible(100));
}

TEST_F(Lists, WithoutABufferKeepOnlyWhatTheyShow) {
  auto list = make<HList>(classOf<Row>(), 0, 0);
  list->setSize(250, 80);
  list->updateData(numbers(10));
  // The window of 250 cuts through the third row, which still counts as shown.
  EXPECT_EQ(filled(*list), "0-2");
  list->setPosition(400);
  EXPECT_EQ(filled(*list), "4-6");
  // The ten rows end at 1000; a position beyond them is accepted and leaves no row filled.
  list->setPosition(2000);
  EXPECT_EQ(filled(*list), "");
}

TEST_F(Lists, TakeNewDataInTheirRenderers) {
  auto list = make<VList>(classOf<Row>(), 20);
  list->setSize(100, 500);
  list->updateData(numbers(20));
  list->setPosition(300);
  Ref<IListRenderer> third = list->getItem(3);
  list->updateData(numbers(10));
  EXPECT_EQ(list->position(), 300);
  // Rows that remain keep their renderer, and only the surplus ten are destroyed.
  EXPECT_EQ(list->getItem(3), third);
  EXPECT_EQ(Row::destroyed, 10);
  list->updateData(numbers(7));
  // The old position of 300 is too far now: 7 × 80 + 6 × 20 = 680, less the window of 500, leaves
  // 180.
  EXPECT_EQ(list->position(), 180);  // 7 rows and 6 gaps
  list->updateData(make<List>());
  EXPECT_EQ(list->position(), 0);
  // No rows and "one gap fewer than rows" give -20, which callers of height() have to expect.
  EXPECT_EQ(list->content()->height(), -20);
  EXPECT_EQ(list->getItem(0), nullptr);
  list->updateData(numbers(3));
  list->updateData(nullptr);
  EXPECT_EQ(list->dataProvider(), nullptr);
  list->destroy();
  // 20 from the first data and 3 from the last; destroy() finds no renderer left to count again.
  EXPECT_EQ(Row::destroyed, 23);
}

TEST_F(Lists, AreLaidOutByTheSizesOfTheirRows) {
  auto list = make<VList>(classOf<Row>(), 10);
  list->setSize(100, 500);
  list->updateData(core::make<List>(std::vector<Value>{"30", "200", "50"}));
  // Each row counts as 80 at first, although all three are filled; layout() then takes their real
  // heights.
  EXPECT_EQ(list->content()->height(), 3 * 80 + 20);
  list->layout();
  EXPECT_EQ(list->content()->height(), 30 + 200 + 50 + 20);
  EXPECT_EQ(list->getItem(2)->node().y(), 250);
  auto twice = [](IListRenderer&, const Value& data) { return data.number() * 2; };
  list->updateData(list->dataProvider(), 0, twice);
  // A size function replaces the rows' own heights and works without a call of layout(): 60 + 10 +
  // 400 + 10.
  EXPECT_EQ(list->getItem(2)->node().y(), 60 + 400 + 20);
}

struct AccessCase {
  double from;
  int index;
  bool onFront;
  double to;
};

TEST_F(Lists, BringAnItemIntoView) {
  auto list = make<VList>(classOf<Row>(), 20);  // rows begin at every 100th pixel
  list->setSize(100, 500);
  list->updateData(numbers(50));
  // Row 15 ends at 1580, so from 1050 the list moves just far enough, to 1580 - 500 = 1080. Row 10
  // is cut off at the top yet counts as in view. The last row cannot reach the front, since the
  // content of 4980 allows at most 4480. Indexes outside the data move nothing.
  const AccessCase cases[] = {{1000, 30, false, 3000}, {1000, 12, true, 1200},
                              {1000, 3, false, 300},   {1050, 15, false, 1080},
                              {1050, 10, false, 1050}, {1050, 12, false, 1050},
                              {0, 49, true, 4480},     {700, 0, true, 0},
                              {700, 50, true, 700},    {700, -1, true, 700}};
  for (const AccessCase& c : cases) {
    list->setPosition(c.from);
    list->accessItem(c.index, false, nullptr, false, c.onFront);
    EXPECT_EQ(list->position(), c.to) << c.index << " from " << c.from;
  }
  // The second argument is the row to begin at: 20 × 100 = 2000.
  list->updateData(numbers(50), 20);
  EXPECT_EQ(list->position(), 2000);
}

TEST_F(Lists, GlideToAnItemAndTell) {
  auto list = make<VList>(classOf<Row>(), 20);
  list->setSize(100, 500);
  list->updateData(numbers(50));
  std::string arrived;
  // The list already stands at row 0, yet it does not tell at once, so the next call can still
  // replace this one.
  list->accessItem(0, true, [&] { arrived += "0"; });
  list->accessItem(10, true, [&] { arrived += "10"; });
  steps.frame();
  // The first frame covers half of the 1000 pixels.
  EXPECT_EQ(list->position(), 500);
  list->accessItem(20, true, [&] { arrived += "20"; });
  for (int frame = 0; frame < 20; ++frame) steps.frame();
  EXPECT_EQ(list->position(), 2000);
  EXPECT_EQ(arrived, "20");
  list->accessItem(10, true, [&] { arrived += "10"; });
  // Going elsewhere without a glide drops the running one together with its callback.
  list->accessItem(30);
  steps.frame();
  EXPECT_EQ(list->position(), 3000);
  EXPECT_EQ(arrived, "20");
}

TEST_F(Lists, SelectByIndexAndByElement) {
  auto list = make<VList>(classOf<Row>(), 0);
  list->updateData(core::make<List>(std::vector<Value>{"a", "b", "c", "b"}));
  auto selected = [&] { return ranges(*list, [](Row& row) { return row.selected(); }); };
  EXPECT_EQ(list->selectedIndex(), -1);
  // "b" occurs at 1 and 3, and the first one is taken.
  list->setSelectedItem("b");
  EXPECT_EQ(selected(), "1-1");
  list->setSelectedIndex(2);
  EXPECT_EQ(list->selectedItem(), "c");
  // An unknown element clears the selection instead of keeping the old one.
  list->setSelectedItem("missing");
  EXPECT_EQ(selected(), "");
  EXPECT_EQ(list->selectedIndex(), -1);
  list->setSelectedIndex(9);
  EXPECT_EQ(list->selectedItem(), Value());
}

TEST_F(Lists, PutANewElementIntoTheCallersData) {
  auto list = make<VList>(classOf<Row>(), 0);
  Ref<List> data = numbers(5);
  list->updateData(data);
  list->updateItem(4, "new");
  // Index 5 equals the size and is ignored, not appended.
  list->updateItem(5, "outside");
  EXPECT_EQ(data->at(4), "new");
  EXPECT_EQ(data->size(), 5u);
  EXPECT_EQ(list->getItem(4)->data(), "new");
}

TEST_F(Lists, MayGoWhileTheyFillTheirRows) {
  auto list = make<VList>(classOf<Row>(), 0);
  list->setSize(100, 500);
  // Runs inside updateData, on the first row filled, and drops the last reference held here. The
  // list must stay alive until updateData returns, and each of the 20 renderers must be destroyed
  // exactly once.
  Row::whenFilled = [&] {
    list->updateData(nullptr);
    list->destroy();
    list = nullptr;
  };
  list->updateData(numbers(20));
  EXPECT_EQ(list, nullptr);
  EXPECT_EQ(Row::destroyed, 20);
}

TEST_F(Lists, OfTilesGoRowByRow) {
  auto grid = make<VRollTile>(classOf<Row>(), 3, 10, 5);
  grid->updateData(numbers(7));
  std::vector<runtime::Point> places;
  for (int i = 0; i < 7; ++i) {
    runtime::Node& tile = grid->getItem(i)->node();
    places.push_back({tile.x(), tile.y()});
  }
  using P = runtime::Point;
  EXPECT_THAT(places, testing::ElementsAre(P{0, 0}, P{110, 0}, P{220, 0}, P{0, 85}, P{110, 85},
                                           P{220, 85}, P{0, 170}));
  // Three rows of 85, less the gap after the last one. Empty data leaves this height as it is,
  // unlike in a VList.
  EXPECT_EQ(grid->content()->height(), 250);
  grid->updateData(make<List>());
  EXPECT_EQ(grid->content()->height(), 250);
}

TEST_F(Lists, OfTilesCountTheirBufferInTiles) {
  auto grid = make<VRollTile>(classOf<Row>(), 2, 0, 20);
  grid->setSize(200, 200);
  grid->updateData(numbers(60));
  for (int i = 0; i < 60; ++i) grid->updateItem(i, i);
  grid->setPosition(1000);
  EXPECT_EQ(shown(*grid), "20-23");
  // Rows of two begin every 100 pixels, so the window shows rows 10 and 11. The 16 tiles kept on
  // either side are eight rows, not sixteen.
  EXPECT_EQ(filled(*grid), "4-39");
}

TEST_F(Lists, OfTilesAskForEachSide) {
  auto grid = make<VRollTile>(classOf<Row>(), 2, 0, 0);
  // Called with the name of the side that is wanted. Tiles of 30 × 40 put the eighth at x 30 and
  // make four rows 160 high; the third row, from 80 to 120, is still partly shown.
  auto space = [](IListRenderer&, const Value&, std::string_view side) {
    return side == "width" ? 30 : 40;
  };
  grid->setSize(100, 100);
  grid->updateData(numbers(8), 0, space);
  EXPECT_EQ(grid->getItem(7)->node().x(), 30);
  EXPECT_EQ(grid->content()->height(), 160);
  EXPECT_EQ(shown(*grid), "0-5");
}

}  // namespace
