/*
 * Times the loading of tables from the disk into typed records, and lookups in them by id. A
 * made-up file is written to the same storage path that the loading later reads. Both benchmarks
 * first call prepare(), which describes the record classes and writes the file once per process,
 * and then fill(), which reads, inflates and parses it before LocalDataMgr is started.
 */
#include <benchmark/benchmark.h>
#include <filesystem>

#include "core/Managers.h"
#include "data/ResourceMgr.h"
#include "data/tables/LocalDataMgr.h"
#include "runtime/devices/Device.h"
#include "runtime/devices/Files.h"
#include "runtime/formats/Amf3.h"
#include "runtime/formats/Compress.h"

namespace {

using namespace data;
using core::Dictionary;
using core::make;

// The division rounds down: 30000 / 96 gives 312 rows a table, 29952 in all.
constexpr int Tables = 96, Rows = 30000 / Tables;

/// As many fields as the tables have on average.
template <int N>
struct Sample : Counted {
  int id = 0, type = 0, level = 0, quality = 0, hp = 0, attack = 0, defense = 0, price = 0;
  std::string name, desc, icon, rewards;
};

// Each N is a class of its own. The names end in 0 to 95, as the table names in sampleFile() do,
// so both must change together.
template <int N>
void describeSample() {
  using S = Sample<N>;
  runtime::describe<S>("com.dat.lo.Sample" + std::to_string(N))
      .field("id", &S::id)
      .field("type", &S::type)
      .field("level", &S::level)
      .field("quality", &S::quality)
      .field("hp", &S::hp)
      .field("attack", &S::attack)
      .field("defense", &S::defense)
      .field("price", &S::price)
      .field("name", &S::name)
      .field("desc", &S::desc)
      .field("icon", &S::icon)
      .field("rewards", &S::rewards);
}

Value sampleRow(int table, int id) {
  auto row = make<Dictionary>(Dictionary::Form::Record);
  // Ids run from 1 to Rows, so no two tables share a number: table 0 ends at 312 and table 1
  // starts at 313.
  std::string number = std::to_string(table * Rows + id);
  for (const char* name : {"type", "level", "quality", "hp", "attack", "defense", "price"}) {
    row->put(name, (id * 7919 + table) % 5000);
  }
  row->put("id", id);
  row->put("name", "青锋剑" + number);
  row->put("desc", "第" + number + "把剑，曾随剑客走遍天下，据说能斩断流水。");
  row->put("icon", number);
  row->put("rewards", "0_" + number + "_1|2_1_500");
  return row;
}

Value sampleFile() {
  auto file = make<Dictionary>();
  for (int table = 0; table < Tables; ++table) {
    auto rows = make<Dictionary>();
    for (int id = 1; id <= Rows; ++id) rows->put(id, sampleRow(table, id));
    file->put("Sample" + std::to_string(table), rows);
  }
  return file;
}

/// Describes the classes and puts the file on the disk, once.
void prepare() {
  static bool done = [] {
    [&]<int... N>(std::integer_sequence<int, N...>) {
      (describeSample<N>(), ...);
    }(std::make_integer_sequence<int, Tables>());
    std::string folder = std::filesystem::temp_directory_path() / "client-tables-bench";
    runtime::device<runtime::Files>() = make<runtime::Files>("", folder);
    return runtime::device<runtime::Files>()->write(
        runtime::File::storage() / LocalDataMgr::PATH,
        runtime::deflated(runtime::writeAmf3(sampleFile())));
  }();
  // Without the file there is nothing to measure, so a failed write ends the run.
  if (!done) std::abort();
}

void fill() {
  auto stored =
      runtime::device<runtime::Files>()->read(runtime::File::storage() / LocalDataMgr::PATH);
  runtime::Bytes bytes(*runtime::inflated(stored->content(), 1 << 30));
  auto& resources = core::Managers::resources();
  // The parsed file is stored under the path of LocalDataMgr before init() runs, and the resources
  // are cleaned up after it.
  resources.saveResource(LocalDataMgr::PATH, make<Resource>(*runtime::readAmf3(bytes)));
  LocalDataMgr::init();
  resources.cleanup();
}

void fromDiskToRecords(benchmark::State& state) {
  prepare();
  for (auto _ : state) fill();
}
BENCHMARK(fromDiskToRecords)->Unit(benchmark::kMillisecond);

void thousandLookupsById(benchmark::State& state) {
  prepare();
  fill();
  for (auto _ : state) {
    for (int i = 0; i < 1000; ++i) {
      // The ids wrap within 1 to 312: i = 311 asks for 312, and i = 312 for 1 again.
      benchmark::DoNotOptimize(LocalDataMgr::getCfg<Sample<40>>(1 + i % Rows));
    }
  }
}
BENCHMARK(thousandLookupsById)->Unit(benchmark::kMicrosecond);

}  // namespace
