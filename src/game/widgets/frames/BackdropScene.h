#pragma once

#include "data/types/ResPath.h"
#include "game/state/rules/MenuParts.h"
#include "game/widgets/frames/Backdrop.h"

namespace game {

/// Base of the everyday scenes: one skin over a background, between the broadcast strip and
/// the bottom menu.
class BackdropScene : public Scene {
 public:
  std::vector<int> getMenuProxy(const Value&) override {
    return {MenuParts::POST, MenuParts::MENU};
  }
  std::vector<std::string> getPreloads(const Value&) override {
    return backdropFiles(_background, _effects);
  }

 protected:
  explicit BackdropScene(const std::string& skinName, const char* background = UI_BG::NOR_UI,
                         EffectIds effects = {})
      : _skin(*this, skinName), _background(background), _effects(std::move(effects)) {
    _skin.background(background);
  }

  const Skin _skin;

 private:
  const char* const _background;
  const EffectIds _effects;
};

}  // namespace game
