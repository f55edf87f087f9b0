/*
 * Fills one row of the boss damage ranking, either in the list or as the player's own row beneath
 * it. An absent entry is replaced by a default one, so a reused row loses its old texts.
 */
#include "features/challenges/boss/ActivityBossDamageRender.h"

#include "game/state/Pages.h"
#include "game/state/alliance/AllianceModel.h"
#include "game/state/player/UserModel.h"
#include "game/widgets/lists/RowParts.h"
#include "game/widgets/numbers/NumberComp.h"

namespace features::challenges {

namespace {

std::string ownAllianceName() {
  const auto alliance = AllianceModel::instance()->mainInfo();
  return alliance ? alliance->name : "";
}

}  // namespace

void ActivityBossDamageRender::build() {
  skin().button("battleBtn", {this, &ActivityBossDamageRender::openLineup});
}

void ActivityBossDamageRender::show(const Ref<BossRankPlayer>& entry) {
  constexpr double NameGap = 8;
  const Ref<BossRankPlayer> shown = entry ? entry : make<BossRankPlayer>();
  showRank(shown->rank);
  // The level's width depends on its digits, so it is set first and the name is placed behind it.
  // At x 40 and width 30, the name starts at 78.
  const Ref<NumberComp> level = levelIn(skin(), "level");
  level->setValue(shown->level);
  skin().part("name")->setX(level->x() + level->width() + NameGap);
  skin().text("name.nameTxt")->setText(shown->name);
  // Tests entry and not shown, so an empty row stays blank instead of showing a default number.
  skin().text("damageTxt")->setText(entry ? std::to_string(entry->totalDamage) : "");
  skin().text("allianceTxt")->setText(_isSelfItem ? ownAllianceName() : shown->allianceName);
  skin().show("battleBtn", !_isSelfItem && shown->playerId != UserModel::getIns()->playerId);
}

void ActivityBossDamageRender::showRank(int rank) {
  skin().part("bgMC")->gotoAndStop(medalFrame(rank));
  skin().text("rankTxt")->setText(rank > 0 ? std::to_string(rank) : "");
}

void ActivityBossDamageRender::openLineup() {
  constexpr int NoDataText = 2;
  // A row without an entry can still show the button, so the click has to be checked here.
  if (!row()) return TipsView::showTips(textOf(NoDataText));
  pages::otherLineup.open({.playerId = row()->playerId, .name = row()->name});
}

}  // namespace features::challenges
