/*
 * Makes the short texts that screens show for times, holdings, costs and rules, and the toast for
 * a lack.
 */
#include "game/state/Texts.h"

#include "data/tables/Configs.h"
#include "game/state/player/UserModel.h"

namespace game {

std::string clockText(double milliseconds) {
  // Rounds down to whole seconds: 5999 ms counts as 5.
  return TimeFormater::getStopwatchString(std::floor(milliseconds / 1000));
}

std::string heldText(int attribute) {
  return StringUtil::formatWithChinese(playerHas(attribute));
}

std::string costText(double amount, double held) {
  const std::string number = numberToText(amount);
  // Compares the amounts, not their shortened texts. Holding exactly the cost is enough: 10 of 10
  // stays uncoloured.
  return held < amount ? colored(number, ColorType::RED) : number;
}

std::string priceText(int attribute, double amount) {
  return EmfontTF::costHtml(attribute, amount);
}

std::string rulesText(int id) {
  const auto row = LocalDataMgr::getCfg<DeclareTemplateConfig>(id);
  return row ? row->content : "";
}

void tellLacking(const std::string& name) {
  constexpr int NotEnoughOf = 4;
  TipsView::showTips(textOf(NotEnoughOf, name));
}

}  // namespace game
