/*
 * Times the way of each hostile chat line from the model to the drawn window; the chat is opened
 * beforehand, so its opening is not counted.
 */
#include <benchmark/benchmark.h>

#include "features/chat/HostileLines.h"
#include "game/state/social/ChatModel.h"
#include "support/walking/Walker.h"

namespace {
using namespace game;

/// From the model to the drawn window.
void showHostileLine(benchmark::State& state) {
  walking::Walker walker("bench");
  walker.play("login veteran \n open chat \n rest 1s");
  for (auto _ : state) {
    auto line = make<ChatVO>();
    line->channel = ChannelType::WORLD;
    line->message = features::chat::HostileLines[state.range(0)];
    ChatModel::Ins()->updateVO(line);
    ChatModel::Ins()->updatePushChatMessage();
    walker.play("rest 34 \n draw");
  }
}
// DenseRange includes its end, so the last index is the size less one.
BENCHMARK(showHostileLine)
    ->DenseRange(0, static_cast<int>(features::chat::HostileLines.size()) - 1)
    ->Unit(benchmark::kMillisecond);

}  // namespace
