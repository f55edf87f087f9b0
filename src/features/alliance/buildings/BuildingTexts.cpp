/*
 * Builds small pieces that several building views share: a countdown's tick and the path of a
 * picture.
 */
#include "features/alliance/buildings/BuildingTexts.h"

#include "data/tables/Configs.h"
#include "game/state/Texts.h"
#include "game/state/player/UserModel.h"

namespace features::alliance {

Countdown::Tick timeLeftIn(Ref<EmfontTF> field, int textId) {
  // The closure holds its own Ref to the field, so it does not depend on the caller's variables.
  return [field = std::move(field), textId](double left) {
    field->setText(textOf(textId, clockText(left)));
  };
}

std::string alliancePicture(const std::string& name) {
  return "resource/img/alliance/" + name + ".img";
}

}  // namespace features::alliance
