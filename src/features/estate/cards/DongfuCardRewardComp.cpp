/*
 * Fills one list of hands, either with their names or with what each is worth at the player's
 * level, and marks the hand that was dealt. `update` also stores that hand in the shared model,
 * where the claim button picks it up, so it has to run for both kinds before a deal is claimed.
 * Amounts come from one helper, which takes a percentage of the level's base silver or spirit
 * energy.
 */
#include "features/estate/cards/DongfuCardRewardComp.h"

#include "features/estate/cards/OfferRules.h"
#include "game/state/Texts.h"
#include "game/state/estate/DongfuModel.h"
#include "game/state/estate/DongfuUtil.h"
#include "game/state/player/UserModel.h"
#include "ui/pictures/ImageResPathUtil.h"

namespace features::estate {
namespace {

std::string handLine(int index) {
  return "text" + std::to_string(index);
}

}  // namespace

DongfuCardRewardComp::DongfuCardRewardComp(int kind) : _isElements(kind == WUXING) {
  constexpr int Elements = 1500, Numbers = 1501;
  const int currency = _isElements ? PlayerAttributeKeys::SILVER : PlayerAttributeKeys::LING_QI;
  _skin.label("titleTF", _isElements ? Elements : Numbers);
  _skin.image("icon")->setSource(ImageResPathUtil::getAttributeSImageByBaseID(currency));
  _skin.show("icon", false);
  _skin.part("mark")->gotoAndStop(kind);
  _skin.show("mark", false);
  _skin.replace("glow", _glow);
  setState(STATE_TEXT);
}

// Lines are filled by position after sorting, while `markLine` goes by the row's own index. The
// two agree only if the indexes run from 1 without gaps.
void DongfuCardRewardComp::setState(int state) {
  _state = state;
  auto hands = LocalDataMgr::getAllCfgsByName<TreeOfferConfig>();
  sortBy(hands, &TreeOfferConfig::index);
  for (int index = 0; const Ref<TreeOfferConfig>& hand : hands) {
    const Ref<EmfontTF> line = _skin.text(handLine(++index));
    if (state == STATE_TEXT) {
      line->setText(hand->cardName);
    } else if (const std::optional<int> amount = amountOf(*hand)) {
      line->setText(std::to_string(*amount));
    }
  }
}

// Clears the mark and both texts before the lookup, so that a hand without a row, such as 0,
// leaves nothing of the last deal on show.
void DongfuCardRewardComp::update(int hand) {
  _skin.show("icon", true);
  _skin.show("mark", false);
  _skin.text("rewardTF")->setText("");
  _skin.text("bonusTF")->setText("");
  const auto row = LocalDataMgr::getCfg<TreeOfferConfig>(hand);
  if (!row) return;
  const Ref<DongfuModel> model = DongfuModel::instance();
  (_isElements ? model->crtWuxing : model->crtNum) = hand;
  markLine(row->index);
  if (const auto amount = amountOf(*row)) _skin.text("rewardTF")->setText(std::to_string(*amount));
  showBonus();
}

// Empty when the table has no row for the player's level, which callers must tell apart from an
// amount of 0.
std::optional<int> DongfuCardRewardComp::amountOf(const TreeOfferConfig& hand) const {
  const int level = playerLevel();
  const auto base = LocalDataMgr::getCfg<TreeConfig>(toInt32(level));
  if (!base) return {};
  return _isElements ? DongfuUtil::share(hand.silverPercent, base->silver)
                     : DongfuUtil::share(hand.lingQiPercent, base->lingQi);
}

void DongfuCardRewardComp::markLine(int index) {
  const Ref<Node> line = _skin.part<Node>(handLine(index));
  const Ref<Clip> mark = _skin.part("mark");
  mark->setY(line->y());
  mark->setVisible(true);
  // The glow is centred on the mark: with the mark at y 80 and 30 high, it goes to 95.
  _glow->setY(mark->y() + mark->height() / 2);
}

/// What the last claimed deal adds to this reward.
void DongfuCardRewardComp::showBonus() {
  const NextBonus bonus = NextBonus::now();
  if (const std::optional<int> percent = _isElements ? bonus.silver : bonus.lingQi)
    _skin.text("bonusTF")->setHtmlText(colored(plus(*percent) + "%", ColorType::WHITE));
}

}  // namespace features::estate
