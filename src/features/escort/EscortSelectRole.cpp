/*
 * Builds the start window's cards, one for each kind of caravan, with its score and silver and,
 * where it can be summoned, a price and a call button. The group orders the cards and passes the
 * choice on to them. Summoning asks for confirmation and then sends FRESH_ESCORT_TYPE with the
 * kind's id; the mark moves only when setSelected is called.
 */
#include "features/escort/EscortSelectRole.h"

#include "features/escort/Looks.h"
#include "game/state/Answer.h"
#include "game/state/player/UserModel.h"
#include "game/widgets/Touches.h"
#include "game/widgets/goods/Cells.h"
#include "net/commands/EscortCmd.h"

namespace features::escort {
namespace {

// Reaching the required level exactly is enough. Both the look of the call button and the press
// itself depend on this.
bool maySummon() {
  return playerHas(PlayerAttributeKeys::VIP_LEVEL) >= constant(ConstantType::OPEN_ESCORT_VIP);
}

}  // namespace

EscortSelectRole::EscortSelectRole(const Ref<EscortConfig>& kind) : _kind(kind->id) {
  using Keys = PlayerAttributeKeys;
  const Skin figure = caravanSkin(_kind);
  figure.text("nameTF")->setHtmlText(coloured(kind->name, kind->quality));
  _figure = figure.button("roleBtn");
  letTouchesThrough(*_figure);
  _skin.part("figure")->addChild(figure.root());

  gainIn(_skin, "score", Keys::ESCORT_SCORE, kind->score);
  gainIn(_skin, "silver", Keys::SILVER, kind->silver * playerLevel());
  _skin.text("score.amount")->setText(StringUtil::formatWithChinese(kind->score));
  _skin.text("silver.amount")->setText(silverOf(*kind));
  priceIn(_skin, "gold", Keys::GOLDEN, constant(ConstantType::OPEN_ESCORT_BEST_MODE));
  _skin.button("callBtn", {this, &EscortSelectRole::askToSummon})->setVisible(kind->summon > 0);
  _skin.show("gold", kind->summon > 0);
  // Gives the marker, rim and call button a definite state from the start. It uses _figure, so it
  // must come after that is set.
  setSelected(false);
}

void EscortSelectRole::setSelected(bool selected) {
  _isSelected = selected;
  _figure->setSelected(selected);
  _skin.show("marker", selected);
  _skin.show("rim", selected);
  // Pale but still pressable, so that askToSummon can explain the refusal.
  _skin.button("callBtn")->setPale(selected || !maySummon());
}

void EscortSelectRole::askToSummon() {
  constexpr int Question = 16019, VipNeeded = 16026, AlreadyHere = 16030;
  if (_isSelected) return TipsView::showTips(textOf(AlreadyHere));
  if (!maySummon())
    return TipsView::showTips(textOf(VipNeeded, constant(ConstantType::OPEN_ESCORT_VIP)));
  // The callback copies the kind's id instead of holding the card, so it still works if the card
  // is gone when the player confirms.
  Managers::alerts().ask(textOf(Question, constant(ConstantType::OPEN_ESCORT_BEST_MODE)),
                         [kind = _kind] { request(EscortCmd::FRESH_ESCORT_TYPE, kind); },
                         {.modalAble = true});
}

EscortSelectTypeGroup::EscortSelectTypeGroup() {
  constexpr double Pitch = 140;
  auto kinds = LocalDataMgr::getAllCfgsByName<EscortConfig>();
  std::ranges::sort(kinds, {}, &EscortConfig::id);
  for (const Ref<EscortConfig>& kind : kinds) {
    addChild(_cards.emplace_back(make<EscortSelectRole>(kind)));
    // numChildren already counts the new card, hence the minus one: the first three stand at 0,
    // 140 and 280.
    _cards.back()->setX(Pitch * (numChildren() - 1));
  }
}

// Matches cards by position, counted from 1, not by id. This holds as long as the sorted ids run
// 1, 2, 3 without a gap. A number without a card, such as 0, unmarks them all.
void EscortSelectTypeGroup::setSelected(int kind) {
  for (int number = 0; const Ref<EscortSelectRole>& card : _cards)
    card->setSelected(++number == kind);
}

std::string silverOf(const EscortConfig& kind) {
  // Silver grows with the player's level: a kind with 100 brings 3000 at level 30.
  return StringUtil::formatWithChinese(kind.silver * playerLevel());
}

}  // namespace features::escort
