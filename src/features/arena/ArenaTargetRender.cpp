/*
 * Draws one ladder entry as a card and decides what a tap on it does. The base class fills the
 * skin; the two subclasses differ only in `touched`, which goes on to the challenge window or to
 * the other player's lineup.
 */
#include "features/arena/ArenaTargetRender.h"

#include "features/arena/ArenaBubbleCom.h"
#include "features/arena/ArenaChallengeSureView.h"
#include "game/guide/GuideMgr.h"
#include "game/state/Pages.h"
#include "game/state/arena/ArenaUtil.h"
#include "game/widgets/cards/HeroCard.h"
#include "game/widgets/numbers/NumberComp.h"

namespace features::arena {

void ArenaTargetRender::show(const Ref<ArenaTarget>& entry) {
  showRank(entry->rank);
  skin().text("nameTxt")->setHtmlText(ArenaUtil::nameOf(*entry));
  levelIn(skin(), "levelMC")->setValue(entry->level);
  // Frame 2 marks the player's own card, frame 1 anyone else's.
  skin().part("bgMC")->gotoAndStop(ArenaUtil::isOwn(*entry) ? 2 : 1);
  showPortrait(*entry);
  skin().show("luck", ArenaUtil::isLucky(*entry));
}

void ArenaTargetRender::showRank(int rank) {
  constexpr int Podium = 3;
  // A rank of 0 or less gets no medal and is shown as a plain number.
  const bool hasMedal = rank >= 1 && rank <= Podium;
  const Ref<NumberComp> medal = numberIn(skin(), "medal", "arena.rankFirstThree");
  const Ref<NumberComp> number = numberIn(skin(), "rank", "arena.rankNumber");
  medal->setVisible(hasMedal);
  number->setVisible(!hasMedal);
  // Medal pictures count from 0, so rank 1 sets 0 and rank 3 sets 2; rank 4 goes to the number as
  // it is.
  hasMedal ? medal->setValue(rank - 1) : number->setValue(rank);
}

void ArenaTargetRender::showPortrait(const ArenaTarget& entry) {
  const Ref<HeroCard> figure = heroCardIn(skin(), "figure");
  const Ref<RoleConfig> role = ArenaUtil::portraitOf(entry);
  // Hidden without a portrait, so no earlier hero stays on the card.
  figure->setVisible(role != nullptr);
  if (role) figure->update(role->img);
}

void ArenaTargetRender::destroy() {
  // Runs before the base's clean-up, and backwards so that the indices still to come hold if a
  // stopped bubble leaves the card.
  for (int i = numChildren() - 1; i >= 0; --i) {
    if (const auto bubble = Ref<Node>(childAt(i)).as<ArenaBubbleCom>()) bubble->stopFade();
  }
  ListRow::destroy();
}

void ArenaChallengeRender::touched() {
  GuideMgr::instance().nextStep();
  Managers::windows().open<ArenaChallengeSureView>(row());
}

void ArenaRankRender::touched() {
  // A tap on the player's own card does nothing.
  if (ArenaUtil::isOwn(*row())) return;
  pages::otherLineup.open({.playerId = row()->id, .name = row()->name, .type = row()->type});
}

}  // namespace features::arena
