/*
 * Shows text in the font that fits its content, and paints costs in html red while the player has
 * too little. setHtmlText keeps html that holds costs in its uncoloured form, and colorCosts
 * colours that copy afresh when the field comes onto the stage or the player's attributes change.
 * Plain and appended text drop the copy, so a later change does not bring the old html back.
 */
#include "ui/text/EmfontTF.h"

#include "core/utilities/Split.h"
#include "core/utilities/StringUtil.h"
#include "data/types/ColorType.h"
#include "data/types/UpdateType.h"
#include "ui/Links.h"
#include "ui/text/FontEmbed.h"

namespace ui {
namespace {

// The first is the head of the second, so skipping its length lands just where a colour attribute
// can go in.
constexpr std::string_view FontTag = "<font", CostTag = "<font cost='";

// A cost that does not split into exactly two parts, attribute and amount, counts as payable and
// stays uncoloured.
bool isPayable(const std::vector<std::string>& cost) {
  return cost.size() != 2 || links().playerHas(runtime::toInt32(runtime::textToNumber(cost[0]))) >=
                                 runtime::textToNumber(cost[1]);
}

/// The html with a colour for every cost that is too high now.
std::string withColors(std::string html) {
  static const std::string red =
      " color='#" + data::ColorType::colorStringValue(data::ColorType::RED) + "'";
  // The search goes on behind the head of the tag, so it cannot find the same tag twice. Once
  // coloured, a tag has the colour between its name and the cost and no longer matches CostTag;
  // that is why recolouring must start from the uncoloured html.
  for (std::size_t at = 0; (at = html.find(CostTag, at)) != html.npos;) {
    const std::size_t cost = at + CostTag.size();
    at += FontTag.size();
    if (!isPayable(core::split(html.substr(cost, html.find('\'', cost) - cost))))
      html.insert(at, red);
  }
  return html;
}

}  // namespace

std::string EmfontTF::costHtml(int attribute, double amount) {
  const std::string number = runtime::numberToText(amount);
  return std::string(CostTag) + std::to_string(attribute) + "_" + number + "'>" + number +
         "</font>";
}

void EmfontTF::setText(const std::string& text) {
  if (!skinTF()) return;
  _withCosts.clear();
  FontEmbed::setFontByContent(*skinTF(), text);
  BitText::setText(text);
}

void EmfontTF::setHtmlText(const std::string& html) {
  if (!skinTF()) return;
  _withCosts = html.find(CostTag) == html.npos ? "" : html;
  if (!_withCosts.empty()) on(runtime::Event::AddedToStage, {this, &EmfontTF::colorCosts});
  showHtml(withColors(html));
}

void EmfontTF::showHtml(const std::string& html) {
  _shown = html;
  // The glyphs are looked up for the visible text alone, without the tags.
  const bool hasGly = FontEmbed::hasGlyphs(core::StringUtil::removeHTML(html));
  FontEmbed::setFont(hasGly, *skinTF());
  BitText::setHtmlText(FontEmbed::getHtml(html, hasGly));
}

void EmfontTF::appendText(const std::string& newText) {
  if (!skinTF()) return;
  _withCosts.clear();
  FontEmbed::setFontByContent(*skinTF(), newText);
  BitText::appendText(newText);
}

void EmfontTF::updateData(const core::Topics& topics) {
  if (topics.contains(data::UpdateType::UPDATE_PLAYER_ATTRIBUTES)) colorCosts();
}

void EmfontTF::colorCosts() {
  if (_withCosts.empty() || !skinTF()) return;
  // An attribute change that turns no cost payable or too high gives the same html, and the field
  // is not drawn again.
  if (const std::string now = withColors(_withCosts); now != _shown) showHtml(now);
}

}  // namespace ui
