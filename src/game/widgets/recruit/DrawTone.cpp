/*
 * Swaps the skin of a draw button while keeping its label, and writes and centres the line that
 * counts the draws.
 */
#include "game/widgets/recruit/DrawTone.h"

#include "runtime/text/TextField.h"
#include "ui/utilities/LayoutUtil.h"

namespace game {

void setDrawTone(const Skin& skin, Skin::Path part, bool goesOn) {
  const std::string look = goesOn ? "recruit.jadeBtn" : "recruit.bronzeBtn";
  const Ref<Button> button = skin.button(part);
  const auto* worn = dynamic_cast<const Container*>(button->childAt(0));
  // A skin put on by an earlier call bears its look as its name, so a button that is dressed
  // already is left alone.
  if (!worn || worn->name() == look) return;
  // The label is read from the topmost child, if that is a text.
  const auto* words = dynamic_cast<const TextField*>(worn->childAt(worn->numChildren() - 1));
  const std::string label = words ? words->text() : "";
  const Ref<Clip> fresh = Skin(look).root();
  fresh->setName(look);
  button->setSkinByMovie(fresh, false);
  button->setLabel("");  // what it says already is not written again
  button->setLabel(label);
}

void showDrawsToGo(const Skin& line, int draws) {
  line.text("times")->setText(std::to_string(draws));
  std::vector<Ref<Node>> texts;
  for (const Ref<Node>& part : line.root()->children()) {
    // The ground gives the width to centre in and is not moved with the texts.
    if (part->name() != "ground") texts.push_back(part);
  }
  LayoutUtil::layoutCenter(texts, line.area("ground").width);
}

}  // namespace game
