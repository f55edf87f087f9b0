/*
 * Builds the two ladder tabs on a shared base that holds the skin, the card list and the player's
 * standing. Each tab asks for its entries when constructed and draws them from ArenaModel in
 * `updateView`, which has to be called again once the answer has arrived.
 */
#include "features/arena/ArenaLadderViews.h"

#include "features/arena/ArenaDeclearView.h"
#include "features/arena/ArenaLuckRankView.h"
#include "game/state/Answer.h"
#include "game/state/arena/ArenaUtil.h"
#include "game/state/player/UserModel.h"
#include "game/widgets/numbers/RollingNumber.h"
#include "net/commands/ArenaCmd.h"

namespace features::arena {

ArenaLadderView::ArenaLadderView(const std::string& skinName, Ref<ArenaRollView> ladder)
    : _skin(*this, skinName), _ladder(std::move(ladder)) {
  // The ladder takes the place of the skin's "list" part.
  _skin.replace("list", _ladder);
  _skin.button("declareBtn", [] { Managers::windows().open<ArenaDeclearView>(); });
}

std::string ArenaLadderView::getWordByIndex(int index) const {
  // The check comes first because the index goes straight into the vector; -1 or the count itself
  // gives an empty string.
  return index >= 0 && index < getDataCount() ? _ladder->source()[index]->announce : "";
}

void ArenaLadderView::showStanding() {
  constexpr int Unranked = 3;
  const Ref<PlayerArena> record = ArenaModel::instance()->playerArena;
  _skin.text("rankTxt")->setText(record ? "" : textOf(Unranked));
  // NAN stands for no rank, while the text field above says so in words.
  rollingNumberIn(_skin, "rank")->setValue(record ? record->rank : NAN);
  rollingNumberIn(_skin, "prestigeTxt")->setValue(playerHas(PlayerAttributeKeys::PRESTIGE));
}

ArenaChallengeView::ArenaChallengeView()
    : ArenaLadderView("arena.challengeView", make<ArenaChallengeRollView>()) {
  request(ArenaCmd::LIST_TARGETS);
  // Only the standing is drawn here; the cards wait for `updateView`.
  showStanding();
  countDown();
}

void ArenaChallengeView::updateView() {
  showStanding();
  _ladder.as<ArenaChallengeRollView>()->showOpponents();
  _skin.show("empty", getDataCount() == 0);
}

void ArenaChallengeView::countDown() {
  // Passes itself as the end callback, so each settlement that is reached starts the countdown to
  // the next one.
  _settlement.start(ArenaUtil::nextSettlement(), _skin.text("tools.countDownTxt"),
                    {this, &ArenaChallengeView::countDown});
}

ArenaRankView::ArenaRankView()
    : ArenaLadderView("arena.rankView", make<ArenaRollView>(classOf<ArenaRankRender>())) {
  _skin.button("tools.luckBtn", [] { Managers::windows().open<ArenaLuckRankView>(); });
  request(ArenaCmd::LIST_RANK);
  // Shows at once what the model already holds, or the "empty" part if that is nothing.
  updateView();
}

void ArenaRankView::updateView() {
  showStanding();
  _ladder->setSource(ArenaModel::instance()->rankArenaTarget);
  _skin.show("empty", getDataCount() == 0);
}

}  // namespace features::arena
