/*
 * Switches the card game's controls between drawing and playing a deal, and sends the requests to
 * change or claim it. The buttons keep no copy of the deal: they read the chosen cards and the two
 * current hands from the shared model at the moment of the tap. The hints before a draw come from
 * the last claimed deal, and the price of a change from the changes counted in the player's state.
 */
#include "features/estate/cards/DongfuGetCardComp.h"

#include "features/estate/DongfuRequests.h"
#include "features/estate/cards/OfferRules.h"
#include "game/formula/ExpressionUtil.h"
#include "game/state/Texts.h"
#include "game/state/estate/DongfuModel.h"
#include "game/state/player/PlayerAttributeKeys.h"
#include "game/widgets/goods/Cells.h"
#include "net/commands/DongfuCmd.h"

namespace features::estate {
namespace {

// An empty choice ends in a tip, and no request is sent.
void changeChosenCards() {
  constexpr int ChooseFirst = 1507;
  const std::vector<int> chosen = DongfuModel::instance()->changeArr();
  if (chosen.empty()) return TipsView::showTips(textOf(ChooseFirst));
  changeCards(chosen);
}

// The order matters: the elements' hand goes first, the numbers' hand second, as the reward lists
// stored them.
void claimDeal() {
  const Ref<DongfuModel> model = DongfuModel::instance();
  claimOffering({model->crtWuxing, model->crtNum});
}

}  // namespace

DongfuGetCardComp::DongfuGetCardComp(Callback<> draw) {
  _skin.button("drawBtn", std::move(draw));
  _skin.button("dealt.changeBtn", &changeChosenCards);
  _skin.button("dealt.getBtn", &claimDeal);
  showGoldIcon(_skin, "dealt.goldIcon");
  setState(DRAW);
}

void DongfuGetCardComp::setState(int state) {
  constexpr int MoreSilver = 1502, MoreLingQi = 1503, ChangeOrClaim = 1505;
  _skin.show("drawBtn", state == DRAW);
  _skin.show("dealt", state == GET);
  if (state == GET) return showHints(textOf(ChangeOrClaim), "");
  const NextBonus bonus = NextBonus::now();
  // Either bonus may be absent, and its line is then emptied so that no older hint stays.
  showHints(bonus.silver ? textOf(MoreSilver, *bonus.silver) : "",
            bonus.lingQi ? textOf(MoreLingQi, *bonus.lingQi) : "");
}

void DongfuGetCardComp::showHints(const std::string& first, const std::string& second) {
  _skin.text("hint1TF")->setText(first);
  _skin.text("hint2TF")->setText(second);
}

void DongfuGetCardComp::showChange() {
  using formula::ExpressionUtil;
  constexpr int Free = 1506;
  const Ref<PlayerTree> game = DongfuModel::instance()->playerTree();
  // Set before the state is tested, so the button follows the choice even when no price can be
  // worked out.
  _skin.button("dealt.changeBtn")->setPale(DongfuModel::instance()->changeArr().empty());
  if (!game) return;
  const int price = ExpressionUtil::expression(ExpressionUtil::DONGFU_CHANGE_CARD, game->changes);
  // A price of 0 or less counts as free: the gold icon goes and a text takes the place of the
  // number.
  _skin.show("dealt.goldIcon", price > 0);
  _skin.text("dealt.costTF")
      ->setHtmlText(price > 0 ? priceText(PlayerAttributeKeys::GOLDEN, price) : textOf(Free));
}

}  // namespace features::estate
