/*
 * Stacks the sections of the text as flat pictures. Each is laid out in a skin that is not itself
 * added to the view; addBlock() draws it into a bitmap and moves _bottom on, so the order of calls
 * is the order on screen.
 */
#include "features/heroes/HeroSections.h"

namespace features::heroes {

namespace {

constexpr int SectionGap = 15;

/// Gives the lower edge of the text.
double writeContent(const Skin& skin, const std::string& html) {
  const Ref<EmfontTF> text = skin.text("contentTxt");
  text->setHtmlText(html);
  // The root's own y counts, which puts a skill line's edge into the block's coordinates: 40 + 5 +
  // 30 gives 75.
  return skin.root()->y() + text->y() + text->height();
}

}  // namespace

HeroSections::HeroSections(const HeroSheet& sheet) {
  constexpr int FatesText = 18, TalentsText = 19, StoryText = 20;
  addSkills(sheet);
  addText(FatesText, sheet.fates());
  addText(TalentsText, sheet.talents());
  addText(StoryText, sheet.role().desc);
}

void HeroSections::addSkills(const HeroSheet& sheet) {
  constexpr int SkillsText = 17;
  const Skin block("hero.propertyInfo");
  double top = block.area("contentTxt").y;
  for (const auto& [icon, html] :
       {std::pair{"hero.normalPic", sheet.skill()}, {"hero.angerPic", sheet.angerSkill()}}) {
    if (html.empty()) continue;
    const Skin line(*block.root(), "hero.skillLine");
    line.root()->setY(top);
    line.replace("icon", Skin(icon).root());
    // The lower of text and icon decides: text down to 75 beside an icon down to 90 puts the next
    // line at 90.
    top = std::max(writeContent(line, html), top + line.area("icon").bottom());
  }
  addBlock(SkillsText, block, top);
}

void HeroSections::addText(int titleId, const std::string& html) {
  const Skin block("hero.propertyInfo");
  addBlock(titleId, block, writeContent(block, html));
}

void HeroSections::addBlock(int titleId, const Skin& block, double height) {
  // Set before the drawing, as the bitmap does not follow later changes.
  block.text("nameTxt")->setText(textOf(titleId));
  auto pixels = make<BitmapData>(toInt32(std::ceil(block.root()->bounds().right())),
                                 toInt32(std::ceil(height)));
  pixels->draw(*block.root());
  auto picture = make<Picture>(pixels, true);
  picture->setY(_bottom);
  addChild(picture);
  _bottom += pixels->height() + SectionGap;
}

}  // namespace features::heroes
