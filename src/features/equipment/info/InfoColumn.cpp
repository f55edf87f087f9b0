/*
 * Stacks blocks of differing heights into one page and lays out rows of optional buttons. _bottom
 * is the shared state: each add() places its block there and moves it down, so the order of calls
 * is the order on screen, and height() reports the sum.
 */
#include "features/equipment/info/InfoColumn.h"

#include "game/widgets/SkinParts.h"
#include "ui/utilities/LayoutUtil.h"

namespace features::equipment {

InfoBlock::InfoBlock(const std::string& skinName)
    : _skin(*this, skinName), _height(skinSize(skinName).height) {}

// The height is read once, so a block must have its final height before it is added. A block of
// height 100 with gap 8 puts the next one 108 lower.
void InfoColumn::add(const Ref<Node>& block, double gapBelow) {
  block->setY(_bottom);
  addChild(block);
  _bottom += block->height() + gapBelow;
}

Skin InfoColumn::add(const std::string& skinName) {
  const Skin block(*this, skinName);
  block.root()->setY(_bottom);
  _bottom += skinSize(skinName).height;
  return block;
}

void InfoColumn::addText(const std::string& skinName, const std::string& html) {
  constexpr double Margin = 20;
  const Skin block = add(skinName);
  const double textTop = block.root()->y() + block.area("descTF").y;
  block.text("descTF")->setHtmlText(html);
  // Replaces the skin's height, which add() has just counted, with the measured end of the text.
  // The html must therefore be set first.
  _bottom = std::ceil(textTop + block.text("descTF")->skinTF()->textHeight() + Margin);
}

void spread(const Skin& skin, const std::vector<std::pair<Skin::Path, bool>>& offers) {
  constexpr double Width = 640;
  std::vector<Ref<Node>> parts;
  for (const auto& [path, isOffered] : offers)
    parts.emplace_back(skin.part<Node>(path))->setVisible(isOffered);
  LayoutUtil::layoutByCount(parts, Width);
}

void fillBottomBar(const Skin& skin, std::vector<std::pair<Skin::Path, bool>> offers) {
  // Judged before doneBtn joins the list, as it appears exactly when all other offers are false.
  const bool isBare = std::ranges::none_of(offers, [](const auto& offer) { return offer.second; });
  skin.closeButton("doneBtn");
  offers.emplace_back("doneBtn", isBare);
  spread(skin, offers);
}

}  // namespace features::equipment
