/*
 * Fills the arena's rules window once, while it is built: first the band the player's own rank
 * lies in, then the prestige of ranks 1 to 6. Both helpers write into one content skin, whose
 * sheet is then put into the panel's scroller. Nothing here listens for changes, so an open window
 * keeps the figures it was built with.
 */
#include "features/arena/ArenaDeclearView.h"

#include "game/state/arena/ArenaModel.h"
#include "game/state/arena/ArenaUtil.h"
#include "game/state/player/PlayerAttributeKeys.h"
#include "game/widgets/lists/Lists.h"
#include "game/widgets/numbers/NumberComp.h"

namespace features::arena {
namespace {

std::string prestigeOf(const RankReward& reward) {
  return std::to_string(reward.amountOf(PlayerAttributeKeys::PRESTIGE).value_or(0));
}

void showOwnBand(const Skin& content, const PlayerArena& record) {
  // A rank without a band falls back to an empty reward, which shows as prestige 0.
  const RankReward band = ArenaUtil::arenaRankReward(record.rank).value_or(RankReward{});
  numberIn(content, "bestRankTxt", "battle.potentialNumber")->setValue(record.bestRank);
  content.text("prestigeTxt")->setText(prestigeOf(band));

  // The skin's own text is the template: a band from 11 to 20 puts 11 for "x1" and 20 for "x2". A
  // mark that isn't found is passed over.
  std::string words = content.part<TextField>("txt_1")->text();
  for (const auto& [mark, rank] : {std::pair{"x1", band.first}, {"x2", band.last}}) {
    if (const std::size_t at = words.find(mark); at != std::string::npos)
      words.replace(at, std::string_view(mark).size(), std::to_string(rank));
  }
  content.text("txt_1")->setText(words);
}

void showFirstRanks(const Skin& content) {
  constexpr int Listed = 6;
  for (int rank = 1; rank <= Listed; ++rank) {
    const std::optional<RankReward> reward = ArenaUtil::arenaRankReward(rank);
    // Ranks without a prestige reward leave their field as the skin has it.
    if (reward && reward->amountOf(PlayerAttributeKeys::PRESTIGE))
      content.text("prestigeTxt_" + std::to_string(rank))->setText(prestigeOf(*reward));
  }
}

}  // namespace

ArenaDeclearView::ArenaDeclearView() : BaseEquipAlertWin("arena.delcearView") {
  const auto sheet = make<View>();
  const Skin content(*sheet, "arena.delcearContent");
  const Ref<PlayerArena> record = ArenaModel::instance()->playerArena;
  // Without a record yet, a default one stands in, so the window can still open.
  showOwnBand(content, *(record ? record : make<PlayerArena>()));
  showFirstRanks(content);
  scrollerOver(_panel, "contentMC", sheet);
  _panel.closeButton("closeBtn");
}

}  // namespace features::arena
