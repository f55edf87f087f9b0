/*
 * Times three uses of text: a fresh field drawn into a bitmap, a long wrapped text laid out again
 * and again in one field, and a line of HTML read with a base format.
 */
#include <benchmark/benchmark.h>

#include "runtime/display/BitmapData.h"
#include "runtime/text/Html.h"
#include "runtime/text/TextField.h"

namespace runtime {
namespace {

/// What a screen does for each of its texts: makes a field, sets the text and draws it.
void makeAndDrawShortText(benchmark::State& state) {
  auto bitmap = make<BitmapData>(160, 30);
  for (int i = 0; auto _ : state) {
    auto field = make<TextField>();
    field->setDefaultTextFormat({.font = "SimHei", .size = 20});
    // The count runs on through the passes, so neighbouring ones differ: 1001 first, 1999 in pass
    // 999, then 1000.
    field->setText("攻击+" + std::to_string(1000 + ++i % 1000));
    bitmap->draw(*field);
  }
}
BENCHMARK(makeAndDrawShortText);

void layOutLongText(benchmark::State& state) {
  auto field = make<TextField>();
  field->setWordWrap(true);
  field->setWidth(400);
  std::string text;
  for (int i = 0; i < 100; ++i) text += "一段说明文字，长短与界面上的相仿 1234 with words. ";
  for (auto _ : state) {
    // Emptied first, so that setting the same text again is a change in every pass.
    field->setText("");
    field->setText(text);
    benchmark::DoNotOptimize(field->textHeight());
  }
}
BENCHMARK(layOutLongText);

void readHtmlLine(benchmark::State& state) {
  TextFormat base{.font = "SimHei", .size = 20, .color = 0xFFFFFF};
  for (auto _ : state) {
    benchmark::DoNotOptimize(readHtml(
        "<font color='#ff00'>玩家</font>获得了<font color='#ff00ff'>赵云</font>&amp;", base));
  }
}
BENCHMARK(readHtmlLine);

}  // namespace
}  // namespace runtime
