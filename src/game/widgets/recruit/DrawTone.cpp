#include "game/widgets/recruit/DrawTone.h"

#include "runtime/text/TextField.h"

namespace game {

void setDrawTone(const Skin& skin, Skin::Path part, bool goesOn) {
  const std::string look = goesOn ? "recruit.jadeBtn" : "recruit.bronzeBtn";
  const Ref<Button> button = skin.button(part);
  const auto* worn = dynamic_cast<const Container*>(button->childAt(0));
  if (!worn || worn->name() == look) return;
  const auto* words = dynamic_cast<const TextField*>(worn->childAt(worn->numChildren() - 1));
  const std::string label = words ? words->text() : "";
  const Ref<Clip> fresh = Skin(look).root();
  fresh->setName(look);
  button->setSkinByMovie(fresh, false);
  button->setLabel("");  // what it says already is not written again
  button->setLabel(label);
}

}  // namespace game
