/*
 * Times the decoding of a large login message. The message is encoded once, with the same pact
 * text that the decoder then uses, and the same bytes are decoded in each round.
 */
#include <benchmark/benchmark.h>

#include "net/Pact.h"
#include "records/Login.h"
#include "records/Register.h"

namespace net {
namespace {

using namespace records;
using runtime::Bytes;
using runtime::make;

constexpr const char* Answer = "SHORT LoginMsgVOD";

/// A well-stocked player's goods.
Bytes loginBundle() {
  auto bundle = make<LoginMsg>();
  for (int id = 1; id <= 300; ++id) {
    auto hero = make<Hero>();
    // Keys 100 to 126 make 27 attributes a hero, 8100 in all; they keep their default values.
    for (int key = 100; key <= 126; ++key) hero->attrs.push_back(make<AttributeVO>());
    hero->fates = {1, 2, 3, 4};
    hero->wuXing = {make<WuXingInfo>()};
    bundle->heroList.push_back(hero);
  }
  for (int id = 1; id <= 500; ++id) {
    auto piece = make<UserEquip>();
    piece->refineAttrs = "102_350|103_120|104_120";
    bundle->userEquipList.push_back(piece);
  }
  Bytes bytes;
  PactEncoder().encode(bytes, runtime::list(0, bundle), readPact(Answer));
  return bytes;
}

void decodeLoginBundle(benchmark::State& state) {
  registerRecords();
  Bytes bytes = loginBundle();
  Pact pact = readPact(Answer);
  for (auto _ : state) {
    // Decoding moves the position forward, so each round has to go back to the start.
    bytes.setPosition(0);
    benchmark::DoNotOptimize(PactDecoder().decode(bytes, pact));
  }
}
BENCHMARK(decodeLoginBundle)->Unit(benchmark::kMillisecond);

}  // namespace
}  // namespace net
