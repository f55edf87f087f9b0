/*
 * Presents one ladder entry and, depending on whose it is, offers either a challenge or the
 * editing of the declaration. The constructor fills the shared facts first and then takes one of
 * the two branches, which hides the parts of the other. A challenge checks the price, sends the
 * request and closes the window; saving a declaration checks the text, sends it and leaves the
 * window open. The entry is kept for the window's whole life, since the button handlers read it
 * later.
 */
#include "features/arena/ArenaChallengeSureView.h"

#include "data/tables/ForbidWordMgr.h"
#include "data/types/ConstantType.h"
#include "features/arena/ArenaRequests.h"
#include "features/arena/ArenaRollView.h"
#include "game/guide/GuideMgr.h"
#include "game/state/Pages.h"
#include "game/state/Texts.h"
#include "game/state/arena/ArenaUtil.h"
#include "game/state/player/PlayerAttributeKeys.h"
#include "game/state/rules/ErrorCodeUtil.h"
#include "game/widgets/goods/Cells.h"
#include "game/widgets/inputs/InputTextWithTips.h"

namespace features::arena {
namespace {

// Used both to fill the field and to read it back, so save() depends on getting the field the
// player typed in.
Ref<InputTextWithTips> declarationIn(const Skin& panel) {
  constexpr int Hint = 3007;
  return inputWithTipIn(panel, "wordMC.inputTxt", textOf(Hint));
}

}  // namespace

ArenaChallengeSureView::ArenaChallengeSureView(Ref<ArenaTarget> entry)
    : BaseEquipAlertWin("arena.challengeSureView"), _entry(std::move(entry)) {
  _panel.closeButton("closeBtn");
  showFacts();
  showRank();
  showReward();
  showLineup();
  ArenaUtil::isOwn(*_entry) ? offerDeclaration() : offerChallenge();
}

void ArenaChallengeSureView::onMade() {
  BaseEquipAlertWin::onMade();
  initView();
}

void ArenaChallengeSureView::showFacts() {
  _panel.text("nameTxt")->setHtmlText(ArenaUtil::nameOf(*_entry));
  _panel.text("levelTxt")->setText(levelText(_entry->level));
  _panel.text("attackTxt")->setText(std::to_string(ArenaUtil::powerOf(*_entry)));
}

void ArenaChallengeSureView::showRank() {
  constexpr std::array RankColor{ColorType::PURPLE, ColorType::BLUE, ColorType::GREEN};
  const int rank = _entry->rank;
  std::string html = std::to_string(rank);
  // Ranks 1, 2 and 3 are purple, blue and green, taken from index rank - 1. Any other rank, 0 and
  // 4 alike, stays uncoloured and never reaches the array.
  if (rank >= 1 && rank <= std::ssize(RankColor)) html = colored(html, RankColor[rank - 1]);
  _panel.text("rankTxt")->setHtmlText(html);
}

void ArenaChallengeSureView::showReward() {
  // A rank without a reward, or a reward without one of the two amounts, is shown as 0 rather than
  // left with the panel's own text.
  const RankReward reward = ArenaUtil::arenaRankReward(_entry->rank).value_or(RankReward{});
  for (const auto& [part, key] : {std::pair{"silver", PlayerAttributeKeys::SILVER},
                                  {"prestige", PlayerAttributeKeys::PRESTIGE}})
    gainIn(_panel, part, key, reward.amountOf(key).value_or(0));
}

void ArenaChallengeSureView::showLineup() {
  // The counter rises before use, so the cells are hero1, hero2 and so on. A lineup of four leaves
  // hero5 and hero6 untouched.
  for (int place = 0; const Ref<RoleConfig>& role : ArenaUtil::lineupOf(*_entry, HEAD_COUNT))
    cellIn(_panel, "hero" + std::to_string(++place))->setImgSource(ItemType::CARD, role->id);
}

void ArenaChallengeSureView::offerChallenge() {
  _panel.show("wordMC", false);
  _panel.text("nailiMC.nailiTxt")
      ->setHtmlText(priceText(PlayerAttributeKeys::NAI_LI, constant(ConstantType::ARENA_NAILI)));
  _panel.button("challengeBtn", {this, &ArenaChallengeSureView::attack});
  _panel.button("battleBtn", {this, &ArenaChallengeSureView::viewLineup});
}

void ArenaChallengeSureView::offerDeclaration() {
  for (const char* part : {"challengeBtn", "battleBtn", "nailiMC"}) _panel.show(part, false);
  declarationIn(_panel)->setText(_entry->announce);
  _panel.button("wordMC.saveBtn", {this, &ArenaChallengeSureView::save});
}

// The guide moves on with the tap itself, even if the price cannot be paid; in that case the
// window stays open and nothing is sent. Only a challenge that goes ahead ends the guide.
void ArenaChallengeSureView::attack() {
  GuideMgr::instance().nextStep();
  if (!ErrorCodeUtil::handlerResourceError(PlayerAttributeKeys::NAI_LI,
                                           constant(ConstantType::ARENA_NAILI)))
    return;
  GuideMgr::instance().closeGuide();
  challenge(_entry);
  close();
}

void ArenaChallengeSureView::viewLineup() {
  pages::otherLineup.open({.playerId = _entry->id, .name = _entry->name, .type = _entry->type});
}

// Emptiness is tested before forbidden words, and either failure returns with a tip, so the text
// stays in the field to be corrected.
void ArenaChallengeSureView::save() {
  constexpr int IsEmpty = 3008, IsForbidden = 3011;
  const std::string word = declarationIn(_panel)->text();
  if (word.empty()) return TipsView::showTips(textOf(IsEmpty));
  if (ForbidWordMgr::instance().hasForbid(word)) return TipsView::showTips(textOf(IsForbidden));
  announce(word);
}

// Offers the guide a single target; any other step gets null.
Ref<Node> ArenaChallengeSureView::switchFun(const std::string& key, const std::string&) {
  return key == ArenaStep::CHALLENGE_BTN ? _panel.part<Node>("challengeBtn") : nullptr;
}

}  // namespace features::arena
