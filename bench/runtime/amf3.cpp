/*
 * Times three kinds of work on one generated table of configuration rows: reading it as AMF3,
 * inflating its deflated form, and copying its records into typed objects. Each benchmark builds
 * the table before its loop, so that generating it is not measured. The third also reads the table
 * beforehand and times only making the objects, finding fields by name and setting them.
 */
#include "runtime/formats/Amf3.h"

#include <benchmark/benchmark.h>

#include "runtime/formats/Compress.h"
#include "runtime/objects/Classes.h"

namespace runtime {
namespace {

constexpr int Rows = 30000, Fields = 15;

struct Row : Counted {
  int numbers[Fields - 3];
  std::string name, text;
  int id = 0;
};

/// All configuration tables together are about this large.
std::string largeTable() {
  auto rows = make<Dictionary>();
  for (int id = 1; id <= Rows; ++id) {
    auto row = make<Dictionary>(Dictionary::Form::Record);
    row->put("id", id);
    // The remainder gives each name to six of the 30000 rows, while the texts all differ, as they
    // end in the id.
    row->put("name", "名称" + std::to_string(id % 5000));
    row->put("text", "一段说明文字，长短与界面上的相仿 #" + std::to_string(id));
    // Row 400 gets 400 * 3 % 1000 = 200 as field3.
    for (int i = 3; i < Fields; ++i) row->put("field" + std::to_string(i), id * i % 1000);
    rows->put(id, row);
  }
  return writeAmf3(rows);
}

void readLargeTable(benchmark::State& state) {
  Bytes table(largeTable());
  for (auto _ : state) {
    // Reading moves the position, so each pass has to begin at the first byte again.
    table.setPosition(0);
    benchmark::DoNotOptimize(readAmf3(table));
  }
}
BENCHMARK(readLargeTable)->Unit(benchmark::kMillisecond);

void inflateLargeTable(benchmark::State& state) {
  std::string stream = deflated(largeTable());
  for (auto _ : state) benchmark::DoNotOptimize(inflated(stream, 100 << 20));
}
BENCHMARK(inflateLargeTable)->Unit(benchmark::kMillisecond);

void fillRecordsFromLargeTable(benchmark::State& state) {
  auto description = describe<Row>("bench.Row");
  description.field("id", &Row::id).field("name", &Row::name).field("text", &Row::text);
  for (int i = 3; i < Fields; ++i) description.field("field" + std::to_string(i), &Row::id);
  Bytes bytes(largeTable());
  Ref<Dictionary> table = readAmf3(bytes)->dictionary();
  for (auto _ : state) {
    std::vector<Ref<Row>> records;
    for (const auto& entry : table->items) {
      records.push_back(make<Row>());
      for (const auto& [name, value] : entry.second.dictionary()->items) {
        const Field* field = classOf<Row>().field(name.value().heldText());
        if (field) field->set(*records.back(), value);
      }
    }
    benchmark::DoNotOptimize(records);
  }
}
BENCHMARK(fillRecordsFromLargeTable)->Unit(benchmark::kMillisecond);

}  // namespace
}  // namespace runtime
