/*
 * Measures single frames of a list that keeps scrolling after a simulated fling, once with 100
 * rows and once with 10000. The setup puts the list on a stage, fills it, and presses, drags and
 * releases the pointer; the timed loop then only fires the frame event and renders. Beside the
 * mean time it reports the slowest frame and how many rows were built during the loop, which shows
 * whether rows are reused.
 */
#include <benchmark/benchmark.h>
#include <chrono>

#include "core/Mobile.h"
#include "runtime/display/Frames.h"
#include "runtime/display/Shape.h"
#include "runtime/text/TextField.h"
#include "ui/scroll/VList.h"

namespace {

using core::make;
using core::Ref;
using core::Value;

/// A row that is built when it first gets an element, as the rows of screens are.
class Row : public runtime::Container, public ui::IListRenderer {
 public:
  double width() const override { return 600; }
  double height() const override { return 90; }

  Value data() const override { return _data; }
  void setData(const Value& data) override {
    // A row without data has no children, so `built` counts the rows that have been filled at
    // least once.
    if (!_text) build();
    _data = data;
    _filled = true;
    _text->setText("第 " + data.text() + " 名");
  }
  bool isFill() const override { return _filled; }
  // Only the flag goes back; the parts, the data and the text stay until the next setData.
  void initialize() override { _filled = false; }
  void clear() override { _filled = false; }
  void destroy() override {}
  bool selected() const override { return false; }
  void setSelected(bool) override {}

  static inline int built = 0;

 private:
  void build() {
    ++built;
    for (int part = 0; part < 4; ++part) {
      auto box = make<runtime::Shape>();
      // Part 3 starts at 450 and has the colour 0x203050 + 0x303030 = 0x506080.
      box->fillRect({part * 150.0, 0, 140, 88}, 0x203050 + part * 0x101010);
      addChild(box);
    }
    _text = make<runtime::TextField>();
    _text->setSize(300, 40);
    addChild(_text);
  }

  Ref<runtime::TextField> _text;
  Value _data;
  bool _filled = false;
};

/// One frame of a fling over many rows: input, moving, filling and drawing.
void flungList(benchmark::State& state) {
  auto stage = make<runtime::Stage>(640, 960);
  auto root = make<runtime::Container>();
  stage->addChild(root);
  core::Mobile::initRoot(root, stage);
  auto list = make<ui::VList>(runtime::classOf<Row>(), 4);
  auto data = make<core::List>();
  for (int i = 0; i < state.range(0); ++i) data->push(i);
  root->addChild(list);
  list->setSize(600, 900);
  list->updateData(data);
  list->setRetardModulus(1);  // never slows down
  stage->render();

  auto frame = [&] {
    runtime::Frames::instance().fire();
    benchmark::DoNotOptimize(stage->render());
  };
  stage->pressPointer(300, 800);
  stage->movePointer(300, 750);
  // The list gets a frame between the drag of 50 pixels and the release, so that it meets the
  // movement while the pointer is still down.
  frame();
  stage->releasePointer(300, 750);
  // Rows built for the first view and the drag are left out of the count.
  Row::built = 0;
  // Going back to the top 2000 pixels before the end of the content keeps the list, which is 900
  // high, from running into its end.
  double slowest = 0, end = list->content()->height() - 2000;
  for (auto _ : state) {
    auto begin = std::chrono::steady_clock::now();
    frame();
    std::chrono::duration<double, std::milli> taken = std::chrono::steady_clock::now() - begin;
    slowest = std::max(slowest, taken.count());
    if (list->position() > end) list->setPosition(0);
  }
  state.counters["slowest ms"] = slowest;
  state.counters["rows built"] = Row::built;
  list->destroy();
  // Takes back the root and stage set above, which are local to this run.
  core::Mobile::initRoot(nullptr, nullptr);
}
BENCHMARK(flungList)->Arg(100)->Arg(10000)->Unit(benchmark::kMillisecond);

}  // namespace
