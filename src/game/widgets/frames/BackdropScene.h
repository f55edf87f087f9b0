#pragma once

#include "data/types/ResPath.h"
#include "game/Words.h"
#include "game/state/rules/MenuParts.h"

namespace game {

/// Base of the everyday scenes: one skin over the usual background, between the broadcast strip and
/// the bottom menu.
class BackdropScene : public Scene {
 public:
  std::vector<int> getMenuProxy(const Value&) override {
    return {MenuParts::POST, MenuParts::MENU};
  }
  std::vector<std::string> getPreloads(const Value&) override { return {UI_BG::NOR_UI}; }

 protected:
  explicit BackdropScene(const std::string& skinName) : _skin(*this, skinName) {
    _skin.background(UI_BG::NOR_UI);
  }

  const Skin _skin;
};

}  // namespace game
