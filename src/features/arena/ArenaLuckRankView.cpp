/*
 * Shows two lists side by side in one window: past lucky ranks with their winners, and the current
 * lucky ranks. The constructor draws what ArenaModel already holds, and `updateData` draws both
 * lists afresh when the lucky ranks change. Both row classes share one helper for the stripe, the
 * rank and the gold.
 */
#include "features/arena/ArenaLuckRankView.h"

#include "data/types/ConstantType.h"
#include "game/state/arena/ArenaModel.h"
#include "game/state/arena/ArenaUtil.h"
#include "game/widgets/decor/FadeComp.h"
#include "game/widgets/lists/Lists.h"
#include "net/commands/ArenaCmd.h"

namespace features::arena {
namespace {

struct LuckyRank {
  int index = 0, rank = 0;
  std::string winner = {};
};

void showLuckyRank(const Skin& row, const LuckyRank& lucky) {
  // Indices count from 0, so the second, fourth and further even rows get the stripe.
  row.show("stripe", lucky.index % 2 == 1);
  row.text("rankTxt")->setText(std::to_string(lucky.rank));
  // The gold is one constant, the same for every lucky rank.
  row.text("goldTxt")->setText(std::to_string(constant(ConstantType::ARENA_LUCK_GOLD)));
}

class LastLuckRow : public ListRow<LuckyRank> {
 public:
  LastLuckRow() : ListRow("arena.lastLuckItem") {}

 private:
  void show(const LuckyRank& lucky) override {
    showLuckyRank(skin(), lucky);
    skin().text("nameTxt")->setText(lucky.winner);
  }
};

class CurrentLuckRow : public ListRow<LuckyRank> {
 public:
  CurrentLuckRow() : ListRow("arena.curLuckItem") {}

 private:
  void show(const LuckyRank& lucky) override { showLuckyRank(skin(), lucky); }
};

}  // namespace

ArenaLuckRankView::ArenaLuckRankView() : BaseEquipAlertWin("arena.luckRankView") {
  _panel.closeButton("closeBtn");
  for (const char* mark : {"lastUpMC", "lastDownMC", "curUpMC", "curDownMC"}) pulseIn(_panel, mark);
  // The request goes out only when `luckRankReq` calls for it; the lists are drawn from the model
  // either way.
  if (ArenaUtil::luckRankReq()) request(ArenaCmd::LIST_LUCK_RANK);
  showLists();
}

void ArenaLuckRankView::updateData(const Topics& typeStack) {
  if (typeStack.contains(UpdateType::UPDATE_ARENA_LUCK_RANK_PLAYER)) showLists();
}

void ArenaLuckRankView::showLists() {
  const Ref<ArenaModel> model = ArenaModel::instance();
  std::vector<LuckyRank> last, current;
  // The size before the push is the new row's index: 0 for the first, 1 for the second.
  for (const Ref<LuckRankPlayer>& winner : model->luckRankPlayer)
    last.push_back({int(last.size()), winner->rank, winner->name});
  // The winner stays empty, as CurrentLuckRow has no name to show.
  for (int rank : model->curRankArr) current.push_back({int(current.size()), rank});
  listIn<LastLuckRow>(_panel, "lastList", 0)->updateData(listOf(last));
  listIn<CurrentLuckRow>(_panel, "curList", 0)->updateData(listOf(current));
}

}  // namespace features::arena
