#include <benchmark/benchmark.h>

#include "net/NetDataHub.h"
#include "net/commands/BagCmd.h"
#include "net/commands/DungeonCmd.h"
#include "net/commands/EquipCmd.h"
#include "net/commands/UserCmd.h"
#include "records/Register.h"
#include "runtime/devices/Device.h"

namespace net {
namespace {

/// A server that has sent all it has to say.
struct Sender : runtime::Socket {
  void connect(const std::string&, int) override {}
  bool connected() const override { return true; }
  void close() override {}
  void write(std::string_view) override {}
  std::string read() override { return std::exchange(arrived, {}); }
  std::string arrived;
};

/// A push of a few bytes, whose first list claims to be as long as a list can be.
struct Hollow {
  int cmd;
  std::string_view strayBytes = "";

  std::string frame() const {
    constexpr std::string_view Claim("\0\0\x7F\xFF", 4);
    constexpr int HeadBytes = 5;
    runtime::Bytes frame;
    frame.writeBytes(NetDataHub::HEAD_MARK);
    frame.writeShort(HeadBytes + int(Claim.size() + strayBytes.size()));
    frame.writeShort(0);  // serial number
    frame.writeByte(0);
    frame.writeShort(cmd);
    frame.writeBytes(Claim);
    frame.writeBytes(strayBytes);
    return frame.content();
  }
};

constexpr Hollow Dearest[] = {
    {UserCmd::GET_LOGINMGR},
    {EquipCmd::EQUIP_REFINE},
    {BagCmd::RECEIVE_REWARD_CENTER},
    {DungeonCmd::RECEIVE_STAR_REWARDS},
    {DungeonCmd::BATCH_ATTACK_POINT, "x"},
    {DungeonCmd::GET_POINT_REFERENCE, "x"},
};

/// They may take several turns of the loop, none of which may hold up the screen.
void takeThousandHollowFrames(benchmark::State& state) {
  records::registerRecords();
  std::string thousand;
  for (int i = 0; i < 1000; ++i) thousand += Dearest[i % std::size(Dearest)].frame();
  const auto sender = runtime::make<Sender>();
  NetDataHub hub;
  double longest = 0;
  for (auto _ : state) {
    sender->arrived = thousand;
    for (bool more = true; more;) {
      const double start = runtime::processTime();
      more = hub.update(
          *sender, [](int, int, const Ref<List>& data) { benchmark::DoNotOptimize(data.get()); });
      longest = std::max(longest, runtime::processTime() - start);
    }
  }
  state.counters["longest turn ms"] = longest;
}
BENCHMARK(takeThousandHollowFrames)->Unit(benchmark::kMillisecond);

}  // namespace
}  // namespace net
