#include "features/alliance/buildings/BuildingTexts.h"

#include "data/tables/Configs.h"
#include "game/state/player/UserModel.h"

namespace features::alliance {

std::string levelText(int level) {
  return "LV" + std::to_string(level);
}

std::string heldText(int key) {
  return StringUtil::formatWithChinese(playerHas(key));
}

Countdown::Tick timeLeftIn(Ref<EmfontTF> field, int textId) {
  return [field = std::move(field), textId](double left) {
    field->setText(textOf(textId, TimeFormater::getStopwatchString(std::floor(left / 1000))));
  };
}

std::optional<std::string> rulesText(int id) {
  const auto rules = LocalDataMgr::getCfg<DeclareTemplateConfig>(id);
  return rules ? std::optional(rules->content) : std::nullopt;
}

std::string alliancePicture(const std::string& name) {
  return "resource/img/alliance/" + name + ".img";
}

}  // namespace features::alliance
