/*
 * Gives scenes and windows a common background and has their effect files loaded in time. A scene
 * names its files in getPreloads(), while a window loads them itself in onMade() and calls build()
 * afterwards.
 */
#include "features/equipment/parts/GearScreens.h"

#include "data/types/ResPath.h"
#include "game/state/rules/MenuParts.h"
#include "ui/players/AntDataMgr.h"

namespace features::equipment {

namespace {

Paths filesWith(const Effects& effects) {
  Paths paths;
  for (const int id : effects)
    std::ranges::copy(AntDataMgr::instance().getMateralPathList("ui", id), back_inserter(paths));
  // The background is always part of the list, so a screen without effects still has it loaded.
  paths.emplace_back(UI_BG::NOR_UI);
  return paths;
}

}  // namespace

std::vector<int> GearScene::getMenuProxy(const Value&) {
  return {MenuParts::POST, MenuParts::MENU};
}

std::vector<std::string> GearScene::getPreloads(const Value&) {
  return filesWith(_effects);
}

void GearScene::showSkin() {
  addChild(_skin.root());
  _skin.background(UI_BG::NOR_UI);
}

void GearWindow::onMade() {
  Managers::loaders().load(filesWith(_effects), {this, &GearWindow::loaded}, _loadOptions);
}

// Adding the skin is what turns isBuilt() true, so during build() it already holds.
void GearWindow::loaded() {
  addChild(_skin.root());
  _skin.background(UI_BG::NOR_UI);
  build();
}

Ref<Node> guidedPart(const Skin& skin, const std::string& key,
                     const std::map<std::string, Skin::Path>& parts) {
  // The skin is searched for a part just when the key is known.
  const auto found = parts.find(key);
  return found == parts.end() ? nullptr : skin.part<Node>(found->second);
}

}  // namespace features::equipment
